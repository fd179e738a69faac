import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { FOLDER } from './splitBundles.mjs';

// The bundler's maps have a section a module. Modules move to other files after the export, whole: so do their sections.

const STATEMENT = /\n(?=__d\(|__r\(|\/\/# )/;
const MODULE_ID = /\},(\d+),(?:\[[\d,null]*\]|\{[\s\S]*?\})\);?\s*$/;
const NOTES = /\n\/\/# (?:sourceMappingURL|debugId)=.*/g;

/** The modules of a file, each with its first line. */
const listModules = (text) => {
  const modules = [];
  let line = 0;
  for (const statement of text.split(STATEMENT)) {
    const id = statement.startsWith('__d(') && MODULE_ID.exec(statement)?.[1];
    if (id) modules.push({ id, line });
    line += statement.split('\n').length;
  }
  return modules;
};

const listScripts = (folder) => readdirSync(folder).filter((name) => name.endsWith('.js'));

/** Takes the maps, and all that names them, out of an exported folder. People who use the app have no need of them. */
export const takeMaps = (outputFolder) => {
  const folder = path.join(outputFolder, FOLDER);
  const sections = new Map();
  for (const name of listScripts(folder)) {
    const file = path.join(folder, name);
    const text = readFileSync(file, 'utf8');
    const byLine = new Map(
      JSON.parse(readFileSync(`${file}.map`, 'utf8')).sections.map(({ offset, map }) => [offset.line, map]),
    );
    for (const { id, line } of listModules(text)) if (byLine.has(line)) sections.set(id, byLine.get(line));
    writeFileSync(file, text.replace(NOTES, ''));
    rmSync(`${file}.map`);
  }
  return sections;
};

const makeFolder = (folder) => {
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
};

/** Phones' bundles stay as the bundler writes them, and so do their maps. */
export const moveMaps = (outputFolder, mapFolder) => {
  makeFolder(mapFolder);
  for (const name of readdirSync(outputFolder, { recursive: true }).filter((file) => file.endsWith('.map')))
    renameSync(path.join(outputFolder, name), path.join(mapFolder, path.basename(name)));
};

/** Writes a map for each file as it is now. */
export const writeMaps = (outputFolder, sections, mapFolder) => {
  const folder = path.join(outputFolder, FOLDER);
  makeFolder(mapFolder);
  for (const name of listScripts(folder)) {
    const moved = listModules(readFileSync(path.join(folder, name), 'utf8')).flatMap(({ id, line }) =>
      sections.has(id) ? [{ offset: { line, column: 0 }, map: sections.get(id) }] : [],
    );
    writeFileSync(
      path.join(mapFolder, `${name}.map`),
      JSON.stringify({ version: 3, file: name, sections: moved }),
    );
  }
};

const { readdirSync, readFileSync } = require('node:fs');
const path = require('node:path');

const FOLDER = path.join(__dirname, '../../src/core/store/actions');
const TYPES_FILE = /\/(\w+ActionTypes)$/;
const CONSTANT = /^export const (\w+) =\s+'([^']+)';$/gm;

const texts = new Map(
  readdirSync(FOLDER).map((name) => [path.parse(name).name, readFileSync(path.join(FOLDER, name), 'utf8')]),
);
const values = new Map(
  [...texts].map(([name, text]) => [
    name,
    new Map([...text.matchAll(CONSTANT)].map(([, ...entry]) => entry)),
  ]),
);

/** Modules that were made with other values are of no use: the bundler's cache has to know them. */
const cacheKey = [...texts.values()].join('');

/**
 * Writes the types of actions where they are used. As exports of their files, hundreds of names would be the largest
 * module of our own that the first screen waits for.
 */
const writeActionTypes = ({ types: t }) => {
  const write = (reference, value) => {
    if (reference.parentPath.isObjectProperty({ shorthand: true })) reference.parent.shorthand = false;
    reference.replaceWith(t.stringLiteral(value));
  };
  const writeImport = (declaration) => {
    const constants = values.get(TYPES_FILE.exec(declaration.node.source.value)?.[1]);
    if (!constants || declaration.node.importKind === 'type') return;
    for (const specifier of declaration.get('specifiers')) {
      const value = constants.get(specifier.node.imported?.name);
      const references = declaration.scope.getBinding(specifier.node.local.name).referencePaths;
      if (value === undefined || references.some((reference) => reference.parentPath.isExportSpecifier()))
        continue;
      for (const reference of references)
        if (!reference.findParent((parent) => parent.isTSType())) write(reference, value);
      specifier.remove();
    }
    if (!declaration.node.specifiers.length) declaration.remove();
  };
  return {
    visitor: {
      Program(program) {
        for (const statement of program.get('body'))
          if (statement.isImportDeclaration()) writeImport(statement);
      },
    },
  };
};

module.exports = { writeActionTypes, cacheKey };

import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { minify } from 'terser';
import { FOLDER } from './splitBundles.mjs';

/**
 * The bundler shortens names one module at a time, so that the same thing has another letter in each. Named once more
 * over a whole file they repeat, and compress better; texts keep their own letters in place of escapes.
 */
export const renameThroughout = async (outputFolder) => {
  const folder = path.join(outputFolder, FOLDER);
  for (const name of readdirSync(folder).filter((file) => file.endsWith('.js'))) {
    const file = path.join(folder, name);
    const { code } = await minify(readFileSync(file, 'utf8'), { compress: false });
    writeFileSync(file, code);
  }
};

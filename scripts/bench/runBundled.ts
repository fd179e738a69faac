import { mkdtemp, rm } from 'node:fs/promises';
import path from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { build } from 'esbuild';
import type { Measurement } from './measurement';

const folder = path.dirname(fileURLToPath(import.meta.url));
const root = path.resolve(folder, '../..');

/**
 * Runs the measurements that a file of this folder exports as `measure`. They are bundled as for a browser first: Node
 * itself finds neither our short paths nor the files of a platform.
 */
export const runBundled = async (file: string): Promise<readonly Measurement[]> => {
  // Inside the project, so that the bundle finds the packages.
  const output = await mkdtemp(path.join(root, 'node_modules', '.bench-'));
  try {
    await build({
      entryPoints: { measurements: path.join(folder, file) },
      outdir: output,
      outExtension: { '.js': '.mjs' },
      // What the app fetches late may need a phone or a browser: here it stays unread.
      splitting: true,
      bundle: true,
      packages: 'external',
      platform: 'node',
      format: 'esm',
      resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.json'],
      alias: { 'react-native': 'react-native-web' },
      banner: { js: "globalThis.navigator ??= { language: 'en', languages: ['en'] };" },
      logLevel: 'error',
    });
    const { measure } = await import(pathToFileURL(path.join(output, 'measurements.mjs')).href);
    return measure();
  } finally {
    await rm(output, { recursive: true, force: true });
  }
};

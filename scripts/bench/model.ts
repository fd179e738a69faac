import { mkdtemp, rm } from 'node:fs/promises';
import path from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { build } from 'esbuild';
import type { Measurement } from './modelMeasurements';

const folder = path.dirname(fileURLToPath(import.meta.url));
const root = path.resolve(folder, '../..');

/**
 * How fast the rules of learning are for a large organisation. They are bundled as for a browser first: Node itself
 * finds neither our short paths nor the files of a platform.
 */
export const benchModel = async (): Promise<readonly Measurement[]> => {
  // Inside the project, so that the bundle finds the packages.
  const output = await mkdtemp(path.join(root, 'node_modules', '.bench-'));
  try {
    const outfile = path.join(output, 'model.mjs');
    await build({
      entryPoints: [path.join(folder, 'modelMeasurements.ts')],
      outfile,
      bundle: true,
      packages: 'external',
      platform: 'node',
      format: 'esm',
      resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.json'],
      alias: { 'react-native': 'react-native-web' },
      banner: { js: "globalThis.navigator ??= { language: 'en', languages: ['en'] };" },
      logLevel: 'error',
    });
    const { measureModel } = await import(pathToFileURL(outfile).href);
    return measureModel();
  } finally {
    await rm(output, { recursive: true, force: true });
  }
};

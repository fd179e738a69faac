import path from 'node:path';
import { finishPage } from './finishPage.mjs';
import { bin, ROOT } from './packages.mjs';
import { run } from './run.mjs';
import { moveMaps, takeMaps, writeMaps } from './sourceMaps.mjs';
import { splitBundles } from './splitBundles.mjs';

/**
 * Production bundles of a platform ("web", "android" or "ios"), in dist/PLATFORM unless told otherwise. With a `mapFolder`,
 * what leads from their lines back to the source goes there.
 */
export const exportApp = async (
  platform,
  { folder = `dist/${platform}`, mapFolder, flags = [], ...options } = {},
) => {
  const args = ['export', '-p', platform, '--output-dir', folder, ...flags];
  if (mapFolder) args.push('--source-maps', 'external');
  const result = await run(bin('expo'), args, {
    ...options,
    env: {
      CI: '1',
      NODE_ENV: 'production',
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
      EXPO_UNSTABLE_TREE_SHAKING: '1',
    },
  });
  if (result.code !== 0) return result;
  const output = path.join(ROOT, folder);
  const maps = mapFolder && path.join(ROOT, mapFolder);
  if (platform === 'web') {
    const sections = maps && takeMaps(output);
    splitBundles(output);
    if (maps) writeMaps(output, sections, maps);
    finishPage(output);
  } else if (maps) moveMaps(output, maps);
  return result;
};

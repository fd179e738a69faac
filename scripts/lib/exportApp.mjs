import path from 'node:path';
import { finishPage } from './finishPage.mjs';
import { bin, ROOT } from './packages.mjs';
import { renameThroughout } from './renameThroughout.mjs';
import { run } from './run.mjs';
import { splitBundles } from './splitBundles.mjs';

/** Production bundles of a platform ("web", "android" or "ios"), in dist/PLATFORM unless told otherwise. */
export const exportApp = async (platform, { folder = `dist/${platform}`, flags = [], ...options } = {}) => {
  const result = await run(bin('expo'), ['export', '-p', platform, '--output-dir', folder, ...flags], {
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
  if (platform === 'web' && result.code === 0) {
    splitBundles(path.join(ROOT, folder));
    await renameThroughout(path.join(ROOT, folder));
    finishPage(path.join(ROOT, folder));
  }
  return result;
};

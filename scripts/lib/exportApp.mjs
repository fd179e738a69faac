import { bin } from './packages.mjs';
import { run } from './run.mjs';

/** Production bundles of a platform ("web", "android" or "ios") in dist/PLATFORM. */
export const exportApp = (platform, options = {}) =>
  run(bin('expo'), ['export', '-p', platform, '--output-dir', `dist/${platform}`], {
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

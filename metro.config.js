const { existsSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Pages for web views name their file in full: what was bundled in one clone is of no use in another one.
config.cacheVersion = __dirname;

// The service, the browser tests and the scripts are programs of their own: the bundler need not watch them.
config.resolver.blockList = [new RegExp(`^${__dirname}/(demo-service|e2e|phone|dist)/.*`)];

// Each organisation's build has its settings in builds/NAME.json, and screens of its own, if any, in builds/NAME.ts.
const build = path.join(__dirname, 'builds', process.env.ORVA_BUILD || 'demo-company');
const screensFile = existsSync(`${build}.ts`)
  ? `${build}.ts`
  : path.join(__dirname, 'builds', 'noScreens.ts');
/** Its default is written for browsers of ten years ago, and a third larger. */
const rxjsFile = path.join(path.dirname(require.resolve('rxjs/package.json')), 'dist/esm/index.js');
const files = { '@build-settings': `${build}.json`, '@build-screens': screensFile, rxjs: rxjsFile };
/** What packages bring along for browsers though home has no use for it, and what stands in its place. */
const standIns = [
  // `Animated` brings the engine of long lists.
  [/^\.\/components\/(Animated(?:Flat|Section)List)$/, 'src/platform/animatedLists/$1.ts'],
  // Our tabs have bars of their own.
  [/^\.\/(?:views\/)?(?:MaterialTop)?TabBar\.js$/, 'src/platform/unusedTabBars.ts'],
  // `rxjs` needs two helpers of a large package.
  [/^(?:\.\.\/)+util\/isReadableStreamLike$/, 'src/platform/asyncIterables/isReadableStreamLike.ts'],
];
/** The same where it depends on who asks. */
const findPart = (moduleName, importer) => {
  if (moduleName === 'tslib' && importer.includes('/rxjs/')) return 'asyncIterables/iterableHelpers.ts';
  return moduleName === 'expo' && importer === path.join(__dirname, 'index.ts') && 'rootComponent.js';
};
const findFile = (moduleName, platform, importer) => {
  if (Object.hasOwn(files, moduleName)) return files[moduleName];
  if (platform !== 'web') return undefined;
  const part = findPart(moduleName, importer);
  if (part) return path.join(__dirname, 'src/platform', part);
  const [pattern, file] = standIns.find(([name]) => name.test(moduleName)) ?? [];
  return pattern && path.join(__dirname, moduleName.replace(pattern, file));
};
config.resolver.resolveRequest = (context, moduleName, platform) => {
  const filePath = findFile(moduleName, platform, context.originModulePath);
  return filePath ? { type: 'sourceFile', filePath } : context.resolveRequest(context, moduleName, platform);
};

module.exports = config;

const { existsSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { cacheKey } = require('./scripts/lib/writeActionTypes.cjs');

const config = getDefaultConfig(__dirname);

// Pages for web views name their file in full: what was bundled in one clone is of no use in another one.
config.cacheVersion = __dirname + cacheKey;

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
  [/^\.\/components\/(Animated(?:Flat|Section)List)(?:\.js)?$/, 'src/platform/animatedLists/$1.ts'],
  // Our tabs have bars of their own.
  [/^\.\/(?:views\/)?(?:MaterialTop)?TabBar\.js$/, 'src/platform/unusedTabBars.ts'],
  // Our navigators are written as elements.
  [/^\.\/(StaticNavigation)\.js$/, 'src/platform/unusedNavigation.ts'],
  // `rxjs` needs two helpers of a large package.
  [/^(?:\.\.\/)+util\/isReadableStreamLike(?:\.js)?$/, 'src/platform/asyncIterables/isReadableStreamLike.ts'],
];
/** The same where it depends on who asks. */
const parts = [
  // Crash reports ask for all of it, for a form of their own that we don't show.
  [
    '@react-navigation/native',
    (importer) => importer.endsWith('/reactNavigationImport.js'),
    'unusedNavigation.ts',
  ],
  ['tslib', (importer) => importer.includes('/rxjs/'), 'asyncIterables/iterableHelpers.ts'],
  ['expo', (importer) => importer === path.join(__dirname, 'index.ts'), 'rootComponent.js'],
];
/** The stand-ins that nobody has asked for yet. */
const unused = new Set([...standIns, ...parts]);
const findFile = (moduleName, platform, importer) => {
  if (Object.hasOwn(files, moduleName)) return files[moduleName];
  if (platform !== 'web') return undefined;
  const part = parts.find(([name, isFor]) => name === moduleName && isFor(importer));
  if (part) {
    unused.delete(part);
    return path.join(__dirname, 'src/platform', part[2]);
  }
  const standIn = standIns.find(([name]) => name.test(moduleName));
  if (!standIn) return undefined;
  unused.delete(standIn);
  return path.join(__dirname, moduleName.replace(...standIn));
};
config.resolver.resolveRequest = (context, moduleName, platform) => {
  const filePath = findFile(moduleName, platform, context.originModulePath);
  return filePath ? { type: 'sourceFile', filePath } : context.resolveRequest(context, moduleName, platform);
};

const isExport = process.argv.includes('export') && process.argv.includes('web');
if (isExport) config.transformer.minifierPath = path.join(__dirname, 'scripts/lib/minify.cjs');

// A package that writes its imports in another way brings back, without a word, what should stay out.
process.on('exit', (code) => {
  if (!isExport || code || !unused.size) return;
  console.error(`Never asked for, see metro.config.js: ${[...unused].map(([name]) => name).join(', ')}`);
  process.exitCode = 1;
});

module.exports = config;

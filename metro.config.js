const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The service, the browser tests and the scripts are programs of their own: the bundler need not watch them.
config.resolver.blockList = [new RegExp(`^${__dirname}/(demo-service|e2e|phone|dist)/.*`)];

// Each organisation's build has its settings in builds/NAME.json.
const settingsFile = path.join(__dirname, 'builds', `${process.env.ORVA_BUILD || 'demo-company'}.json`);
/** Its default is written for browsers of ten years ago, and a third larger. */
const rxjsFile = path.join(path.dirname(require.resolve('rxjs/package.json')), 'dist/esm/index.js');
const files = { '@build-settings': settingsFile, rxjs: rxjsFile };
/** The browser's `Animated` brings the engine of long lists with it, which the first screen has no use for. */
const animatedList = /^\.\/components\/(Animated(?:Flat|Section)List)$/;
const findFile = (moduleName, platform) => {
  if (Object.hasOwn(files, moduleName)) return files[moduleName];
  const [, list] = (platform === 'web' && animatedList.exec(moduleName)) || [];
  return list && path.join(__dirname, 'src/platform/animatedLists', `${list}.ts`);
};
config.resolver.resolveRequest = (context, moduleName, platform) => {
  const filePath = findFile(moduleName, platform);
  return filePath ? { type: 'sourceFile', filePath } : context.resolveRequest(context, moduleName, platform);
};

module.exports = config;

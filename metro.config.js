const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The service, the browser tests and the scripts are programs of their own: the bundler need not watch them.
config.resolver.blockList = [new RegExp(`^${__dirname}/(demo-service|e2e|dist)/.*`)];

// Each organisation's build has its settings in builds/NAME.json.
const settingsFile = path.join(__dirname, 'builds', `${process.env.ORVA_BUILD || 'demo-company'}.json`);
/** Its default is written for browsers of ten years ago, and a third larger. */
const rxjsFile = path.join(path.dirname(require.resolve('rxjs/package.json')), 'dist/esm/index.js');
const files = { '@build-settings': settingsFile, rxjs: rxjsFile };
config.resolver.resolveRequest = (context, moduleName, platform) =>
  Object.hasOwn(files, moduleName)
    ? { type: 'sourceFile', filePath: files[moduleName] }
    : context.resolveRequest(context, moduleName, platform);

module.exports = config;

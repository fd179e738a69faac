const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The service, the browser tests and the scripts are programs of their own: the bundler need not watch them.
config.resolver.blockList = [/\/(demo-service|e2e|scripts|dist)\/.*/];

module.exports = config;

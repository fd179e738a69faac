const { writeActionTypes } = require('./scripts/lib/writeActionTypes.cjs');

/** Tests run without a bundler: Node has to find `import()` written as `require()`. The module transform does the rest. */
const importsAsRequires = () => ({
  pre() {
    this.file.set('@babel/plugin-proposal-dynamic-import', true);
  },
});

module.exports = (api) => {
  const plugins = { test: [importsAsRequires], production: [writeActionTypes] };
  return { presets: ['babel-preset-expo'], plugins: plugins[api.env()] ?? [] };
};

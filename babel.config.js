/** Tests run without a bundler: Node has to find `import()` written as `require()`. The module transform does the rest. */
const importsAsRequires = () => ({
  pre() {
    this.file.set('@babel/plugin-proposal-dynamic-import', true);
  },
});

module.exports = (api) => {
  const isTest = api.env('test');
  return { presets: ['babel-preset-expo'], plugins: isTest ? [importsAsRequires] : [] };
};

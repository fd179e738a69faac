const minifier = require('@expo/metro/metro-minify-terser');

// The bundler shortens names one module at a time, and gives the letters that are frequent in that module first: the same
// thing has another name in each. With one order of letters for all, modules look alike, and compress a good deal better.
const LETTERS = 'etnroiasucldfpmhgvybwxkjzqETNROIASUCLDFPMHGVYBWXKJZQ_';

const getName = (place) => {
  const letter = LETTERS[place % LETTERS.length];
  return place < LETTERS.length ? letter : getName(Math.floor(place / LETTERS.length) - 1) + letter;
};

/** How the bundler writes each export, five lines long. */
const EXPORT =
  /Object\.defineProperty\((\w+), ("\w+"), \{\s+enumerable: true,\s+get: function \(\) \{\s+return ([\w$.]+);\s+\}\s+\}\);/g;
/** With as many lines as before: the maps go by them. Thousands of exports weigh 8 kB less until home so. */
const shortenExport = (text, target, name, value) =>
  `__export(${target}, ${name}, () => ${value});${text.replace(/[^\n]/g, '')}`;

/** What the bundler calls for each module of a browser's build. Texts keep their own letters in place of escapes. */
module.exports = ({ config, code, ...module }) =>
  minifier({
    ...module,
    code: code.replace(EXPORT, shortenExport),
    reserved: [],
    config: {
      ...config,
      mangle: { ...config.mangle, nth_identifier: { get: getName } },
      output: { ...config.output, ascii_only: false, quote_style: 0 },
    },
  });

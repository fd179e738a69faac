const minifier = require('@expo/metro/metro-minify-terser');

// The bundler shortens names one module at a time, and gives the letters that are frequent in that module first: the same
// thing has another name in each. With one order of letters for all, modules look alike, and compress a good deal better.
const LETTERS = 'etnroiasucldfpmhgvybwxkjzqETNROIASUCLDFPMHGVYBWXKJZQ_';

const getName = (place) => {
  const letter = LETTERS[place % LETTERS.length];
  return place < LETTERS.length ? letter : getName(Math.floor(place / LETTERS.length) - 1) + letter;
};

/** What the bundler calls for each module of a browser's build. Texts keep their own letters in place of escapes. */
module.exports = ({ config, ...module }) =>
  minifier({
    ...module,
    reserved: [],
    config: {
      ...config,
      mangle: { ...config.mangle, nth_identifier: { get: getName } },
      output: { ...config.output, ascii_only: false, quote_style: 0 },
    },
  });

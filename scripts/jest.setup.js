// The test page has no media queries; the layout code asks for them while it loads.
if (typeof window !== 'undefined' && !window.matchMedia) {
  window.matchMedia = () => ({
    matches: false,
    addListener: () => {},
    removeListener: () => {},
    addEventListener: () => {},
    removeEventListener: () => {},
  });
}

// Nor is anything on it out of sight.
if (typeof Element !== 'undefined') Element.prototype.scrollIntoView ??= () => {};

// Tests over the real service run in Node, which knows no languages of a reader before its version 21.
if (typeof navigator === 'undefined') {
  global.navigator = { language: 'en', languages: ['en'] };
}

// Tests press faster than people, and mean each press.
jest.mock('@/platform/userInput/pressRest', () => ({
  restPresses: () => {},
  arePressesResting: () => false,
}));

const STYLES = '/fonts/inter.css';
const KEY = 'has-fonts';
/** The screen that is just coming, and what it loads, go first. */
const HEAD_START = 1000;

let isAsked = false;

const isKept = (): boolean => {
  try {
    return localStorage.getItem(KEY) !== null;
  } catch {
    return false;
  }
};

const noteKept = (): void => {
  try {
    localStorage.setItem(KEY, '');
  } catch {
    // Next time they come after the first screen again.
  }
};

const addStyles = (): void => {
  if (isAsked) return;
  isAsked = true;
  const link = document.createElement('link');
  link.rel = 'stylesheet';
  link.href = STYLES;
  // Some browsers hold back the page for styles of the screen, however late these are asked for.
  link.media = 'print';
  link.onload = () => {
    link.media = 'all';
    document.fonts?.load('16px Inter').then(noteKept, () => undefined);
  };
  document.head.append(link);
};

/** Fonts of an earlier visit lie in the browser's cache. Taken before anything is drawn, they move no line later. */
export const takeKeptFonts = (): void => {
  if (isKept()) addStyles();
};

/** Until the fonts are here, and for whoever saves data, texts show in the system's own type. */
export const fetchFonts = (): (() => void) => {
  const { connection } = navigator as { readonly connection?: { readonly saveData?: boolean } };
  if (connection?.saveData) return () => undefined;
  const timer = setTimeout(addStyles, HEAD_START);
  return () => clearTimeout(timer);
};

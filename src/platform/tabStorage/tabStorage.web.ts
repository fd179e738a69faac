/** Where the tab itself takes nothing, the page's place in the history keeps the texts through a reload. */
const FIELD = 'keptTexts';
type Texts = Readonly<Record<string, string>>;

let inHistory: Texts | undefined;

const writeHistory = (): void => window.history.replaceState(window.history.state, '');

/** Each screen has a place of its own: the newest texts go wherever the page goes. */
const carryThroughHistory = (): void => {
  for (const name of ['pushState', 'replaceState'] as const) {
    const change = window.history[name].bind(window.history);
    window.history[name] = (state, ...others) => change({ ...state, [FIELD]: inHistory }, ...others);
  }
  window.addEventListener('popstate', writeHistory);
};

const openHistory = (): Texts => {
  if (!inHistory) {
    inHistory = (window.history.state?.[FIELD] ?? {}) as Texts;
    carryThroughHistory();
  }
  return inHistory;
};

/** Keeps small texts for as long as the tab is there, also through a reload. The device keeps nothing of them. */
export const getTabText = (key: string): string | undefined => {
  try {
    return window.sessionStorage.getItem(key) ?? undefined;
  } catch {
    return openHistory()[key];
  }
};

/** Without a text the key goes. */
export const setTabText = (key: string, text: string | undefined): void => {
  try {
    if (text === undefined) window.sessionStorage.removeItem(key);
    else window.sessionStorage.setItem(key, text);
  } catch {
    const { [key]: _former, ...others } = openHistory();
    inHistory = text === undefined ? others : { ...others, [key]: text };
    writeHistory();
  }
};

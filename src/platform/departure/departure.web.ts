const KEY = 'left-for-sign-on';
/** Nobody takes longer to sign in; a note that is older belongs to a page that was given up. */
const LIMIT = 15 * 60_000;

/** The app is about to give its place in this tab to a page that leads back to it. */
export const noteDeparture = (): void => {
  try {
    sessionStorage.setItem(KEY, String(Date.now()));
  } catch {
    // Where nothing may be kept, the return looks like any other opening.
  }
};

/** Has the page come back from where the app sent it? It says so once. */
export const takeDeparture = (): boolean => {
  try {
    const time = Number(sessionStorage.getItem(KEY));
    sessionStorage.removeItem(KEY);
    return Date.now() - time < LIMIT;
  } catch {
    return false;
  }
};

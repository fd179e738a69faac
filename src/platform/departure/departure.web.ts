const KEY = 'left-for-sign-on';
/** Nobody takes longer to sign in; a note that is older belongs to a page that was given up. */
const LIMIT = 15 * 60_000;

interface Departure {
  readonly time: number;
  readonly start?: object;
}

/** This tab's note alone: what other tabs are doing is nothing to it. */
const readDeparture = (): Departure | undefined => {
  try {
    const departure: Departure | null = JSON.parse(sessionStorage.getItem(KEY) ?? 'null');
    return departure && Date.now() - departure.time < LIMIT ? departure : undefined;
  } catch {
    return undefined;
  }
};

/** The app is about to give its place in this tab to a page that leads back to it, without a word of how it was started. */
export const noteDeparture = (start?: object): void => {
  try {
    sessionStorage.setItem(KEY, JSON.stringify({ time: Date.now(), start }));
  } catch {
    // Where nothing may be kept, the return looks like any other opening.
  }
};

/** How the app had been started that left for the sign-on page. */
export const getStartBeforeDeparture = (): object | undefined => readDeparture()?.start;

/** Has the page come back from where the app sent it? It says so once. */
export const takeDeparture = (): boolean => {
  const departure = readDeparture();
  try {
    sessionStorage.removeItem(KEY);
  } catch {
    // Nothing was kept either.
  }
  return Boolean(departure);
};

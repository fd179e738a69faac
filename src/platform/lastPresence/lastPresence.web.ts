const KEY = 'last-presence';

/**
 * Notes when somebody was last here. A page that leaves for another address is ended before its database has written;
 * this is kept at once.
 */
export const notePresence = (session: number): void => {
  try {
    localStorage.setItem(KEY, `${session} ${Date.now()}`);
  } catch {
    // Where nothing may be kept, the time in the store has to do.
  }
};

/** When the user of that session was last here, in ms. */
export const readPresence = (session: number): number | undefined => {
  try {
    const [owner, time] = (localStorage.getItem(KEY) ?? '').split(' ').map(Number);
    return owner === session && time ? time : undefined;
  } catch {
    return undefined;
  }
};

/** The greater of two dates compared as texts: a slice's cursor only moves on. */
export const latestDate = (cursor: string | null, date: string | undefined): string | null =>
  date && (!cursor || date > cursor) ? date : cursor;

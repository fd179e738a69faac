const BANDS = [
  { above: 75, name: 'plus75' },
  { above: 50, name: 'minus75' },
  { above: 25, name: 'minus50' },
] as const;

/** Which words a session's success deserves. */
export const getScoreBand = (successRatio: number): string =>
  BANDS.find(({ above }) => successRatio > above)?.name ?? 'minus25';

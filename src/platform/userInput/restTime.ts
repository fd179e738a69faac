const REST = 350;
/** What comes and goes at once, like a dialog that leads to the next one, keeps nobody waiting longer. */
const LONGEST = 500;

let start = 0;
let end = 0;

/** Begins a rest now, or prolongs the one that goes on. Gives the time that it still takes. */
export const beginRest = (): number => {
  const now = performance.now();
  if (now >= end) start = now;
  end = Math.min(now + REST, start + LONGEST);
  return end - now;
};

export const isResting = (): boolean => performance.now() < end;

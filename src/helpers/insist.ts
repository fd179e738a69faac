const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 5000;

/** For what the app cannot do without: tried until it is there. A long time without a line must not cost a phone's power. */
export const insist = <Result>(load: () => Promise<Result>, pause = FIRST_PAUSE): Promise<Result> =>
  load().catch(async () => {
    await new Promise((done) => setTimeout(done, pause));
    return insist(load, Math.min(pause * 2, LONGEST_PAUSE));
  });

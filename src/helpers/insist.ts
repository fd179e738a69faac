const PAUSE = 1000;

/** For what the app cannot do without: tried until it is there. */
export const insist = <Result>(load: () => Promise<Result>): Promise<Result> =>
  load().catch(async () => {
    await new Promise((done) => setTimeout(done, PAUSE));
    return insist(load);
  });

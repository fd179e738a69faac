/** Lets go on what is under way. It counts turns and no time: on a busy machine little happens in a moment. */
export const passTurns = async (count: number): Promise<void> => {
  for (let turn = 0; turn < count; turn += 1) await new Promise((done) => setTimeout(done, 1));
};

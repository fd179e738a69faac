// The two helpers that streams take from a package of forty, see the bundler's settings.

export const __asyncValues = <Value>(source: AsyncIterable<Value>): AsyncIterator<Value> =>
  source[Symbol.asyncIterator]();

/** Runs a generator that gives promises, as `async` does. */
export const __awaiter = (
  self: unknown,
  _args: unknown,
  _promise: unknown,
  body: () => Generator<unknown, unknown, unknown>,
): Promise<unknown> => {
  const work = body.call(self);
  const settle = async (step: IteratorResult<unknown, unknown>): Promise<unknown> => {
    if (step.done) return step.value;
    return Promise.resolve(step.value).then(
      (value) => settle(work.next(value)),
      (error: unknown) => settle(work.throw(error)),
    );
  };
  return new Promise((resolve) => resolve(settle(work.next())));
};

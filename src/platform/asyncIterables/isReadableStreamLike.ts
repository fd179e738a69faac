/** Browsers' own streams are async iterables, which are looked for before: there is no other kind to read. */
export const isReadableStreamLike = (): boolean => false;

export const readableStreamLikeToAsyncGenerator = (): never => {
  throw new TypeError('Streams are read as async iterables.');
};

import { clone, create, type Delta as JsonDelta } from 'jsondiffpatch/with-text-diffs';

export type Delta = NonNullable<JsonDelta>;

/** Editors on other devices read these changes too: all tell the elements of lists apart in the same way. */
const identify = (item: object, position?: number): string => {
  const { _id, id } = item as { readonly _id?: unknown; readonly id?: unknown };
  return String(_id || id || `$$index: ${position}`);
};

const differ = create({ objectHash: identify, cloneDiffValues: true });

/** Changes come from other devices too, and one of another form would be read for ever. */
const isChange = (delta: unknown): boolean =>
  Array.isArray(delta) ||
  (typeof delta === 'object' &&
    delta !== null &&
    Object.entries(delta).every(([name, part]) => (name === '_t' ? part === 'a' : isChange(part))));

const read = (delta: Delta): Delta => {
  if (!isChange(delta)) throw new Error('This is no change of a document.');
  return clone(delta) as Delta;
};

/** Changes are made in place there, and records here are never changed. */
const patch = <Document>(document: Document, delta: Delta | undefined): Document =>
  delta ? (differ.patch(clone(document), read(delta)) as Document) : document;

/** The document as it was before the change. */
const unpatch = <Document>(document: Document, delta: Delta | undefined): Document =>
  delta ? (differ.unpatch(clone(document), read(delta)) as Document) : document;

/** Differences between two JSON documents: small enough to send at every change, and reversible. */
export const diffPatcher = {
  diff: (was: unknown, is: unknown): Delta | undefined => differ.diff(was, is),
  patch,
  unpatch,
};

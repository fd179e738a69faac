import { create, type Delta as JsonDelta } from 'jsondiffpatch/with-text-diffs';
import { changeList, identify, isListChange, type ListChange, nameItems } from './listChanges';

export type Delta = NonNullable<JsonDelta>;

const differ = create({
  // Editors on other devices read these changes too: all tell the elements of lists apart in the same way.
  objectHash: (item, position) => String(identify(item) ?? `$$index: ${position}`),
  cloneDiffValues: true,
  arrays: { detectMove: true, includeValueOnMove: true },
});

type Part = ListChange[string];
type Fields = Readonly<Record<string, unknown>>;

/** Changes come from other devices too, and one of another form would be read for ever. */
const isChange = (delta: unknown): boolean =>
  Array.isArray(delta) ||
  (typeof delta === 'object' &&
    delta !== null &&
    Object.entries(delta).every(([name, part]) => (name === '_t' ? part === 'a' : isChange(part))));

const nameElements = (change: Part, was: unknown, is: unknown): Part => {
  if (Array.isArray(change)) return change;
  const parts = change as ListChange;
  if (isListChange(parts)) return nameItems(parts, was as unknown[], is as unknown[], nameElements);
  return Object.fromEntries(
    Object.entries(parts).map(([name, part]) => [
      name,
      nameElements(part, (was as Fields)[name], (is as Fields)[name]),
    ]),
  );
};

const apply = (value: unknown, change: Part, isBack: boolean): unknown => {
  if (Array.isArray(change))
    return isBack ? differ.unpatch(value, change as never) : differ.patch(value, change as never);
  const parts = change as ListChange;
  if (typeof value !== 'object' || value === null || Array.isArray(value) !== isListChange(parts))
    throw new Error('This is a change of another document.');
  if (Array.isArray(value))
    return changeList(value, parts, isBack, (item, part) => apply(item, part, isBack));
  const fields = new Map(Object.entries(value));
  for (const [name, part] of Object.entries(parts)) {
    const isLeaving = Array.isArray(part) && (isBack ? part.length === 1 : part[2] === 0);
    if (isLeaving) fields.delete(name);
    else fields.set(name, apply(fields.get(name), part, isBack));
  }
  return Object.fromEntries(fields);
};

const replay =
  (isBack: boolean) =>
  <Document>(document: Document, delta: Delta | undefined): Document => {
    if (!delta) return document;
    if (!isChange(delta)) throw new Error('This is no change of a document.');
    return apply(document, delta as unknown as Part, isBack) as Document;
  };

/** Differences between two JSON documents: small enough to send at every change, and reversible. */
export const diffPatcher = {
  diff: (was: unknown, is: unknown): Delta | undefined => {
    const delta = differ.diff(was, is);
    return delta && (nameElements(delta as unknown as Part, was, is) as unknown as Delta);
  },
  patch: replay(false),
  /** The document as it was before the change. */
  unpatch: replay(true),
};

/*
 * Checks that a difference between two documents can be applied and taken back, also on a list
 * that another editor has changed meanwhile. Most of the elements are records with an _id, since
 * changes must find their element by identity and not by its place. The last cases feed in changes
 * written by hand, to fix which forms are read and which are refused.
 */
import { diffPatcher } from './diffPatcher';

const { diff, patch, unpatch } = diffPatcher;

/**
 * Builds a list element that can be told apart by its _id; other fields vary independently of it.
 */
const page = (_id: string, fields: object = {}) => ({ _id, ...fields });

it.each([
  ['a field', { a: 1, b: 2 }, { a: 1, b: 3 }],
  ['a field that comes and one that goes', { a: 1 }, { b: null }],
  ['a list that becomes a record', { a: [1] }, { a: { 0: 1 } }],
  ['a list without identities', { a: ['x', 'y', 'z'] }, { a: ['y', 'z'] }],
  [
    'elements that move, change, come and go',
    [page('a'), page('b'), page('c')],
    [page('c', { n: 1 }), page('d'), page('a')],
  ],
  ['elements that share an identity', [page('a', { n: 1 }), page('a', { n: 2 })], [page('a', { n: 3 })]],
  [
    'a field inside lists of lists',
    { a: [[{ lang: 'fr' }], []] },
    { a: [[{ lang: 'fr' }, { lang: 'en' }], []] },
  ],
])('goes forward and back over %s', (_name, was, is) => {
  // The change goes through JSON as it would on its way to another device, so nothing in it may
  // depend on undefined values or shared objects.
  const delta = JSON.parse(JSON.stringify(diff(was, is)));
  // A snapshot of both documents, compared at the end, shows that neither patch nor unpatch writes
  // into its input.
  const before = JSON.stringify([was, is]);
  expect(patch<unknown>(was, delta)).toEqual(is);
  expect(unpatch<unknown>(is, delta)).toEqual(was);
  expect(JSON.stringify([was, is])).toBe(before);
});

const [a, b, c, x] = ['a', 'b', 'c', 'x'].map((id) => page(id, { n: 0 }));
/**
 * The same identity as b with another value, so a list holding it counts as changed at b and not
 * as having a new element.
 */
const changed = page('b', { n: 1 });

// Each row gives the list before and after one editor's change, the other editor's list, and the
// result wanted there. In the first row b is changed at index 1, but in the other list index 1
// holds a, so going by place would hit the wrong element. Where b is gone, its change is dropped.
it.each([
  ['changed, where another came before it', [a, b, c], [a, changed, c], [x, a, b, c], [x, a, changed, c]],
  ['changed, where it was removed', [a, b, c], [a, changed, c], [a, c], [a, c]],
  ['removed, where another came before it', [a, b, c], [a, c], [x, a, b, c], [x, a, c]],
  ['removed, where it was removed', [a, b, c], [a, c], [a, c], [a, c]],
  ['moved and changed, where one was removed', [a, b, c], [changed, a, c], [b, c], [changed, c]],
  ['added behind its neighbour, where another came before', [a, b], [a, c, b], [x, a, b], [x, a, c, b]],
  ['a name removed, where another came before it', ['a', 'b'], ['a'], ['x', 'a', 'b'], ['x', 'a']],
])("never hits the neighbour of an element in another editor's list: %s", (_name, was, is, theirs, both) => {
  const delta = JSON.parse(JSON.stringify(diff(was, is)));
  expect(patch<unknown>(theirs, delta)).toEqual(both);
});

// The element a moved from first to last and b was changed between them. Undoing restores both,
// while x, unknown to the change, keeps its place in front.
it('takes back a change of an element that has moved, also where another came meanwhile', () => {
  const delta = diff([a, b, c], [c, changed, a]);
  expect(unpatch<unknown>([x, c, changed, a], delta)).toEqual([x, a, b, c]);
});

// A field set to undefined counts as equal to a missing one, so no change is recorded for it.
it('says nothing of equal documents', () => {
  expect(diff({ a: [page('a')], b: undefined }, { a: [page('a')] })).toBeUndefined();
});

it('reads what other editors write: values by their place, and long texts by what changed in them', () => {
  const text = 'Hold the load close to your body, and turn with your feet, never with your hips.';
  // A pair holds the old and the new value. The three-part form holds a text patch, with 2 in the
  // last place marking it as such in the format of jsondiffpatch.
  const change = { title: ['Old', 'New'], text: ['@@ -1,8 +1,8 @@\n-Hold\n+Keep\n  the\n', 0, 2] };
  expect(patch({ title: 'Old', text }, change as never)).toEqual({
    title: 'New',
    text: text.replace('Hold', 'Keep'),
  });
});

it('refuses a change of another form, and a document without the part that changed', () => {
  // A bare string is neither a list nor a record of changes, so it is turned down before the
  // document is read.
  expect(() => patch({ title: 'Old' }, { title: 'New' } as never)).toThrow('no change');
  // This change has a valid form, but it leads into quizz, which the empty document lacks, so
  // applying it fails there instead of creating the part.
  const delta = diff({ quizz: { questions: [] } }, { quizz: { questions: [page('a')] } });
  expect(() => patch({}, delta)).toThrow();
});

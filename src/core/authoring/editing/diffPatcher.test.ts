import { diffPatcher } from './diffPatcher';

const { diff, patch, unpatch } = diffPatcher;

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
  const delta = JSON.parse(JSON.stringify(diff(was, is)));
  expect(patch<unknown>(was, delta)).toEqual(is);
  expect(unpatch<unknown>(is, delta)).toEqual(was);
});

it('says nothing of equal documents', () => {
  expect(diff({ a: [page('a')], b: undefined }, { a: [page('a')] })).toBeUndefined();
});

it('keeps what others did to the same list meanwhile', () => {
  const delta = diff([page('a'), page('b')], [page('b', { title: 'New' }), page('c'), page('a')]);
  expect(patch([page('a'), page('x'), page('b', { points: 2 })], delta)).toEqual([
    page('b', { title: 'New', points: 2 }),
    page('c'),
    page('a'),
    page('x'),
  ]);
});

it('refuses a document without the part that changed', () => {
  const delta = diff({ quizz: { questions: [] } }, { quizz: { questions: [page('a')] } });
  expect(() => patch({}, delta)).toThrow('not there');
});

/** @jest-environment node */
import type { EditableTip } from '@/core/store/state/tips';
import { takeOwnChanges, toVersion, uniteTip } from './uniteTip';

const base: EditableTip = {
  cid: 'tip',
  _id: 'id',
  tipsType: 'information',
  status: 'draft',
  updatedAt: '2026-01-01',
  _accessingUserGroupIds: [],
  notion: { _id: 'page', name: 'Title', content: 'Text' },
};
type Change = Partial<Omit<EditableTip, 'notion'>> & { readonly notion?: Partial<EditableTip['notion']> };
const change = (tip: EditableTip, { notion, ...fields }: Change): EditableTip =>
  ({ ...tip, ...fields, notion: { ...tip.notion, ...notion } }) as EditableTip;
const draft = (fields: Change, from = base): EditableTip => ({
  ...change(from, fields),
  madeFrom: toVersion(from),
});
const theirs = (fields: Change, from = base): EditableTip =>
  change(from, { updatedAt: '2026-01-02', ...fields });

const saved = { _canBeSaved: true };
const icon = (url: string) => ({ icons: [{ url, localUrl: 'own-file:a.jpg' }] });
const withPicture = change(base, { notion: icon('') });
const published = change(base, { status: 'completed' });

it.each<[string, EditableTip, EditableTip, object | undefined]>([
  [
    'two parts that were changed are put together',
    theirs({ notion: { content: 'Better' } }),
    draft({ ...saved, notion: { name: 'Mine' } }),
    { ...saved, updatedAt: '2026-01-02', notion: { name: 'Mine', content: 'Better' } },
  ],
  [
    'the same part changed twice is for its author to decide',
    theirs({ notion: { name: 'Theirs' } }),
    draft({ notion: { name: 'Mine' } }),
    { clash: 'changed', notion: { name: 'Mine' } },
  ],
  [
    'a draft is not added to what others read by now',
    theirs({ status: 'completed' }),
    draft({ ...saved, notion: { name: 'Mine' } }),
    { clash: 'changed' },
  ],
  [
    'changes to what others read go on from the newest',
    theirs({ notion: { content: 'Better' } }, published),
    draft({ ...saved, notion: { name: 'Mine' } }, published),
    { status: 'completed', notion: { name: 'Mine', content: 'Better' } },
  ],
  [
    'nothing is left of what arrived',
    theirs({ notion: { name: 'Mine' } }),
    draft({ notion: { name: 'Mine' } }),
    undefined,
  ],
  [
    'a publication waits though nothing was changed',
    theirs({}),
    draft({ _canBePublished: true }),
    { _canBePublished: true },
  ],
  [
    'a list that is older than the draft changes nothing',
    { ...base, updatedAt: '2025-12-31', notion: undefined },
    draft({ notion: { name: 'Mine' } }),
    { notion: { name: 'Mine' } },
  ],
  [
    'a picture that was taken out stays out when its file arrives',
    theirs({ status: 'completed', notion: { icons: undefined, content: 'Better' } }, withPicture),
    draft({ ...saved, notion: icon('https://a') }, withPicture),
    undefined,
  ],
  [
    'a picture that is still there gets its address',
    theirs({ notion: { content: 'Better' } }, withPicture),
    draft({ ...saved, notion: icon('https://a') }, withPicture),
    { notion: { content: 'Better', icons: [{ url: 'https://a' }] } },
  ],
  [
    'a publication takes over the address that another device gave its picture',
    theirs({ notion: icon('https://a') }, withPicture),
    draft({ _canBePublished: true, notion: { name: 'Mine' } }, withPicture),
    { _canBePublished: true, notion: { name: 'Mine', icons: [{ url: 'https://a' }] } },
  ],
  [
    'a saving that arrived without an answer is where the draft goes on from',
    theirs({ notion: { name: 'First' } }),
    {
      ...draft({ ...saved, notion: { name: 'Second' } }),
      sentAs: toVersion(change(base, { notion: { name: 'First' } })),
    },
    { notion: { name: 'Second' } },
  ],
  [
    'of two savings without an answer only the first has arrived',
    theirs({ notion: { name: 'First' } }),
    {
      ...draft({ ...saved, notion: { name: 'First', content: 'Second' } }),
      sentAs: toVersion(change(base, { notion: { name: 'First', content: 'Second' } })),
    },
    { notion: { name: 'First', content: 'Second' } },
  ],
])('%s', (_case, known, waiting, expected) => {
  const united = uniteTip(known, waiting);
  if (!expected) expect(united).toBeUndefined();
  else expect(united).toMatchObject(expected);
  // Once more changes nothing.
  if (united && !united.clash) expect(uniteTip(known, united)).toBe(united);
});

it('lays the own words over the newest tip, which readers keep until they are saved', () => {
  const known = theirs({ status: 'completed', notion: { name: 'Theirs', ...icon('https://a') } });
  const own = takeOwnChanges(known, { ...draft({ ...saved, notion: { name: 'Mine' } }), clash: 'changed' });
  expect(own).toMatchObject({
    status: 'completed',
    tipsDidChange: true,
    notion: { name: 'Mine', icons: [{ url: 'https://a' }] },
  });
  expect([own._canBeSaved, own.clash]).toEqual([undefined, undefined]);
});

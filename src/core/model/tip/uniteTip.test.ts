/** @jest-environment node */
import type { EditableTip } from '@/core/store/state/tips';
import { takeVersion, toVersion, uniteTip } from './uniteTip';

/**
 * Dated a day before what theirs() makes. uniteTip only compares contents when the service's tip
 * is newer than the one the draft was made from.
 */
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
/**
 * Merges the notion one level deep. A field given as undefined replaces the old one, which is how
 * a case takes a picture out; icons and video are replaced as whole lists.
 */
const change = (tip: EditableTip, { notion, ...fields }: Change): EditableTip =>
  ({ ...tip, ...fields, notion: { ...tip.notion, ...notion } }) as EditableTip;
/**
 * madeFrom keeps the contents from before the change. Without it nobody could tell which side
 * changed a part.
 */
const draft = (fields: Change, from = base): EditableTip => ({
  ...change(from, fields),
  madeFrom: toVersion(from),
});
/**
 * The later date comes before the fields, so a case can still set its own.
 */
const theirs = (fields: Change, from = base): EditableTip =>
  change(from, { updatedAt: '2026-01-02', ...fields });

const saved = { _canBeSaved: true };
/**
 * The localUrl is the same with and without an address. By this name the uploaded picture is
 * recognised as the one that still lies on the device.
 */
const icon = (url: string) => ({ icons: [{ url, localUrl: 'own-file:a.jpg' }] });
const withPicture = change(base, { notion: icon('') });
/**
 * Stands for a tip that others read already when the draft is begun.
 */
const published = change(base, { status: 'completed' });

// Each row holds what the service has, what waits here, and the part of the result that matters.
// An undefined result means that nothing is left to send.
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
  // toMatchObject does not take undefined as an expectation, so this outcome is checked apart.
  if (!expected) expect(united).toBeUndefined();
  else expect(united).toMatchObject(expected);
  // Once more changes nothing.
  if (united && !united.clash) expect(uniteTip(known, united)).toBe(united);
});

it('lays the own words over the newest tip, which readers keep until they are saved', () => {
  // The picture came from the other device and the draft knows nothing of it. As the draft did not
  // touch that part, it has to survive the choice of 'mine'.
  const known = theirs({ status: 'completed', notion: { name: 'Theirs', ...icon('https://a') } });
  const own = takeVersion('mine', known, {
    ...draft({ ...saved, notion: { name: 'Mine' } }),
    clash: 'changed',
  });
  // The status is the service's, not the draft's, because the tip is already read by others.
  expect(own).toMatchObject({
    status: 'completed',
    tipsDidChange: true,
    notion: { name: 'Mine', icons: [{ url: 'https://a' }] },
  });
  // The mark for saving is gone too: the author looks at the result once more before it is sent.
  expect([own?._canBeSaved, own?.clash]).toEqual([undefined, undefined]);
});

it('gives up only what both changed when the other version is chosen', () => {
  // The name is changed on both sides, the content only here.
  const own = draft({ ...saved, notion: { name: 'Mine', content: 'My text' } });
  expect(takeVersion('theirs', theirs({ notion: { name: 'Theirs' } }), own)).toMatchObject({
    tipsDidChange: true,
    notion: { name: 'Theirs', content: 'My text' },
  });
  // With the name given up, nothing differs from the service's tip, so there is no draft left to
  // keep.
  expect(
    takeVersion('theirs', theirs({ notion: { name: 'Theirs' } }), draft({ notion: { name: 'Mine' } })),
  ).toBeUndefined();
  // Asked because others read it by now, not because of the words.
  expect(takeVersion('theirs', theirs({ status: 'completed' }), own)).toBeUndefined();
});

describe('a film', () => {
  // Without a url the clip lies only on the device. Clip 'a' has the localUrl 'own-file:a.mp4'.
  const clip = (cid: string, url?: string) => ({ cid, url, localUrl: `own-file:${cid}.mp4` });
  const film = (cover: string, value: string | undefined, ...assets: readonly object[]): Change => ({
    notion: { video: [{ coverImageUrl: cover, value, videoMetaData: { assets } }] as never },
  });
  // Three states of one film: recorded here, the same clip with its addresses, and the film after
  // a second clip was added.
  const recorded = change(base, film('own-file:a.jpg', '', clip('a')));
  const uploaded = film('https://a.jpg', 'https://a', clip('a', 'https://a'));
  // It has a new cover, and no value, since two clips are not played from one file.
  const longer = film('own-file:b.jpg', undefined, clip('a'), clip('b'));

  it('that was only uploaded elsewhere is not a changed one', () => {
    // The service has the uploaded film and the draft the longer one, both made from the recorded
    // one. Clip 'a' gets its address in every version before they are compared, so only the draft
    // counts as changed.
    const united = uniteTip(theirs(uploaded, recorded), draft({ ...saved, ...longer }, recorded));
    expect(united?.clash).toBeUndefined();
    expect(united?.notion?.video).toMatchObject([
      {
        coverImageUrl: 'own-file:b.jpg',
        videoMetaData: { assets: [{ url: 'https://a' }, { cid: 'b' }] },
      },
    ]);
    // It is more than one file now.
    expect(united?.notion?.video?.[0]?.value).toBeUndefined();
  });

  it('that was uploaded here brings its addresses, and takes back no clip from elsewhere', () => {
    // Here the draft is the side that uploaded, and it changed nothing else.
    const arrived = draft({ ...saved, ...uploaded }, recorded);
    const titled = uniteTip(theirs({ notion: { name: 'Theirs' } }, recorded), arrived);
    // The service's title stays while cover and value come from the upload. The empty value is
    // filled with the address of the only clip.
    expect(titled?.notion).toMatchObject({
      name: 'Theirs',
      video: [{ coverImageUrl: 'https://a.jpg', value: 'https://a' }],
    });
    // An upload is no change of the film, so the longer film of the service stands, with both
    // clips and its own cover.
    const lengthened = uniteTip(theirs(longer, recorded), arrived);
    expect(lengthened?.clash).toBeUndefined();
    expect(lengthened?.notion?.video?.[0]?.coverImageUrl).toBe('own-file:b.jpg');
    expect(lengthened?.notion?.video?.[0]?.videoMetaData?.assets).toHaveLength(2);
  });
});

it('takes a draft of an earlier version, which does not say what it was made from, as made from this tip', () => {
  // Takes madeFrom away, which leaves a draft as earlier versions stored it.
  const { madeFrom, ...edited } = draft({ ...saved, notion: { name: 'Mine' } });
  const goesOn = uniteTip(base, edited);
  expect(goesOn).toMatchObject({ ...saved, notion: { name: 'Mine', content: 'Text' } });
  expect(goesOn?.clash).toBeUndefined();
  // An old clash is not carried over: it is worked out anew, and here both sides agree on all but
  // the name.
  expect(uniteTip(base, { ...edited, _canBePublished: true, clash: 'changed' })?.clash).toBeUndefined();
  // Published elsewhere meanwhile: readers get nothing of a draft unasked.
  expect(uniteTip(theirs({ status: 'completed' }), edited)?.clash).toBe('changed');
});

/*
 * Checks the back office's pure functions and selectors with small hand-made records. State is
 * cast from just the slices a selector reads, so a selector that starts to read another slice
 * needs that slice added here. The cases fix edge behaviour above all: missing settings, unknown
 * ids, mixed case and repeated separators.
 */
import { Map } from 'immutable';
import type { BackOfficeState, CreatorGroup, ManagedTrack } from './backOfficeState';
import { isCatalogActive } from './configuration/appearance';
import { isOpenAIIntegrationEnabled } from './configuration/integrations';
import { getPasswordPolicy, setUserIdentificationInactivityTime } from './configuration/signIn';
import {
  creatorGroupsChildrenNumberByCreatorGroupId,
  getAllCreatorGroupIdsFromCreatorGroupId,
  memberCreatorGroups,
} from './groups/creatorGroups';
import { filterLessonsStats, filterLessonsWithFilters } from './lessons/lessonFilters';
import { parseVideoUrl } from './media/videoLinks';
import { buildSearchValue, filterUsers } from './people/managedPeople';
import {
  formatEmailsRaw,
  formatLoginsRaw,
  getLoginPrefixOrSuffix,
  getRawLogin,
} from './people/typedIdentifiers';
import { getTrackUpdatesForLesson } from './tracks/tracks';
import { sortTrackStatsDataTableData } from './tracks/trackTables';

/**
 * Names that differ in case alone, given in the order 2, 1, so that the expected order 1, 2 can't
 * come from the input.
 */
const groups: readonly CreatorGroup[] = [
  {
    _id: '2',
    name: 'north',
    children: [{ _id: '3', name: 'coast', children: [{ _id: '4', name: 'port' }] }],
  },
  { _id: '1', name: 'North' },
];

it('shows departments as a tree, and counts what lies below each', () => {
  const state = { memberCreatorGroups: { creatorGroups: groups } } as BackOfficeState;
  expect(memberCreatorGroups(state).map(({ _id }) => _id)).toEqual(['1', '2']);
  expect(getAllCreatorGroupIdsFromCreatorGroupId(state, '2')).toEqual(['2', '3', '4']);
  const flat = [{ _id: 'a' }, { _id: 'b', _parentIds: ['a'] }];
  // Without a starting group the total stands under the main account's key: a and b make 2. Group
  // a has b below it, hence 1, and b, with nothing below, gets no entry.
  expect(creatorGroupsChildrenNumberByCreatorGroupId(flat, null)).toEqual({ __MAIN_ACCOUNT__: 2, a: 1 });
  const below = [{ _id: 'b', _parentIds: ['a'] }];
  // With a starting group, its own id takes the place of the main account's key.
  expect(creatorGroupsChildrenNumberByCreatorGroupId(below, { _id: 'a' })).toEqual({ a: 1 });
});

it('finds lessons by alternatives within a filter, and by all filters together', () => {
  const lessons = [
    { _id: '1', title: 'Fire', status: 'online' as const, categories: ['c'] },
    { _id: '2', title: 'Fire', status: 'online' as const, requireOwnerValidation: true },
    { _id: '3', title: 'Water', status: 'draft' as const },
  ];
  const find = (filters: Readonly<Record<string, readonly string[]>>, text?: string) =>
    filterLessonsWithFilters(lessons, filters, text).map(({ _id }) => _id);
  // Lesson 2 is online as well, but it awaits the owner's validation and so doesn't count as
  // online.
  expect(find({ statuses: ['online'] })).toEqual(['1']);
  // Values of one filter are alternatives: lesson 2 matches by its flag, lesson 3 by its status.
  expect(find({ statuses: ['requireOwnerValidation', 'draft'] })).toEqual(['2', '3']);
  // The value 'none' stands for lessons without categories, here 2 and 3. The text, whatever its
  // case, then leaves 2.
  expect(find({ categories: ['none'] }, 'fire')).toEqual(['2']);
  const figures = [{ lessonTitle: 'Fire' }, { lessonTitle: 'Water' }];
  expect(filterLessonsStats(figures, 'wat')).toEqual([{ lessonTitle: 'Water' }]);
});

it('says what a choice of tracks changes for a lesson', () => {
  const tracks = Map(['a', 'b', 'c'].map((_id) => [_id, { _id } as ManagedTrack]));
  const stored = {
    _accessingTrackIds: ['a', 'b', 'gone'],
    _trackOrganization: [{ _trackId: 'a', place: 1 }],
  };
  const edited = {
    _trackOrganization: [
      { _trackId: 'a', place: 2 },
      { _trackId: 'gone', place: 1 },
    ],
  };
  // Ids that the track map doesn't know are left out throughout: 'new' isn't added, 'gone' is
  // neither removed nor reported as moved. Track b is in both lists and stays unmentioned, while a
  // is removed and still reported, since its place went from 1 to 2.
  expect(getTrackUpdatesForLesson(tracks, stored, ['b', 'c', 'new'], edited)).toEqual({
    trackIdsToAdd: ['c'],
    trackIdsToRemove: ['a'],
    modifiedTrackOrgs: [{ _trackId: 'a', place: 2 }],
  });
});

it('sorts figures by their number, also within a text', () => {
  const rows = ['12 of 20', '9', 'none'].map((done) => ({ done }));
  // As texts, '12 of 20' would come before '9'. Compared as 12 and 9 they swap, and a text without
  // a number goes last.
  expect(sortTrackStatsDataTableData(rows, 'done', 1).map(({ done }) => done)).toEqual([
    '9',
    '12 of 20',
    'none',
  ]);
});

it('reads typed addresses and logins', () => {
  // Spaces, semicolons, tabs and line ends all separate, also in a row, and the closing semicolon
  // leaves no empty entry.
  expect(formatEmailsRaw(' Ana@x.org; ben@x.org\r\n\tcid@x.org;')).toEqual([
    'ana@x.org',
    'ben@x.org',
    'cid@x.org',
  ]);
  const affix = getLoginPrefixOrSuffix({ customLogin: { type: 'saml', uniqueName: 'acme' }, _memberId: '7' });
  // A bare login is lowercased and gets the affix. One that has the affix already isn't given it
  // twice, and 'lms:4' stays as typed.
  expect(formatLoginsRaw('Ana lms:4 saml-acme7-ben', affix)).toEqual([
    'saml-acme7-ana',
    'lms:4',
    'saml-acme7-ben',
  ]);
  expect(getRawLogin('saml-acme7-ben', affix)).toBe('ben');
});

it('finds people by words in any order', () => {
  const person = { _id: '1', firstName: 'Ana  Maria', lastName: 'Silva' };
  const people = [{ ...person, search: buildSearchValue(person) }];
  // The double space in the stored first name and the case of the typed words don't matter.
  expect(filterUsers(people, 'maria SILVA', undefined, true)).toHaveLength(1);
  // One matching word isn't enough: 'gomez' is nowhere in the person's search text.
  expect(filterUsers(people, 'maria gomez', undefined, true)).toHaveLength(0);
});

it('has an answer for every setting that is missing', () => {
  const empty = { memberConfig: {} } as BackOfficeState;
  // The switch is the text 'true', not a boolean, and must still turn the catalogue off.
  const set = { memberConfig: { data: { design: { catalogDisabled: 'true' } } } } as BackOfficeState;
  expect([isCatalogActive(empty), isCatalogActive(set)]).toEqual([true, false]);
  expect(isOpenAIIntegrationEnabled(empty)).toBe(true);
  expect(getPasswordPolicy(empty)).toEqual({ minPasswordLength: 8, minVariationNumber: 2 });
  expect(setUserIdentificationInactivityTime(empty)).toBe(3_600_000);
});

// A video's id is cut free of what surrounds it, such as a time, a playlist or a further path
// part. A link without an id counts as generic even on a known host, and then the whole link
// serves as the hash.
it.each([
  ['https://youtu.be/abc?t=4', 'youtube', 'abc'],
  ['https://www.youtube.com/watch?v=abc&list=x', 'youtube', 'abc'],
  ['https://player.vimeo.com/video/123/xyz', 'vimeo', '123'],
  ['https://example.org/film.mp4', 'generic', 'https://example.org/film.mp4'],
  ['https://www.youtube.com/', 'generic', 'https://www.youtube.com/'],
])('knows where %s leads', (link, parsedVideoType, videoUrlHash) => {
  expect(parseVideoUrl(link)).toMatchObject({ parsedVideoType, videoUrlHash });
});

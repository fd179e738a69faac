/*
 * Exercises the lesson lists, filters, groupings and sorts on one small state with two live
 * lessons and a deleted one. Results are read as strings of joined identifiers, so that an
 * expectation fixes content and order at once: 'ba' means Beta before Alpha.
 */
import { Map } from 'immutable';
import { filterFromCreatorGroup, filterLessonsFromGroups } from '@/core/back-office/lessons/lessonFilters';
import { getLessonAverageTranslationCompletion } from '@/core/model/lesson/sorts';
import { getLessonRank } from '@/core/model/lesson/trackOrganization';
import type { AppState } from '@/core/store/state/AppState';
import type { AuthoredLesson } from '../records';
import {
  getBookmarkedCapsules,
  getNbrOfAllLessonsInProgress,
  getUserLessons,
  sortedLessons,
} from './editorLists';
import {
  selectLessonsFromForum,
  selectLessonsFromGroupsAndCategoriesAndMembersAndSortByDate,
  selectLessonsFromGroupsAndCategoriesAndMembersAndSortByGroups,
} from './filteredLists';
import { groupByTracks, sortByNumberOfDiscussions } from './groupings';
import { getLessonsNotInSubtracks, getTrackOrgIndexFromTrack } from './trackPlaces';

/**
 * Online, created by ann and open to two tracks, but with a place in only one of them. The
 * differing ranks, 2 in the track and 5 on the lesson, show which one a function reads.
 */
const alpha: AuthoredLesson = {
  _id: 'a',
  title: 'Alpha',
  status: 'online',
  creationDate: '2025-02-01',
  _creatorId: 'ann',
  _accessingTrackIds: ['t1', 't2'],
  _trackOrganization: [{ _trackId: 't1', _subTrackId: 's', rank: 2 }],
  rank: 5,
};
/**
 * Older than Alpha and not online. Ann is an author here, not the creator, and its track is
 * missing from the track maps used below.
 */
const beta: AuthoredLesson = {
  _id: 'b',
  title: 'Beta',
  status: 'saved',
  creationDate: '2025-01-01',
  _creatorId: 'bob',
  authors: ['ann'],
  _accessingUserGroupIds: ['g'],
  _accessingTrackIds: ['gone'],
};
const deleted: AuthoredLesson = { _id: 'c', title: 'Gamma', status: 'deleted', _creatorId: 'ann' };

const keyById = (lessons: readonly AuthoredLesson[]) =>
  Map(lessons.map((lesson) => [lesson._id ?? '', lesson]));

/**
 * Holds just the branches of the state that the selectors under test read, hence the cast. The
 * arguments extend or fill one branch each.
 */
const makeEditor = (memberLesson: object = {}, memberUserProfile: object = {}, appContext: object = {}) =>
  ({
    appContext,
    memberUserProfile,
    memberLesson: { lessons: keyById([alpha, beta, deleted]), ...memberLesson },
  }) as unknown as AppState;

const ids = (lessons: Iterable<AuthoredLesson>): string => [...lessons].map(({ _id }) => _id).join('');

it('sorts the organisation by title from the end, and one person from the beginning', () => {
  const state = makeEditor();
  expect(ids(sortedLessons(state).values())).toBe('ba');
  // The same reference must come back for an unchanged state, which a fresh sort would not give.
  expect(sortedLessons(state)).toBe(sortedLessons(state));
  expect(ids(getUserLessons('ann', Map([['ann', [beta, alpha]]])))).toBe('ab');
});

it('locks bookmarked lessons, leaves out their drafts and counts them', () => {
  const data = [
    { _id: 'd', status: 'draft' },
    { _id: 'e', status: 'saved' },
  ];
  const state = makeEditor({ bookmarkedCapsules: { data } });
  expect(getBookmarkedCapsules(state)).toEqual([{ ...data[1], bookmarked: true, locked: true }]);
  // Beta and the bookmarked lesson 'e' are saved, which makes 2. Without bookmarks Beta alone
  // counts.
  expect([getNbrOfAllLessonsInProgress(state), getNbrOfAllLessonsInProgress(makeEditor())]).toEqual([2, 1]);
});

it('lists what members created before what they helped with', () => {
  const find = (searchText?: string) =>
    ids(
      selectLessonsFromGroupsAndCategoriesAndMembersAndSortByDate(
        makeEditor(),
        [],
        [],
        [],
        [{ auth: { userId: 'ann' } }],
        searchText,
      ),
    );
  // By date alone Beta would come first. Alpha leads because ann created it, while she is only an
  // author of Beta; her deleted lesson is left out. The search ignores case.
  expect([find(), find('BET')]).toEqual(['ab', 'b']);
});

it('groups by user group, and what is open to all apart', () => {
  const group = (groups: readonly { _id: string }[]) =>
    selectLessonsFromGroupsAndCategoriesAndMembersAndSortByGroups(
      makeEditor(),
      [],
      groups,
      [],
      [],
      [{ _id: 'g' }, { _id: 'h' }],
    )
      .map(ids)
      .toObject();
  // A group without lessons keeps its empty entry. Alpha names no user group and so lands under
  // default.
  expect(group([])).toEqual({ g: 'b', h: '', default: 'a' });
  // Choosing a group also filters the lessons beforehand, so Alpha is gone and default is empty.
  expect(group([{ _id: 'g' }])).toEqual({ g: 'b', default: '' });
});

it('puts a lesson under each of its tracks, and apart when none of them is left', () => {
  const groups = groupByTracks(
    [alpha, beta],
    Map([
      ['t1', {}],
      ['t2', {}],
    ]),
  );
  // Alpha appears twice, once for each track. The only track of Beta is not in the map, which
  // sends it to default.
  expect(groups.map((group) => ids(group.values())).toObject()).toEqual({ t1: 'a', t2: 'a', default: 'b' });
});

it('opens forums as far as the rights of the acting account go', () => {
  const animationRights = { enabled: true, forum: { view: 'ownCapsules' } };
  const profile = {
    profile: { _id: 'bob' },
    accessingAccounts: [{ _id: 'x', authorisation: { _id: 'r', animationRights } }],
  };
  const find = (appContext: object) =>
    ids(selectLessonsFromForum(makeEditor({}, profile, appContext), [], [], [], null));
  // Without an acting account the full rights apply, and Alpha is the one lesson online. Under
  // authorisation 'r' bob may enter the forums of his own lessons only: Alpha is ann's, and Beta,
  // though his, is not online.
  expect([find({}), find({ actingAuthorisationId: 'r' })]).toEqual(['a', '']);
});

it('reaches a group also through the tracks open to it', () => {
  const tracks = [{ _id: 't2', _userGroupIds: ['g'] }];
  // Beta names the group itself; Alpha gets there through track t2, which is open to that group.
  expect(ids(filterLessonsFromGroups([alpha, beta], [{ _id: 'g' }], tracks))).toBe('ab');
  expect(ids(filterLessonsFromGroups([alpha, beta], [{ _id: 'g' }], tracks, { _id: 't1' }))).toBe('a');
});

it('finds the lessons of a department and of its parts', () => {
  const lessons = [{ _id: 'a', _creatorGroupId: 'part' }, { _id: 'b' }, { _id: 'c', bookmarked: true }];
  const department = { _id: 'whole', children: [{ _id: 'part' }] };
  // Lesson 'a' belongs to a child of the department, not to the department itself. The bookmarked
  // lesson 'c' stays in whichever department is asked for.
  expect(ids(filterFromCreatorGroup(lessons, department, null, 'ann'))).toBe('ac');
  expect(ids(filterFromCreatorGroup(lessons, { _id: 'none' }, null, 'ann'))).toBe('bc');
});

it('puts the most discussed lesson first', () => {
  const about = (_lessonId: string, more = {}) => ({ _id: 'd', comments: [], _lessonId, ...more });
  const discussions = [about('b'), about('a', { _notionId: 'n' }), about('a', { _notionId: 'n' })];
  // The two discussions about Alpha carry a _notionId and do not lift it, so Beta leads with a
  // single one. The two remaining lessons come out in the reverse of the order given.
  expect(ids(sortByNumberOfDiscussions(discussions, [alpha, beta, deleted]))).toBe('bca');
});

it('reads the place of a lesson in a track', () => {
  const unranked = { rank: 5, _trackOrganization: [{ _trackId: 't1', rank: null }] };
  // In turn: the rank of the track's own entry, the lesson's rank when the track has no entry,
  // null when the entry exists but its rank is null, and null without a track.
  expect([
    getLessonRank(alpha, { _id: 't1' }),
    getLessonRank(alpha, { _id: 't2' }),
    getLessonRank(unranked, { _id: 't1' }),
    getLessonRank(alpha, undefined),
  ]).toEqual([2, 5, null, null]);
  // Alpha is open to t2 but has no place in it, so there is no index to return.
  expect(getTrackOrgIndexFromTrack(alpha._trackOrganization, { _id: 't2' })).toBe(-1);
  expect(ids(getLessonsNotInSubtracks([alpha, beta], [{ _id: 's' }]))).toBe('b');
});

it('rounds how far the translations are', () => {
  const translations = [{ completion: 75 }];
  // One translation at 75 is spread over two languages: 75 / 2 = 37.5, rounded to 38. Without
  // languages the result is 0 rather than a division by zero.
  expect(getLessonAverageTranslationCompletion({ langs: ['fr', 'de'], translations })).toBe(38);
  expect(getLessonAverageTranslationCompletion({ translations })).toBe(0);
});

/*
 * Checks two rules on plain data: when a track counts as succeeded, and which tracks are
 * recommended to the user's groups. The first test runs one track with three lessons through each
 * validation type, with the outcome expected of `isTrackSucceeded`. The second builds a whole
 * state, since `getTrackRecommendations` reads tracks, groups and lessons together.
 */
import { Map } from 'immutable';
import type { Track } from '../records/tracks';
import { byId, makeLesson, makeRecord, makeState } from '../testing/makers';
import { getTrackRecommendations } from './learnerTracks';
import { isTrackSucceeded } from './rules';

/**
 * Shared by the three lessons, and equal to the `_id` of the track in the first test: this is what
 * makes them lessons of that track.
 */
const _accessingTrackIds = ['track'];
const done = makeLesson({
  _id: 'done',
  _accessingTrackIds,
  lessonActive: makeRecord({ achieved: 100, stats: { success: true } }),
});
/**
 * Counts as done through its number of earlier successes alone: nothing is said here of how the
 * current attempt went.
 */
const doneBefore = makeLesson({
  _id: 'before',
  _accessingTrackIds,
  lessonActive: makeRecord({ nbLessonSuccess: 2 }),
});
const open = makeLesson({ _id: 'open', _accessingTrackIds });
const lessons = [done, doneBefore, open];

/**
 * Two lessons of three give 0.67, which passes the default threshold of 0.5 but not 0.7. Of `done`
 * and `open` one is done: too few when both are required, yet 1 / 2 reaches 0.5.
 */
const cases: readonly [NonNullable<Track['validationParams']>, boolean][] = [
  [{}, false],
  [{ type: 'all-lessons-with-threshold' }, true],
  [{ type: 'all-lessons-with-threshold', threshold: 0.7 }, false],
  [{ type: 'selected-lessons', _capsuleIds: ['done', 'before'] }, true],
  [{ type: 'selected-lessons', _capsuleIds: ['done', 'open'] }, false],
  [{ type: 'selected-lessons-with-threshold', _capsuleIds: ['done', 'open'] }, true],
  [{ type: 'selected-lessons-with-threshold' }, false],
];

it.each(cases)('with %j a track of which two lessons in three are done: %s', (validationParams, isDone) => {
  const track = { _id: 'track', validationParams };
  expect(isTrackSucceeded(track, lessons)).toBe(isDone);
  // Without lessons the outcome is true for each type, even where selected ids are named.
  expect(isTrackSucceeded(track, [])).toBe(true);
});

it('recommends a track to the groups it is meant for, as long as it is', () => {
  const past = '2020-01-01T00:00:00.000Z';
  const future = '2999-01-01T00:00:00.000Z';
  const recommend = (_id: string, ...entries: readonly object[]): Track => ({
    _id,
    _recommendedUserGroupIds: entries.map((entry) => ({
      _userGroupIds: ['mine'],
      startDate: past,
      ...entry,
    })),
  });
  // `both` has one entry that ends and one that doesn't, and the expected result carries no end
  // date for it. The last three must be left out: one has ended, one has yet to start, and one is
  // for a group the user isn't in.
  const tracks = [
    recommend('both', { endDate: future }, {}),
    recommend('hot', { endDate: future }),
    recommend('over', { endDate: past }),
    recommend('to come', { startDate: future }),
    recommend('others', { _userGroupIds: ['theirs'] }),
  ];
  const state = makeState({
    tracks: { tracks: byId(...tracks) },
    userGroups: { userGroups: Map({ mine: { _id: 'mine' } }) },
    lessonsPrivate: {
      lessonsPrivate: byId(makeLesson({ _accessingTrackIds: tracks.map(({ _id }) => _id) })),
    },
  });
  const found = getTrackRecommendations(state).map(({ endDate }) => Boolean(endDate));
  expect(found.toObject()).toEqual({ both: false, hot: true });
});

/*
 * Follows getIntroductionTrackId through its three answers: a track's id, null for the normal home
 * page, and "unknown" while data is missing. Each case changes one slice of the same newcomer.
 */
import { Map } from 'immutable';
import type { Track } from '@/core/model/records/tracks';
import { byId, makeLesson, makeRecord, makeState } from '@/core/model/testing/makers';
import { getIntroductionTrackId } from './introductionGate';

type Slices = NonNullable<Parameters<typeof makeState>[0]>;

/**
 * Only "first" belongs to the introduction. "other" lies outside it, so starting that one ends the
 * newcomer's state.
 */
const lessons = byId(
  makeLesson({ _id: 'first', _accessingTrackIds: ['welcome'] }),
  makeLesson({ _id: 'other' }),
);
const tracks = byId<Track>({ _id: 'welcome', trackType: 'introduction-compulsory' });
/**
 * Everything has loaded and no lesson is active. A status without lessons means nothing was begun,
 * while a null status means it can't be told yet.
 */
const newcomer: Slices = {
  lessonsPrivate: { lessonsPrivate: lessons, hasFetchLessons: true },
  tracks: { tracks, hasFetchTracks: true },
  lessonsActive: { status: 'loading-success' },
};
const started = (_lessonId: string): Slices['lessonsActive'] => ({
  status: 'loading-success',
  lessonsActive: Map([[_lessonId, makeRecord({ _lessonId })]]),
});

it.each<readonly [string, Slices, string | null]>([
  ['a newcomer', newcomer, 'welcome'],
  ['who began the introduction', { ...newcomer, lessonsActive: started('first') }, 'welcome'],
  ['who began something else', { ...newcomer, lessonsActive: started('other') }, null],
  ['whose progress is still on its way', { ...newcomer, lessonsActive: { status: null } }, 'unknown'],
  ['for whom nothing has come yet', {}, 'unknown'],
  ['whose organisation has no tracks', { ...newcomer, tracks: { hasFetchTracks: true } }, null],
])('the introduction of %s', (_who, slices, expected) => {
  expect(getIntroductionTrackId(makeState(slices))).toBe(expected);
});

import { getLaunchedContent } from '@/core/context/launch/launch';
import { fetchLessonChapters } from '@/core/learner-api/lessons/requests';
import type { Id } from '@/core/model/records/common';
import { sessionChanges } from '@/core/session/session';
import { retryLost } from '@/core/store/request/retryLost';
import type { Thunk } from '@/core/store/types';
import { getHostedLessons } from './hostedProgress';
import { areChaptersKnown } from './lmsValues';

let asked = new Set<Id>();
sessionChanges.subscribe(() => {
  asked = new Set();
});

/**
 * Browsers keep a track's lessons until the next visit, and not their chapters. Nobody can count the points without them: the
 * hosting page would hear of none until each lesson has been opened.
 */
export const bringTrackChapters = (): Thunk => (dispatch, getState) => {
  const state = getState();
  if (getLaunchedContent(state)?.kind !== 'track') return;
  const missing = (getHostedLessons(state) ?? []).filter(
    (lesson) => !asked.has(lesson._id) && !areChaptersKnown(state, lesson),
  );
  for (const { _id } of missing) asked.add(_id);
  for (const { _id } of missing)
    dispatch(fetchLessonChapters(_id))
      .pipe(retryLost())
      .subscribe({ error: () => {} });
};

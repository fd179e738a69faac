import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { hasFetchMainLessons } from '@/core/model/learner/loading';
import { selectLessonsFromTrack } from '@/core/model/lesson/groupings';
import { getAllAvailableLessons, getAllLessons } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import {
  getIntroductionCompulsoryTracks,
  hasFetchTracks,
  shouldShowIntroductionTrack,
} from '@/core/model/track/learnerTracks';
import { getEnabledTracks } from '@/core/model/track/rules';
import type { AppState } from '@/core/store/state/AppState';

/** Started for one content, the app has no time for newcomers. */
const WITHOUT_INTRODUCTION: ReadonlySet<string | undefined> = new Set([
  'preview',
  'preview-standalone',
  'sco-track',
  'sco-lesson',
  'sco-lesson-standalone',
  'sco-track-standalone',
  'web-capsule-locked',
  'web-track-locked',
]);

/** The track to show instead of the home page. "unknown": what would tell is still on its way. */
export const getIntroductionTrackId = (state: AppState): Id | 'unknown' | null => {
  if (WITHOUT_INTRODUCTION.has(getIntegrationType(state))) return null;
  const hasTracks = !getEnabledTracks(state).isEmpty();
  const hasLessons = !getAllLessons(state).isEmpty();
  if ((!hasLessons || !hasTracks) && (!hasFetchTracks(state) || (hasTracks && !hasFetchMainLessons(state))))
    return 'unknown';

  const track = getIntroductionCompulsoryTracks(state).first();
  if (!track || !shouldShowIntroductionTrack(state)) return null;
  const trackId = track._id;
  if (!selectLessonsFromTrack({ lessons: getAllAvailableLessons(state), trackId }).length) return null;
  // On a new device, what somebody did long ago comes later than the contents. Lost, it says nothing of newcomers.
  const { status } = state.lessonsActive;
  return status === 'loading-error' ? null : status ? trackId : 'unknown';
};

import { getIntegrationType } from '@/app/context/appParamsSelectors';
import { hasFetchMainLessons } from '@/model/learner/loading';
import { selectLessonsFromTrack } from '@/model/lesson/groupings';
import { getAllAvailableLessons, getAllLessons } from '@/model/lesson/sources';
import type { Id } from '@/model/records/common';
import {
  getIntroductionCompulsoryTracks,
  hasFetchTracks,
  shouldShowIntroductionTrack,
} from '@/model/track/learnerTracks';
import { getEnabledTracks } from '@/model/track/rules';
import type { AppState } from '@/store/state/AppState';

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
  // On a new device, what somebody did long ago comes later than the contents.
  return state.lessonsActive.status ? trackId : 'unknown';
};

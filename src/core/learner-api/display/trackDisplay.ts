/*
 * Works out how far the learner is in a track and words what it takes to validate it. The lessons
 * are first narrowed to those of the track, which then give both a share of achieved lessons and a
 * status; the status selects the look from the table that lessons use too. Share and status are
 * computed apart, so a track can be finished below 100 percent.
 */
import {
  LESSON_PROGRESSION_STATUS_DATA,
  type LessonProgressionStatus,
} from '@/core/learner-api/lists/filterTables';
import type { Collection } from '@/core/model/collections';
import { filterFromTrack } from '@/core/model/lesson/groupings';
import { getAchievedLessonsInLessons } from '@/core/model/lesson/lists';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Track } from '@/core/model/records/tracks';
import {
  getLessonIdsForTrackValidation,
  getTrackValidationThresholdPercent,
  getTrackValidationType,
  isSelectedLessonsSuccessValidationType,
  isTrackSucceeded,
} from '@/core/model/track/rules';
import { translate } from '@/i18n/translator';

type Lessons = Collection<DecoratedLesson>;

export const getTrackProgress = (track: Track, lessons: Lessons) => {
  const ofTrack = filterFromTrack(lessons, track._id);
  const achieved = getAchievedLessonsInLessons(ofTrack);
  return { total: ofTrack.length, achieved: achieved.length };
};

const getStatus = (track: Track, lessons: Lessons): LessonProgressionStatus => {
  const ofTrack = filterFromTrack(lessons, track._id);
  // Has to come first: with no lessons, 0 achieved of 0 would pass the test for a finished track
  // below.
  if (!ofTrack.length) return 'not-started';
  const achievedIds = new Set(getAchievedLessonsInLessons(ofTrack).map(({ _id }) => _id));
  const selected = [...getLessonIdsForTrackValidation(track)];
  // The length is tested because every() is true for an empty list. With 5 lessons of which the 2
  // selected are achieved, the track is finished while its progress shows 40.
  const isSelectionDone =
    isSelectedLessonsSuccessValidationType(track) &&
    selected.length > 0 &&
    selected.every((id) => achievedIds.has(id));
  if (achievedIds.size === ofTrack.length || isSelectionDone)
    return isTrackSucceeded(track, lessons) ? 'success' : 'failed';
  // One achieved lesson, or one with a record, is enough for the track to count as begun.
  return achievedIds.size > 0 || ofTrack.some(({ lessonActive }) => lessonActive)
    ? 'progress'
    : 'not-started';
};

/** How far the learner is in a track, and how that looks. */
export const getTrackProgressionInfos = ({
  track,
  lessons,
}: {
  readonly track: Track;
  readonly lessons: Lessons;
}) => {
  // The total is 0 for a track without lessons, and progress is then set to 0 rather than divided.
  // One lesson of three gives 33.
  const { total, achieved } = getTrackProgress(track, lessons);
  const status = getStatus(track, lessons);
  return {
    ...LESSON_PROGRESSION_STATUS_DATA[status],
    status,
    progress: total ? Math.round((achieved / total) * 100) : 0,
  };
};

const VALIDATION_KEYS = {
  'all-lessons': 'ALL_LESSONS_SUCCESS',
  'all-lessons-with-threshold': 'ALL_LESSONS_SUCCESS_WITH_THRESHOLD',
  'selected-lessons': 'SELECTED_LESSONS_SUCCESS',
  'selected-lessons-with-threshold': 'SELECTED_LESSONS_SUCCESS_WITH_THRESHOLD',
} as const;

/**
 * Both labels take their key from here, so they describe the same rule; a type without an entry
 * reads as 'all-lessons'.
 */
const getValidationKey = (track: Track | undefined): string =>
  VALIDATION_KEYS[getTrackValidationType(track)] ?? VALIDATION_KEYS['all-lessons'];

export const getTrackValidationTypeLabel = (track: Track | undefined): string =>
  translate(`global-user:track.trackValidationType.${getValidationKey(track)}`);

/** What it takes to validate the track, as a sentence. */
export const getTrackValidationLabel = (track: Track | undefined): string =>
  translate(`global-user:track.validationInfo.${getValidationKey(track)}`, {
    percentage: getTrackValidationThresholdPercent(track),
    count: track?.validationParams?._capsuleIds?.length ?? 0,
  });

/*
 * Decides from the store whether a learner may open a page of a lesson or its finish page. Both
 * checks look up the lesson, then take the record from the battle if one is selected and from the
 * lesson otherwise. After that a few conditions refuse or allow at once, and any one of the
 * remaining grounds is enough.
 */
import type { LessonParams } from '@/common/navigation/lesson/lessonParams';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { getUnlockedChapterActivities } from '@/core/learner-api/display/activityLists';
import { getBattleFromClientId, getUserBattleLessonActive } from '@/core/model/battle/rules';
import { isChapterSeen } from '@/core/model/chapter/progress';
import { allChaptersCompleted, getLessonChapters, isAdaptiveLesson } from '@/core/model/lesson/getters';
import { getLessonFromId } from '@/core/model/lesson/sources';
import { isMinimumTimeLeft } from '@/core/model/progress/recordSelectors';
import type { Id } from '@/core/model/records/common';
import type { AppState } from '@/core/store/state/AppState';

const getRecord = (state: AppState, battleId: string | undefined, userId: Id | undefined) =>
  getUserBattleLessonActive(getBattleFromClientId(state, battleId ?? ''), userId);

/** May the learner be on this page or question? Never ahead of the first thing still to do. */
export const canAccessLessonContent = (
  state: AppState,
  {
    lessonId,
    chapterIndex,
    contentId,
    selectedBattleId,
    sessionId,
    reviewedUserId,
    reviewedLessonActiveId,
  }: LessonParams & { readonly chapterIndex: number; readonly contentId?: Id },
): boolean => {
  const lesson = getLessonFromId(state, lessonId, sessionId, reviewedUserId, reviewedLessonActiveId);
  const record = selectedBattleId
    ? getRecord(state, selectedBattleId, state.userProfile._id)
    : lesson?.lessonActive;
  const chapter = getLessonChapters(lesson)[chapterIndex];
  // An index without a chapter is refused before anything else counts, even in a preview or a
  // review.
  if (!chapter) return false;
  // The unlocked activities matter when no broader ground applies; then the content must be among
  // those that the chapter and the record have opened.
  return (
    record?.achieved === 100 ||
    allChaptersCompleted(lesson, record) ||
    isChapterSeen(chapter, record) ||
    isAdaptiveLesson(lesson) ||
    isPreviewEnvironment(state) ||
    Boolean(reviewedUserId) ||
    getUnlockedChapterActivities(chapter, record, contentId).has(contentId ?? '')
  );
};

/** An adaptive lesson ends when the service says so, not when somebody opens the address of its end. */
export const canAccessLessonFinishPage = (
  state: AppState,
  {
    lessonId,
    selectedBattleId,
    userId,
    sessionId,
    isSprint = false,
  }: LessonParams & { readonly userId?: Id; readonly isSprint?: boolean },
): boolean => {
  const lesson = getLessonFromId(state, lessonId, sessionId);
  const record = selectedBattleId ? getRecord(state, selectedBattleId, userId) : lesson?.lessonActive;
  // Has to come before the minimum time, which would otherwise hold up a preview as well.
  if (isPreviewEnvironment(state)) return true;
  // Time still to be spent outweighs everything below: a record at 100 or a sprint does not open
  // the finish page early.
  if (isMinimumTimeLeft(state, record, lesson)) return false;
  return (
    record?.achieved === 100 ||
    (isAdaptiveLesson(lesson) && record?.stats?.progressInPercent === 100) ||
    allChaptersCompleted(lesson, record) ||
    isSprint
  );
};

/*
 * Marks a chapter as read and then chooses where the learner goes from there. The order matters:
 * the choice reads the record from the store again and has to find the chapter marked in it.
 */
import { leadOn } from '@/common/navigation/lesson/leadOn';
import {
  goToFirstAvailableLessonContent,
  goToNextContent,
} from '@/common/navigation/lesson/lessonNavigation';
import type { LessonParams } from '@/common/navigation/lesson/lessonParams';
import { goToLessonActivitySimple, goToLessonEndPageSimple } from '@/common/navigation/lesson/routeActions';
import { chapterHasEndQuizz } from '@/core/model/chapter/rules';
import { allChaptersCompleted, getLessonChapters } from '@/core/model/lesson/getters';
import { getLastContentOfLesson } from '@/core/model/lesson/progression';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getCurrentLessonActive, isMinimumTimeLeft } from '@/core/model/progress/recordSelectors';
import type { LessonActive } from '@/core/model/records/progress';
import type { Thunk } from '@/core/store/types';
import { markNotionAsRead } from '@/rooms/player/progress/progressTracking';

interface PassedChapter {
  readonly lesson: DecoratedLesson;
  readonly lessonActive: LessonActive;
  readonly lessonParams: LessonParams;
  readonly chapterIndex: number;
}

/**
 * The first case that fits wins: the end quiz of this chapter, unfinished chapters, time still to
 * be spent, the end page.
 */
const goToWhatFollows =
  ({ lesson, lessonActive, lessonParams, chapterIndex }: PassedChapter): Thunk =>
  (dispatch, getState) => {
    const chapters = getLessonChapters(lesson);
    if (chapterHasEndQuizz(chapters[chapterIndex])) {
      dispatch(goToLessonActivitySimple({ chapterIndex, contentIndex: 0, contentType: 'quizz' }));
      return;
    }
    // The record that was handed in dates from before the marking; only the current one can count
    // this chapter as completed.
    const current = dispatch(getCurrentLessonActive(lessonActive));
    // With three chapters, index 1 leads on to chapter 2. Index 2 has nothing behind it, so the
    // unfinished one lies earlier and the first available content opens.
    if (!allChaptersCompleted(lesson, current)) {
      dispatch(
        chapters[chapterIndex + 1]
          ? goToNextContent({ ...lessonParams, chapterIndex: chapterIndex + 1 })
          : goToFirstAvailableLessonContent(lessonParams),
      );
      return;
    }
    // Everything is completed but the minimum time still runs: the last content opens in place of
    // the end page.
    if (isMinimumTimeLeft(getState(), current, lesson)) {
      dispatch(goToLessonActivitySimple(getLastContentOfLesson(lesson, current)));
      return;
    }
    dispatch(goToLessonEndPageSimple());
  };

/** The learner knows the chapter already: it counts as read, and its end quiz or what comes behind it opens. */
export const passChapter =
  (passed: PassedChapter): Thunk =>
  (dispatch) => {
    // An index without a chapter marks nothing, but the way on is still looked for.
    const chapter = getLessonChapters(passed.lesson)[passed.chapterIndex];
    if (chapter) dispatch(markNotionAsRead(passed.lessonActive, chapter));
    leadOn(() => dispatch(goToWhatFollows(passed)));
  };

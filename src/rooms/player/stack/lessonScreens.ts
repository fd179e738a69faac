import { loadMarkdown } from '@/common/content/rich-text/useBlocks';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { getChapterDiagnosticQuizz } from '@/core/model/chapter/rules';
import { getChapterContentPages } from '@/core/model/chapter/steps';
import type { Chapter } from '@/core/model/records/lessons';
import { preloadPageViewers } from '@/rooms/player/content/pageViewers';
import { LessonEndPageComment } from '@/rooms/player/end-page/LessonEndPageComment';
import { preloadQuestionViews } from '@/rooms/player/questions/questionViews';

export const LessonFinishWrapper = lazyScreen(() => import('@/rooms/player/end-page/LessonFinishWrapper'));
export const ChapterDiagnosticRoot = lazyScreen(
  () => import('@/rooms/player/quiz/diagnostic/ChapterDiagnosticRoot'),
);

/** Fetches all that a lesson's screens are made of: it is then played to its end though the line has gone. */
export const preloadLessonScreens = (chapters: readonly Chapter[]): void => {
  const hasDiagnostic = chapters.some((chapter) => getChapterDiagnosticQuizz(chapter).length > 0);
  const screens = [
    LessonFinishWrapper,
    LessonEndPageComment,
    ...(hasDiagnostic ? [ChapterDiagnosticRoot] : []),
  ];
  // What fails here is fetched again when it is to be shown.
  for (const screen of screens) screen.preload().catch(() => {});
  loadMarkdown().catch(() => {});
  preloadPageViewers(chapters.flatMap(getChapterContentPages));
  preloadQuestionViews(
    chapters.flatMap(({ entryQuizz, quizz }) => [
      ...(entryQuizz?.questions ?? []),
      ...(quizz?.questions ?? []),
    ]),
  );
};

/*
 * Builds the table of checks for a chapter and its pages, once, when the module loads. The
 * builders fix the limits, and callers pick a check by its key and hand it the chapter with its
 * place. Most entries give one line, but `webContentMetadata` and the quiz checks give a list.
 * `type` is a finished check rather than a built one.
 */
import {
  buildChapterAudioContentCheck,
  buildChapterContentCheck,
  buildChapterDocumentContentCheck,
  buildChapterFlashCardsCheck,
  buildChapterH5PCheck,
  buildChapterIconCheck,
  buildChapterInfographieCheck,
  buildChapterNameCheck,
  buildChapterScormContentCheck,
  buildChapterSlideshowCheck,
  buildChapterTodListCheck,
  buildChapterVideoCheck,
  buildChapterWebContentMetadataCheck,
  buildChapterWebContentUrlCheck,
  buildEmptyChapterCheck,
  checkMissingType,
} from './pageChecks';
import { buildChapterQuizzCheck } from './quizzChecks';

/**
 * One object can be shared because the builders only read the count out of it.
 */
const AT_LEAST_ONE = { minItemCount: 1 };

/** The checks of a chapter and of its pages, with the limits that hold for every lesson. */
export const CHAPTER_QUALITY = {
  name: buildChapterNameCheck({ maxLength: 60 }),
  type: checkMissingType,
  content: buildChapterContentCheck({ maxWordCount: 120, minWordCount: 90 }),
  emptyChapter: buildEmptyChapterCheck(AT_LEAST_ONE),
  infographics: buildChapterInfographieCheck(AT_LEAST_ONE),
  icons: buildChapterIconCheck(AT_LEAST_ONE),
  flashCards: buildChapterFlashCardsCheck(AT_LEAST_ONE),
  video: buildChapterVideoCheck(AT_LEAST_ONE),
  h5p: buildChapterH5PCheck(),
  slideshow: buildChapterSlideshowCheck(AT_LEAST_ONE),
  webContentUrl: buildChapterWebContentUrlCheck(),
  webContentMetadata: buildChapterWebContentMetadataCheck(),
  scormContent: buildChapterScormContentCheck(),
  documentContent: buildChapterDocumentContentCheck(),
  audioContent: buildChapterAudioContentCheck(AT_LEAST_ONE),
  todoList: buildChapterTodListCheck(AT_LEAST_ONE),
  entryQuizz: buildChapterQuizzCheck({ key: 'entryQuizz' }),
  quizz: buildChapterQuizzCheck({ key: 'quizz' }),
};

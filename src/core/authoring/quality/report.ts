/*
 * Walks a lesson and gathers the report lines of all its parts in one flat list. The lesson's own
 * checks come first; then each chapter gives the lines of its own page, of its further pages and
 * of its quizzes, whose questions go to getQuestionQualityReport. A table maps the type of a page
 * to the checks it needs. The order of the walk is the order of the report, and lines without a
 * remark stay in it, so callers filter.
 */
import { QUIZZ_NAMES, type QuizzName } from '@/core/model/quiz/vocabularies';
import { ILessonRegistrationMode } from '@/core/model/session/vocabularies';
import type { AuthoredChapter, AuthoredLesson } from '../records';
import { FLASHCARD_QUALITY, SCRATCHCARD_QUALITY, SLIDE_QUALITY } from './cardChecks';
import { CHAPTER_QUALITY } from './chapterQuality';
import { LESSON_QUALITY } from './lessonChecks';
import type { PageArgument } from './pageChecks';
import { getQuestionQualityReport } from './questionReport';
import type { QualityCheck, QualityReportLine } from './reportLines';

type Lines = readonly QualityReportLine[];

/**
 * A grader may give one line or a list, because flatMap levels both.
 */
type PageGrader = QualityCheck<PageArgument, QualityReportLine | Lines>;

/**
 * Gives two lines for each card, the front before the back. A missing deck gives none here and is
 * left to the check on the deck itself.
 */
const gradeFlashCards: PageGrader = ({ chapter, ...place }) =>
  (chapter.flashCards ?? []).flatMap((flashCard, flashCardIndex) =>
    (['frontContent', 'backContent'] as const).map((contentKey) =>
      FLASHCARD_QUALITY.frontOrBackContent({ ...place, flashCard, flashCardIndex, contentKey }),
    ),
  );

/**
 * Scratch cards are kept in the same flashCards field as flash cards.
 */
const gradeScratchCards: PageGrader = ({ chapter, ...place }) =>
  (chapter.flashCards ?? []).flatMap((scratchCard) => [
    SCRATCHCARD_QUALITY.frontContent({ ...place, scratchCard }),
    SCRATCHCARD_QUALITY.backContent({ ...place, scratchCard }),
  ]);

const gradeSlides: PageGrader = ({ chapter }) =>
  (chapter.slideshow ?? []).map((slide) => SLIDE_QUALITY.icons(slide));

/**
 * type is renamed because the page graders below read a page's own type under that name.
 */
const {
  name,
  type: missingType,
  content,
  icons,
  flashCards,
  video,
  slideshow,
  audioContent,
  webContentUrl,
  webContentMetadata,
  scormContent,
  documentContent,
  todoList,
  h5p,
  emptyChapter,
} = CHAPTER_QUALITY;

/** What each kind of page must hold. A kind that is not here is made elsewhere. */
const PAGE_GRADERS: ReadonlyMap<string, readonly PageGrader[]> = new Map<string, readonly PageGrader[]>([
  ['flashCards', [flashCards, gradeFlashCards]],
  ['scratch-card', [content, flashCards, gradeScratchCards]],
  ['infographie', [icons]],
  ['video', [video, content]],
  ['slideshow', [slideshow, gradeSlides]],
  ['podcast', [icons, audioContent]],
  ['web-content', [webContentUrl, webContentMetadata]],
  ['scorm-offline', [scormContent]],
  ['scorm', [scormContent]],
  ['scorm-multi-sco-chapter', [scormContent]],
  ['document', [documentContent]],
  ['todo-list', [todoList]],
  ['h5p', [h5p]],
  ['standard', [icons, content]],
]);

/**
 * contentPageIndex is absent for the chapter's own page and starts at 1 for further pages, so its
 * truth tells the two apart. Counted from 0, the first further page would pass without a type.
 */
export const getContentPageQualityReport = (argument: PageArgument): Lines => {
  const { type, hasContent } = argument.chapter;
  // A chapter may do without a page of its own; every further page is there for its content.
  if (!type) return hasContent || argument.contentPageIndex ? [missingType(argument)] : [];
  // A type without an entry, such as model3d, is still asked for its name and for nothing more.
  // Pages of flash cards are the ones not asked for a name.
  const graders = PAGE_GRADERS.get(type) ?? [];
  return [...(type === 'flashCards' ? [] : [name]), ...graders].flatMap((grade) => grade(argument));
};

export const getChapterWebContentUrlQualityReport = (argument: PageArgument): Lines => [
  webContentUrl(argument),
];

export const getQuizzQualityReport = ({
  chapter,
  chapterIndex,
  quizzKey,
}: {
  readonly chapter: AuthoredChapter;
  readonly chapterIndex?: number;
  readonly quizzKey: QuizzName;
}): Lines => {
  const quizz = chapter[quizzKey];
  // The quiz goes along with each of its questions, because the rules for neutral and diagnostic
  // quizzes depend on it.
  return [
    ...CHAPTER_QUALITY[quizzKey]({ chapter, chapterIndex, quizzKey }),
    ...(quizz?.questions ?? []).flatMap((question, questionIndex) =>
      getQuestionQualityReport({ question, questionIndex, quizzKey, quizz, chapterIndex }),
    ),
  ];
};

export const getChapterQualityReport = ({
  isSubChapter,
  ...argument
}: PageArgument & {
  /** It is a further page of a chapter: it has no pages and quizzes of its own. */
  readonly isSubChapter?: boolean;
}): Lines => {
  const { chapter, chapterIndex } = argument;
  // emptyChapter is not told the page index, so its line names only the chapter, even when it is
  // about a further page.
  const ownLines = [...getContentPageQualityReport(argument), emptyChapter({ chapter, chapterIndex })];
  // This ends the recursion after one level: pages or quizzes set on a further page are not
  // walked.
  if (isSubChapter) return ownLines;
  return [
    ...ownLines,
    ...(chapter.contentPages ?? []).flatMap((page, position) =>
      getChapterQualityReport({
        chapter: page,
        chapterIndex,
        contentPageIndex: position + 1,
        isSubChapter: true,
      }),
    ),
    ...Object.values(QUIZZ_NAMES).flatMap((quizzKey) =>
      getQuizzQualityReport({ chapter, chapterIndex, quizzKey }),
    ),
  ];
};

/**
 * A lesson taught in sessions is asked for neither summary nor chapters, and chapters it does have
 * are not graded. The chapters to validate are asked for only when passing depends on chosen ones.
 */
export const getLessonQualityReport = (lesson: AuthoredLesson): Lines => {
  const isTaughtInSessions = lesson.registrationMode === ILessonRegistrationMode.WITH_SESSION;
  const choosesChapters = lesson.validationParams?.type === 'selected-notions-success';
  const { title, summary, category, _accessingTrackIds, chaptersToValidate, chapters } = LESSON_QUALITY;
  // The order here is the order in which the remarks on the lesson appear.
  const checks = [
    title,
    ...(isTaughtInSessions ? [] : [summary]),
    category,
    _accessingTrackIds,
    ...(choosesChapters ? [chaptersToValidate] : []),
    ...(isTaughtInSessions ? [] : [chapters]),
  ];
  // A missing list is graded like an empty one; that the lesson lacks chapters is left to the
  // chapters check above.
  const gradedChapters = isTaughtInSessions ? [] : (lesson.chapters ?? []);
  return [
    ...checks.map((check) => check({ lesson })),
    ...gradedChapters.flatMap((chapter, chapterIndex) => getChapterQualityReport({ chapter, chapterIndex })),
  ];
};

/*
 * Answers questions about one chapter: which pages it has, whether they hold anything, which
 * texts, pictures and quiz questions belong to it, and how long it takes. Nearly everything
 * accepts a missing chapter and then gives an empty list, an empty text, false, null or undefined
 * instead of throwing. The page list built from the chapter and its `contentPages` feeds the
 * counts of slides, cards, words and videos, and those counts meet in the duration at the end.
 * Some list and lookup results go through memo, so the chapter is to be treated as immutable: one
 * changed in place could keep its old answers.
 */
import { memo } from '@/helpers/memo';
import type { QuizzName } from '../quiz/vocabularies';
import type { Id, Images } from '../records/common';
import type { Chapter, ContentPage, Lesson } from '../records/lessons';
import type { Answer } from '../records/progress';
import type { Quizz, QuizzQuestion } from '../records/questions';
import type { Page } from './contentPages';
import { firstImage } from './flashCards';

type MaybeChapter = Chapter | null | undefined;
type MaybePage = Page | null | undefined;

/**
 * Shared constants, so that a missing chapter gives the same array on every call and a comparison
 * by reference sees no change.
 */
const NO_PAGES: readonly Page[] = [];
const NO_QUESTIONS: readonly QuizzQuestion[] = [];

// Pages. Position 0 is the chapter itself, position k the entry k - 1 of its `contentPages`.

const listAllPages = memo((chapter: Chapter): readonly Page[] => [chapter, ...(chapter.contentPages ?? [])]);

/**
 * The chapter's own type decides first: without it the result is empty, even if some of its
 * `contentPages` have a type. An index in this filtered list is not a position: with a typed
 * chapter, an untyped page A and a typed page B, index 1 is B here, whereas position 1 in
 * getPageAt is A.
 */
const listTypedPages = memo((chapter: Chapter): readonly Page[] =>
  chapter.type ? listAllPages(chapter).filter(({ type }) => type) : NO_PAGES,
);

/** Pages without a type are still being written; a chapter without one has no page to show. */
export const getContentPages = (chapter: MaybeChapter, isTypedOnly = true): readonly Page[] => {
  if (!chapter) return NO_PAGES;
  return isTypedOnly ? listTypedPages(chapter) : listAllPages(chapter);
};

export const getNbrOfContentPages = (chapter: MaybeChapter, isTypedOnly = true): number =>
  getContentPages(chapter, isTypedOnly).length;

/**
 * Includes pages without a type, so here an index does equal the position that getPageAt takes.
 */
export const getChapterNotions = (chapter: MaybeChapter): readonly Page[] => getContentPages(chapter, false);

/**
 * Position 2 reads `contentPages[1]`; a position past the end gives undefined, and 0 or none gives
 * the chapter.
 */
const getPageAt = (chapter: MaybeChapter, position = 0): MaybePage =>
  position > 0 ? chapter?.contentPages?.[position - 1] : chapter;

// What a chapter has

const hasQuestions = (quizz: Quizz | undefined): boolean => Boolean(quizz?.questions?.length);

export const chapterHasQuizzName =
  (quizzName: QuizzName) =>
  (chapter: MaybeChapter): boolean =>
    hasQuestions(chapter?.[quizzName]);

export const chapterHasEntryQuizz = chapterHasQuizzName('entryQuizz');
/**
 * The field called plainly `quizz` holds the end quiz; the one before the lesson is `entryQuizz`.
 */
export const chapterHasEndQuizz = chapterHasQuizzName('quizz');

/**
 * Looks at the chapter alone, not at its further pages. A type other than 'standard' is enough by
 * itself, while a 'standard' chapter needs both a name and a content.
 */
export const chapterHasAnyContent = (chapter: MaybeChapter): boolean =>
  Boolean(chapter?.type) && (chapter?.type !== 'standard' || Boolean(chapter.name && chapter.content));

/** Has the page what its type needs? */
export const chapterHasContent = (page: MaybePage): boolean => {
  // A missing page has no type and lands in the default branch, which then finds neither text nor
  // video and answers false.
  switch (page?.type) {
    case 'slideshow':
      return Boolean(page.slideshow?.length);
    case 'flashCards':
    case 'scratch-card':
      return Boolean(page.flashCards?.length);
    case 'infographie':
      return Boolean(page.icons?.length);
    case 'podcast':
      return Boolean(page.audio?.length);
    case 'todo-list':
      return Boolean(page.todoList?.tasks?.length);
    case 'web-content':
      return Boolean(page.webContentUrl);
    case 'document':
      // The file is an object, so it is its keys that are counted; a missing one is read as an
      // empty object and gives 0.
      return Object.keys(page.documentContent?.file ?? {}).length > 0;
    case 'scorm-offline':
      return Object.keys(page.scormContent ?? {}).length > 0;
    default:
      return Boolean(page?.content || page?.video?.length);
  }
};

/**
 * Also true for a missing chapter, since none of the three checks finds anything in it.
 */
export const isEmptyNotion = (chapter: MaybeChapter): boolean =>
  !chapterHasEndQuizz(chapter) && !chapterHasEntryQuizz(chapter) && !chapterHasAnyContent(chapter);

export const chapterHasTodoList = (chapter: MaybeChapter): boolean =>
  getChapterNotions(chapter).some((page) => page.type === 'todo-list' && page.todoList?.tasks?.length);

export const hasVideo = (page: MaybePage): boolean => Boolean(page?.video?.length);

/**
 * Starts from the unfiltered pages, so an untyped chapter still has its typed pages counted.
 */
const getPagesOfType = (chapter: MaybeChapter, type: ContentPage['type']): readonly Page[] =>
  getChapterNotions(chapter).filter((page) => page.type === type);

const sum = (numbers: readonly number[]): number => numbers.reduce((total, number) => total + number, 0);

export const getNbInfographies = (chapter: MaybeChapter): number =>
  getPagesOfType(chapter, 'infographie').length;
/**
 * Adds up slides, not slideshows: two pages with 3 and 4 slides give 7.
 */
export const getNbrStorySlide = (chapter: MaybeChapter): number =>
  sum(getPagesOfType(chapter, 'slideshow').map(({ slideshow }) => slideshow?.length ?? 0));
export const getNbFlashCards = (chapter: MaybeChapter): number =>
  sum(getPagesOfType(chapter, 'flashCards').map(({ flashCards }) => flashCards?.length ?? 0));

// Texts

export const chapterContent = (chapter: MaybeChapter, position?: number) =>
  chapter ? (position ? (getPageAt(chapter, position)?.content ?? '') : chapter.content) : '';
/**
 * For a position of 1 or more a missing page or name becomes ''. Without a position, or with 0,
 * the chapter's own name is returned as it is and may be undefined.
 */
export const chapterName = (chapter: MaybeChapter, position?: number) =>
  chapter ? (position ? (getPageAt(chapter, position)?.name ?? '') : chapter.name) : '';
export const chapterType = (chapter: MaybeChapter, position?: number) =>
  chapter ? (position ? (getPageAt(chapter, position)?.type ?? '') : chapter.type) : '';

type MaybeLesson = Lesson | null | undefined;

/**
 * The main title stands for the chapter as a whole, so it is skipped once a later page is asked
 * for. An empty main title gives way to the name, because of `||`.
 */
export const getNotionTitle = (lesson: MaybeLesson, chapterIndex: number, position?: number) => {
  const chapter = lesson?.chapters?.[chapterIndex];
  return position ? chapterName(chapter, position) : chapter?.mainTitle || chapter?.name;
};

/**
 * Null means that the lesson has no chapters at all; undefined means that this chapter is not
 * there or has no main title.
 */
export const getNotionMainTitle = (lesson: MaybeLesson, chapterIndex: number) =>
  lesson?.chapters?.length ? lesson.chapters[chapterIndex]?.mainTitle : null;
export const getNotionMainDescription = (lesson: MaybeLesson, chapterIndex: number) =>
  lesson?.chapters?.length ? lesson.chapters[chapterIndex]?.description : null;

/** The plain words of a markdown text, for a preview. */
export const cleanChapterContent = memo((text: string | undefined): string =>
  (text ?? '').replace(/!\[[^)]*\)\s/g, '').replace(/\*\*|__|_|~~/g, ''),
);

/**
 * An empty description counts as none, and the chapter's text then takes its place with its
 * markdown marks removed.
 */
export const getChapterDescription = (chapter: MaybeChapter): string =>
  chapter?.description || cleanChapterContent(chapter?.content);

// Pictures and sound

const findUrl = (images: Images | undefined, type: string, fallbackType?: string): string | undefined =>
  (
    images?.find((image) => image.type === type) ??
    (fallbackType ? images?.find((image) => image.type === fallbackType) : undefined)
  )?.url;

export const getNotionImages = (lesson: MaybeLesson, chapterIndex: number): Images =>
  lesson?.chapters?.[chapterIndex]?.iconsPreview ?? [];

export const getNotionMainImage = (chapter: MaybeChapter, type: string, fallbackType?: string) =>
  findUrl(chapter?.iconsPreview, type, fallbackType);

/**
 * Null tells that the chapter does not exist, undefined that it has no icon of the wanted type or
 * of the fallback type.
 */
export const getChapterIcon = (
  lesson: MaybeLesson,
  chapterIndex: number,
  type = 'mobile',
  fallbackType?: string,
): string | undefined | null => {
  const chapter = lesson?.chapters?.[chapterIndex];
  return chapter ? findUrl(chapter.icons, type, fallbackType) : null;
};

/**
 * The length is given because a function's own `length` stops counting at its first default
 * parameter: for getChapterIcon it is 2, which leaves out both image types.
 */
export const memoGetChapterIcon = memo(getChapterIcon, { length: 4 });

export const getChapterPageIcon = (
  chapter: MaybeChapter,
  position: number,
  type = 'mobile',
  fallbackType?: string,
) => findUrl(getPageAt(chapter, position)?.icons, type, fallbackType);

/**
 * Looks for the exact type without a fallback, unlike getPreview below, which turns to 'original'.
 * Null means that no card offered images, undefined that none of them has this type.
 */
export const getFlashCardsPreview = (page: MaybePage, type: string): string | undefined | null => {
  const images = firstImage(page?.flashCards);
  return images ? findUrl(images, type) : null;
};

const getPreview = (images: Images | undefined, type: string): string | undefined | null =>
  images?.length ? findUrl(images, type, 'original') : null;

/**
 * The first slide stands for the whole slideshow; if it has no icons the answer is null, even if
 * later slides have some.
 */
export const getSlideShowPreview = (page: MaybePage, type: string) =>
  getPreview(page?.slideshow?.[0]?.icons, type);
export const getStandardPreview = (page: MaybePage, type: string) => getPreview(page?.icons, type);

export const getChapterBackgroundSound = (chapter: MaybeChapter) => chapter?.backgroundSound;
export const getChapterBackgroundSoundUrl = (chapter: MaybeChapter) => chapter?.backgroundSound?.value;

// Questions. A question id found in both quizzes belongs to the end quiz.

const findQuestion = (quizz: Quizz | undefined, questionId: Id | undefined): QuizzQuestion | undefined =>
  quizz?.questions?.find(({ _id }) => _id === questionId);

/**
 * Keep this order in step with getQuizzName: if one searched the entry quiz first, a question and
 * the quiz named for it could come from different places.
 */
export const getQuestionById = (chapter: MaybeChapter, questionId: Id | undefined) =>
  findQuestion(chapter?.quizz, questionId) ?? findQuestion(chapter?.entryQuizz, questionId);

export const getQuizzName = memo((chapter: MaybeChapter, questionId: Id | undefined): QuizzName | null => {
  if (findQuestion(chapter?.quizz, questionId)) return 'quizz';
  return findQuestion(chapter?.entryQuizz, questionId) ? 'entryQuizz' : null;
});

/**
 * Goes through the name so that both lookups share one rule; an id found in neither quiz ends as
 * null.
 */
export const getQuizzForQuestionId = (chapter: MaybeChapter, questionId: Id | undefined): Quizz | null => {
  const quizzName = getQuizzName(chapter, questionId);
  return (quizzName && chapter?.[quizzName]) ?? null;
};

export const inChapter = (chapter: MaybeChapter, answer: Answer | undefined): QuizzQuestion | undefined =>
  getQuestionById(chapter, answer?._questionId);

export const getEntryQuizzQuestions = (chapter: MaybeChapter): readonly QuizzQuestion[] =>
  chapter?.entryQuizz?.questions ?? NO_QUESTIONS;
export const getEndQuizzQuestions = (chapter: MaybeChapter): readonly QuizzQuestion[] =>
  chapter?.quizz?.questions ?? NO_QUESTIONS;

/**
 * Entry questions come first, in the order in which they are met. The spread makes a new array on
 * each call, so compare its contents and not its reference.
 */
export const getQuestions = (chapter: MaybeChapter): readonly QuizzQuestion[] => [
  ...getEntryQuizzQuestions(chapter),
  ...getEndQuizzQuestions(chapter),
];
export { getQuestions as getLiveQuestions };

/**
 * The end quiz comes first here, the reverse of getQuestions. Quizzes without questions are
 * dropped, which isDiagnosticWithThemes relies on when it reads `quizz.questions` directly.
 */
export const getChapterQuizzes = (chapter: MaybeChapter): readonly Quizz[] =>
  [chapter?.quizz, chapter?.entryQuizz].filter(
    (quizz): quizz is Quizz => quizz !== undefined && hasQuestions(quizz),
  );

/**
 * The type is not enough: at least one choice must point to a theme that the quiz itself declares.
 * Without declared themes the set is empty and the answer is false.
 */
const isDiagnosticWithThemes = (quizz: Quizz): boolean => {
  const themeIds = new Set(quizz.diagnostic?.themes?.map(({ _id }) => _id));
  return (
    quizz.type === 'diagnostic' &&
    quizz.questions.some(({ choices }) =>
      choices?.some(({ diagnosticInfos }) =>
        diagnosticInfos?.some(({ _themeId }) => _themeId && themeIds.has(_themeId)),
      ),
    )
  );
};

export const getChapterDiagnosticQuizz = (chapter: MaybeChapter): readonly Quizz[] =>
  getChapterQuizzes(chapter).filter(isDiagnosticWithThemes);

// Duration, in seconds

const PER_WORD = 0.5;
/**
 * Charged for each question that is played, which may be fewer than the quiz holds.
 */
const PER_QUESTION = 20;
const PER_CARD = 20;
const PER_INFOGRAPHIC = 20;
const PER_SLIDE = 5;
const VIDEO_OF_UNKNOWN_LENGTH = 60;

/**
 * The check for an empty text matters because splitting '' gives one empty string, which would
 * count as a word.
 */
const countTextWords = (text: string | undefined): number =>
  text ? text.replace('\n', ' ').split(' ').length : 0;

/** Words to read; a chapter without a text of its own counts none. */
export const countWords = (chapter: MaybeChapter): number =>
  chapter?.content ? sum(getChapterNotions(chapter).map(({ content }) => countTextWords(content))) : 0;

/**
 * Every video of every page counts, typed or not. A duration that is missing or 0 is replaced by
 * 60 seconds, so two videos of 90 seconds and of unknown length give 150.
 */
export const getVideoDuration = (chapter: MaybeChapter): number =>
  sum(
    getChapterNotions(chapter).flatMap(({ video }) =>
      (video ?? []).map(({ videoMetaData }) => videoMetaData?.duration || VIDEO_OF_UNKNOWN_LENGTH),
    ),
  );

/**
 * A random quiz draws `questionNumber` questions from its stock: 5 out of 20 counts as 5. If that
 * number is missing or 0, all the questions count.
 */
const countPlayedQuestions = (quizz: Quizz | undefined): number =>
  (quizz?.random && quizz.questionNumber) || (quizz?.questions?.length ?? 0);

/**
 * An override replaces the whole sum, since `||` binds more weakly than `+`; an override of 0 is
 * ignored. Example: 100 words, 3 entry questions, a random end quiz playing 5 and 4 slides give 50
 * + 160 + 20 = 230 seconds.
 */
export const getChapterDuration = memo(
  (chapter: MaybeChapter): number =>
    chapter?.overrideDuration ||
    PER_WORD * countWords(chapter) +
      PER_QUESTION * (countPlayedQuestions(chapter?.entryQuizz) + countPlayedQuestions(chapter?.quizz)) +
      getVideoDuration(chapter) +
      PER_CARD * getNbFlashCards(chapter) +
      PER_INFOGRAPHIC * getNbInfographies(chapter) +
      PER_SLIDE * getNbrStorySlide(chapter),
);

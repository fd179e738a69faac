/*
 * Answers questions about a lesson's content and a learner's attempt at it: chapters, kind,
 * points, success rule, durations, quizzes and answers. Most paths start from the chapter list,
 * let the chapter rules or chapter progress judge each chapter, and add up or filter what comes
 * back. The lesson holds the content, while the separate lessonActive record holds what the
 * learner did. Lessons and records may be null, and fallbacks such as an empty chapter list let
 * the same code run without special cases. Nothing here changes a lesson or a record.
 */
import { getImageUrlWithType } from '@/core/model/images';
import { memo } from '@/helpers/memo';
import {
  anyChoiceHaveDiagnosticInfos,
  isAnswerValid as isAnswerValidForQuestion,
} from '../answers/questionAnswers';
import type { Page } from '../chapter/contentPages';
import * as chapterProgress from '../chapter/progress';
import * as chapterRules from '../chapter/rules';
import { type Collection, listOf, sumBy } from '../collections';
import { POINTS_SUCCESS_LESSON, type QuizzName } from '../quiz/vocabularies';
import type { Id, Images } from '../records/common';
import type { Chapter, ContentPage, Lesson, LessonActivity } from '../records/lessons';
import type { Design } from '../records/organisation';
import type { Answer, LessonActive } from '../records/progress';
import type { Choice, Quizz, QuizzQuestion } from '../records/questions';
import type { LessonSession } from '../records/tracks';
import type { DecoratedLesson } from './types';

type MaybeLesson = DecoratedLesson | null | undefined;
type MaybeRecord = LessonActive | null | undefined;
type Lessons = Collection<DecoratedLesson> | null | undefined;
type MaybeActivity = LessonActivity | null | undefined;

/**
 * One shared array keeps the reference the same between calls for lessons without chapters, so
 * that comparisons by reference see no change.
 */
const NO_CHAPTERS: readonly Chapter[] = [];

// Chapters and pages

export const getLessonChapters = (lesson: MaybeLesson): readonly Chapter[] => lesson?.chapters ?? NO_CHAPTERS;
export const doesLessonHaveChapters = (lesson: MaybeLesson): boolean => getLessonChapters(lesson).length > 0;
/**
 * A position outside the list gives an empty object, not undefined, so callers can read a field
 * directly and get undefined for it.
 */
export const getChapter = (lesson: MaybeLesson, position: number): Partial<Chapter> =>
  getLessonChapters(lesson)[position] ?? {};
/**
 * Gives -1 when no chapter has the id, so check it before using it as a position: getChapter would
 * answer -1 with an empty object and no error.
 */
export const getChapterIndexById = (lesson: MaybeLesson, chapterId: Id | undefined): number =>
  getLessonChapters(lesson).findIndex(({ _id }) => _id === chapterId);
export const getChapterById = (lesson: MaybeLesson, chapterId: Id | undefined): Chapter | undefined =>
  getLessonChapters(lesson).find(({ _id }) => _id === chapterId);
/**
 * The index refers to the list that chapterRules.getContentPages returns, and is only meaningful
 * against that same list.
 */
export const getContentPageIndexById = (chapter: Chapter | undefined, pageId: Id | undefined): number =>
  chapterRules.getContentPages(chapter).findIndex(({ _id }) => _id === pageId);
export const getContentPageById = (chapter: Chapter | undefined, pageId: Id | undefined): Page | undefined =>
  chapterRules.getContentPages(chapter).find(({ _id }) => _id === pageId);
/**
 * This is a figure stored on the lesson; it is not counted from the chapters and can differ from
 * their number.
 */
export const getNbNotions = (lesson: MaybeLesson): number => lesson?.nbNotions || 0;
/**
 * Chapters come in the order of the lessons, and one that occurs in two lessons is listed twice.
 */
export const getLessonsNotions = memo((lessons: Lessons): readonly Chapter[] =>
  listOf(lessons).flatMap(getLessonChapters),
);

const hasSomeQuizz = (chapter: Chapter): boolean =>
  chapterRules.chapterHasEntryQuizz(chapter) || chapterRules.chapterHasEndQuizz(chapter);

/**
 * A chapter with both an entry and an end quiz counts once, because chapters are counted and not
 * quizzes.
 */
export const getNbChapterWithQuizz = (lesson: MaybeLesson): number =>
  getLessonChapters(lesson).filter(hasSomeQuizz).length;

/** A live session plays questions only, unless told otherwise. */
export const getNbChapters = (lesson: MaybeLesson): number => {
  // Without a session both values are undefined and the full number is given. For five chapters of
  // which three have a quiz, a live session counts 3, or 5 when playAllContents is set.
  const { hasLive, liveOptions } = lesson?.session ?? {};
  return hasLive && !liveOptions?.playAllContents
    ? getNbChapterWithQuizz(lesson)
    : getLessonChapters(lesson).length;
};

type ChapterRule = (chapter: Chapter, lessonActive: MaybeRecord) => boolean;

const countChapters = (lesson: MaybeLesson, lessonActive: MaybeRecord, rule: ChapterRule): number =>
  getLessonChapters(lesson).filter((chapter) => rule(chapter, lessonActive)).length;

/**
 * Needs a record: without one the answer is false. A lesson whose chapters field is missing also
 * gives false, but with a record an empty chapter list gives true, since every() has nothing to
 * refuse.
 */
const areAll = (lesson: MaybeLesson, lessonActive: MaybeRecord, rule: ChapterRule): boolean =>
  Boolean(lessonActive && lesson?.chapters?.every((chapter) => rule(chapter, lessonActive)));

/**
 * Without a record the answer is 0 and no chapter is asked.
 */
export const getNbChapterCompleted = (lesson: MaybeLesson, lessonActive: MaybeRecord): number =>
  lessonActive ? countChapters(lesson, lessonActive, chapterProgress.isChapterCompleted) : 0;
export const getNbChapterSucceeded = (lesson: MaybeLesson, lessonActive: MaybeRecord): number =>
  countChapters(lesson, lessonActive, chapterProgress.isChapterSuccess);
export const allChaptersCompleted = (lesson: MaybeLesson, lessonActive: MaybeRecord): boolean =>
  areAll(lesson, lessonActive, chapterProgress.isChapterCompleted);
export const allChaptersSeen = (lesson: MaybeLesson, lessonActive: MaybeRecord): boolean =>
  areAll(lesson, lessonActive, chapterProgress.isChapterSeen);

// Kinds

export const getLessonType = (lesson: MaybeLesson) => lesson?.type;
export const isBattle = (lesson: MaybeLesson): boolean => lesson?.playMode === 'battle';
export const isAdaptiveLesson = (lesson: MaybeLesson): boolean => lesson?.playMode === 'adaptive';
export const isSessionLesson = (lesson: MaybeLesson): boolean => lesson?.registrationMode === 'session';
/**
 * Only the first chapter decides, unlike isExternalContent, for which one external chapter or page
 * anywhere in the lesson is enough.
 */
export const isLtiContent = ({ lesson }: { readonly lesson: MaybeLesson }): boolean =>
  getLessonChapters(lesson)[0]?.type === 'lti';
export const isExternalContent = ({ lesson }: { readonly lesson: MaybeLesson }): boolean =>
  getLessonChapters(lesson).some(
    ({ type, contentPages }) => type === 'external' || contentPages?.some((page) => page.type === 'external'),
  );

/**
 * Compared exactly, letter case included. The type admits undefined so that metadata without a
 * source can be looked up and simply not be found.
 */
const TRACKED_SOURCES: ReadonlySet<string | undefined> = new Set(['crossknowledge', 'talentsoft']);

export const isExternalTrackingWebContent = ({
  contentPage,
  lesson,
}: {
  readonly contentPage?: Page;
  readonly lesson?: MaybeLesson;
}): boolean => {
  // A given page takes precedence, and one without metadata does not fall back to the lesson. The
  // first chapter is read only when no page is passed.
  const metadata = (contentPage ?? getLessonChapters(lesson)[0])?.webContentMetadata;
  return Boolean(metadata?.hasExternalTrackingData) && TRACKED_SOURCES.has(metadata?.source);
};

export const isTodoListContentPage = (page: Partial<ContentPage> | undefined): boolean =>
  page?.type === 'todo-list';
/**
 * On unless switched off, so a missing lesson also counts as active; the ranking test below works
 * the same way.
 */
export const isForumActive = (lesson: MaybeLesson): boolean => !lesson?.forumDisable;
export const isLessonRankingActive = (lesson: MaybeLesson): boolean => lesson?.rankingMode !== 'none';

export const isRankingActive = ({
  lesson,
  design,
  liveSession,
}: {
  readonly lesson: MaybeLesson;
  readonly design?: Design;
  readonly liveSession?: LessonSession | null;
}): boolean => {
  // Any boolean from the live session wins, so false turns the ranking off even where the design
  // and the lesson allow it. Only when it is not set do those two decide, and then both must
  // agree.
  const forced = liveSession?.liveOptions?.forceEnableRanking;
  return typeof forced === 'boolean' ? forced : !design?.rankingDisabled && isLessonRankingActive(lesson);
};

/**
 * Without a type the 'site' image is asked for.
 */
export const getLessonImage = (lesson: MaybeLesson, type?: NonNullable<Images[number]['type']>) =>
  getImageUrlWithType(lesson?.images, type || 'site', 'site');

// Points

/** The most points that the lesson can give; without success points only those of its questions. */
export const totalScore = memo((lesson: MaybeLesson, isWithoutSuccessPoints?: boolean): number => {
  // The flag goes down to each chapter as well, so success points are left out at both levels and
  // not just the lesson's own. With success points, chapters worth 30 and 20 and a bonus of 10
  // give 60.
  const chapters = sumBy(getLessonChapters(lesson), (chapter) =>
    chapterProgress.getPoints(chapter, isWithoutSuccessPoints),
  );
  return isWithoutSuccessPoints ? chapters : chapters + pointsForCompletingLesson(lesson);
});

/**
 * A bonus of 0 is respected; only a missing one is replaced by the constant.
 */
export const pointsForCompletingLesson = (lesson: MaybeLesson): number =>
  lesson?.bonusPoints ?? POINTS_SUCCESS_LESSON;

/** The most that the lesson can give, or an attempt at it: those in a session get nothing for finishing. */
export const getLessonPoints = (lesson: MaybeLesson, lessonActive?: MaybeRecord): number => {
  // An adaptive lesson is worth its completion points alone. This comes first, so neither its
  // stored points nor a session changes the result.
  if (isAdaptiveLesson(lesson)) return pointsForCompletingLesson(lesson);
  const points = lesson?.points || 0;
  // In a session, 100 points with a bonus of 20 leave 80. The floor at 0 matters when the bonus is
  // larger than the stored points: 10 with a bonus of 20 gives 0 and not -10.
  return lessonActive?._lessonSessionId ? Math.max(0, points - pointsForCompletingLesson(lesson)) : points;
};

/**
 * Asks for each lesson without a record, so the deduction for sessions never applies to this sum.
 */
export const getPointsSumFormLessons = (lessons: Lessons): number =>
  sumBy(listOf(lessons), (lesson) => getLessonPoints(lesson));

// Social figures: those fetched apart are newer than those that came with the lesson.

const figure =
  (name: 'score' | 'ratings' | 'view' | 'share') =>
  (lesson: MaybeLesson, activity?: MaybeActivity): number =>
    activity?.[name] || lesson?.metrics?.[name] || 0;

/**
 * In these four a 0 in the activity counts as absent and the lesson's own metrics are read next; 0
 * is the answer when neither has a figure.
 */
export const getLessonRating = figure('score');
export const getLessonNbrOfRatings = figure('ratings');
export const getLessonViews = figure('view');
export const getLessonShare = figure('share');

export const getFormatedLessonRating = (lesson: MaybeLesson, activity?: MaybeActivity): string =>
  getLessonRating(lesson, activity).toFixed(2);

/**
 * Null means that there is no score to show, as when nobody has rated the lesson, and is not the
 * same as a mean of 0.
 */
export const getLessonMeanScore = (lesson: MaybeLesson): number | null =>
  lesson?.metrics && lesson.metrics.ratings !== 0 && lesson.score !== undefined
    ? Math.round(lesson.score)
    : null;

// What makes the lesson a success

export const DEFAULT_VALIDATION_THRESHOLD = 0.5;

export const getLessonValidationParams = (lesson: MaybeLesson): NonNullable<Lesson['validationParams']> =>
  lesson?.validationParams ?? {};
/**
 * Lessons that name no type fall under the threshold rule, so callers can compare the result
 * without handling undefined.
 */
export const getValidationType = (lesson: MaybeLesson) =>
  getLessonValidationParams(lesson).type ?? 'notions-success-with-threshold';

/**
 * The threshold is a share, with 0.5 meaning half. The validation parameters come first, then the
 * lesson's own field, then the default. A 0 counts as not set at each step, so a lesson cannot ask
 * for a threshold of 0.
 */
export const getValidationThreshold = (lesson: MaybeLesson): number =>
  getLessonValidationParams(lesson).threshold || lesson?.validationThreshold || DEFAULT_VALIDATION_THRESHOLD;

/** 0.55 reads 55 and not 55.00000000000001. */
export const getValidationThresholdPercent = (lesson: MaybeLesson): number =>
  Math.round(getValidationThreshold(lesson) * 10_000) / 100;

/**
 * Depends on the attempt, since one in a session has fewer points to earn. With 100 points, a
 * bonus of 20 and a threshold of 0.5, it takes 50, or 40 in a session. The result is rounded to
 * two decimals.
 */
export const getLessonCompletionScore = (lesson: MaybeLesson, lessonActive?: MaybeRecord): number =>
  Math.round(getLessonPoints(lesson, lessonActive) * getValidationThreshold(lesson) * 100) / 100;

export const isSelectedNotionsSuccessValidationType = (lesson: MaybeLesson): boolean =>
  getValidationType(lesson) === 'selected-notions-success';
export const getLessonChapterToValidateIds = (lesson: MaybeLesson): readonly Id[] =>
  getLessonValidationParams(lesson)._chapterIds ?? [];
export const getLessonChaptersToValidate = memo((lesson: MaybeLesson): readonly Chapter[] => {
  // The result follows the order of the lesson's chapters, not that of the ids, and ids that match
  // no chapter drop out.
  const ids = new Set(getLessonChapterToValidateIds(lesson));
  return getLessonChapters(lesson).filter(({ _id }) => ids.has(_id));
});
export const countValidatedChapters = memo(
  (lesson: MaybeLesson, lessonActive: MaybeRecord): number =>
    getLessonChaptersToValidate(lesson).filter((chapter) =>
      chapterProgress.isChapterSuccess(chapter, lessonActive),
    ).length,
);
/**
 * Compares with the chapters found, not with the ids listed, so an id without a chapter cannot
 * block success. When no chapter is selected, 0 equals 0 and the answer is true; callers that care
 * must check the validation type first.
 */
export const areAllChaptersToValidateSucceeded = (lesson: MaybeLesson, lessonActive: MaybeRecord): boolean =>
  countValidatedChapters(lesson, lessonActive) === getLessonChaptersToValidate(lesson).length;

// Durations, in seconds

export const getDuration = (lesson: MaybeLesson): number =>
  lesson?.duration || sumBy(getLessonChapters(lesson), chapterRules.getChapterDuration);
/**
 * Each lesson counts its stored duration, or the sum of its chapters when that is missing or 0:
 * one stored as 300 and another with chapters of 60 and 120 give 480.
 */
export const getSumDurationForLessons = (lessons: Lessons): number => sumBy(listOf(lessons), getDuration);
/**
 * A lesson that is begun but not achieved counts with its whole duration, not with what is left of
 * it.
 */
export const getSumDurationFomUncompletedLessons = (lessons: Lessons): number =>
  getSumDurationForLessons(listOf(lessons).filter(({ lessonAchieved }) => !lessonAchieved));

// Quizzes

export const getLessonQuizzes = memo((lesson: MaybeLesson): readonly Quizz[] =>
  getLessonChapters(lesson).flatMap(chapterRules.getChapterQuizzes),
);
export const getLessonDiagnosticsQuizz = memo((lesson: MaybeLesson): readonly Quizz[] =>
  getLessonChapters(lesson).flatMap(chapterRules.getChapterDiagnosticQuizz),
);
export const hasAnyDiagnosticQuizz = (lesson: MaybeLesson): boolean =>
  getLessonDiagnosticsQuizz(lesson).length > 0;
/**
 * The first check is needed: a lesson without quizzes would otherwise compare 0 with 0 and pass.
 */
export const hasOnlyDiagnosticQuizz = (lesson: MaybeLesson): boolean =>
  hasAnyDiagnosticQuizz(lesson) &&
  getLessonDiagnosticsQuizz(lesson).length === getLessonQuizzes(lesson).length;

type Themes = NonNullable<NonNullable<Quizz['diagnostic']>['themes']>;

/**
 * The fewest themes with which isValidThemesObject accepts a diagnostic.
 */
const MIN_THEMES = 3;

/**
 * Undefined when the chapter, the quiz or its diagnostic is missing, which isValidThemesObject
 * reads as not valid.
 */
export const selectQuizzThemes = (lesson: MaybeLesson, chapterIndex: number, quizzName: QuizzName) =>
  getChapter(lesson, chapterIndex)[quizzName]?.diagnostic?.themes;
export const selectAxes = (lesson: MaybeLesson, chapterIndex: number, quizzName: QuizzName) =>
  getChapter(lesson, chapterIndex)[quizzName]?.diagnostic?.axes;
/**
 * Both number and names count: two named themes fail, and so do three of which one has an empty
 * name.
 */
export const isValidThemesObject = (themes: Themes | undefined): boolean =>
  Boolean(themes && themes.length >= MIN_THEMES && themes.every(({ name }) => name));
export const hasAnyDiagnosticConfig = (
  lesson: MaybeLesson,
  chapterIndex: number,
  quizzName: QuizzName,
): boolean => isValidThemesObject(selectQuizzThemes(lesson, chapterIndex, quizzName));
/**
 * Only diagnostic quizzes are held to the themes rule; those of another type pass, and so does a
 * missing quiz.
 */
export const hasValidQuizzData = (quizz: Quizz | undefined): boolean =>
  quizz?.type !== 'diagnostic' || isValidThemesObject(quizz.diagnostic?.themes);
export const isDiagnosticInfosDefined = (question: QuizzQuestion | undefined): boolean =>
  anyChoiceHaveDiagnosticInfos(question);

/** The quizzes of which each attempt plays a draw. */
export const randomQuizzes = (lesson: MaybeLesson): readonly Quizz[] =>
  getLessonChapters(lesson)
    .flatMap(({ entryQuizz, quizz }) => [entryQuizz, quizz])
    .filter((quizz): quizz is Quizz => Boolean(quizz?.random && quizz.questionNumber));

// Questions and answers

export const getQuestions = (lesson: MaybeLesson): readonly QuizzQuestion[] =>
  getLessonChapters(lesson).flatMap(chapterRules.getQuestions);
/**
 * Gives the same questions as getQuestions, but through memo, for callers that need a stable list
 * while the lesson stays the same.
 */
export const getLiveQuestions = memo(getQuestions);
export const getEntryQuizzQuestions = (lesson: MaybeLesson): readonly QuizzQuestion[] =>
  getLessonChapters(lesson).flatMap(chapterRules.getEntryQuizzQuestions);
export const getEndQuizzQuestions = (lesson: MaybeLesson): readonly QuizzQuestion[] =>
  getLessonChapters(lesson).flatMap(chapterRules.getEndQuizzQuestions);
export const nbEntryQuizzQuestions = (lesson: MaybeLesson): number => getEntryQuizzQuestions(lesson).length;
export const nbEndQuizzQuestions = (lesson: MaybeLesson): number => getEndQuizzQuestions(lesson).length;
export const nbQuestions = (lesson: MaybeLesson): number =>
  nbEntryQuizzQuestions(lesson) + nbEndQuizzQuestions(lesson);

export const getQuestionById = (
  lesson: MaybeLesson,
  questionId: Id | undefined,
): QuizzQuestion | undefined => {
  // Stops at the first chapter that knows the question, so later chapters are not searched.
  for (const chapter of getLessonChapters(lesson)) {
    const question = chapterRules.getQuestionById(chapter, questionId);
    if (question) return question;
  }
  return undefined;
};

export const getQuestionChoices = (question: QuizzQuestion | undefined): readonly Choice[] =>
  question?.choices ?? [];
export const getNbCorrectAnswer = (lesson: MaybeLesson, lessonActive: MaybeRecord): number =>
  sumBy(getLessonChapters(lesson), (chapter) => chapterProgress.nbCorrectAnswers(chapter, lessonActive));

/**
 * The question is found through the id stored in the answer, so the caller need not know its
 * chapter or quiz.
 */
export const isAnswerValid = (lesson: MaybeLesson, answer: Answer | undefined): boolean =>
  isAnswerValidForQuestion(getQuestionById(lesson, answer?._questionId), answer);

/**
 * The empty object stands in for a missing chapter or quiz, so the answer lookups below can go on
 * to read questions from it.
 */
export const getEntryQuizz = (lesson: MaybeLesson, chapterIndex: number): Partial<Quizz> =>
  getChapter(lesson, chapterIndex).entryQuizz ?? {};
export const getEndQuizz = (lesson: MaybeLesson, chapterIndex: number): Partial<Quizz> =>
  getChapter(lesson, chapterIndex).quizz ?? {};

/**
 * Matches by question id, because the order of the answers need not be that of the questions.
 * Without a question it stops before reading an id from it.
 */
const findAnswer = (answers: readonly Answer[] | undefined, question: QuizzQuestion | undefined) =>
  question && answers?.find(({ _questionId }) => _questionId === question._id);

/**
 * The position refers to the quiz's questions as the lesson stores them, from 0. Entry answers
 * live in their own list, entryQuizzAnswers, apart from those of the end quiz.
 */
export const getEntryQuizAnswer = (
  lesson: MaybeLesson,
  lessonActive: MaybeRecord,
  chapterIndex: number,
  questionIndex = 0,
): Answer | undefined =>
  findAnswer(lessonActive?.entryQuizzAnswers, getEntryQuizz(lesson, chapterIndex).questions?.[questionIndex]);

/**
 * Reads the answers list, which goes with the chapter's quizz field; mixing it with the entry quiz
 * would look for the ids in the wrong list.
 */
export const getEndQuizAnswer = (
  lesson: MaybeLesson,
  lessonActive: MaybeRecord,
  chapterIndex: number,
  questionIndex = 0,
): Answer | undefined =>
  findAnswer(lessonActive?.answers, getEndQuizz(lesson, chapterIndex).questions?.[questionIndex]);

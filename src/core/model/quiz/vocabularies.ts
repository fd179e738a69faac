/*
 * Holds the words and numbers that quizzes are described with, and the rules on which question
 * type may go where. The constant objects give names to the stored strings, and the types are
 * derived from them, so a value is written once. For quizzes the list of forbidden question types
 * is the source, and the allowed ones are computed from it when the module loads. For AI the
 * opposite holds: what is allowed is listed, and a type left out is refused.
 */
import type { QuestionType } from '../records/questions';

export const QUIZZ_TYPES = {
  QUESTION_LIST: 'question-list',
  EVALUATION: 'evaluation',
  LIFE: 'life',
  SURVEY: 'survey',
  DIAGNOSTIC: 'diagnostic',
  ITERATIVE: 'iterative',
} as const;

/**
 * The union of the values above, so a new entry there widens it, and
 * NOT_ALLOWED_QUESTIONS_IN_QUIZZES then fails to compile until it has a row too.
 */
export type QuizzType = (typeof QUIZZ_TYPES)[keyof typeof QUIZZ_TYPES];

/** The two quizzes of a chapter, by the names of the fields that hold them. */
export const QUIZZ_NAMES = { BEFORE: 'entryQuizz', AFTER: 'quizz' } as const;

export type QuizzName = (typeof QUIZZ_NAMES)[keyof typeof QUIZZ_NAMES];

export const QUESTION_TYPES = {
  SIMPLE: 'simple',
  MULTIPLE: 'multiple',
  ORDER: 'order',
  TRUEFALSE: 'truefalse',
  SWIPECARDS: 'swipecards',
  IMAGE_MAP: 'image-map',
  LABEL_MATCHING: 'label-matching',
  GAP_FILL: 'gap-fill',
  SATISFACTION: 'satisfaction',
  EVALUATION: 'evaluation',
  FREE_NUMBER: 'free-number',
  FREE_TEXT: 'free-text',
} as const;

/**
 * The annotation rejects a value unknown to QuestionType, but the reverse goes unnoticed: a type
 * added to the records and not to QUESTION_TYPES is missing here and from the allowed lists below.
 */
export const questionTypeValues: readonly QuestionType[] = Object.values(QUESTION_TYPES);

/** Never scored, always right. */
export const NEUTRAL_QUESTION_TYPES: ReadonlySet<QuestionType> = new Set(['satisfaction', 'evaluation']);
export const QUESTION_TYPES_WITHOUT_TITLE: ReadonlySet<QuestionType> = new Set(['gap-fill']);
/**
 * Shorter than the survey row of ALLOWED_QUESTIONS_IN_QUIZZES, which also has satisfaction,
 * evaluation, free-number and free-text. Changing one does not change the other.
 */
export const ALLOWED_SURVEY_QUESTIONS: readonly QuestionType[] = ['simple', 'multiple', 'truefalse'];
export const AI_GENERABLE_QUESTION_TYPES: ReadonlySet<QuestionType> = new Set([
  'simple',
  'multiple',
  'truefalse',
  'order',
]);

/**
 * Keys are the current type, values the types it can be turned into. No type lists itself.
 */
export const AI_ADAPTABLE_QUESTION_TYPES: Readonly<Partial<Record<QuestionType, readonly QuestionType[]>>> = {
  simple: ['multiple', 'truefalse', 'order'],
  multiple: ['simple', 'truefalse', 'order'],
  truefalse: ['simple', 'multiple', 'order'],
  order: ['simple', 'multiple', 'truefalse'],
};

/** Anything but "ordered" lets the choices be shuffled, each attempt in its own way. */
export const QUESTION_CHOICE_ORDER_TYPES = { ORDERED: 'ordered', RANDOM: 'random' } as const;

export const QUESTION_QUIZZ_CONFIG = {
  IS_LABEL_RANDOMIZED: 'isLabelRandomized',
  SHOULD_SHOW_ZONES_NAME: 'shouldShowZonesName',
} as const;

/**
 * Mind the crossed names: WORDSET is stored as "text", and the string "wordset" belongs to the
 * older form. The sets below accept both.
 */
export const IGapType = {
  WORDSET_LEGACY: 'wordset',
  WORDSET: 'text',
  FREE_TEXT: 'free-text',
  FREE_NUMBER: 'free-number',
} as const;

/** The learner picks one of the gap's words. */
export const WORDSET_GAP_TYPES: ReadonlySet<string> = new Set(['text', 'wordset']);
/** The learner types. */
export const FREE_VALUE_GAP_TYPES: ReadonlySet<string> = new Set(['free-text', 'free-number']);

export const QUIZZ_ANSWER_TYPES = {
  TEXT: 'text',
  IMAGE_BASE64: 'image-base-64',
  NUMBER: 'number',
  CHOICE_REF: 'choice-ref',
} as const;

export const POINT_TYPE = {
  CHOICE: 'choice-ref',
  FREE_TEXT: 'free-text',
  ZONES: 'zones',
  CERTIFICATE: 'certificate',
} as const;

/**
 * Also the fallback of addPointsForAdaptiveLessonSuccess, when it is given no points or 0.
 */
export const POINTS_SUCCESS_LESSON = 10;
export const ENTRY_QUIZZ_POINTS = 5;
export const END_QUIZZ_POINTS = 10;
export const LIFE_QUIZZ_DEFAULT_LIFE = 3;
export const RANDOM_MOD_MIN_QUESTIONS = 3;
/** Result of a touch outside every zone of an image map. */
export const BAD_POINT_VALUE = 9999;

/** A public spreadsheet with an example of each question; empty: none is offered. */
export const QUESTION_XLSX_IMPORT_TEMPLATE_URL = process.env.EXPO_PUBLIC_QUESTION_TEMPLATE_URL || '';

/**
 * Question types not named in a row are allowed there, so a new question type is open to all
 * quizzes until it is added here.
 */
export const NOT_ALLOWED_QUESTIONS_IN_QUIZZES: Readonly<Record<QuizzType, readonly QuestionType[]>> = {
  'question-list': ['satisfaction', 'evaluation'],
  life: ['satisfaction', 'evaluation'],
  survey: ['swipecards', 'order', 'image-map', 'gap-fill', 'label-matching'],
  diagnostic: ['swipecards', 'order', 'image-map', 'gap-fill', 'label-matching', 'free-text', 'free-number'],
  evaluation: ['swipecards', 'satisfaction', 'evaluation', 'label-matching'],
  iterative: ['swipecards', 'order', 'image-map', 'gap-fill', 'label-matching'],
};

/**
 * The quiz type is a plain string, so it may be one without a row; then nothing is forbidden. With
 * known ones, "order" is refused in a survey and accepted in an evaluation.
 */
export const isQuestionTypeAllowedInQuizz = ({
  questionType,
  quizzType,
}: {
  readonly questionType: QuestionType;
  readonly quizzType: string;
}): boolean =>
  !(NOT_ALLOWED_QUESTIONS_IN_QUIZZES as Readonly<Record<string, readonly QuestionType[]>>)[
    quizzType
  ]?.includes(questionType);

/**
 * The complement of the table above: an evaluation forbids 4 of the 12 types and so gets the other
 * 8, in the order of QUESTION_TYPES. Object.fromEntries forgets the exact keys, hence the cast.
 */
export const ALLOWED_QUESTIONS_IN_QUIZZES = Object.fromEntries(
  Object.values(QUIZZ_TYPES).map((quizzType) => [
    quizzType,
    questionTypeValues.filter((questionType) => isQuestionTypeAllowedInQuizz({ questionType, quizzType })),
  ]),
) as unknown as Readonly<Record<QuizzType, readonly QuestionType[]>>;

export const isQuestionTypeAiGenerable = (type: QuestionType): boolean =>
  AI_GENERABLE_QUESTION_TYPES.has(type);

/**
 * From "order" to "simple" is true; "order" to itself is false, and so is a start from "gap-fill",
 * which has no entry.
 */
export const isCurrentQuestionTypeAdaptableToTargetQuestionType = ({
  currentQuestionType,
  targetQuestionType,
}: {
  readonly currentQuestionType: QuestionType;
  readonly targetQuestionType: QuestionType;
}): boolean => Boolean(AI_ADAPTABLE_QUESTION_TYPES[currentQuestionType]?.includes(targetQuestionType));

export const hasAdaptableQuestionType = (type: QuestionType): boolean =>
  Boolean(AI_ADAPTABLE_QUESTION_TYPES[type]?.length);

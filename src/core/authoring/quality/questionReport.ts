/*
 * Turns one question into the list of its quality report lines. getQuestionQualityReport fixes the
 * place, grades title and explanation, and hands the rest to gradeContent, which picks a grader by
 * the question's type. The graders run checks from the quality tables and join their lines in a
 * fixed order that the tests compare. A check that finds nothing still adds a line, so a caller
 * who wants only the remarks has to filter. Nothing is kept between calls.
 */
import { type QuizzName, WORDSET_GAP_TYPES } from '@/core/model/quiz/vocabularies';
import type {
  AuthoredChoice,
  AuthoredQuestion,
  AuthoredQuizz,
  AuthoredSwipeCard,
  AuthoredSwipeCardChoice,
} from '../records';
import {
  QUESTION_CHOICE_QUALITY,
  QUESTION_SWIPECARD_CARD_QUALITY,
  QUESTION_SWIPECARD_CHOICE_QUALITY,
  QUESTION_SWIPECARD_QUALITY,
} from './choiceChecks';
import { QUESTION_FREE_NUMBER_QUALITY, QUESTION_FREE_TEXT_QUALITY } from './freeAnswerChecks';
import {
  QUESTION_GAPFILL_GAP_CHOICE_QUALITY,
  QUESTION_GAPFILL_GAP_QUALITY,
  QUESTION_GAPFILL_QUALITY,
} from './gapFillChecks';
import { QUESTION_QUALITY } from './questionChecks';
import type { QuestionPlace } from './questionLines';
import type { QualityReportLine } from './reportLines';

type Lines = readonly QualityReportLine[];

/**
 * An image question asks a choice for its picture and not for its name; otherwise it is the other
 * way round. choiceIndex travels inside place and reaches the check counted from 0, while the
 * finished line counts from 1.
 */
export const getQuestionChoiceQualityReport = ({
  questionChoice,
  questionContentType,
  ...place
}: QuestionPlace & {
  readonly questionChoice: AuthoredChoice;
  /** From 0. */
  readonly choiceIndex: number;
  readonly questionContentType?: string;
}): Lines => [
  questionContentType === 'image'
    ? QUESTION_CHOICE_QUALITY.icons({ ...place, questionImageChoice: questionChoice })
    : QUESTION_CHOICE_QUALITY.name({ ...place, questionChoice }),
];

/**
 * The content type is read from the card and not from the question, so one deck may mix pictures
 * and words.
 */
export const getQuestionSwipeCardCardQualityReport = ({
  card,
  ...place
}: QuestionPlace & { readonly card: AuthoredSwipeCard }): Lines => [
  card.contentType === 'image'
    ? QUESTION_SWIPECARD_CARD_QUALITY.icons({ ...place, card })
    : QUESTION_SWIPECARD_CARD_QUALITY.name({ ...place, swipeCardCard: card }),
];

export const getQuestionSwipeCardChoiceQualityReport = ({
  choice,
  ...place
}: QuestionPlace & { readonly choice: AuthoredSwipeCardChoice }): Lines => [
  QUESTION_SWIPECARD_CHOICE_QUALITY.label({ ...place, swipeCardChoice: choice }),
];

/**
 * The place is kept apart from the question so that it can be spread into the argument of each
 * check.
 */
interface Graded {
  readonly question: AuthoredQuestion;
  readonly quizz?: AuthoredQuizz;
  readonly place: QuestionPlace;
}

/**
 * A missing list gives no lines. For the type order this is the only grader, so such a question
 * passes without choices.
 */
const gradeEachChoice = ({ question: { choices = [], contentType }, place }: Graded): Lines =>
  choices.flatMap((questionChoice, choiceIndex) =>
    getQuestionChoiceQualityReport({
      ...place,
      questionChoice,
      choiceIndex,
      questionContentType: contentType,
    }),
  );

/**
 * Gives a single line, whereas gradeDiagnostic gives a list that has to be spread.
 */
const gradeChoices = ({ place, ...graded }: Graded): QualityReportLine =>
  QUESTION_QUALITY.choices({ ...place, ...graded });

const gradeDiagnostic = ({ place, ...graded }: Graded): Lines =>
  QUESTION_QUALITY.diagnostic({ ...place, ...graded });

const gradeGapFill = ({ question: { gapFill }, place }: Graded): Lines => [
  QUESTION_GAPFILL_QUALITY.text({ ...place, gapFillData: gapFill }),
  QUESTION_GAPFILL_QUALITY.gaps({ ...place, gapFillData: gapFill }),
  ...(gapFill?.gaps ?? []).flatMap((gap) => {
    // Only the gap types in the set have their words judged one by one. A text gap with three
    // words gives four lines, one for the gap and one for each word; a gap of another type, or of
    // none, gives just its own.
    const words = gap.type && WORDSET_GAP_TYPES.has(gap.type) ? (gap.choices ?? []) : [];
    return [
      QUESTION_GAPFILL_GAP_QUALITY.choices({ ...place, gap }),
      ...words.map((choice) => QUESTION_GAPFILL_GAP_CHOICE_QUALITY.label({ ...place, choice })),
    ];
  }),
];

const gradeSwipeCards = (graded: Graded): Lines => {
  const { question, place } = graded;
  // When this is missing, both checks on the deck still run and report noCard and notEnough, while
  // the loops over cards and choices add nothing.
  const swipeCard = question.swipeCards;
  return [
    QUESTION_SWIPECARD_QUALITY.cards({ ...place, swipeCard }),
    QUESTION_SWIPECARD_QUALITY.choices({ ...place, swipeCard }),
    ...(swipeCard?.cards ?? []).flatMap((card) => getQuestionSwipeCardCardQualityReport({ ...place, card })),
    ...gradeDiagnostic(graded),
    ...(swipeCard?.choices ?? []).flatMap((choice) =>
      getQuestionSwipeCardChoiceQualityReport({ ...place, choice }),
    ),
  ];
};

/**
 * The choices are not graded one by one, so [{ good: true }, {}] passes although neither has a
 * name. With image content the picture is asked of the question itself, not of its choices.
 */
const gradeTrueFalse = (graded: Graded): Lines => {
  const { question, place } = graded;
  return [
    gradeChoices(graded),
    ...(question.contentType === 'image'
      ? [QUESTION_QUALITY.trueFalseWithImage({ ...place, question })]
      : []),
    ...gradeDiagnostic(graded),
  ];
};

/**
 * One argument serves all three checks. A missing freeNumber is passed on as undefined, and the
 * tests then expect one finding, valueTooLow, or none in a neutral quiz.
 */
const gradeFreeNumber = ({ question, quizz, place }: Graded): Lines => {
  const argument = {
    ...place,
    question,
    freeNumber: question.freeNumber,
    isNeutralQuiz: quizz?.isNeutral,
  };
  const { value, label, validationRange } = QUESTION_FREE_NUMBER_QUALITY;
  return [value(argument), label(argument), validationRange(argument)];
};

const gradeLabelMatching = ({ question, place }: Graded): Lines => {
  const { labelMatchingImage, labelMatchingLabels, labelMatchingLabelsName, labelMatchingZones } =
    QUESTION_QUALITY;
  // The order of this array is the order of the lines.
  return [labelMatchingImage, labelMatchingLabels, labelMatchingLabelsName, labelMatchingZones].map((check) =>
    check({ ...place, question }),
  );
};

/** What a question needs beyond its title, by its type. */
const gradeContent = (graded: Graded): Lines => {
  const { question, quizz, place } = graded;
  // A type with a case of its own is not asked for a list of choices through gradeChoices, except
  // truefalse, whose grader calls it.
  switch (question.type) {
    case 'gap-fill':
      return gradeGapFill(graded);
    case 'swipecards':
      return gradeSwipeCards(graded);
    case 'truefalse':
      return gradeTrueFalse(graded);
    case 'order':
      return gradeEachChoice(graded);
    case 'image-map':
      return [
        QUESTION_QUALITY.imageMapImage({ ...place, question }),
        QUESTION_QUALITY.imageMapChoices({ ...place, question }),
      ];
    case 'free-number':
      return gradeFreeNumber(graded);
    case 'free-text':
      return [
        QUESTION_FREE_TEXT_QUALITY.acceptedAnswers({
          ...place,
          question,
          freeText: question.freeText,
          isNeutralQuiz: quizz?.isNeutral,
        }),
      ];
    case 'label-matching':
      return gradeLabelMatching(graded);
    // This covers a missing type as well as types not named above, such as satisfaction. A new
    // type without a case is therefore graded as a choice question and needs at least two choices.
    default:
      return [gradeChoices(graded), ...gradeEachChoice(graded), ...gradeDiagnostic(graded)];
  }
};

/** A question that belongs to no lesson yet is graded alone, without a place. */
export const getQuestionQualityReport = ({
  question,
  questionIndex,
  quizzKey,
  quizz,
  chapterIndex,
}: {
  readonly question?: AuthoredQuestion | null;
  readonly questionIndex?: number;
  readonly quizzKey?: QuizzName;
  readonly quizz?: AuthoredQuizz;
  readonly chapterIndex?: number;
}): Lines => {
  // Null and undefined both end here with an empty list, so the graders can rely on having a
  // question.
  if (!question) return [];
  // quizzType holds the key under which the chapter keeps the quiz, such as entryQuizz. The
  // diagnostic check replaces it with the quiz's own type in its lines.
  const place: QuestionPlace = { chapterIndex, questionIndex, quizzType: quizzKey };
  // These two types may go without a title, so an empty one is not remarked on. Their explanation
  // is judged like that of the other types.
  const hasTitle = question.type !== 'swipecards' && question.type !== 'gap-fill';
  return [
    ...(hasTitle ? [QUESTION_QUALITY.title({ ...place, question })] : []),
    QUESTION_QUALITY.explanation({ ...place, question }),
    ...gradeContent({ question, quizz, place }),
  ];
};

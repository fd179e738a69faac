/*
 * Reads a quiz in one language: its questions with all their answer forms, and the themes of its
 * diagnostic. getQuizzContents maps over the questions, and free-text answers are read by one
 * function for whole questions and for single gaps alike. Both exported helpers take the lookup
 * spread among their other arguments and gather it again before reading.
 */
import type { AuthoredAcceptedAnswer, AuthoredFreeText, AuthoredQuestion, AuthoredQuizz } from '../records';
import {
  draft,
  type LanguageContents,
  type LanguageLookup,
  list,
  own,
  readEach,
  readFields,
  text,
} from './translatedFields';

export const getAcceptedAnswers = ({
  acceptedAnswers,
  ...lookup
}: LanguageLookup & {
  readonly acceptedAnswers?: readonly AuthoredAcceptedAnswer[];
}): readonly LanguageContents[] =>
  readEach(acceptedAnswers, { acceptedDistance: own, position: own, value: text }, lookup);

/**
 * Without free text the result has another shape, a single empty value in place of the list of
 * answers and the number required.
 */
export const getFreeTextTranslation = ({
  question: { freeText },
  ...lookup
}: LanguageLookup & {
  /** A question or a gap of one. */
  readonly question: { readonly freeText?: AuthoredFreeText };
}): LanguageContents =>
  freeText
    ? {
        acceptedAnswers: getAcceptedAnswers({ acceptedAnswers: freeText.acceptedAnswers, ...lookup }),
        nbAnswersRequired: freeText.nbAnswersRequired,
      }
    : { value: '' };

const getQuestionContents = (question: AuthoredQuestion, lookup: LanguageLookup): LanguageContents => {
  const { freeNumber, gapFill, swipeCards, zones, labels, choices } = question;
  // Every answer form is written out, whatever the type of the question. One without any parts
  // still gets gapFill { text: '', gaps: [] } and freeNumber { label: '' }, because a missing
  // record is read as an empty one.
  return {
    ...readFields(
      question,
      {
        _id: own,
        title: text,
        titleDraftRawContent: draft,
        type: own,
        contentType: own,
        icons: list,
      },
      lookup,
    ),
    freeNumber: readFields(freeNumber ?? {}, { label: text }, lookup),
    freeText: getFreeTextTranslation({ question, ...lookup }),
    gapFill: {
      ...readFields(gapFill ?? {}, { text }, lookup),
      gaps: (gapFill?.gaps ?? []).map((gap) => ({
        choices: readEach(gap.choices, { label: text }, lookup),
        freeText: getFreeTextTranslation({ question: gap, ...lookup }),
      })),
    },
    swipeCards: {
      choices: readEach(swipeCards?.choices, { label: text }, lookup),
      cards: readEach(swipeCards?.cards, { name: text, icons: list }, lookup),
    },
    zones: readEach(zones, { name: text }, lookup),
    labels: readEach(labels, { name: text }, lookup),
    choices: readEach(choices, { name: text, icons: list }, lookup),
    ...readFields(question, { explanation: text, explanationDraftRawContent: draft }, lookup),
  };
};

/**
 * A missing quiz gives the same structure, with an undefined type and no questions.
 */
export const getQuizzContents = (
  quizz: AuthoredQuizz | null | undefined,
  lookup: LanguageLookup,
): LanguageContents => ({
  type: quizz?.type,
  questions: (quizz?.questions ?? []).map((question) => getQuestionContents(question, lookup)),
  diagnostic: {
    themes: readEach(
      quizz?.diagnostic?.themes,
      { name: text, description: text, underThresholdAnalysis: text, overThresholdAnalysis: text },
      lookup,
    ),
  },
});

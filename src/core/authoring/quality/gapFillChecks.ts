/*
 * Judges a gap-fill question at three levels: its text and list of gaps, the choices of one gap,
 * and the label of one choice. Each check returns a single finding, so where several things are
 * wrong the order of the tests decides which is reported. Gaps filled from words and gaps filled
 * by typing follow different rules.
 */
import { IGapType, WORDSET_GAP_TYPES } from '@/core/model/quiz/vocabularies';
import type { AuthoredChoice, AuthoredGap, AuthoredGapFill } from '../records';
import { checkQuestion, type QuestionPlace } from './questionLines';
import {
  error,
  type Finding,
  holds,
  judgeText,
  needs,
  type QualityCheck,
  VALID,
  warning,
} from './reportLines';

type GapFillCheck = QualityCheck<QuestionPlace & { readonly gapFillData?: AuthoredGapFill }>;
type GapCheck = QualityCheck<QuestionPlace & { readonly gap: AuthoredGap }>;
type GapChoiceCheck = QualityCheck<QuestionPlace & { readonly choice: AuthoredChoice }>;

export const buildQuestionGapFillTextCheck = (limits: { readonly maxLength: number }): GapFillCheck =>
  checkQuestion(({ gapFillData }) =>
    judgeText(gapFillData?.text, limits, {
      empty: error('QUESTION_GAPFILL_TEXT_EMPTY'),
      tooLong: warning('QUESTION_GAPFILL_TEXT_TOO_LONG'),
    }),
  );

/**
 * A missing list and a list that is too short have separate codes: undefined gives NO_GAP, an
 * empty list NOT_ENOUGH_GAP.
 */
export const buildQuestionGapFillGapsCheck = ({
  minItemCount,
}: {
  readonly minItemCount: number;
}): GapFillCheck =>
  checkQuestion(({ gapFillData }) =>
    gapFillData?.gaps
      ? needs(holds(gapFillData.gaps, minItemCount), error('QUESTION_GAPFILL_GAP_NOT_ENOUGH_GAP'))
      : error('QUESTION_GAPFILL_GAP_NO_GAP'),
  );

interface CountLimits {
  readonly minItemCount: number;
  readonly maxItemCount: number;
}

/**
 * The first failing test wins. An empty list is reported as having no correct choice, and a lone
 * good choice without a label as missing values; only a lone good choice with a label reaches the
 * count.
 */
const judgeWords = (
  words: readonly AuthoredChoice[] | undefined,
  { minItemCount, maxItemCount }: CountLimits,
): Finding => {
  if (!words) return error('QUESTION_GAPFILL_NO_CHOICE');
  if (!words.some(({ good }) => good)) return error('QUESTION_GAPFILL_NO_CORRECT_CHOICE');
  if (!words.every(({ label }) => label)) return error('QUESTION_GAPFILL_MISSING_VALUES');
  if (words.length < minItemCount) return error('QUESTION_GAPFILL_NOT_ENOUGH_CHOICE');
  // With the limits below, 6 words pass and 7 are too many.
  return needs(words.length <= maxItemCount, error('QUESTION_GAPFILL_TOO_MANY_CHOICES'));
};

export const buildQuestionGapFillGapChoicesCheck = (limits: CountLimits): GapCheck =>
  checkQuestion(({ gap: { type, choices, freeText } }) => {
    // A gap whose type isn't set yet is judged as a word gap.
    if (!type || WORDSET_GAP_TYPES.has(type)) return judgeWords(choices, limits);
    // Stays undefined for other types and for free text without a list, and the gap is then valid.
    // A list that is there must hold at least one answer with a value, so an empty one fails.
    const answers = type === IGapType.FREE_TEXT ? freeText?.acceptedAnswers : undefined;
    return answers
      ? needs(
          answers.some(({ value }) => value),
          error('QUESTION_GAPFILL_NO_CORRECT_CHOICE'),
        )
      : VALID;
  });

export const buildQuestionGapFillGapChoiceLabelCheck = (limits: {
  readonly maxLength: number;
}): GapChoiceCheck =>
  checkQuestion(({ choice }) =>
    judgeText(choice.label, limits, {
      empty: error('QUESTION_GAPFILL_LABEL_EMPTY'),
      tooLong: warning('QUESTION_GAPFILL_LABEL_TOO_LONG'),
    }),
  );

export const QUESTION_GAPFILL_QUALITY = {
  text: buildQuestionGapFillTextCheck({ maxLength: 300 }),
  gaps: buildQuestionGapFillGapsCheck({ minItemCount: 1 }),
};
export const QUESTION_GAPFILL_GAP_QUALITY = {
  choices: buildQuestionGapFillGapChoicesCheck({ minItemCount: 2, maxItemCount: 6 }),
};
export const QUESTION_GAPFILL_GAP_CHOICE_QUALITY = {
  label: buildQuestionGapFillGapChoiceLabelCheck({ maxLength: 40 }),
};

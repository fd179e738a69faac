/*
 * Builds the empty text and the two kinds of gap of a fill-in exercise: a wordset gap offers words
 * to choose from, a free text gap lists accepted answers instead.
 */
import type { AuthoredChoice, AuthoredGap, AuthoredGapFill } from '../records';

interface NewGap {
  readonly tag: string;
  readonly type: AuthoredGap['type'];
  readonly goodAnswerText?: string;
}

export const createDefaultGapFill = (): AuthoredGapFill => ({ text: '', gaps: [] });

export const createDefaultGapChoice = ({
  label = '',
  value = 0,
  good = false,
}: Pick<AuthoredChoice, 'label' | 'value' | 'good'> = {}): AuthoredChoice => ({ label, value, good });

/** The learner picks the first word among the others. */
export const createWordsetGap = ({ tag, type, goodAnswerText = '' }: NewGap): AuthoredGap => ({
  tag,
  type,
  choices: [
    createDefaultGapChoice({ label: goodAnswerText, good: true }),
    ...[1, 2, 3].map((value) => createDefaultGapChoice({ value })),
  ],
});

/**
 * The choices stay empty because the answer goes into freeText. Without goodAnswerText there is
 * still one accepted answer, an empty one.
 */
export const createFreeTextGap = ({ tag, type, goodAnswerText = '' }: NewGap): AuthoredGap => ({
  tag,
  type,
  choices: [],
  freeText: { acceptedAnswers: [{ value: goodAnswerText }] },
});

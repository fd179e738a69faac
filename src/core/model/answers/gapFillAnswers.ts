/*
 * Reads gap-fill questions and judges the answers to them. The marks in the text decide the order
 * of the gaps, and getOrderedGapsTag is where that order comes from: the maps by tag, the
 * conversion to stored results and the final check all follow it. A result belongs to a gap by its
 * position alone, so anything that reorders tags or results breaks the pairing. For the check,
 * each gap goes to the rule for its type, and one wrong gap makes the whole answer wrong.
 */
import { sortListRandomSeed } from '@/helpers/collectionHelpers';
import { getStringHash } from '@/helpers/getStringHash';
import { memo } from '@/helpers/memo';
import type { Answer, AnswerResult } from '../records/progress';
import type { Choice, Gap, QuizzQuestion } from '../records/questions';
import { isAnswerValueValidFreeNumber, isGapFillFreeTextAnswerValid } from './textAnswers';

// The text of a gap-fill question marks each gap by its tag: "$[gap-start](tag)[gap-end]". An answer holds one result
// per gap, in the order of the marks.

type MaybeQuestion = QuizzQuestion | undefined;
type Results = readonly AnswerResult[] | undefined;
type ResultFields = Partial<Pick<AnswerResult, 'type' | 'value'>>;

/**
 * The g flag is required, since matchAll throws without it. matchAll works on a copy of the
 * expression, so sharing this constant leaves no position behind between calls.
 */
const MARK = /\$\[gap-start\]\((\w*)\)\[gap-end\]/g;
/**
 * Splits at both ends of a mark: "A $[gap-start](x)[gap-end] b" becomes "A ", "x", " b". Tags
 * therefore stand at the odd positions, and a text that begins with a gap yields an empty string
 * first.
 */
const MARK_EDGES = /\$\[gap-start\]\(|\)\[gap-end\]/;
/**
 * Shared empty lists, so that repeated calls without tags or gaps return the same reference.
 */
const NO_TAGS: readonly string[] = [];
const NO_GAPS: readonly Gap[] = [];

export const getGapFillText = (question: MaybeQuestion): string => question?.gapFill?.text || '';

/** Plain text and tags, by turns. */
export const getGapFillTextElements = memo((question: MaybeQuestion): readonly string[] =>
  question ? getGapFillText(question).split(MARK_EDGES) : NO_TAGS,
);

export const getGaps = (question: MaybeQuestion): readonly Gap[] => question?.gapFill?.gaps ?? NO_GAPS;

/**
 * Without any gaps the marks are not read at all, even if the text has some.
 */
export const getOrderedGapsTag = memo((question: MaybeQuestion): readonly string[] =>
  getGaps(question).length
    ? [...getGapFillText(question).matchAll(MARK)].map(([, tag = '']) => tag)
    : NO_TAGS,
);

/** Null where there is nothing to look in. */
export const getGapFromTag = <OneGap extends { readonly tag?: string }>(
  question: { readonly gapFill?: { readonly gaps?: readonly OneGap[] } } | null | undefined,
  tag: string | null | undefined,
): OneGap | null | undefined => {
  const gaps = question?.gapFill?.gaps;
  // A missing tag or an empty list of gaps gives null, while a tag that no gap carries gives
  // undefined.
  return tag && gaps?.length ? gaps.find((gap) => gap.tag === tag) : null;
};

/** In the order of the text; undefined where a mark names no gap. */
export const getOrderedGaps = memo((question: MaybeQuestion): readonly (Gap | undefined)[] =>
  getOrderedGapsTag(question).map((tag) => getGapFromTag(question, tag) ?? undefined),
);

export const getFirstGapTag = memo((question: MaybeQuestion): string => getOrderedGapsTag(question)[0] ?? '');

/**
 * With tags a, b, c: after "a" comes "b", and after "c" comes "c" again, because the last gap has
 * no successor. An unknown tag has index -1, so the search lands on position 0 and returns the
 * first tag. Without tags the result is an empty string.
 */
export const getNextGapTag = memo((question: MaybeQuestion, tag: string): string => {
  const tags = getOrderedGapsTag(question);
  return tags[tags.indexOf(tag) + 1] ?? tags.at(-1) ?? '';
});

/**
 * The 0 keeps an empty list from giving -Infinity.
 */
export const getGreatestGapLabelLength = memo((choices: readonly Choice[] | undefined): number =>
  Math.max(0, ...(choices ?? []).map(({ label }) => label?.length ?? 0)),
);

const joinAcceptedAnswers = (gap: Gap): string =>
  (gap.freeText?.acceptedAnswers ?? []).map(({ value }) => value).join(',');

/**
 * A free-text gap has no single good value, so its accepted texts are joined by commas. That
 * string is for showing; the check of free text goes through the accepted answers one by one.
 */
export const getGapGoodValueFromGap = (gap: Gap | null | undefined): string | number | undefined =>
  gap?.type === 'free-text' ? joinAcceptedAnswers(gap) : gap?.choices?.find(({ good }) => good)?.value;

export const getGapGoodTextFromGap = (gap: Gap | null | undefined): string =>
  gap?.type === 'free-text'
    ? joinAcceptedAnswers(gap)
    : (gap?.choices?.find(({ good }) => good)?.label ?? '');

export const getGapGoodText = memo((question: MaybeQuestion, tag: string | undefined): string =>
  tag ? getGapGoodTextFromGap(getGapFromTag(question, tag)) : '',
);

export const getGapFillGoodAnswerMap = (
  question: MaybeQuestion,
): Readonly<Record<string, { readonly value?: string | number; readonly type?: Gap['type'] }>> =>
  Object.fromEntries(
    getOrderedGapsTag(question).map((tag) => {
      // A tag that names no gap stays in the map, with value and type undefined.
      const gap = getGapFromTag(question, tag);
      return [tag, { value: getGapGoodValueFromGap(gap), type: gap?.type }];
    }),
  );

/**
 * Pairs tags and results by position: tags a, b with one result give that result for a and
 * undefined for b. If a tag stands twice in the text, the later position wins.
 */
export const getGapFillAnswerMap = memo(
  (question: MaybeQuestion, results: Results): Readonly<Record<string, AnswerResult | undefined>> =>
    results?.length
      ? Object.fromEntries(getOrderedGapsTag(question).map((tag, position) => [tag, results[position]]))
      : {},
);

/** The answers by tag, as the component keeps them, in the order in which they are stored. */
export const getConvertedGapFillAnswersResults = memo(
  (
    question: MaybeQuestion,
    answersByTag: Readonly<Record<string, ResultFields | undefined>> | undefined,
  ): readonly ResultFields[] =>
    answersByTag && Object.keys(answersByTag).length
      ? getOrderedGapsTag(question).map((tag) => ({
          value: answersByTag[tag]?.value,
          type: answersByTag[tag]?.type,
        }))
      : [],
);

export const randomizeGapFillChoices = memo(
  (question: QuizzQuestion, seed: number): QuizzQuestion | Record<string, never> => {
    if (!getGaps(question).length) return {};
    // The seed is shifted by a hash of the gap, so gaps with equal choices need not come out in
    // the same order, while the same seed and gap lead to the same input again. The question
    // itself is copied, not changed.
    const gaps = getGaps(question).map((gap) => ({
      ...gap,
      choices: sortListRandomSeed(gap.choices ?? [], seed + getStringHash(gap._id || gap.tag)),
    }));
    return { ...question, gapFill: { ...question.gapFill, gaps } };
  },
);

interface GapCheck {
  readonly gap: Gap | undefined;
  readonly results: readonly AnswerResult[];
  readonly index: number;
}

export const isWordsetGapValid = ({ gap, results, index }: GapCheck): boolean => {
  const goodValue = getGapGoodValueFromGap(gap);
  // The test for undefined matters: a gap without a good choice and a missing result would
  // otherwise be equal and count as right. The comparison is strict, so 1 does not match "1".
  return goodValue !== undefined && goodValue === results[index]?.value;
};

export const isFreeTexGapValid = ({
  gap,
  results,
  index,
  tolerateGapFillErrors,
}: GapCheck & { readonly tolerateGapFillErrors: boolean }): boolean => {
  // An empty or missing text is wrong before any accepted answer is tried.
  const answerValue = results[index]?.value;
  return Boolean(
    answerValue &&
      gap?.freeText?.acceptedAnswers?.some((answer) =>
        isGapFillFreeTextAnswerValid({ answer, answerValue, tolerateGapFillErrors }),
      ),
  );
};

export const isFreeNumberGapValid = ({ gap, results, index }: GapCheck): boolean =>
  isAnswerValueValidFreeNumber(gap?.freeNumber, results[index]?.value);

export const isGapValid = (check: GapCheck & { readonly tolerateGapFillErrors: boolean }): boolean => {
  if (check.gap?.type === 'free-text') return isFreeTexGapValid(check);
  // Every other type is judged as a word set, and so is a missing gap. That one has no good value,
  // so a mark that names no gap makes the answer wrong.
  return check.gap?.type === 'free-number' ? isFreeNumberGapValid(check) : isWordsetGapValid(check);
};

export const isAnswerValidGapFill = (question: MaybeQuestion, answer: Answer): boolean => {
  const { results } = answer;
  if (!question || !results?.length) return false;
  // Small errors are tolerated unless the question says otherwise.
  const tolerateGapFillErrors = question.gapFill?.tolerateErrors ?? true;
  // Walks the gaps, not the results, so leaving out a result cannot shorten the check; results
  // beyond the last gap are ignored.
  return getOrderedGaps(question).every((gap, index) =>
    isGapValid({ gap, results, index, tolerateGapFillErrors }),
  );
};

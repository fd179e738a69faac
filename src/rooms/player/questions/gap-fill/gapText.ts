import {
  getGapFillText,
  getGapGoodTextFromGap,
  getGaps,
  isGapValid,
} from '@/core/model/answers/gapFillAnswers';
import { NO_ANSWER_VALUE } from '@/core/model/answers/questionAnswers';
import type { AnswerResult } from '@/core/model/records/progress';
import type { Gap, QuizzQuestion } from '@/core/model/records/questions';
import { memo } from '@/helpers/memo';

export type AnswersByTag = Readonly<Record<string, AnswerResult | undefined>>;

export type GapTextPiece =
  { readonly kind: 'word'; readonly text: string } | { readonly kind: 'gap'; readonly gap: Gap };

/** What stands together without a blank, like a gap and its comma. An empty one ends the paragraph. */
type GapTextRun = readonly GapTextPiece[];

const MARK_OR_WORD = /\$\[gap-start\]\((\w*)\)\[gap-end\]|.+?(?=$|\$\[gap-start\])/g;
const PARAGRAPH_END: GapTextRun = [];

/** The text in the order in which it is drawn. An empty line, or "\n" written in the text, parts two paragraphs. */
export const getGapTextRuns = memo((question: QuizzQuestion): readonly GapTextRun[] => {
  const gaps = new Map(getGaps(question).map((gap) => [gap.tag, gap]));
  const lines = getGapFillText(question).trim().replaceAll('\\n', '\n\n').split('\n');
  const getRun = (letters: string): GapTextRun =>
    [...letters.matchAll(MARK_OR_WORD)].map(([text, tag]) => {
      const gap = tag === undefined ? undefined : gaps.get(tag);
      return gap ? { kind: 'gap', gap } : { kind: 'word', text: tag ?? text };
    });
  return lines.flatMap((line) => (line.trim() ? line.trim().split(/\s+/).map(getRun) : [PARAGRAPH_END]));
});

export const isTypedGap = ({ type }: Gap): boolean => type === 'free-text' || type === 'free-number';

/** What the learner put in a gap, in words. */
export const getGapLabel = (gap: Gap, result: AnswerResult | undefined): string => {
  const value = result?.value;
  if (value === undefined || value === NO_ANSWER_VALUE) return '';
  return isTypedGap(gap)
    ? String(value)
    : (gap.choices?.find((choice) => choice.value === value)?.label ?? '');
};

export const getCorrectGapLabel = (gap: Gap): string =>
  gap.type === 'free-number' ? String(gap.freeNumber?.value ?? '') : getGapGoodTextFromGap(gap);

export const isGapRight = (question: QuizzQuestion, gap: Gap, result: AnswerResult | undefined): boolean =>
  isGapValid({
    gap,
    results: result ? [result] : [],
    index: 0,
    tolerateGapFillErrors: question.gapFill?.tolerateErrors ?? true,
  });

/** The whole text as it is read out, with what the gaps hold. */
export const getGapRawText = (question: QuizzQuestion, answers: AnswersByTag): string =>
  getGapTextRuns(question)
    .map((run) =>
      run
        .map((piece) =>
          piece.kind === 'gap' ? getGapLabel(piece.gap, answers[piece.gap.tag]) || '…' : piece.text,
        )
        .join(''),
    )
    .join(' ');

/*
 * Turns a gap-fill text into a flat list of words, gaps and paragraph breaks, and puts the gaps'
 * contents into words. getGapTextPieces does the parsing. getGapRawText walks the same pieces and
 * fills each gap with getGapLabel, so the text read out keeps the order of the text drawn.
 */
import { getGapFillText, getGapGoodTextFromGap, getGaps, isGapValid } from '@/model/answers/gapFillAnswers';
import { NO_ANSWER_VALUE } from '@/model/answers/questionAnswers';
import type { AnswerResult } from '@/model/records/progress';
import type { Gap, QuizzQuestion } from '@/model/records/questions';
import { memo } from '@/store/helpers/memo';

/**
 * Keyed by the gap's tag; a tag without a result is a gap not yet answered.
 */
export type AnswersByTag = Readonly<Record<string, AnswerResult | undefined>>;

export type GapTextPiece =
  | { readonly kind: 'word'; readonly text: string }
  | { readonly kind: 'gap'; readonly gap: Gap }
  | { readonly kind: 'break' };

/**
 * The first branch takes a whole gap mark and captures its tag. The second takes a run without
 * spaces and stops early at a mark, so "Paris$[gap-start](a)[gap-end]." gives Paris, the gap a,
 * and the full stop. matchAll throws without the g flag.
 */
const MARK_OR_WORD = /\$\[gap-start\]\((\w*)\)\[gap-end\]|\S+?(?=\s|$|\$\[gap-start\])/g;

/** The text in the order in which it is drawn. An empty line, or "\n" written in the text, parts two paragraphs. */
export const getGapTextPieces = memo((question: QuizzQuestion): readonly GapTextPiece[] => {
  const gaps = new Map(getGaps(question).map((gap) => [gap.tag, gap]));
  // A backslash and n typed in the text become two real line breaks, which leave an empty line
  // between them after the split. That empty line is the break; a single real line break just
  // separates words.
  const lines = getGapFillText(question).trim().replaceAll('\\n', '\n\n').split('\n');
  return lines.flatMap((line): readonly GapTextPiece[] => {
    if (!line.trim()) return [{ kind: 'break' }];
    return [...line.matchAll(MARK_OR_WORD)].map(([text, tag]) => {
      // Plain words have no tag. A mark whose tag belongs to no gap is drawn as a word, with the
      // tag as its text.
      const gap = tag === undefined ? undefined : gaps.get(tag);
      return gap ? { kind: 'gap', gap } : { kind: 'word', text: tag ?? text };
    });
  });
});

/**
 * The learner writes the answer to these; other gaps hold the value of a listed choice.
 */
export const isTypedGap = ({ type }: Gap): boolean => type === 'free-text' || type === 'free-number';

/** What the learner put in a gap, in words. */
export const getGapLabel = (gap: Gap, result: AnswerResult | undefined): string => {
  const value = result?.value;
  // No result and the explicit no-answer value both read as empty, so a caller can put its own
  // placeholder with ||.
  if (value === undefined || value === NO_ANSWER_VALUE) return '';
  // A typed value is its own label. A picked one is looked up among the choices, and one that is
  // no longer listed gives an empty string.
  return isTypedGap(gap)
    ? String(value)
    : (gap.choices?.find((choice) => choice.value === value)?.label ?? '');
};

/**
 * The ?? keeps a correct answer of 0 as "0".
 */
export const getCorrectGapLabel = (gap: Gap): string =>
  gap.type === 'free-number' ? String(gap.freeNumber?.value ?? '') : getGapGoodTextFromGap(gap);

/**
 * isGapValid takes a list and a position, so the single result is wrapped and looked up at index
 * 0; no result becomes an empty list. Errors are tolerated unless the question says otherwise.
 */
export const isGapRight = (question: QuizzQuestion, gap: Gap, result: AnswerResult | undefined): boolean =>
  isGapValid({
    gap,
    results: result ? [result] : [],
    index: 0,
    tolerateGapFillErrors: question.gapFill?.tolerateErrors ?? true,
  });

/** The whole text as it is read out, with what the gaps hold. */
export const getGapRawText = (question: QuizzQuestion, answers: AnswersByTag): string =>
  getGapTextPieces(question)
    .map((piece) => {
      // An empty gap is held open by an ellipsis, so it does not vanish from the sentence.
      if (piece.kind === 'gap') return getGapLabel(piece.gap, answers[piece.gap.tag]) || '…';
      return piece.kind === 'word' ? piece.text : '';
    })
    .join(' ');

/*
 * Draws the text of a gap-fill question as wrapping runs of words and gaps. The question is cut
 * into runs, and each gap in them becomes either a field or box to fill or, in correction mode,
 * the right word next to the wrong one. What the learner does goes up through the callbacks with
 * the tag of the gap added. On phones one invisible view speaks the whole text and the single
 * words are hidden from the screen reader; on the web the words are read as they stand.
 */
import { Platform, StyleSheet, Text, View } from 'react-native';
import { getOrderedGapsTag } from '@/core/model/answers/gapFillAnswers';
import type { Gap, QuizzQuestion } from '@/core/model/records/questions';
import { colors } from '@/design-system/earlier/tokens';
import { LanguageView } from '@/design-system/layout/LanguageView';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { GapFillWord, TEXT_LINE_HEIGHT } from './GapFillWord';
import {
  type AnswersByTag,
  type GapTextPiece,
  getCorrectGapLabel,
  getGapLabel,
  getGapRawText,
  getGapTextRuns,
  isGapRight,
} from './gapText';

interface GapFillTextProps {
  readonly question: QuizzQuestion;
  /**
   * A tag without an entry, or an entry without a value, is an empty gap.
   */
  readonly answers: AnswersByTag;
  readonly mainColor?: string;
  readonly selectedTag: string;
  readonly isReadOnly: boolean;
  /**
   * Wins over isReadOnly: the gaps are then replaced by their corrections.
   */
  readonly isCorrection: boolean;
  readonly onSelect: (tag: string) => void;
  readonly onType: (tag: string, text: string) => void;
  readonly onConfirm: (tag: string) => void;
}

/** On phones a screen reader would stop at every word: there the text is one piece, and only the gaps stand apart. */
const isReadInOnePiece = Platform.OS !== 'web';

/**
 * Shows the right word, and before it the learner's own, struck through, if that was wrong. For
 * "Lyon" given and "Paris" right, phones hear "Lyon", the mark for wrong, "Paris" and the mark for
 * right from one label. On the web the marks are texts of one pixel instead.
 */
const Correction = ({
  gap,
  question,
  answers,
}: Pick<GapFillTextProps, 'question' | 'answers'> & { gap: Gap }) => {
  const t = useTranslate();
  const result = answers[gap.tag];
  const given = getGapLabel(gap, result);
  // A gap left empty isn't called wrong here: there would be nothing to strike through, so only
  // the right word appears.
  const isWrong = !isGapRight(question, gap, result) && given !== '';
  const right = getCorrectGapLabel(gap);
  // Colour and line are not heard.
  const texts = 'global-user:lesson.chapter.quizz.simple';
  const wrongMark = `, ${t(`${texts}.badAnswer`)}, `;
  const rightMark = `, ${t(`${texts}.correctAnswer`)}`;
  return (
    <Text
      aria-label={isReadInOnePiece ? `${isWrong ? given + wrongMark : ''}${right}${rightMark}` : undefined}
      style={styles.word}
    >
      {isWrong && (
        <>
          <Text style={styles.wrong}>{given}</Text>
          {!isReadInOnePiece && <Text style={styles.unseen}>{wrongMark}</Text>}{' '}
        </>
      )}
      <Text style={styles.right}>{right}</Text>
      {!isReadInOnePiece && <Text style={styles.unseen}>{rightMark}</Text>}
    </Text>
  );
};

/** A text with gaps in it, and later with their corrections. */
export const GapFillText = ({
  question,
  answers,
  mainColor,
  selectedTag,
  isReadOnly,
  isCorrection,
  onSelect,
  onType,
  onConfirm,
}: GapFillTextProps) => {
  const tags = getOrderedGapsTag(question);
  const runs = getGapTextRuns(question);
  // Gaps count as empty strings, so what the learner types doesn't change the text that
  // LanguageView gets.
  const words = runs.flat().map((piece) => (piece.kind === 'word' ? piece.text : ''));
  const drawPiece = (piece: GapTextPiece, index: number) => {
    // The runs come from the question and not from the answers, so an index means the same piece
    // while the learner types, and the field keeps its focus.
    const key = `${index}`;
    if (piece.kind === 'word')
      return (
        <Text key={key} aria-hidden={isReadInOnePiece} style={styles.word}>
          {piece.text}
        </Text>
      );
    const { gap } = piece;
    if (isCorrection) return <Correction key={key} gap={gap} question={question} answers={answers} />;
    return (
      <GapFillWord
        key={key}
        gap={gap}
        position={tags.indexOf(gap.tag) + 1}
        label={getGapLabel(gap, answers[gap.tag])}
        isSelected={gap.tag === selectedTag}
        isReadOnly={isReadOnly}
        mainColor={mainColor}
        onSelect={() => onSelect(gap.tag)}
        onType={(text) => onType(gap.tag, text)}
        onConfirm={() => onConfirm(gap.tag)}
        isLast={gap.tag === tags.at(-1)}
      />
    );
  };
  // The reading view lies over the text but lets touches through to the gaps.
  return (
    <LanguageView text={words.join(' ')} style={styles.text}>
      {isReadInOnePiece && (
        <View accessible aria-label={getGapRawText(question, answers)} style={styles.reading} />
      )}
      {runs.map((run, index) => {
        const key = `${index}`;
        // An empty run is a paragraph end. Its full width forces the wrapping row onto a new line,
        // and its height of 10 is the space between the paragraphs.
        return (
          <View key={key} style={run.length ? styles.run : styles.break}>
            {run.map(drawPiece)}
          </View>
        );
      })}
    </LanguageView>
  );
};

const styles = StyleSheet.create({
  text: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  reading: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  break: { width: '100%', height: 10 },
  run: { maxWidth: '100%', minHeight: 44, flexDirection: 'row', alignItems: 'center', marginHorizontal: 2 },
  word: {
    flexShrink: 1,
    ...Look.type.title,
    lineHeight: TEXT_LINE_HEIGHT,
    textAlign: 'center',
    color: colors.neutral.$100,
  },
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
  wrong: { textDecorationLine: 'line-through', color: colors.error.normal },
  right: { fontWeight: '600', color: Look.color.success },
});

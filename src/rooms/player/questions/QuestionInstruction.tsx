/*
 * Finds the line that tells the learner what to do and draws it, or draws nothing if there is
 * none. A text from the caller comes first; otherwise the type of the question picks a translation
 * key.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import type { QuizzQuestion } from '@/core/model/records/questions';
import { colors } from '@/design-system/earlier/tokens';
import { Body2, type EarlierTextProps } from '@/design-system/earlier/typography';
import { useTranslate } from '@/i18n/useTranslate';

/** By type of question, below the texts of quizzes. */
const INSTRUCTIONS: Readonly<Record<string, string>> = {
  order: 'order.choice',
  evaluation: 'evaluation.instruction',
  satisfaction: 'satisfaction.instruction',
  simple: 'simple.choice',
  multiple: 'multiple.choice',
  'gap-fill': 'gapfill.choice',
  'free-number': 'freeNumber.choice',
  'free-text': 'freeText.choice',
  swipecards: 'swipecards.swipeRules',
  truefalse: 'trueFalse.choice',
};

/** The look of every line that says what to do. */
export const InstructionText = (textProps: EarlierTextProps) => (
  <Body2 color={colors.neutral.$60} {...textProps} />
);

interface QuestionInstructionProps {
  readonly question?: QuizzQuestion;
  /**
   * Changes the line for the type 'simple' alone; the other types keep their entry.
   */
  readonly isNeutral?: boolean;
  /** Said instead of what the type of the question asks for. */
  readonly text?: string;
  readonly style?: StyleProp<TextStyle>;
}

export const QuestionInstruction = ({
  question,
  isNeutral = false,
  text,
  style,
}: QuestionInstructionProps) => {
  const t = useTranslate();
  const type = question?.type ?? '';
  // A type without an entry gives undefined, and so does a missing question, so no key is
  // translated and nothing is drawn. For example, 'gap-fill' gives 'gapfill.choice', which the
  // next line completes to 'global-user:lesson.chapter.quizz.gapfill.choice'.
  const key = isNeutral && type === 'simple' ? 'simple.neutralChoice' : INSTRUCTIONS[type];
  // Only null or undefined lets the type decide: an empty text is kept, and hides the line.
  const instruction = text ?? (key && t(`global-user:lesson.chapter.quizz.${key}`));
  return instruction ? (
    <InstructionText accessibilityLabel={instruction} style={[styles.text, style]}>
      {instruction}
    </InstructionText>
  ) : null;
};

const styles = StyleSheet.create({ text: { width: '100%', flexShrink: 1, textAlign: 'center' } });

/*
 * Draws the line that tells the learner what to do, or the text a caller gives in its place. The
 * hint comes from a table keyed by question type; with neither a text nor a known type nothing is
 * rendered.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/design-system/earlier/tokens';
import { Body2 } from '@/design-system/earlier/typography';
import { useTranslate } from '@/i18n/useTranslate';
import type { QuizzQuestion } from '@/model/records/questions';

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

interface QuestionInstructionProps {
  readonly question: QuizzQuestion;
  readonly isNeutral?: boolean;
  /** Said instead of what to do. */
  readonly text?: string;
}

export const QuestionInstruction = ({ question, isNeutral = false, text }: QuestionInstructionProps) => {
  const t = useTranslate();
  // Being neutral changes the wording for simple questions alone. An unlisted type leaves the key
  // undefined.
  const key = isNeutral && question.type === 'simple' ? 'simple.neutralChoice' : INSTRUCTIONS[question.type];
  // With ?? an empty text still counts as given, and then no line is drawn. Without a text, the
  // type "order" leads to global-user:lesson.chapter.quizz.order.choice.
  const instruction = text ?? (key && t(`global-user:lesson.chapter.quizz.${key}`));
  return instruction ? (
    <Body2 color={colors.neutral.$60} style={styles.text}>
      {instruction}
    </Body2>
  ) : null;
};

const styles = StyleSheet.create({ text: { textAlign: 'center', flexShrink: 1 } });

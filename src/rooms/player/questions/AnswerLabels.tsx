/*
 * Renders the centred lines that tell learners what they answered: their own words, how many
 * choices were right, or a true/false value. The labels keep no state; they translate under one
 * shared key prefix and put the caller's style last, so that it wins over the common one.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { colors } from '@/design-system/earlier/tokens';
import { Body1 } from '@/design-system/earlier/typography';
import { useTranslate } from '@/i18n/useTranslate';

const TEXTS = 'global-user:lesson.chapter.quizz';

interface LabelProps {
  readonly style?: StyleProp<TextStyle>;
}

interface QuestionAnswerLabelProps extends LabelProps {
  /**
   * Undefined and an empty string both lead to the text for no answer.
   */
  readonly answer?: string;
  /** A picture has no words to repeat. */
  readonly isImageAnswer?: boolean;
}

/** The answer itself stands below, whole: here one line of it is enough, and nothing moves to make room. */
export const QuestionAnswerLabel = ({ answer, isImageAnswer = false, style }: QuestionAnswerLabelProps) => {
  const t = useTranslate();
  return (
    <Body1 numberOfLines={1} color={colors.neutral.$80} style={[styles.text, style]}>
      {isImageAnswer ? '' : `${t(`${TEXTS}.yourAnswer`)}${answer || t(`${TEXTS}.noAnswer`)}`}
    </Body1>
  );
};

interface QuestionMultiAnswerLabelProps extends LabelProps {
  /**
   * Zero and undefined both select the sentence for no good answers. With 2 of 3, the translation
   * receives count 2 and total 3.
   */
  readonly nbCorrectAnswers?: number;
  readonly nbCorrectChoices?: number;
}

export const QuestionMultiAnswerLabel = ({
  nbCorrectAnswers,
  nbCorrectChoices,
  style,
}: QuestionMultiAnswerLabelProps) => {
  const t = useTranslate();
  const texts = `${TEXTS}.multiple.feedback`;
  return (
    <Body1 color={colors.neutral.$80} style={[styles.text, style]}>
      {nbCorrectAnswers
        ? t(`${texts}.nbGoodAnswers`, { count: nbCorrectAnswers, total: nbCorrectChoices })
        : t(`${texts}.noGoodAnswers`)}
    </Body1>
  );
};

/**
 * The value follows the translated prefix as it is, so the caller passes it already worded.
 */
export const QuestionTrueFalseAnswerLabel = ({ value, style }: LabelProps & { readonly value: string }) => {
  const t = useTranslate();
  return (
    <Body1 color={colors.neutral.$80} style={[styles.text, style]}>
      {`${t(`${TEXTS}.yourAnswer`)}${value}`}
    </Body1>
  );
};

const styles = StyleSheet.create({ text: { width: '100%', textAlign: 'center' } });

/*
 * Lays out a question that is answered by typing, whatever kind of field it gets as its child.
 * Before the feedback it shows the field with its unit; afterwards the field goes, while the
 * answer line and the corrections are handed to the frame throughout. The caller judges the answer
 * and passes the verdict in.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { colors, spacing } from '@/design-system/earlier/tokens';
import { AppHeading3, AppHeading4, AppHeading5, Body1 } from '@/design-system/earlier/typography';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { QuestionFrame } from '../QuestionFrame';
import type { QuestionComponentProps } from '../questionProps';

const TEXTS = 'global-user:lesson.chapter.quizz';

interface AnswerSubmittedProps {
  readonly value?: string;
  /**
   * Follows the value in the answer line and stands by the field as well.
   */
  readonly unitValue?: string;
  readonly isAnswerValid: boolean;
}

const AnswerSubmitted = ({ value, unitValue = '', isAnswerValid }: AnswerSubmittedProps) => {
  const t = useTranslate();
  const Heading = useAppSelector(isLargeScreen) ? AppHeading3 : AppHeading4;
  // "12" with the unit "kg" becomes "12 kg". Without a unit a space is left at the end, which the
  // trim below takes off. An empty value gives the text for no answer, without the unit; "0" is a
  // text that isn't empty and counts as an answer.
  const answer = value ? `${value} ${unitValue}` : t(`${TEXTS}.noAnswer`);
  return (
    <Heading color={isAnswerValid ? Look.color.success : colors.error.normal} style={styles.centred}>
      {`${t(`${TEXTS}.yourAnswer`).trim()} ${answer}`.trim()}
    </Heading>
  );
};

/**
 * Drawn for a range above 0, so an exact question has no such line.
 */
const ErrorMargin = ({ validationRange }: { readonly validationRange: number }) => {
  const t = useTranslate();
  return (
    <Body1>
      <Text style={styles.bold}>{t(`${TEXTS}.freeNumber.errorMargin`)}</Text>
      {validationRange}
    </Body1>
  );
};

/**
 * Each correction is its own list key, so no text may occur twice.
 */
const Corrections = ({ corrections }: { readonly corrections: readonly string[] }) => {
  const t = useTranslate();
  const Heading = useAppSelector(isLargeScreen) ? AppHeading4 : AppHeading5;
  return (
    <View style={styles.corrections}>
      <Body1>{t(`${TEXTS}.freeText.feedbackTitle`, { count: corrections.length })}</Body1>
      {corrections.map((correction) => (
        <Heading key={correction} color={colors.neutral.$80} style={styles.centred}>
          {correction}
        </Heading>
      ))}
    </View>
  );
};

/**
 * The inherited props are gathered as one rest object and go to the answer line as they are. A
 * prop added to them reaches it without a change here.
 */
interface QuestionBaseFreeContentProps extends AnswerSubmittedProps {
  readonly props: QuestionComponentProps;
  /** How far from the right number an answer may be. */
  readonly validationRange?: number;
  /** All that would have been right. */
  readonly corrections: readonly string[];
  /** The field. */
  readonly children: ReactNode;
}

/** A question that is answered by typing. */
export const QuestionBaseFreeContent = ({
  props,
  validationRange = 0,
  corrections,
  children,
  ...answer
}: QuestionBaseFreeContentProps) => {
  const isLarge = useAppSelector(isLargeScreen);
  return (
    <QuestionFrame
      props={props}
      answerLine={<AnswerSubmitted {...answer} />}
      corrections={<Corrections corrections={corrections} />}
      useKeyboard
      style={styles.block}
    >
      {validationRange > 0 && <ErrorMargin validationRange={validationRange} />}
      {!props.isFeedbackVisible && (
        <View style={[styles.field, isLarge && styles.largeField]}>
          {children}
          {answer.unitValue ? <Body1 style={styles.bold}>{answer.unitValue}</Body1> : null}
        </View>
      )}
    </QuestionFrame>
  );
};

/**
 * The field and its unit stand one below the other, and side by side on a large screen.
 */
const styles = StyleSheet.create({
  block: { marginTop: spacing.$8 },
  centred: { textAlign: 'center' },
  bold: { fontWeight: 'bold' },
  corrections: { alignItems: 'center', gap: 8 },
  field: { width: '100%', alignItems: 'center', justifyContent: 'center', gap: 10 },
  largeField: { flexDirection: 'row' },
});

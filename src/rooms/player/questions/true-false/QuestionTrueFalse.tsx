/*
 * Shows two radio buttons inside a QuestionFrame and reports the pressed one as a new answer
 * result. It holds no answer of its own: the choice goes up through onAnswerResultsChange and
 * comes back in answerResults, from which the selection and the answer line are drawn. Keys and
 * presses share one path, choose.
 */
import { StyleSheet, View } from 'react-native';
import { CAPSULE_SIMPLE_QUESTION_WIDTH } from '@/common/page/capsuleLayout';
import { buildAnswerResult } from '@/core/model/answers/questionAnswers';
import { spacing } from '@/design-system/earlier/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { QuestionTrueFalseAnswerLabel } from '../AnswerLabels';
import { QuestionFrame } from '../QuestionFrame';
import { useAnswerKeys } from '../questionArea';
import { areChoicesDisabled, type QuestionComponentProps } from '../questionProps';
import { getSpokenQuestion } from '../questionText';
import { TrueFalseButton } from './TrueFalseButton';

/** A statement: 0 says that it is true, 1 that it is not. */
export const QuestionTrueFalse = (props: QuestionComponentProps) => {
  const t = useTranslate();
  const { question, answerResults, onAnswerResultsChange, isFeedbackVisible } = props;
  const value = answerResults[0]?.value;
  const isDisabled = areChoicesDisabled(props);
  const texts = 'global-user:lesson.chapter.quizz';
  // The place in this list is the stored value and also the index into question.choices, so the
  // order must stay: true at 0, false at 1.
  const answers = [t(`${texts}.trueFalse.true`), t(`${texts}.trueFalse.false`)];

  const choose = (chosen: number): void =>
    onAnswerResultsChange([buildAnswerResult({ question, value: chosen })]);
  // Key 1 gives 0 (true) and key 2 gives 1 (false); the last argument follows the disabled state
  // of the buttons.
  useAnswerKeys(['1', '2'], (key) => choose(Number(key) - 1), !isDisabled);

  // Without a value the index becomes -1, which finds no answer, and the answer line falls back to
  // the noAnswer text.
  return (
    <QuestionFrame
      props={props}
      answerLine={
        <QuestionTrueFalseAnswerLabel value={answers[Number(value ?? -1)] ?? t(`${texts}.noAnswer`)} />
      }
      style={question.contentType === 'image' ? styles.belowPicture : styles.belowTitle}
    >
      <View role="radiogroup" aria-label={getSpokenQuestion(question)} style={styles.row}>
        {answers.map((label, index) => (
          <TrueFalseButton
            key={label}
            isTrue={index === 0}
            label={label}
            isSelected={value === index}
            isGood={question.choices?.[index]?.good}
            isDisabled={isDisabled}
            isFeedbackVisible={isFeedbackVisible}
            onPress={() => choose(index)}
          />
        ))}
      </View>
    </QuestionFrame>
  );
};

const styles = StyleSheet.create({
  belowTitle: { marginTop: spacing.$8 },
  belowPicture: { marginTop: spacing.$6 },
  row: {
    width: '100%',
    maxWidth: CAPSULE_SIMPLE_QUESTION_WIDTH,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 16,
  },
});

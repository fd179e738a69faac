/*
 * Shows a rating question as a slider inside the common question layout. It keeps no state: the
 * selected level is worked out from the answer results on each render, and a new choice goes out
 * through selectLevel with the current props.
 */
import { StyleSheet, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { QuestionBaseContent } from '../QuestionBaseContent';
import { areChoicesDisabled, type QuestionComponentProps } from '../questionProps';
import { EvaluationSlider } from './EvaluationSlider';
import { getSliderQuestionSelectedChoiceIndex, selectLevel } from './selectedChoice';

/** A rating on a scale of some steps. */
export const EvaluationQuestion = (props: QuestionComponentProps) => {
  const { question, quizz, design, answerResults, isLive } = props;
  const isLarge = useAppSelector(isLargeScreen);
  // Whether there is an answer is read from the results, not from the index, so the slider's
  // resting place isn't taken for one.
  return (
    <QuestionBaseContent question={question} quizz={quizz} isLive={isLive}>
      <View style={[styles.slider, { marginTop: isLarge ? 105 : 68 }]}>
        <EvaluationSlider
          question={question}
          selectedIndex={getSliderQuestionSelectedChoiceIndex(question, answerResults)}
          isChosen={answerResults.length > 0}
          isDisabled={areChoicesDisabled(props)}
          design={design}
          onSelect={(index) => selectLevel(props, index)}
        />
      </View>
    </QuestionBaseContent>
  );
};

const styles = StyleSheet.create({ slider: { width: '100%', alignItems: 'center' } });

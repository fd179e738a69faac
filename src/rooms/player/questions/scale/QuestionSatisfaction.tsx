/*
 * Shows a satisfaction question in the common question layout. The level comes from the answer
 * results and a choice goes back through selectLevel, so the parent's list remains the only record
 * of the answer.
 */
import { StyleSheet } from 'react-native';
import { spacing } from '@/design-system/earlier/tokens';
import { QuestionBaseContent } from '../QuestionBaseContent';
import { areChoicesDisabled, type QuestionComponentProps } from '../questionProps';
import { SatisfactionSlider } from './SatisfactionSlider';
import { getSliderQuestionSelectedChoiceIndex, selectLevel } from './selectedChoice';

/** How content the learner is: there is no right answer. */
export const QuestionSatisfaction = (props: QuestionComponentProps) => {
  const { question, quizz, design, answerResults, isLive } = props;
  // An empty list of results means no choice yet, whatever index the slider is given. Locking
  // follows the rule shared with the other questions.
  return (
    <QuestionBaseContent question={question} quizz={quizz} isLive={isLive}>
      <SatisfactionSlider
        question={question}
        selectedIndex={getSliderQuestionSelectedChoiceIndex(question, answerResults)}
        isChosen={answerResults.length > 0}
        isDisabled={areChoicesDisabled(props)}
        design={design}
        onSelect={(index) => selectLevel(props, index)}
        style={styles.slider}
      />
    </QuestionBaseContent>
  );
};

const styles = StyleSheet.create({ slider: { marginTop: spacing.$6 } });

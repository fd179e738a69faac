/*
 * Plays questions that are answered by picking from a list, with one pick or several, as text or
 * as pictures. It holds no answer of its own: a tap or a digit key goes through select, which
 * reports the new results to the parent, and these come back as props and mark the choices. Once
 * feedback is visible it also puts the answer into words for the frame around it.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '@/i18n/useTranslate';
import {
  getCorrectChoicesMultipleFromResults,
  getQuestionChoices,
  isQuestionNeutral,
} from '@/model/answers/questionAnswers';
import type { Choice } from '@/model/records/questions';
import { useKeyPress } from '@/player/keyboard/useKeyPress';
import { CAPSULE_SIMPLE_QUESTION_WIDTH } from '@/player/stack/capsuleLayout';
import { QuestionBaseContent } from '../QuestionBaseContent';
import { areChoicesDisabled, type QuestionComponentProps } from '../questionProps';
import { isChoiceSelected, selectChoice } from './choiceAnswers';
import { QuestionChoice } from './QuestionChoice';
import { QuestionChoiceImage } from './QuestionChoiceImage';

/**
 * Digits stand for positions on screen, counted from 1. A tenth choice can be tapped but has no
 * key.
 */
const KEYS = ['1', '2', '3', '4', '5', '6', '7', '8', '9'];

/** One answer or several out of a list. */
export const QuestionChoices = (props: QuestionComponentProps) => {
  const t = useTranslate();
  const { question, answerResults, onAnswerResultsChange, isFeedbackVisible, randomSeed, design } = props;
  const isDisabled = areChoicesDisabled(props);
  const isMultiple = question.type === 'multiple';
  const isNeutral = isQuestionNeutral(question);
  // This one list serves the tiles, the keys and the answer line, so key 3 picks the third choice
  // drawn.
  const choices = getQuestionChoices(question, randomSeed);

  // A digit beyond the list finds no choice and is ignored: with four choices, key 5 reads
  // choices[4], which is undefined.
  const select = (choice: Choice | undefined): void => {
    if (choice) onAnswerResultsChange(selectChoice(question, answerResults, choice));
  };
  useKeyPress(KEYS, (key) => select(choices[Number(key) - 1]), { isEnabled: !isDisabled });

  const getAnswerLine = (): string => {
    const texts = 'global-user:lesson.chapter.quizz';
    if (!isMultiple) {
      // At most one choice is named. The || below lets a choice with an empty name read as no
      // answer too.
      const chosen = choices.find((choice) => isChoiceSelected(answerResults, choice));
      return `${t(`${texts}.yourAnswer`)}${chosen?.name || t(`${texts}.noAnswer`)}`;
    }
    // Counts how many of the right choices were picked; wrong picks are not subtracted. If three
    // are right and the learner took one of them and a wrong one, count is 1 and total is 3. A
    // count of 0 has its own sentence.
    const right = getCorrectChoicesMultipleFromResults(choices, answerResults, isNeutral);
    const count = right.filter((choice) => isChoiceSelected(answerResults, choice)).length;
    return count
      ? t(`${texts}.multiple.feedback.nbGoodAnswers`, { count, total: right.length })
      : t(`${texts}.multiple.feedback.noGoodAnswers`);
  };

  // Both views take the same props, so the content type is all that decides between them.
  const hasPictures = question.contentType === 'image';
  const ChoiceView = hasPictures ? QuestionChoiceImage : QuestionChoice;
  // The choice's value is the React key, so values must differ within a question.
  return (
    <QuestionBaseContent
      props={props}
      isNeutral={isNeutral}
      answerLine={isFeedbackVisible ? getAnswerLine() : undefined}
    >
      <View role={isMultiple ? 'group' : 'radiogroup'} style={[styles.list, hasPictures && styles.tiles]}>
        {choices.map((choice) => (
          <ChoiceView
            key={choice.value}
            choice={choice}
            isMultiple={isMultiple}
            isSelected={isChoiceSelected(answerResults, choice)}
            isFeedbackVisible={isFeedbackVisible}
            isDisabled={isDisabled}
            mainColor={design.mainColor}
            onPress={() => select(choice)}
          />
        ))}
      </View>
    </QuestionBaseContent>
  );
};

const styles = StyleSheet.create({
  list: { width: '100%', maxWidth: CAPSULE_SIMPLE_QUESTION_WIDTH, gap: 12 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16 },
});

/*
 * Puts the choices of a question on screen, in words or pictures, and turns taps and number keys
 * into new answer results. The parent owns the results: a press works out the next list from the
 * current one and hands it up, and the selection shown is read back from what comes down. The line
 * that sums up the answer is built here too and passed to the frame around the list.
 */
import { StyleSheet } from 'react-native';
import { CAPSULE_SIMPLE_QUESTION_WIDTH, getBigSpacing } from '@/common/page/capsuleLayout';
import { getWindowDimensions } from '@/core/context/appContextSelectors';
import {
  getCorrectChoicesMultipleFromResults,
  getQuestionChoices,
  isQuestionNeutral,
  selectQuestionImage,
} from '@/core/model/answers/questionAnswers';
import { isQuizNeutral } from '@/core/model/quiz/rules';
import type { Choice } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { spacing } from '@/design-system/earlier/tokens';
import { LanguageView } from '@/design-system/layout/LanguageView';
import { useIsLargeFontSizeEnabled } from '@/design-system/typography/fontTokens';
import { QuestionAnswerLabel, QuestionMultiAnswerLabel } from '../AnswerLabels';
import { QuestionFrame } from '../QuestionFrame';
import { useAnswerKeys } from '../questionArea';
import { areChoicesDisabled, type QuestionComponentProps } from '../questionProps';
import { getSpokenQuestion } from '../questionText';
import { isChoiceSelected, selectChoice } from './choiceAnswers';
import { QuestionChoice } from './QuestionChoice';
import { QuestionChoiceImage } from './QuestionChoiceImage';

/**
 * A tenth choice and those after it have no key and are reached by pressing them.
 */
const KEYS = ['1', '2', '3', '4', '5', '6', '7', '8', '9'];

/** One answer or several out of a list. */
export const QuestionChoices = (props: QuestionComponentProps) => {
  const { question, answerResults, onAnswerResultsChange, isFeedbackVisible, randomSeed, design } = props;
  const isDisabled = areChoicesDisabled(props);
  const isMultiple = question.type === 'multiple';
  // Either is enough: a neutral question, or a neutral quiz around it.
  const isNeutral = isQuestionNeutral(question) || isQuizNeutral(props.quizz);
  // Keys, positions and the drawn list all use this one order, so key 3 picks the choice that is
  // shown third.
  const choices = getQuestionChoices(question, randomSeed);

  // A key may have no choice behind it: with four choices, 7 looks up index 6, finds undefined and
  // changes nothing.
  const select = (choice: Choice | undefined): void => {
    if (choice) onAnswerResultsChange(selectChoice(question, answerResults, choice));
  };
  useAnswerKeys(KEYS, (key) => select(choices[Number(key) - 1]), !isDisabled);

  const window = useAppSelector(getWindowDimensions);
  const hasLargeFont = useIsLargeFontSizeEnabled();
  const hasTitlePicture = Boolean(selectQuestionImage(question, 'site'));
  const getAnswerLine = () => {
    if (!isMultiple) {
      // Nothing is found before the first press, and the label then gets no answer. A chosen
      // picture without a name is flagged, as there is no text to show for it.
      const chosen = choices.find((choice) => isChoiceSelected(answerResults, choice));
      return <QuestionAnswerLabel answer={chosen?.name} isImageAnswer={Boolean(chosen && !chosen.name)} />;
    }
    // Hits are counted among the right choices alone: two chosen out of three right ones give 2
    // and 3, and a wrong choice beside them doesn't change that.
    const right = getCorrectChoicesMultipleFromResults(choices, answerResults, isNeutral);
    return (
      <QuestionMultiAnswerLabel
        nbCorrectAnswers={right.filter((choice) => isChoiceSelected(answerResults, choice)).length}
        nbCorrectChoices={right.length}
      />
    );
  };

  const hasPictures = question.contentType === 'image';
  // Both views take the same props, so the list below needn't know which one it draws.
  const ChoiceView = hasPictures ? QuestionChoiceImage : QuestionChoice;
  return (
    <QuestionFrame
      props={props}
      isNeutral={isNeutral}
      answerLine={getAnswerLine()}
      style={{ marginTop: hasTitlePicture || hasPictures ? spacing.$6 : getBigSpacing(window) }}
    >
      <LanguageView
        role={isMultiple ? 'group' : 'radiogroup'}
        aria-label={getSpokenQuestion(question)}
        style={[styles.list, hasPictures && styles.tiles, hasPictures && !hasLargeFont && styles.spacedTiles]}
      >
        {choices.map((choice, index) => (
          <ChoiceView
            key={choice.value}
            choice={choice}
            position={index + 1}
            isMultiple={isMultiple}
            isSelected={isChoiceSelected(answerResults, choice)}
            isFeedbackVisible={isFeedbackVisible}
            isDisabled={isDisabled}
            mainColor={design.mainColor}
            onPress={() => select(choice)}
          />
        ))}
      </LanguageView>
    </QuestionFrame>
  );
};

/**
 * The later style sets the gap: 12 for words, 16 for pictures, but 4 for pictures with a large
 * font, where the spaced style is left out.
 */
const styles = StyleSheet.create({
  list: { width: '100%', maxWidth: CAPSULE_SIMPLE_QUESTION_WIDTH, gap: 12 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 4 },
  spacedTiles: { gap: 16 },
});

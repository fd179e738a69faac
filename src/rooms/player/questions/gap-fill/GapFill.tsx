/*
 * Runs a gap-fill question: the text with its gaps on top and, while the learner may still answer,
 * a panel for the selected gap below. The answers aren't held here. Each choice or typed text goes
 * out through onAnswerResultsChange, comes back in answerResults and is turned into a map by gap
 * tag on the next render. The only state kept here is which gap is selected and whether the
 * learner has moved between gaps yet.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { CAPSULE_MEDIUM_QUESTION_WIDTH } from '@/common/page/capsuleLayout';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import {
  getConvertedGapFillAnswersResults,
  getFirstGapTag,
  getGapFillAnswerMap,
  getGaps,
  getNextGapTag,
  getOrderedGapsTag,
  randomizeGapFillChoices,
} from '@/core/model/answers/gapFillAnswers';
import type { AnswerResult } from '@/core/model/records/progress';
import type { QuizzQuestion } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { QuestionBaseContent } from '../QuestionBaseContent';
import { QuestionFeedback } from '../QuestionFeedback';
import { areChoicesDisabled, type QuestionComponentProps } from '../questionProps';
import { GapFillText } from './GapFillText';
import { GapFillWordChooser } from './GapFillWordChooser';
import { isTypedGap } from './gapText';

/** A text whose missing words the learner chooses or types. */
export const GapFill = (props: QuestionComponentProps) => {
  const { question, quizz, design, answerResults, onAnswerResultsChange, randomSeed = 0 } = props;
  const { isFeedbackVisible = false, isLive } = props;
  const isLarge = useAppSelector(isLargeScreen);
  // The function runs on mount only, so a change of the question prop alone leaves the selected
  // tag as it was.
  const [selectedTag, setSelectedTag] = useState(() => getFirstGapTag(question));
  // False until the first select, so the word panel doesn't pull the focus to itself when the
  // question has just appeared.
  const [hasMoved, setHasMoved] = useState(false);
  const isReadOnly = areChoicesDisabled(props);
  const hasExplanation = isFeedbackVisible && Boolean(question.explanation);

  // In a test each choice is stored at once: the words stay in their places until the answer is handed in.
  const isShuffled = !isReadOnly && getGaps(question).length > 0;
  // Only the drawing uses the shuffled copy. Answers are recorded against the question itself, and
  // by the value of a choice, not by its place, so the order on the screen doesn't matter to them.
  const shown = isShuffled ? (randomizeGapFillChoices(question, randomSeed) as QuizzQuestion) : question;
  const answers = getGapFillAnswerMap(question, answerResults);
  const selectedGap = getGaps(shown).find(({ tag }) => tag === selectedTag);

  // Replaces the whole entry of one gap and hands out the results of all gaps together, the others
  // as they were in this render.
  const record = (tag: string, result: Partial<AnswerResult>): void =>
    onAnswerResultsChange(
      // A gap that is still empty has an entry without a value.
      getConvertedGapFillAnswersResults(question, { ...answers, [tag]: result }) as readonly AnswerResult[],
    );
  const select = (tag: string): void => {
    // Only a gap with words to choose closes the keyboard. From one typed gap to the next it stays
    // open.
    const gap = getGaps(question).find((other) => other.tag === tag);
    if (gap && !isTypedGap(gap)) Keyboard.dismiss();
    setHasMoved(true);
    setSelectedTag(tag);
  };
  const goToNextGap = (tag: string): void => select(getNextGapTag(question, tag));

  return (
    <QuestionBaseContent
      question={question}
      quizz={quizz}
      isLive={isLive}
      triggerScrollToEnd={hasExplanation}
      useKeyboard
    >
      <View style={[styles.text, { marginTop: isLarge ? 100 : 16 }]}>
        <GapFillText
          question={shown}
          answers={answers}
          mainColor={design.mainColor}
          selectedTag={selectedTag}
          isReadOnly={isReadOnly}
          isCorrection={isFeedbackVisible}
          onSelect={select}
          onType={(tag, value) => record(tag, { type: 'text', value: value || undefined })}
          onConfirm={goToNextGap}
        />
      </View>
      {!isReadOnly && selectedGap && (
        <View style={[styles.text, { marginTop: isLarge ? 54 : 16 }]}>
          <GapFillWordChooser
            key={selectedTag}
            question={question}
            gap={selectedGap}
            position={getOrderedGapsTag(question).indexOf(selectedTag) + 1}
            selectedValue={answers[selectedTag]?.value}
            mainColor={design.mainColor}
            takesFocus={hasMoved}
            onChoose={({ value }) => {
              // The value is recorded under the tag of this render, and the step to the next gap
              // starts from that same tag: the new selection shows only on the next render.
              record(selectedTag, { type: 'choice-ref', value });
              goToNextGap(selectedTag);
            }}
          />
        </View>
      )}
      {hasExplanation && (
        <QuestionFeedback trigger explanation={question.explanation} style={styles.feedback} />
      )}
    </QuestionBaseContent>
  );
};

const styles = StyleSheet.create({
  text: { width: '100%', maxWidth: CAPSULE_MEDIUM_QUESTION_WIDTH },
  feedback: { marginTop: 20 },
});

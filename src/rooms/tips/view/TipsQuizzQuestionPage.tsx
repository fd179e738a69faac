/*
 * Puts a question above its bottom bar and moves both from choosing to answered. While the learner
 * chooses, the results live with the caller and return as props. Validating hands them to the
 * caller, and once an answer is found in the active tip, that one is shown and the choice is
 * locked. Pictures in the question's text are held to the same rule as those in the tip's own
 * text.
 */
import { StyleSheet, View } from 'react-native';
import { ShownPicturesContext } from '@/common/content/rich-text/MDRenderNative';
import { isOwnMedia } from '@/core/context/build/isOwnMedia';
import { getDesign } from '@/core/context/design/designSelectors';
import {
  getQuestionHashFromLessonActive,
  isAnswerValid,
  isQuestionNeutral,
} from '@/core/model/answers/questionAnswers';
import type { AnswerResult } from '@/core/model/records/progress';
import type { QuizzQuestion } from '@/core/model/records/questions';
import type { ActiveTip } from '@/core/model/records/tips';
import { getTipsQuestionAnswer } from '@/core/model/tip/activity';
import { useAppSelector } from '@/core/store/hooks';
import { QuestionBottomBar } from '@/rooms/player/questions/QuestionBottomBar';
import { QuestionContent } from '@/rooms/player/questions/QuestionContent';

interface TipsQuizzQuestionPageProps {
  readonly question: QuizzQuestion;
  readonly tipsActive?: ActiveTip;
  /** The choice while it is still being made. */
  readonly chosen: readonly AnswerResult[];
  readonly onChoose: (results: readonly AnswerResult[]) => void;
  /**
   * Gets the choice as it stands at the press; the page itself saves nothing.
   */
  readonly onValidateAnswer: (results: readonly AnswerResult[]) => void;
  readonly onNext: () => void;
}

/** The question that a tip ends with. Once answered it keeps showing what was chosen. */
export const TipsQuizzQuestionPage = ({
  question,
  tipsActive,
  chosen,
  onChoose,
  onValidateAnswer,
  onNext,
}: TipsQuizzQuestionPageProps) => {
  const design = useAppSelector(getDesign);
  const stored = getTipsQuestionAnswer(question, tipsActive);
  // Rests on the stored answer alone, so the page opens as answered when the learner comes back to
  // it.
  const isAnswered = Boolean(stored);
  // Such a question shows no feedback, even once answered.
  const isNeutral = isQuestionNeutral(question);
  // A stored answer wins over the current choice, so what is left in it no longer matters after
  // validating. Validating is blocked while the choice is empty and again once an answer is
  // stored. No lesson is involved here, hence the null given for the seed.
  return (
    <ShownPicturesContext value={isOwnMedia}>
      <View style={styles.page}>
        <QuestionContent
          question={question}
          design={design}
          answerResults={stored?.results ?? chosen}
          onAnswerResultsChange={(results) => {
            // Keeps a late change from the content from altering the choice once an answer is
            // stored.
            if (!isAnswered) onChoose(results);
          }}
          questionIsAnswered={isAnswered}
          isFeedbackVisible={isAnswered && !isNeutral}
          randomSeed={getQuestionHashFromLessonActive({ question, lessonActive: null })}
        />
        <QuestionBottomBar
          design={design}
          question={question}
          disabled={isAnswered || !chosen.length}
          onValidateAnswer={() => onValidateAnswer(chosen)}
          onNextQuestion={onNext}
          isFeedbackVisible={isAnswered && !isNeutral}
          isCorrectAnswer={isAnswerValid(question, stored)}
          questionIsAnswered={isAnswered}
          isNeutral={isNeutral}
        />
      </View>
    </ShownPicturesContext>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });

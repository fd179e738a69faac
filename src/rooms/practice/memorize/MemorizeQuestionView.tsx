/*
 * Plays one revision question: the learner's picks are held locally until they are validated, then
 * the answer is written to the store and shown with feedback. From then on the stored answer takes
 * the place of the local one. Going on asks for the next question, and leads to the score when
 * there is none.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { leadOn } from '@/common/navigation/lesson/leadOn';
import { getDesign } from '@/core/context/design/designSelectors';
import { getQuestionHashFromLessonActive } from '@/core/model/answers/questionAnswers';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { AnswerResult } from '@/core/model/records/progress';
import type { RevisionQuestion } from '@/core/model/records/questions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useNewStep } from '@/design-system/hooks/useNewStep';
import { QuestionBottomBar } from '@/rooms/player/questions/QuestionBottomBar';
import { QuestionContent } from '@/rooms/player/questions/QuestionContent';
import { answerRevisionQuizz, goToMemorizeFinish, nextRevisionQuestion } from './revisionActions';
import { getRevisionAnswer, isRightAnswer } from './revisionSelectors';

interface MemorizeQuestionViewProps {
  readonly question: RevisionQuestion;
  /**
   * Tells `nextRevisionQuestion` where the session ends.
   */
  readonly numberOfQuestions: number;
}

/** One question of a session. Another question is another component: give it a key. */
export const MemorizeQuestionView = ({ question, numberOfQuestions }: MemorizeQuestionViewProps) => {
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const lesson = useAppSelector((state) => getLessonFromId(state, question._lessonId));
  // Undefined until the learner validates. Its presence turns the feedback on and stops further
  // changes.
  const answer = useAppSelector(({ revision }) => getRevisionAnswer(revision.answers, question));
  // The draft before validation. It starts empty with each mount, which is why the parent keys
  // this component by question id; otherwise the picks would carry over to the next question.
  const [localResults, setLocalResults] = useState<readonly AnswerResult[]>([]);

  // An answer without results shows feedback but doesn't count as answered, nor as correct.
  const isAnswered = Boolean(answer?.results.length);
  useNewStep(isAnswered);
  const goOn = (): void =>
    leadOn(() => {
      // The dispatch returns whether the session moved on; a falsy result means that the last
      // question is behind.
      if (!dispatch(nextRevisionQuestion(numberOfQuestions))) dispatch(goToMemorizeFinish());
    });
  return (
    <View style={styles.question}>
      <QuestionContent
        question={question}
        design={design}
        answerResults={answer?.results ?? localResults}
        onAnswerResultsChange={(results) => !answer && setLocalResults(results)}
        hideInstruction={Boolean(lesson?.lessonAchieved)}
        questionIsAnswered={isAnswered}
        isFeedbackVisible={Boolean(answer)}
        randomSeed={getQuestionHashFromLessonActive({ question, lessonActive: lesson?.lessonActive })}
      />
      <QuestionBottomBar
        design={design}
        question={question}
        disabled={localResults.length === 0}
        questionIsAnswered={isAnswered}
        isFeedbackVisible={Boolean(answer)}
        isCorrectAnswer={Boolean(answer && isAnswered && isRightAnswer(question, answer.results))}
        onValidateAnswer={() => {
          // Checked here as well as through `disabled`, so that a stored answer isn't replaced and
          // an empty one isn't sent.
          if (!answer && localResults.length)
            dispatch(answerRevisionQuizz({ question, answerResults: localResults, lesson }));
        }}
        onNextQuestion={goOn}
      />
    </View>
  );
};

const styles = StyleSheet.create({ question: { flex: 1 } });

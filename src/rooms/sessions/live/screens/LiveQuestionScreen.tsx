/*
 * Shows the session's current question, with a countdown over it for learners who have not
 * answered yet. The outer component finds the question and keys the inner one by its id, so the
 * countdown state never carries over to another question. Inside, hasStarted, the stored answer
 * and the presenter role together decide on the countdown, the timer and whether answers are
 * taken. A validated answer is dispatched as part of a live session.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { getAnswer, isQuestionAnswered } from '@/core/model/answers/questionAnswers';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { FocusRest } from '@/design-system/accessibility/useAccessibilityFocus';
import { useInert } from '@/design-system/accessibility/useInert';
import { Question } from '@/rooms/player/quiz/Question';
import { replyQuizz } from '@/rooms/player/quiz/recordAnswers';
import type { LiveScreenProps } from '@/rooms/sessions/screen/types';
import { LiveCountdown } from './LiveCountdown';
import { findLiveQuestion } from './liveContent';

/**
 * Learners do not move on by themselves, so Question's request for the next step does nothing.
 */
const ignore = (): void => {};

/** The question that is on everybody's screen. Learners answer it in the same time; the presenter looks on. */
export const LiveQuestionScreen = ({ lesson, session, isPresenter }: LiveScreenProps) => {
  // Without a current question nothing is drawn.
  const content = findLiveQuestion(lesson, session);
  // A device that missed what came between two questions starts anew with the second one.
  return content ? (
    <LiveQuestion key={content.question._id} content={content} lesson={lesson} isPresenter={isPresenter} />
  ) : null;
};

interface LiveQuestionProps extends Pick<LiveScreenProps, 'lesson' | 'isPresenter'> {
  /**
   * Derived from the finder's result without its empty case, so LiveQuestion can rely on a
   * question being there.
   */
  readonly content: NonNullable<ReturnType<typeof findLiveQuestion>>;
}

const LiveQuestion = ({ content, lesson, isPresenter }: LiveQuestionProps) => {
  const { question, quizz, quizzName, chapter } = content;
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const { lessonActive } = lesson;
  const [hasStarted, setHasStarted] = useState(false);
  // LiveCountdown has this function among its effect's dependencies. Made anew on each render, it
  // would restart the beat each time.
  const start = useCallback(() => setHasStarted(true), []);
  // Read from the stored answers, so a learner who comes back to an answered question gets neither
  // a countdown nor a second try.
  const isAnswered = isQuestionAnswered(getAnswer(lessonActive, question._id));
  // Nobody reads or answers below the countdown, whatever they use.
  const isCountingDown = !hasStarted && !isAnswered && !isPresenter;
  // The countdown lies beside this area, not inside it. It would otherwise be made inert together
  // with the question.
  const area = useRef<ViewInstance>(null);
  useInert(area, isCountingDown);
  // The timer waits for the end of the countdown. It stays off for surveys, for the presenter and
  // for a question that was answered before, as no countdown sets hasStarted then. The presenter
  // sees the question disabled and without its bottom bar.
  return (
    <View style={styles.screen}>
      <View ref={area} aria-hidden={isCountingDown} style={styles.screen}>
        <FocusRest value={isPresenter || isCountingDown}>
          <Question
            isLive
            hideFeedback
            question={question}
            quizz={quizz}
            quizzName={quizzName}
            lesson={lesson}
            lessonActive={lessonActive}
            design={design}
            // Asked once: the presenter's way back to a question opens no answer again.
            isDisabled={isPresenter || isAnswered}
            hideBottomBar={isPresenter}
            isTimerEnabled={hasStarted && !question.survey && !isPresenter}
            onNext={ignore}
            onValidate={(_question, answerResults) =>
              dispatch(
                replyQuizz({
                  lesson,
                  lessonActive,
                  question,
                  chapter,
                  answerResults,
                  quizzName,
                  isLiveSession: true,
                }),
              )
            }
          />
        </FocusRest>
      </View>
      {isCountingDown && <LiveCountdown onEnd={start} />}
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, overflow: 'hidden' } });

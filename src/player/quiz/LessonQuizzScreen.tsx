/*
 * Plays the question at questionIndex and carries the learner from its answer to the next content.
 * Validating sends the answer to the store, then waits for the journal; meanwhile the question
 * keeps the record from before the answer, so feedback appears once the answer is written. Going
 * on is a navigation action that receives the current position. When another user's record is
 * reviewed, the same screen shows it but records nothing.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { getDesign } from '@/design-system/design/designSelectors';
import { isQuestionNeutral } from '@/model/answers/questionAnswers';
import { isLastChapter } from '@/model/lesson/progression';
import { getRemainingTimeByCid } from '@/model/progress/recordSelectors';
import { isAchieved } from '@/model/progress/scoring';
import { isQuizNeutral, selectedQuestions } from '@/model/quiz/rules';
import type { QuizzName } from '@/model/quiz/vocabularies';
import type { Chapter } from '@/model/records/lessons';
import type { AnswerResult } from '@/model/records/progress';
import type { Quizz, QuizzQuestion } from '@/model/records/questions';
import { onNextFrame } from '@/platform/scheduler/scheduler';
import { goToNextContent } from '@/player/navigation/lessonNavigation';
import { UpdateNotice } from '@/player/questions/UpdateNotice';
import type { LessonScreenProps } from '@/player/stack/lessonContext';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { whenJournaled } from '@/store/persistence/journal';
import { Question } from './Question';
import { replyQuizz } from './recordAnswers';

interface LessonQuizzScreenProps {
  readonly screen: LessonScreenProps;
  readonly chapter: Chapter;
  readonly chapterIndex: number;
  /**
   * Counts within the questions selected for this record, not within the quiz's full list.
   */
  readonly questionIndex: number;
  readonly quizz: Quizz;
  readonly quizzName: QuizzName;
}

/** The kinds of quiz that this screen plays. */
const PLAYED_KINDS: ReadonlySet<string | undefined> = new Set([undefined, 'question-list', 'survey', 'life']);

/** One question of a quiz after the other. */
export const LessonQuizzScreen = ({
  screen,
  chapter,
  chapterIndex,
  questionIndex,
  quizz,
  quizzName,
}: LessonQuizzScreenProps) => {
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const { lesson, lessonActive, reviewedUserId, reviewedLessonActiveId } = screen;
  const remainingTime = useAppSelector((state) =>
    getRemainingTimeByCid(state, lessonActive?.clientId, lesson),
  );
  // The index is looked up in this selection, and one past its end gives undefined, for which
  // nothing is rendered.
  const questions = selectedQuestions(quizz, lessonActive);
  const question = questions[questionIndex];
  // What is shown follows the store at once; the feedback waits for the journal.
  const [shownRecord, setShownRecord] = useState(lessonActive);
  // True from validating until the journal is done. While it holds, shownRecord stays frozen.
  const [isWriting, setIsWriting] = useState(false);
  // Setting state during rendering makes React render again at once, before the children. It ends
  // because the two records are equal the next time. After writing, this line is what brings the
  // copy up to date.
  if (!isWriting && shownRecord !== lessonActive) setShownRecord(lessonActive);
  // The early returns come after the last hook, since React needs the same hooks in the same order
  // on each render.
  if (!question) return null;
  // A quiz without a type is played as well, as undefined is in the set.
  if (!PLAYED_KINDS.has(quizz.type)) return <UpdateNotice />;

  const isReviewingUser = Boolean(reviewedUserId);
  const isTimeLeft = Boolean(lesson?.timeManagement?.hasMinimumTimeToFinish) && remainingTime > 0;
  // True at the last question of the last chapter when nothing follows the quiz. A quiz of another
  // name than "quizz" counts as last only if the chapter has no content.
  const isLastStep =
    questionIndex === questions.length - 1 &&
    isLastChapter(lesson, chapterIndex) &&
    (quizzName === 'quizz' || !chapter.hasContent);

  // The keyboard is told to close first and the navigation waits for the next frame. The position
  // passed on is that of the question being left.
  const goOn = (): void => {
    Keyboard.dismiss();
    onNextFrame(() =>
      dispatch(
        goToNextContent({
          lessonId: lesson?._id,
          sessionId: lessonActive?._lessonSessionId,
          selectedBattleId: lessonActive?.battleId,
          chapterIndex,
          contentIndex: questionIndex,
          contentType: quizzName,
          reviewedUserId,
          reviewedLessonActiveId,
          remainingTimeToComplete: remainingTime,
        }),
      ),
    );
  };

  const validate = (answered: QuizzQuestion, answerResults: readonly AnswerResult[]): void => {
    // A reviewer looks at someone else's record, so nothing may be written to it.
    if (isReviewingUser) return;
    // Must come before the dispatch. Otherwise a render caused by the store change could copy the
    // new record into shownRecord and show the feedback too early.
    setIsWriting(true);
    dispatch(replyQuizz({ lesson, lessonActive, question: answered, chapter, answerResults, quizzName }));
    // An answer whose feedback was seen is never lost: it is written down first.
    whenJournaled().then(() => {
      // Releases the new record to the question. Neutral questions and quizzes have no verdict to
      // look at, so they go on by themselves.
      setIsWriting(false);
      if (isQuizNeutral(quizz) || isQuestionNeutral(answered)) goOn();
    });
  };

  // The question's id as key gives each question a fresh component, with no state left from the
  // one before. The time lock needs all three: time remaining, a lesson not yet achieved, and the
  // last step. Before the last step the learner can move on freely.
  return (
    <View style={styles.screen}>
      <Question
        key={question._id}
        question={question}
        quizz={quizz}
        quizzName={quizzName}
        lesson={lesson}
        lessonActive={isWriting ? shownRecord : lessonActive}
        design={design}
        onValidate={validate}
        onNext={goOn}
        isReviewingUser={isReviewingUser}
        remainingTime={remainingTime}
        displayRemainingTime={isTimeLeft && !isAchieved(lesson, lessonActive) && isLastStep}
      />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });

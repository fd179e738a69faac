/*
 * Leads on from a question, either by its position in the lesson or by asking the service for the
 * next step of an adaptive lesson. goOn chooses between the two, while goOnFrom is also handed out
 * for callers that go by position in any case. The request under way is held in a ref and ended
 * when the component unmounts.
 */
import { useEffect, useRef } from 'react';
import { Keyboard } from 'react-native';
import type { Subscription } from 'rxjs';
import { leadOn } from '@/common/navigation/lesson/leadOn';
import { goToNextContent } from '@/common/navigation/lesson/lessonNavigation';
import { isAdaptiveLesson } from '@/core/model/lesson/getters';
import { getRemainingTimeByCid } from '@/core/model/progress/recordSelectors';
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type { QuizzQuestion } from '@/core/model/records/questions';
import { useAppDispatch } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import type { LessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { continueAdaptiveLesson } from './adaptiveStep';

interface Place {
  readonly screen: LessonScreenProps;
  readonly chapterIndex: number;
  readonly quizzName: QuizzName;
}

/** The ways on from a question: to what stands behind it in the lesson, or to what the service chooses. */
export const useNextStep = ({ screen, chapterIndex, quizzName }: Place) => {
  const dispatch = useAppDispatch();
  // A ref and not state: a second press sees the request at once, before any new render.
  const asking = useRef<Subscription>(undefined);
  useEffect(() => () => asking.current?.unsubscribe(), []);
  const { lesson, lessonActive, reviewedUserId, reviewedLessonActiveId } = screen;

  const goOnFrom = (contentIndex: number): void => {
    Keyboard.dismiss();
    // As a thunk, the remaining time is worked out when leadOn runs its callback and not when the
    // button is pressed.
    const leave: Thunk = (_dispatch, getState) =>
      dispatch(
        goToNextContent({
          lessonId: lesson?._id,
          sessionId: lessonActive?._lessonSessionId,
          selectedBattleId: lessonActive?.battleId,
          chapterIndex,
          contentIndex,
          contentType: quizzName,
          reviewedUserId,
          reviewedLessonActiveId,
          remainingTimeToComplete: getRemainingTimeByCid(getState(), lessonActive?.clientId, lesson),
        }),
      );
    leadOn(() => dispatch(leave));
  };

  /** One question is asked about once, however often the button is pressed. */
  const askForNext = (question: QuizzQuestion): void => {
    // A subscription is closed after an error as well as after completion, so a failed request can
    // be made again.
    if (!lesson || !lessonActive || (asking.current && !asking.current.closed)) return;
    asking.current = dispatch(continueAdaptiveLesson({ lesson, lessonActive, question })).subscribe({
      error: () => defaultErrorToast(),
    });
  };

  // Whoever reviews another user's adaptive lesson moves by position, and the service is not asked
  // to continue it.
  const goOn = (question: QuizzQuestion, questionIndex: number): void =>
    isAdaptiveLesson(lesson) && !reviewedUserId ? askForNext(question) : goOnFrom(questionIndex);

  return { goOn, goOnFrom };
};

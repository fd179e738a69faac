/*
 * Works out the way on from the end of a lesson and offers it both as buttons and as a key press.
 * The lesson, how it was launched and the sprint, if there is one, lead to at most one main
 * action, and beside it there may be a second button that stops the sprint. The key runs the main
 * action, or the stop where there is no main one. A timer follows the clock of the sprint, so the
 * offer of another lesson goes away while the page is open.
 */
import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { type Challenge, isSprint, type LessonParams } from '@/common/navigation/lesson/lessonParams';
import { startSprintLesson, usePreparedLesson } from '@/common/navigation/lesson/sprintLessons';
import { goToHome } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { isHostedCourse, isLaunchedLesson } from '@/core/context/launch/launch';
import { finishLmsSession } from '@/core/embedding/finishLmsSession';
import { getNextAvailableLesson } from '@/core/model/lesson/lists';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ACTION_KEYS, KEY_PRESSED_DELAY, useKeyPress } from '@/design-system/hooks/useKeyPress';
import { useTranslate } from '@/i18n/useTranslate';
import { getSecondsLeft } from '@/rooms/player/header/challengeTime';

interface FinishButtonsProps {
  readonly lesson: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly hasMore: boolean;
  readonly challenge?: LessonParams['challenge'];
  readonly onContinue: () => void;
  readonly buttonStyle: StyleProp<ViewStyle>;
}

interface MainAction {
  /**
   * The tail of a translation key below "global-user:lesson.", not the words that are shown.
   */
  readonly label: string;
  readonly isLoading?: boolean;
  readonly onPress: () => void;
}

/** The clock runs on while the learner reads the end of a lesson. */
const useIsTimeUp = (sprint: Challenge | undefined): boolean => {
  // Without a sprint this starts as true and the effect sets no timer. It only ever turns from
  // false to true.
  const [isTimeUp, setIsTimeUp] = useState(() => !sprint || getSecondsLeft(sprint, Date.now()) === 0);
  const end = sprint ? sprint.start + sprint.duration : 0;
  useEffect(() => {
    if (isTimeUp) return undefined;
    // The third argument is handed to the callback, so this calls setIsTimeUp(true). With a start
    // of 1000 and a duration of 60000 the end is 61000, and at 41000 the wait is 20000 ms.
    const timer = setTimeout(setIsTimeUp, end - Date.now(), true);
    return () => clearTimeout(timer);
  }, [isTimeUp, end]);
  return isTimeUp;
};

/** On to the second page of the end, then to the next lesson of a sprint or out of the lesson. */
export const FinishButtons = ({
  lesson,
  lessonActive,
  hasMore,
  challenge,
  onContinue,
  buttonStyle,
}: FinishButtonsProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isCourse = useAppSelector((state) => isHostedCourse(state, lesson._id));
  const isUnlocked = !useAppSelector((state) => isLaunchedLesson(state, lesson._id));
  const sprint = isSprint(challenge) ? challenge : undefined;
  const { lessonId: nextId, isReady: isNextReady } = usePreparedLesson((lessons) =>
    sprint ? getNextAvailableLesson(lessons, lesson) : undefined,
  );
  const isTimeUp = useIsTimeUp(sprint);

  const leave = (): void => {
    if (isCourse) dispatch(finishLmsSession({ lessonActive }));
    else dispatch(closeLesson());
  };
  // The order of the cases counts. The second page comes first, then leaving, which also holds for
  // a hosted course within a sprint. A sprint with no lesson left or no time left has no main
  // action, and only the stop remains.
  const getMain = (): MainAction | undefined => {
    if (hasMore) return { label: 'chapter.button.continue', onPress: onContinue };
    if (!sprint || isCourse) return { label: 'finish.leaveCapsule', onPress: leave };
    if (!nextId || isTimeUp) return undefined;
    return {
      label: 'finish.newChallengeLesson',
      isLoading: !isNextReady,
      onPress: () => dispatch(startSprintLesson(nextId, sprint)),
    };
  };
  // A launched lesson that is no hosted course gets no button at all, as endSprint needs
  // isUnlocked too.
  const main = isUnlocked || isCourse ? getMain() : undefined;
  const endSprint = sprint && isUnlocked && !hasMore ? () => dispatch(goToHome()) : undefined;
  const goOn = main?.onPress ?? endSprint;
  // While the next lesson is loading the key does nothing. It does not fall back to stopping the
  // sprint, because goOn still holds the main action.
  useKeyPress(ACTION_KEYS.NEXT, () => goOn?.(), {
    isEnabled: Boolean(goOn) && !main?.isLoading,
    delay: KEY_PRESSED_DELAY,
  });

  const look = {
    size: 'large',
    color: mainColor,
    containerStyle: buttonStyle,
    style: { width: '100%' },
  } as const;
  return (
    <>
      {endSprint && (
        <APPLabelButtonDWQ
          {...look}
          variant={main ? 'secondary-default' : 'primary-default'}
          label={t('global-user:lesson.finish.stopChallenge')}
          onPress={endSprint}
        />
      )}
      {main && (
        <APPLabelButtonDWQ
          {...look}
          variant="primary-default"
          label={t(`global-user:lesson.${main.label}`)}
          isLoading={main.isLoading}
          onPress={main.onPress}
        />
      )}
    </>
  );
};

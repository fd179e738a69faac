/*
 * Decides which buttons the end of a lesson offers and ties the keyboard's next action to one of
 * them. The screen, the integration type and the state of a sprint together choose the main
 * action: continue, leave, or start another lesson. A sprint can add a second button that stops
 * it. Both buttons and the key share the same handlers, so they can't drift apart.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { lessonDisplayed } from '@/app/context/appContextActions';
import { getIntegrationType } from '@/app/context/appParamsSelectors';
import { finishLmsSession } from '@/app/embedding/finishLmsSession';
import { goToHome } from '@/app/navigation/navigationThunks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { getMainColor } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import { startLesson } from '@/learner-api/progress/lessonLifeCycle';
import { LESSON_LOCKED_INTEGRATION_TYPE, SCORM_LESSON_INTEGRATION_TYPE } from '@/model/integrationTypes';
import { getNextAvailableLesson } from '@/model/lesson/lists';
import { getAllAvailableLessons } from '@/model/lesson/sources';
import type { DecoratedLesson } from '@/model/lesson/types';
import type { LessonActive } from '@/model/records/progress';
import { getSecondsLeft } from '@/player/header/challengeTime';
import { ACTION_KEYS, KEY_PRESSED_DELAY, useKeyPress } from '@/player/keyboard/useKeyPress';
import { closeLesson } from '@/player/navigation/closeLesson';
import { goToLesson } from '@/player/navigation/lessonNavigation';
import { type Challenge, isSprint, type LessonParams } from '@/player/navigation/lessonParams';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { Thunk } from '@/store/types';

interface FinishButtonsProps {
  readonly lesson: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly screen: 'validation' | 'recommendations' | 'adaptive';
  readonly challenge?: LessonParams['challenge'];
  readonly onContinue: () => void;
  readonly buttonStyle: StyleProp<ViewStyle>;
}

/** The clock of the sprint goes on from lesson to lesson. */
const startNextLesson =
  (lesson: DecoratedLesson, challenge: Challenge): Thunk =>
  (dispatch, getState) => {
    // Looked up again at the press, because the lessons may have changed since hasNext was worked
    // out; with none left, the way leads home.
    const next = getNextAvailableLesson(getAllAvailableLessons(getState()), lesson);
    if (!next) {
      dispatch(goToHome());
      return;
    }
    // The lesson is started and marked as displayed before the navigation. The same challenge
    // object travels on, so the sprint isn't begun anew.
    dispatch(startLesson(getState().userProfile, { ...next, lessonActive: next.lessonActive ?? undefined }));
    dispatch(lessonDisplayed(next._id));
    dispatch(goToLesson({ lessonId: next._id, challenge }));
  };

/** On to the second page of the end, then to the next lesson of a sprint or out of the lesson. */
export const FinishButtons = ({
  lesson,
  lessonActive,
  screen,
  challenge,
  onContinue,
  buttonStyle,
}: FinishButtonsProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const integrationType = useAppSelector(getIntegrationType) ?? '';
  // Reduced to a boolean so that the component renders again when the answer changes, not whenever
  // the lesson object does.
  const hasNext = useAppSelector((state) =>
    Boolean(getNextAvailableLesson(getAllAvailableLessons(state), lesson)),
  );
  const isFirstScreen = screen === 'validation';
  const isCourse = SCORM_LESSON_INTEGRATION_TYPE.has(integrationType);
  const isUnlocked = !LESSON_LOCKED_INTEGRATION_TYPE.has(integrationType);
  // Any other kind of challenge is treated here as if there were none.
  const sprint = isSprint(challenge) ? challenge : undefined;
  const goesOn = Boolean(sprint && hasNext && getSecondsLeft(sprint, Date.now()) > 0);

  const leave = (): void => {
    if (isCourse) dispatch(finishLmsSession({ lessonActive }));
    else dispatch(closeLesson());
  };
  // The order of the cases matters: the first screen continues whatever the challenge, and a
  // course leaves even during a sprint. On a later screen of an unlocked sprint with 40 seconds
  // and a next lesson left, the main button starts that lesson and the stop button is secondary;
  // at 0 seconds there is no main button and stopping becomes the primary one.
  const getMain = () => {
    if (isFirstScreen) return { label: 'chapter.button.continue', onPress: onContinue };
    if (!sprint || isCourse) return { label: 'finish.leaveCapsule', onPress: leave };
    if (!goesOn) return undefined;
    return {
      label: 'finish.newChallengeLesson',
      onPress: () => dispatch(startNextLesson(lesson, sprint)),
    };
  };
  // A course keeps its main button even if its integration type is locked, since leaving then ends
  // the LMS session.
  const main = isUnlocked || isCourse ? getMain() : undefined;
  const endSprint = sprint && isUnlocked && !isFirstScreen ? () => dispatch(goToHome()) : undefined;
  const goOn = main?.onPress ?? endSprint;
  // The key prefers the main action, falls back to stopping the sprint, and is switched off when
  // there is neither.
  useKeyPress(ACTION_KEYS.NEXT, () => goOn?.(), { isEnabled: Boolean(goOn), delay: KEY_PRESSED_DELAY });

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
          onPress={main.onPress}
        />
      )}
    </>
  );
};

/*
 * Renders the button that starts, continues or restarts an adaptive lesson. A press, or the key
 * for the next step, dispatches `openAdaptiveLesson` and waits for its stream to end. Until then
 * the button shows that it is loading and the key is switched off, so one request runs at a time.
 */
import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, useState } from 'react';
import { openAdaptiveLesson } from '@/common/navigation/lesson/openAdaptiveLesson';
import { useKnownRecords } from '@/common/navigation/lesson/useKnownRecords';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { hasActivities } from '@/core/model/lesson/lists';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isAchieved } from '@/core/model/progress/scoring';
import { useAppDispatch } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ACTION_KEYS, KEY_PRESSED_DELAY, useKeyPress } from '@/design-system/hooks/useKeyPress';
import { PlayIcon } from '@/design-system/icons/general/PlayIcon';
import { useTranslate } from '@/i18n/useTranslate';
import type { RequestFailure } from '@/platform/network/types';

interface LessonAdaptiveButtonProps
  extends Pick<ComponentProps<typeof APPLabelButtonDWQ>, 'size' | 'color' | 'containerStyle' | 'style'> {
  readonly lesson: DecoratedLesson;
}

/** Only the service knows where the learner stands on the path: it is asked first. */
export const LessonAdaptiveButton = ({ lesson, ...look }: LessonAdaptiveButtonProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const [isAsking, setIsAsking] = useState(false);
  const { lessonActive, chapters } = lesson;
  const areRecordsKnown = useKnownRecords('ordinary');
  // Two things can be awaited: the learner's records, unless an attempt is at hand already, and
  // the chapters of a lesson that has activities. With an attempt but an empty `chapters` list,
  // the button therefore still loads.
  const isPreparing = (!lessonActive && !areRecordsKnown) || (!chapters?.length && hasActivities(lesson));

  const open = (): void => {
    setIsAsking(true);
    // The callback lets the thunk ask, at any later moment, whether this screen is still in front.
    dispatch(openAdaptiveLesson(lesson, () => navigation.isFocused())).subscribe({
      error: (failure: RequestFailure) => {
        setIsAsking(false);
        showRequestFailure(failure);
      },
      // A stream ends with either an error or a completion, so both have to clear `isAsking`.
      // Otherwise the button would load forever.
      complete: () => setIsAsking(false),
    });
  };
  // Switched off in the same two states in which the button loads.
  useKeyPress(ACTION_KEYS.NEXT, open, { isEnabled: !isPreparing && !isAsking, delay: KEY_PRESSED_DELAY });

  // Used when the lesson is not achieved yet; an achieved one reads `restart`, with or without an
  // attempt.
  const begun = lessonActive ? 'continue' : 'start';
  return (
    <APPLabelButtonDWQ
      {...look}
      variant="primary-default"
      LeadingIcon={PlayIcon}
      label={t(
        `global-user:lesson.startPage.standard.${isAchieved(lesson, lessonActive) ? 'restart' : begun}`,
      )}
      isLoading={isPreparing || isAsking}
      onPress={open}
    />
  );
};

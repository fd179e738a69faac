/*
 * Lets the learner choose a duration and starts a sprint with the first lesson that qualifies. As
 * soon as that lesson is known, its chapters are fetched, so that they may be there when the start
 * button is pressed. The start then marks the lesson as displayed, starts it and opens it with the
 * challenge attached.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { lessonDisplayed } from '@/app/context/appContextActions';
import { goToObjective } from '@/app/navigation/navigationThunks';
import { PageHeader } from '@/app/page/PageHeader';
import { TimerIcon } from '@/design-system/icons/general/TimerIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { fetchLessonChapters } from '@/learner-api/lessons/requests';
import { startLesson } from '@/learner-api/progress/lessonLifeCycle';
import { onNextFrame } from '@/platform/scheduler/scheduler';
import { goToLesson } from '@/player/navigation/lessonNavigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LessonModesStartPageLayout } from '../page/LessonModesStartPageLayout';
import { getFirstChallengeLesson } from './challengeLessons';

/**
 * In seconds. It is the first choice and the step, and five times as much is the maximum: 1500
 * seconds, or 25 minutes.
 */
const FIVE_MINUTES = 300;

/** One lesson after another, until the chosen time is up. */
export default function Challenge() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ userProfile }) => userProfile);
  const lesson = useAppSelector(getFirstChallengeLesson);
  const [seconds, setSeconds] = useState(FIVE_MINUTES);
  // The effect depends on the id, not on the lesson, so a new object for the same lesson does not
  // fetch again.
  const lessonId = lesson?._id;
  useEffect(() => {
    if (!lessonId) return;
    dispatch(lessonDisplayed(lessonId));
    // The lesson itself asks again when it opens.
    dispatch(fetchLessonChapters(lessonId)).subscribe({ error: () => {} });
  }, [dispatch, lessonId]);

  const start = (): void => {
    // No lesson qualifies, for instance when all are done, so there is nothing to start.
    if (!lesson) {
      // It says that no lesson is left.
      dispatch(goToObjective());
      return;
    }
    dispatch(lessonDisplayed(lesson._id));
    // Dispatched before the navigation, so that the lesson's start comes ahead of its screen.
    dispatch(startLesson(user, lesson));
    // The clock is read inside the callback, so the wait for the frame is not taken from the
    // learner's time. The chosen seconds become milliseconds here: 300 turns into 300000.
    onNextFrame(() => {
      dispatch(
        goToLesson({ lessonId: lesson._id, challenge: { duration: seconds * 1000, start: Date.now() } }),
      );
    });
  };
  return (
    <View style={styles.page}>
      <PageHeader title={t('global-user:challenge.title')} invertedColors />
      <LessonModesStartPageLayout
        MainIcon={TimerIcon}
        title={t('global-user:challenge.title')}
        subtitle={t('global-user:challenge.subtitle')}
        primaryButtonLabel={t('global-user:memorize.startSession')}
        onPrimaryButtonPress={start}
        timeValue={seconds}
        timeStep={FIVE_MINUTES}
        maxTimeValue={5 * FIVE_MINUTES}
        onTimeChange={setSeconds}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

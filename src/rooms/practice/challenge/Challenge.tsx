/*
 * Start page of a timed sprint: the learner sets a duration, and the press starts the first
 * suitable lesson with that duration and the current time. The lesson is prepared while the page
 * is open, and the button shows this until it is ready.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { startSprintLesson, usePreparedLesson } from '@/common/navigation/lesson/sprintLessons';
import { tellThatNoLessonIsLeft } from '@/common/navigation/navigationThunks';
import { PageHeader } from '@/common/page/PageHeader';
import { getFirstChallengeLesson } from '@/core/model/lesson/challengeLessons';
import { useAppDispatch } from '@/core/store/hooks';
import { TimerIcon } from '@/design-system/icons/general/TimerIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonModesStartPageLayout } from '../page/LessonModesStartPageLayout';

/**
 * In seconds. It is the first value, the step and the unit of the maximum: 5 * 300 = 1500 seconds.
 */
const FIVE_MINUTES = 300;

/** One lesson after another, until the chosen time is up. */
export default function Challenge() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const [seconds, setSeconds] = useState(FIVE_MINUTES);
  // Without a suitable lesson there is no id; the page then doesn't count as preparing, so the
  // press can tell the learner.
  const { lessonId, isReady } = usePreparedLesson(getFirstChallengeLesson);

  // The sprint counts in milliseconds, like `Date.now()`: 300 seconds become 300000.
  const start = (): void => {
    if (lessonId) dispatch(startSprintLesson(lessonId, { duration: seconds * 1000, start: Date.now() }));
    else dispatch(tellThatNoLessonIsLeft());
  };
  return (
    <View style={styles.page}>
      <PageHeader title={t('global-user:challenge.title')} />
      <LessonModesStartPageLayout
        MainIcon={TimerIcon}
        title={t('global-user:challenge.title')}
        subtitle={t('global-user:challenge.subtitle')}
        primaryButtonLabel={t('global-user:memorize.startSession')}
        onPrimaryButtonPress={start}
        isPreparing={Boolean(lessonId) && !isReady}
        timeValue={seconds}
        timeStep={FIVE_MINUTES}
        maxTimeValue={5 * FIVE_MINUTES}
        onTimeChange={setSeconds}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

/*
 * Start page of a revision: the learner chooses a duration and begins with questions at random or
 * from chosen categories. Opening it refreshes the revision questions. Both buttons end in
 * `start`, which stores the duration before it opens the session.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { leadOn } from '@/common/navigation/lesson/leadOn';
import { PageHeader } from '@/common/page/PageHeader';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { STORED_SECOND } from '@/core/store/slices/revision';
import { BrainIcon } from '@/design-system/icons/general/BrainIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonModesStartPageLayout } from '../page/LessonModesStartPageLayout';
import { CategoryFilterButton } from './CategoryFilterButton';
import {
  refreshRevisionQuestions,
  startMemorisation,
  startRevisionSession,
  updateRevisionSessionDuration,
} from './revisionActions';
import type { RevisionFilters } from './revisionSelectors';

/**
 * Three steps of the time control, whose step is 30 and maximum 150.
 */
const DEFAULT_SECONDS = 90;

export const MemorizeStartScreen = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const stored = useAppSelector(({ revision }) => revision.duration);
  // The store counts in units of `STORED_SECOND` and the page in seconds, hence the division. A
  // stored zero gives the default. Read at the mount only, so later changes in the store don't
  // move the control.
  const [seconds, setSeconds] = useState(stored ? stored / STORED_SECOND : DEFAULT_SECONDS);
  useEffect(() => {
    // Those that are known will do.
    dispatch(refreshRevisionQuestions()).subscribe({ error: () => {} });
  }, [dispatch]);

  // No filters means questions from every category. The main button calls this through an arrow
  // function, as its press event would otherwise arrive as the filters.
  const start = (filters?: RevisionFilters): void => {
    dispatch(updateRevisionSessionDuration(seconds));
    leadOn(() => {
      dispatch(startRevisionSession(filters));
      dispatch(startMemorisation());
    });
  };
  return (
    <View style={styles.page}>
      <PageHeader title={t('global-user:header.memorization')} />
      <LessonModesStartPageLayout
        MainIcon={BrainIcon}
        title={t('global-user:memorize.title')}
        subtitle={t('global-user:memorize.subtitle')}
        primaryButtonLabel={t('global-user:memorize.randomQuizzes')}
        onPrimaryButtonPress={() => start()}
        secondaryButton={<CategoryFilterButton onConfirm={start} />}
        timeValue={seconds}
        timeStep={30}
        maxTimeValue={150}
        onTimeChange={setSeconds}
      />
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });

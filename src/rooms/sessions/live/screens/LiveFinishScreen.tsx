/*
 * Closes a live session on the device. A learner with an active lesson has it finished in the
 * store and sees the lesson's end page; a presenter gets the number of participants and, if
 * ranking is active, the top of it. The finishing runs in an effect, apart from what is drawn, so
 * the page does not wait for it.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { finishLessonAndUpdateOfflineFiles } from '@/core/learner-api/progress/lessonLifeCycle';
import { isRankingActive } from '@/core/model/lesson/getters';
import { getLiveSessionRankings } from '@/core/model/session/live';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonEndPage } from '@/rooms/player/end-page/LessonEndPage';
import type { LiveScreenProps } from '@/rooms/sessions/screen/types';
import { LiveRankingTop } from '../ranking/LiveRankingTop';

/** The session is over: its result for the presenter, their own for each learner. */
export const LiveFinishScreen = ({ session, lesson, isPresenter }: LiveScreenProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const { lessonActive } = lesson;
  // Reduced to a boolean on purpose: the effect runs when an active lesson appears, not with each
  // new object for it. Depending on lessonActive itself could dispatch the finish again whenever
  // the lesson is updated.
  const hasToFinish = Boolean(lessonActive) && !isPresenter;
  // Reads the lesson of the latest render, though the effect does not depend on it.
  const finish = useEffectEvent(() => {
    if (lessonActive) dispatch(finishLessonAndUpdateOfflineFiles({ lesson, lessonActive }));
  });
  useEffect(() => {
    if (hasToFinish) finish();
  }, [hasToFinish]);

  // Learners leave here, before any ranking is computed. The return has to stay below the hooks,
  // whose order must be the same in each render.
  if (!isPresenter) return <LessonEndPage sessionId={session._id} />;
  const { rankings, rankingsTop } = getLiveSessionRankings(session);
  // Participants are counted by the lines of the ranking. The count also goes to the translation,
  // which can choose singular or plural by it.
  const count = rankings.length;
  return (
    <View style={styles.page}>
      <View style={styles.texts}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {t('global-user:live.finish.sessionEnded')}
        </Text>
        <Text style={styles.count}>{`${count} ${t('global-user:live.participant', { count })}`}</Text>
      </View>
      {isRankingActive({ lesson, design, liveSession: session }) && <LiveRankingTop lines={rankingsTop} />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 32, padding: 20 },
  texts: { alignItems: 'center', gap: 6 },
  title: { ...Look.type.headline, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
  count: { ...Look.type.title, color: Look.color.text },
});

/*
 * Shows the leaderboard of one lesson, picked from those that have a ranking. The choice lives
 * here; the scores come from the store, and the leaderboard is handed the request for them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListMessage } from '@/catalog/lists/ListMessage';
import { TvlRankingIcon } from '@/design-system/icons/product/TvlRankingIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { fetchRankingOnCapsule } from '@/learner-api/lessons/requests';
import type { Id } from '@/model/records/common';
import { useAppSelector } from '@/store/hooks';
import { Chooser } from './Chooser';
import { Leaderboard } from './Leaderboard';
import { getRankedLessons, scoreByCapsule } from './scoreSelectors';

export const RankingByLessonRoot = () => {
  const t = useTranslate();
  const lessons = useAppSelector(getRankedLessons);
  const [chosenId, setChosenId] = useState<Id>();
  // An own choice goes first. A single lesson needs no choosing; with none or several the id stays
  // empty and the message asks for one.
  const lessonId = chosenId ?? (lessons.length === 1 ? lessons[0]?._id : undefined);
  // The empty list is added outside the selector, which would otherwise return a new array at each
  // call and cause needless renders.
  const scores = useAppSelector((state) => scoreByCapsule(state, lessonId)) ?? [];
  // The key gives each lesson a leaderboard of its own, so no state of the former one is carried
  // over.
  return (
    <View style={styles.tab}>
      <View style={styles.chooser}>
        <Chooser
          items={lessons}
          selectedId={lessonId}
          placeholder={t('global-user:contentSuggest.selectLesson')}
          onChoose={setChosenId}
        />
      </View>
      {lessonId ? (
        <Leaderboard key={lessonId} scores={scores} request={() => fetchRankingOnCapsule(lessonId)} />
      ) : (
        <ListMessage Icon={TvlRankingIcon} title={t('global-user:ranking.selectCapsule')} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ tab: { flex: 1 }, chooser: { padding: 16 } });

/*
 * Lets the learner choose a lesson and shows its leaderboard, or a prompt to choose while there is
 * no lesson. As with groups, the lesson's id is the leaderboard's key, so a new choice brings a
 * new request.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chooser } from '@/common/page/choosers/Chooser';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { getRankedLessons, scoreByCapsule } from '@/common/people/ranking/scoreSelectors';
import { fetchRankingOnCapsule } from '@/core/learner-api/lessons/requests';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { TvlRankingIcon } from '@/design-system/icons/product/TvlRankingIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { Leaderboard } from './Leaderboard';

export const RankingByLessonRoot = () => {
  const t = useTranslate();
  const lessons = useAppSelector(getRankedLessons);
  const [chosenId, setChosenId] = useState<Id>();
  // A single lesson is taken without asking. With several, none is preselected, unlike in the
  // ranking by group.
  const lessonId = chosenId ?? (lessons.length === 1 ? lessons[0]?._id : undefined);
  // The empty list is added outside the selector: made inside, it would be a new array on each run
  // and cause needless renders.
  const scores = useAppSelector((state) => scoreByCapsule(state, lessonId)) ?? [];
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

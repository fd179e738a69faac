import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillTabs } from '@/common/page/tabs/PillTabs';
import { toggleWatchOnDiscussion } from '@/core/learner-api/discussions/watchers';
import { selectUnreadDiscussionIdsArrayInConversation } from '@/core/model/discussion/discussionSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { DiscussionPanel } from '@/rooms/social/discussions/DiscussionPanel';
import {
  COACHING_TABS,
  type CoachingTab,
  countPendingMilestones,
  getCoachingContext,
  type Pair,
} from './coachingSelectors';
import { Milestones } from './milestones/Milestones';

interface PairViewProps {
  readonly pair: Pair;
  /** What an address or a notification asks for. */
  readonly activeTab?: string;
}

const { DISCUSSION, MILESTONES } = COACHING_TABS;

/** What two people of a coaching group have in common. Give it a key for each pair. */
export const PairView = ({ pair, activeTab }: PairViewProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [tab, setTab] = useState<CoachingTab>(activeTab === MILESTONES ? MILESTONES : DISCUSSION);
  const place = { _receiverId: pair.personId, context: getCoachingContext(pair.groupId) };
  const unreadIds = useAppSelector((state) => selectUnreadDiscussionIdsArrayInConversation(state, place));
  const pending = useAppSelector((state) => countPendingMilestones(state, pair));

  const markRead = useEffectEvent(() => {
    // One that fails is still unread the next time.
    for (const id of unreadIds) dispatch(toggleWatchOnDiscussion(id)).subscribe({ error: () => {} });
  });
  const seen = isFocused && tab === DISCUSSION ? unreadIds.join() : '';
  useEffect(() => {
    if (seen) markRead();
  }, [seen]);

  return (
    <View style={styles.page}>
      <View style={styles.tabs}>
        <PillTabs
          tabs={[
            { key: DISCUSSION, title: t('global-user:coaching.tabs.discussion'), count: unreadIds.length },
            { key: MILESTONES, title: t('global-user:coaching.tabs.milestones'), count: pending },
          ]}
          activeKey={tab}
          onChange={(key) => setTab(key as CoachingTab)}
        />
      </View>
      {tab === MILESTONES ? (
        <Milestones pair={pair} />
      ) : (
        <DiscussionPanel
          place={place}
          isConversation
          placeholder={t('global-user:chat.conversationInputPlaceholders.generic')}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  tabs: { padding: 12, paddingBottom: 4 },
});

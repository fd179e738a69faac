import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillTabs } from '@/common/page/tabs/PillTabs';
import { useRefreshes } from '@/common/page/useRefreshes';
import { refreshDiscussionWatchers, watchDiscussion } from '@/core/learner-api/discussions/watchers';
import { selectUnreadDiscussionIdsArrayInConversation } from '@/core/model/discussion/discussionSelectors';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { DiscussionPanel } from '@/rooms/social/discussions/DiscussionPanel';
import { useFocusedDiscussionRoom } from '@/rooms/social/discussions/useDiscussionRoom';
import { COACHING_TABS, countPendingMilestones, getCoachingContext, type Pair } from './coachingSelectors';
import { fetchUserMilestones } from './milestoneRequests';
import { Milestones } from './milestones/Milestones';

interface PairViewProps {
  readonly pair: Pair;
  /** As the address says: a notification may ask for one, and a reload finds the same. */
  readonly activeTab?: string;
}

const { DISCUSSION, MILESTONES } = COACHING_TABS;

/** What two people of a coaching group have in common. Give it a key for each pair. */
export const PairView = ({ pair, activeTab }: PairViewProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const tab = activeTab === MILESTONES ? MILESTONES : DISCUSSION;
  const context = getCoachingContext(pair.groupId);
  const place = { _receiverId: pair.personId, context };
  const unreadIds = useAppSelector((state) => selectUnreadDiscussionIdsArrayInConversation(state, place));
  const pending = useAppSelector((state) => countPendingMilestones(state, pair));

  /** Until this device has asked, it takes for unread what was read on another one. */
  const [isUpToDate, setIsUpToDate] = useState(false);
  const marked = useRef(new Set<Id>());

  // Counts what the other one writes while the milestones are open.
  useFocusedDiscussionRoom({ context });
  // Their list asks for them by itself.
  useRefreshes('milestones', tab, () => (tab === MILESTONES ? [] : [fetchUserMilestones(pair)]));
  useEffect(() => {
    const finish = (): void => setIsUpToDate(true);
    const request = dispatch(refreshDiscussionWatchers()).subscribe({ complete: finish, error: finish });
    return () => request.unsubscribe();
  }, [dispatch]);

  const markRead = useEffectEvent(() => {
    for (const id of unreadIds) {
      if (marked.current.has(id)) continue;
      marked.current.add(id);
      // One that fails is still unread the next time.
      dispatch(watchDiscussion(id)).subscribe({ error: () => marked.current.delete(id) });
    }
  });
  const seen = isUpToDate && isFocused && tab === DISCUSSION ? unreadIds.join() : '';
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
          onChange={(key) => navigation.setParams({ activeTab: key } as never)}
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
  tabs: { padding: 16, paddingBottom: 4 },
});

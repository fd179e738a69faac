/*
 * Ranks the learners on one capsule and marks the row of the managed learner from whose results
 * the page was opened. The group picked in the chips feeds useRanking, which asks for that ranking
 * and keeps the answer in component state, not in the store. The chips come from the learner's
 * groups, which are read from the store and refreshed by a request of their own. Old rows stay on
 * screen, dimmed, until the answer for the new choice replaces them.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { tap } from 'rxjs';
import type { GivenScreenProps } from '@/common/navigation/screenParams';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { PageHeader } from '@/common/page/PageHeader';
import { useRefreshes } from '@/common/page/useRefreshes';
import { RankingItem } from '@/common/people/ranking/RankingItem';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { areProfilePagesEnabled, getDesign } from '@/core/context/design/designSelectors';
import { simpleFetchRankingOnCapsule } from '@/core/learner-api/lessons/requests';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import type { ScoreEntry } from '@/core/model/records/people';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { TvlRankingIcon } from '@/design-system/icons/product/TvlRankingIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { FilterChips } from '../cards/FilterChips';
import { TeamCard } from '../cards/TeamCard';
import { PAGE_LIST_PADDING, usePageListStyle } from '../cards/usePageListStyle';
import { getManagerLessonReport, getUserGroupsOfManagedUser } from '../managerSelectors';
import { fetchUserGroupsOfManagedUser } from '../requests/learnerRequests';

/** The ranking of all learners, or of one group. The last one shows, as stale, until the next has come. */
const useRanking = (lessonId: Id, userGroupId: Id | undefined) => {
  // Undefined means that no answer has come yet, while an empty list is an answer. The group is
  // kept beside the entries so that they can be matched with the present choice.
  const [answer, setAnswer] = useState<{ entries: readonly ScoreEntry[]; userGroupId: Id | undefined }>();
  // Without a group the key reads "l1 undefined", which differs from "l1 g1", so the ranking of
  // all learners counts as a choice of its own. The tap stores each answer and passes it on
  // unchanged. A body without content becomes an empty list, so the page reports no result instead
  // of a failure.
  const refreshing = useRefreshes(
    'reports',
    `${lessonId} ${userGroupId}`,
    () => [
      (dispatch) =>
        dispatch(simpleFetchRankingOnCapsule({ lessonId, userGroupId })).pipe(
          tap(({ body }) => setAnswer({ entries: body ?? [], userGroupId })),
        ),
    ],
    // Without a ranking the page itself says what is wrong.
    answer && showRequestFailure,
  );
  // Comparing the groups covers the moments when nothing loads but the rows belong to an earlier
  // choice. If the answer is for g1 and g2 is picked, the rows are stale at once, and they stay so
  // if the request for g2 fails.
  return {
    ...refreshing,
    entries: answer?.entries,
    isStale: refreshing.isLoading || answer?.userGroupId !== userGroupId,
  };
};

/** A learner's place among those who did the same capsule. */
export const TeamManagerLessonRanking = ({
  route: {
    params: { lessonId, managedUserId, groupId },
  },
}: GivenScreenProps<'TeamManagementLessonRanking'>) => {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const canOpenProfiles = useAppSelector(areProfilePagesEnabled);
  // This page requests neither source of the title. It takes the lesson found by id, then the one
  // in the group's report, and leaves the name empty in the header if neither is stored.
  const capsuleName = useAppSelector(
    (state) =>
      getLessonFromId(state, lessonId)?.title ??
      getManagerLessonReport(state, groupId, lessonId)?.lesson?.title,
  );
  const groups = useAppSelector((state) => getUserGroupsOfManagedUser(state, managedUserId));
  // Undefined stands for no group, and the ranking then covers all learners.
  const [chosenGroupId, setChosenGroupId] = useState<Id>();
  const { entries, isLoading, isOffline, isStale, retry } = useRanking(lessonId, chosenGroupId);
  // The key holds the learner alone, so picking a chip does not ask for the groups again. The
  // returned state is not used: loading and failure on this page speak of the ranking only.
  useRefreshes('reports', managedUserId, () => [fetchUserGroupsOfManagedUser({ userId: managedUserId })]);

  const isLarge = useAppSelector(isLargeScreen);
  const listStyle = usePageListStyle();
  const text = (key: string): string => t(`global-user:team.managerRanking.${key}`);
  // The order of the checks matters. During the first load there are no entries either, so testing
  // for them first would show a failure before any answer could come. A failed first request
  // leaves entries undefined, while an empty ranking reaches the last line.
  const renderEmpty = () => {
    if (isLoading) return <ActivityIndicator size="large" color={design.mainColor} style={styles.loader} />;
    if (!entries) return <LoadFailure isOffline={isOffline} onRetry={retry} />;
    return <ListMessage Icon={TvlRankingIcon} title={t('global-user:ranking.noResult')} />;
  };
  // An entry without a rank takes its place in the list: at index 4 it shows as 5. Rows are keyed
  // by learner, so a learner may appear only once in a ranking.
  return (
    <View style={styles.page}>
      <PageHeader title={t('global-user:team.managerRanking.title', { capsuleName: capsuleName ?? '' })} />
      <DesktopLayout>
        <FlatList
          data={entries}
          keyExtractor={({ _userId }) => _userId}
          contentContainerStyle={[listStyle, styles.list]}
          ListHeaderComponent={
            <TeamCard title={text('ranking')} subtitle={text('totalScoreCapsule')} isFlat style={styles.head}>
              {groups.length > 0 && (
                <Text role="heading" aria-level={3} style={styles.choice}>
                  {text('selectGroup')}
                  {isLarge &&
                    ` (${groups.length} ${t('global-user:team.managerRanking.group', { count: groups.length })})`}
                </Text>
              )}
              <FilterChips
                items={groups.map(({ _id, title = '' }) => ({ id: _id, label: title }))}
                active={chosenGroupId}
                onChange={setChosenGroupId}
                edge={PAGE_LIST_PADDING}
              />
            </TeamCard>
          }
          ListEmptyComponent={renderEmpty()}
          renderItem={({ item, index }) => (
            <View style={isStale && styles.stale}>
              <RankingItem
                entry={item}
                rank={item.rank ?? index + 1}
                isCurrentUser={item._userId === managedUserId}
                disabled={!canOpenProfiles}
                design={design}
              />
            </View>
          )}
        />
      </DesktopLayout>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  list: { gap: 4 },
  head: { marginBottom: 8 },
  choice: { ...Look.type.hint, fontWeight: '600', color: Look.color.text },
  loader: { height: 120 },
  stale: { opacity: 0.4 },
});

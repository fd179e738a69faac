/*
 * Builds a manager's report on one learner: a head with the personal sections, then a card for
 * each followed track. Three requests fill the store, and selectors read the learner, the group,
 * the statistics and the certificates from it, so each part can appear as soon as its own data is
 * there. The search text narrows the track cards and hides the personal sections meanwhile.
 * Pressing a card leads to the track's lessons, in a modal on large screens and on a page of their
 * own elsewhere.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { goToTeamManagementCapsuleList } from '@/common/navigation/navigationThunks';
import type { GivenScreenProps } from '@/common/navigation/screenParams';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { DESKTOP_CONTAINER_WIDTH } from '@/common/page/desktopLayout';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { useRefreshes } from '@/common/page/useRefreshes';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { canDistributeContent, getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { selectTracksStatsFromSearch } from '../contentLists';
import {
  getManagedGroupById,
  getManagedUser,
  getManagedUserCertificates,
  getUserGlobalStats,
  getUserTrackStats,
} from '../managerSelectors';
import { ReportPage } from '../report/ReportPage';
import {
  fetchManagedUserCertificates,
  fetchManagedUserStats,
  fetchSingleManagedUser,
} from '../requests/learnerRequests';
import { DeactivationWarning } from './DeactivationWarning';
import { DistributedContent } from './DistributedContent';
import { LearnerCertificates } from './LearnerCertificates';
import { LearnerSummary } from './LearnerSummary';
import { LearnerTimeSpent } from './LearnerTimeSpent';
import { LearnerTrackCard } from './LearnerTrackCard';
import { TeamUserTrackLessonsModal } from './TeamUserTrackLessonsModal';

/** Everything that a manager can know of one learner. */
export const TeamUserStatsScreen = ({
  route: {
    params: { groupId, managedUserId: userId },
  },
}: GivenScreenProps<'TeamManagementUserStats'>) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  const [searchText, setSearchText] = useState('');
  // Holds the id and not the track, so an open modal shows the store's current record after a
  // refresh.
  const [openTrackId, setOpenTrackId] = useState<Id>();
  // Looked up in the list of this group, so it stays undefined until that list holds the learner,
  // even if the tracks are known already.
  const user = useAppSelector((state) => getManagedUser(state, groupId, userId));
  const group = useAppSelector((state) => getManagedGroupById(state, groupId));
  const stats = useAppSelector((state) => getUserGlobalStats(state, userId));
  // Undefined means that no statistics of this learner are in the store, while an empty list means
  // that there are no tracks. renderEmpty relies on the difference.
  const allTracks = useAppSelector((state) => getUserTrackStats(state, userId));
  const certificates = useAppSelector((state) => getManagedUserCertificates(state, userId));
  const canDistribute = useAppSelector(canDistributeContent);
  // Group and learner together form the key, as the requests depend on both ids.
  const refreshing = useRefreshes('reports', `${groupId} ${userId}`, () => [
    fetchSingleManagedUser({ userGroupId: groupId, userId }),
    fetchManagedUserCertificates({ userId }),
    fetchManagedUserStats({ userGroupId: groupId, userId }),
  ]);
  const tracks = selectTracksStatsFromSearch(allTracks, searchText);
  // Searched in allTracks and not in the filtered tracks, so a search text that hides the card
  // does not close its modal.
  const openTrack = allTracks?.find(({ _trackId }) => _trackId === openTrackId);

  // Chooses what stands in place of the cards. The order of the checks matters: a missing record
  // has to be told apart from an empty one before the search text is blamed for the empty list.
  const renderEmpty = () => {
    if (!allTracks && refreshing.isLoading) return <ActivityIndicator size="large" color={mainColor} />;
    // No statistics and no request under way, so the manager gets the reason and a way to try
    // again.
    if (!allTracks)
      return (
        <LoadFailure
          isOffline={refreshing.isOffline}
          isRefused={refreshing.isRefused}
          onRetry={refreshing.retry}
        />
      );
    // The tracks are known here. Without a search text nothing is said, because the head above
    // already shows the learner.
    return searchText ? (
      <Text role="status" style={styles.empty}>
        {t('global-user:team.users.searchNoResults')}
      </Text>
    ) : undefined;
  };
  // Either the learner or the tracks are enough to show the body, so one slow or failed request
  // does not hold back the rest. While both are missing, ReportPage has only the refreshing state
  // to go by.
  return (
    <ReportPage
      title={t('global-user:header.teamUser')}
      onSearch={setSearchText}
      searchPlaceholder={t('global-user:team.users.searchPlaceholder')}
      refreshing={refreshing}
    >
      {(user || allTracks) && (
        <>
          <DesktopLayout>
            <FlatList
              data={tracks}
              keyExtractor={({ _trackId }) => _trackId}
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={styles.list}
              ListHeaderComponent={
                <View style={styles.head}>
                  {!searchText && user && (
                    <>
                      <DeactivationWarning user={user} group={group} />
                      <LearnerSummary user={user} group={group} stats={stats} />
                      <LearnerTimeSpent userId={userId} />
                      <LearnerCertificates certificates={certificates} />
                      {canDistribute && <DistributedContent groupId={groupId} userId={userId} />}
                    </>
                  )}
                  {tracks.length > 0 && (
                    <TitleWithShowMore title={t('global-user:team.users.followedTracks')} color={mainColor} />
                  )}
                </View>
              }
              ListEmptyComponent={renderEmpty()}
              renderItem={({ item }) => (
                <LearnerTrackCard
                  track={item}
                  onPress={() => {
                    // The modal opens over this screen and needs only the id in local state. The
                    // page is reached by navigation and gets all three ids, as it finds the track
                    // by itself.
                    if (isLarge) setOpenTrackId(item._trackId);
                    else dispatch(goToTeamManagementCapsuleList(item._trackId, userId, groupId));
                  }}
                />
              )}
            />
          </DesktopLayout>
          {openTrack && (
            <TeamUserTrackLessonsModal
              track={openTrack}
              userId={userId}
              groupId={groupId}
              onClose={() => setOpenTrackId(undefined)}
            />
          )}
        </>
      )}
    </ReportPage>
  );
};

/**
 * The list fills the width up to DESKTOP_CONTAINER_WIDTH and is centred beyond it. Without width:
 * '100%' the centring would shrink it to its content.
 */
const styles = StyleSheet.create({
  list: {
    gap: 12,
    width: '100%',
    maxWidth: DESKTOP_CONTAINER_WIDTH,
    alignSelf: 'center',
    padding: 16,
    paddingBottom: 40,
  },
  head: { gap: 12 },
  empty: { padding: 24, ...Look.type.text, textAlign: 'center', color: Look.color.hint },
});

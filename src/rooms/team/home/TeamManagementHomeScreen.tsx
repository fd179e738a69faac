/*
 * Puts the team page together: it settles which group is shown, starts the refreshes for it and
 * hands the results to the summary and the lists. The group comes from the route params or else is
 * the first one known. Chooser and summary are built once and placed in the sidebar or, on narrow
 * screens, in the header that scrolls with the list. Search text and the open state of the
 * requests dialog live here, because the parts that change them and those that use them are
 * siblings.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDrawerRoute } from '@/common/navigation/navigationService';
import type { ScreenProps } from '@/common/navigation/screenParams';
import { Chooser } from '@/common/page/choosers/Chooser';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { desktopListCard } from '@/common/page/desktopLayout';
import { MainScreenHeader } from '@/common/page/MainScreenHeader';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { useRefreshes } from '@/common/page/useRefreshes';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { fetchManagedUserGroups } from '@/core/learner-api/organisation/requests';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { UsersThreeIcon } from '@/design-system/icons/general/UsersThreeIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { TeamCard } from '../cards/TeamCard';
import { getManagedGroupList } from '../managerSelectors';
import { fetchManagedUserAskForReactivationGroupUsers } from '../requests/groupRequests';
import { refreshManagedUserGroupUsers, refreshManagedUsersGlobalStats } from '../requests/refreshes';
import { GroupLists } from './GroupLists';
import { GroupSummary } from './GroupSummary';
import { ReactivationRequests } from './ReactivationRequests';

/**
 * One shared array, so that the default is the same reference on each render and doesn't look like
 * a change.
 */
const NOBODY: readonly Id[] = [];

/** How a manager's groups are doing, one group at a time. */
export const TeamManagementHomeScreen = ({ route: { params = {} } }: ScreenProps<'TeamManagementHome'>) => {
  const t = useTranslate();
  const navigation = useNavigation();
  const isWide = useAppSelector(isDesktop);
  const mainColor = useAppSelector(getMainColor);
  const groups = useAppSelector(getManagedGroupList);
  const [searchText, setSearchText] = useState('');
  const [areRequestsShown, setAreRequestsShown] = useState(false);
  // The address holds the choice: a reload and a link to a group open the same page.
  const groupId = params.groupId ?? groups[0]?._id;
  const { toBeDeactivatedUserIds = NOBODY } = params;

  // A link opens this page before the manager's groups were ever fetched.
  const unknownGroups = useRefreshes('managedGroups', '', () => (groupId ? [] : [fetchManagedUserGroups()]));
  // One refresh covers users, stats and reactivation requests, so its state serves both the
  // loading figures in the summary and the learners' tab. The key is the group id, and without a
  // group nothing is requested.
  const learners = useRefreshes('team', groupId ?? '', () =>
    groupId
      ? [
          refreshManagedUserGroupUsers({ userGroupId: groupId }),
          refreshManagedUsersGlobalStats({ groupIds: [groupId] }),
          fetchManagedUserAskForReactivationGroupUsers(groupId),
        ]
      : [],
  );
  // Setting params merges them into the present ones, so the ids to be deactivated must be cleared
  // by name; otherwise those of the former group would stay with the new one.
  const chooser = groups.length > 0 && (
    <Chooser
      items={groups}
      selectedId={groupId}
      placeholder={t('global-user:groups.chooser')}
      onChoose={(chosenId) =>
        navigation.setParams({ groupId: chosenId, toBeDeactivatedUserIds: undefined } as never)
      }
    />
  );
  // Requests are opened by state on this page, and the dialog is rendered beside the layout,
  // outside the scrolling list.
  const summary = groupId && (
    <GroupSummary
      groupId={groupId}
      isLoading={learners.isLoading}
      onShowRequests={() => setAreRequestsShown(true)}
    />
  );
  const renderLists = () => {
    // The header goes with the first typed letter, as it depends on the text as typed. Ids from
    // the params may be a single string, which is wrapped because the lists expect an array.
    if (groupId)
      return (
        <GroupLists
          groupId={groupId}
          searchText={searchText}
          toBeDeactivatedUserIds={
            typeof toBeDeactivatedUserIds === 'string' ? [toBeDeactivatedUserIds] : toBeDeactivatedUserIds
          }
          learners={learners}
          header={
            // Whoever searches sees what was found.
            isWide || searchText ? undefined : (
              <View style={styles.top}>
                {chooser}
                {summary}
              </View>
            )
          }
        />
      );
    // Reached only without a group. The order matters: an empty list means that there are no
    // groups only when nothing is loading and nothing has failed.
    const { isLoading, hasFailed, isOffline, retry } = unknownGroups;
    if (isLoading) return <ActivityIndicator size="large" color={mainColor} style={styles.loader} />;
    if (hasFailed) return <LoadFailure isOffline={isOffline} onRetry={retry} />;
    return <ListMessage Icon={UsersThreeIcon} title={t('global-user:team.summary.noUsers')} />;
  };
  // The dialog asks for a group as well as the open state, since its requests are read by group
  // id.
  return (
    <View style={styles.page}>
      <MainScreenHeader
        title={t('global-user:header.team')}
        showMenuButton={isDrawerRoute({ routeName: 'TeamManagement', navigation })}
        onSearch={setSearchText}
      />
      <DesktopLayout
        renderSidebar={
          <View style={styles.sidebar}>
            {chooser && (
              <TeamCard
                title={t('global-user:groups.chooser')}
                subtitle={t('global-user:groups.chooserSubTitle')}
              >
                {chooser}
              </TeamCard>
            )}
            {summary}
          </View>
        }
      >
        <View style={isWide ? desktopListCard : styles.alone}>{renderLists()}</View>
      </DesktopLayout>
      {areRequestsShown && groupId && (
        <ReactivationRequests groupId={groupId} onClose={() => setAreRequestsShown(false)} />
      )}
    </View>
  );
};

/**
 * The lists need the full height to scroll within, so page and alone both take flex 1.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  loader: { flexGrow: 1 },
  top: { gap: 12, padding: 16, backgroundColor: Look.color.page },
  sidebar: { gap: 16 },
  alone: { flex: 1 },
});

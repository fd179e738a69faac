/*
 * Lets a manager look through the registrations of a group's sessions and accept or refuse them.
 * The group id of the route feeds both the loading and useDecisions, which supplies the sessions
 * with the decisions already worked in. The learner and period chosen above the list narrow what
 * is shown, without a new request. A decision travels from a row up to decide and is sent when the
 * bar's button calls save.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/common/navigation/screenParams';
import { Chooser } from '@/common/page/choosers/Chooser';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { DESKTOP_CONTAINER_WIDTH } from '@/common/page/desktopLayout';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { PageHeader } from '@/common/page/PageHeader';
import { useRefreshes } from '@/common/page/useRefreshes';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import { getUserName } from '@/core/model/user/profileFields';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { CalendarCheckIcon } from '@/design-system/icons/general/CalendarCheckIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { FilterChips } from '../cards/FilterChips';
import { PAGE_LIST_PADDING, usePageListStyle } from '../cards/usePageListStyle';
import { getLearnerId } from '../learnerId';
import { getManagedUsersByGroupId } from '../managerSelectors';
import { refreshManagedUserGroupUsers } from '../requests/refreshes';
import { sortByUsername } from '../userLists';
import { filterRegistrations, SESSION_PERIODS, type SessionPeriod } from './registrationFilters';
import { SessionRegistrations } from './SessionRegistrations';
import { useDecisions } from './useDecisions';

/** Who of a group wants to take part in which session, and the manager's word on it. */
export const RegistrationsRoot = ({ route }: ScreenProps<'TeamManagementRegistrations'>) => {
  const t = useTranslate();
  // May be undefined. The refresh then uses an empty key and asks for the sessions alone, without
  // the group's users.
  const userGroupId = route.params?.groupId;
  const mainColor = useAppSelector(getMainColor);
  const usersById = useAppSelector((state) => getManagedUsersByGroupId(state, userGroupId));
  // Pressing a decision doesn't send it: decide notes it and save sends what has been noted.
  const { managerId, sessions, fetchSessions, decide, save, isSaving } = useDecisions(userGroupId);
  // Undefined means every learner, and an undefined period below means any time. Clearing the
  // chooser sets this back to undefined.
  const [userId, setUserId] = useState<Id>();
  const [period, setPeriod] = useState<SessionPeriod>();
  const listStyle = usePageListStyle();
  // Failures are shown in one of two ways. With sessions on screen, showRequestFailure reports
  // them and the list stays; with none, no handler is passed and renderEmpty shows the failure
  // with a retry button.
  const { isLoading, hasFailed, isOffline, isRefused, retry } = useRefreshes(
    'registrations',
    userGroupId ?? '',
    () => [fetchSessions, ...(userGroupId ? [refreshManagedUserGroupUsers({ userGroupId })] : [])],
    // Without sessions the page itself says what is wrong.
    sessions.length ? showRequestFailure : undefined,
  );
  // Leaves the manager out of the choice and turns the others into chooser items in one pass. With
  // users ana and sam and managerId 'sam', one item for ana remains. If nobody is left, the
  // chooser isn't rendered.
  const learners = sortByUsername([...usersById.values()]).flatMap((user) => {
    const _id = getLearnerId(user);
    return _id === managerId ? [] : [{ _id, title: getUserName(user) }];
  });
  // Sessions without a matching registration disappear, and the rest carry the matching
  // registrations alone. The number of requests on a card therefore follows the chosen learner.
  // The filter isn't passed to save.
  const shown = filterRegistrations(sessions, { userId, period });
  const renderEmpty = () => {
    // Loading is checked first, so a retry shows the spinner and not the previous failure.
    if (isLoading) return <ActivityIndicator size="large" color={mainColor} style={styles.loader} />;
    // The sessions are tested here, not the filtered list: if the filters hide everything, the
    // answer is that nothing was found, even when the last refresh failed.
    if (hasFailed && !sessions.length)
      return <LoadFailure isOffline={isOffline} isRefused={isRefused} onRetry={retry} />;
    return (
      <ListMessage
        Icon={CalendarCheckIcon}
        title={t('global-user:lessonsSessions.managers.session.registrations.notFound')}
      />
    );
  };
  // The bar stands beside the list, not in it, so it stays in place while the list scrolls. It is
  // shown as long as the filters leave a session. Rows know the learner and the status; the
  // session's id is added here in onDecide.
  return (
    <View style={styles.page}>
      <PageHeader title={t('global-user:header.teamRequests')} />
      <DesktopLayout>
        <FlatList
          data={shown}
          keyExtractor={({ _id }) => _id}
          contentContainerStyle={[listStyle, styles.list]}
          ListHeaderComponent={
            <View>
              {learners.length > 0 && (
                <Chooser
                  items={learners}
                  selectedId={userId}
                  placeholder={t('global-user:lessonsSessions.managers.session.filters.learnersSubtitle')}
                  onChoose={setUserId}
                  onClear={() => setUserId(undefined)}
                />
              )}
              <FilterChips
                items={SESSION_PERIODS.map((id) => ({ id, label: t(`global-user:period.${id}`) }))}
                active={period}
                onChange={setPeriod}
                edge={PAGE_LIST_PADDING}
              />
            </View>
          }
          ListEmptyComponent={renderEmpty()}
          renderItem={({ item }) => (
            <SessionRegistrations
              session={item}
              managerId={managerId}
              onDecide={(decidedId, status) => decide(item._id, decidedId, status)}
            />
          )}
        />
        {shown.length > 0 && (
          <View style={styles.bar}>
            <APPLabelButtonDWQ
              size="large"
              variant="primary-default"
              color={mainColor}
              label={t('global-user:save')}
              isLoading={isSaving}
              onPress={save}
              containerStyle={styles.button}
              style={styles.fill}
            />
          </View>
        )}
      </DesktopLayout>
    </View>
  );
};

/**
 * The bar is as wide as the desktop column at most, and its button stops at 420 and is centred.
 * The fill style stretches the button itself to the width of its container.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  list: { gap: 12 },
  loader: { height: 160 },
  bar: {
    width: '100%',
    maxWidth: DESKTOP_CONTAINER_WIDTH,
    alignSelf: 'center',
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  button: { width: '100%', maxWidth: 420 },
  fill: { width: '100%' },
});

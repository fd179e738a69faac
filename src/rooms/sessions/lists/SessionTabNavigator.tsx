/*
 * Shows the user's sessions in three tabs, with a search field for session codes as the tabs'
 * companion and, for users who may create sessions, a floating button on top. It asks for the
 * lesson sessions and the live ones separately, and the tabs sit inside a wrapper that reflects
 * the state of the first request. The text of the search field is state of this component, handed
 * down together with its setter.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goToSessionCreationList } from '@/common/navigation/navigationThunks';
import { SESSION_LIST_TABS_ROUTES } from '@/common/navigation/routes';
import { PageRefreshing } from '@/common/page/messages/EmptyList';
import { TabbedPage } from '@/common/page/tabs/TabbedPage';
import { useRefreshes } from '@/common/page/useRefreshes';
import { getDesign } from '@/core/context/design/designSelectors';
import { refreshLessonLiveSessions, refreshLessonSessions } from '@/core/learner-api/sessions/requests';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { FloatingIconButton } from '@/design-system/buttons/FloatingIconButton';
import { PlusIcon } from '@/design-system/icons/general/PlusIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { hasSessionCreationEligibleLessons } from '../creation/eligibleLessons';
import { FinishedSessionList, OngoingSessionList, UpcomingSessionList } from './SessionLists';
import { SessionSearchByCode } from './SessionSearchByCode';

/**
 * Kept outside the component, so the same array goes to TabbedPage on every render. With "as
 * const" the routes and title keys keep their literal types. Titles are translation keys here, and
 * components are passed as references rather than as elements.
 */
const tabs = [
  {
    route: SESSION_LIST_TABS_ROUTES.Ongoing,
    titleKey: 'global-user:session.ongoing.title',
    component: OngoingSessionList,
  },
  {
    route: SESSION_LIST_TABS_ROUTES.Upcoming,
    titleKey: 'global-user:session.upcoming.title',
    component: UpcomingSessionList,
  },
  {
    route: SESSION_LIST_TABS_ROUTES.Finished,
    titleKey: 'global-user:session.finished.title',
    component: FinishedSessionList,
  },
] as const;

/** The user's sessions, and the way into one by its code. */
export default function SessionTabNavigator() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // Decides alone whether the plus button is rendered; the tabs do not depend on it.
  const canCreate = useAppSelector(hasSessionCreationEligibleLessons);
  // Starts empty and is kept above the search field, which gets both the value and the setter.
  const [code, setCode] = useState('');
  // Without a line the stored sessions stay.
  const refreshing = useRefreshes('sessions', '', () => [refreshLessonSessions()]);
  // Its result is dropped on purpose of display: PageRefreshing follows the lesson sessions above
  // and not this request.
  useRefreshes('liveSessions', '', () => [refreshLessonLiveSessions()]);
  return (
    <View style={styles.page}>
      <PageRefreshing value={refreshing}>
        <TabbedPage
          routeName="SessionList"
          title={t('global-user:menu-bar.header.session')}
          tabs={tabs}
          companion={<SessionSearchByCode code={code} onCodeChange={setCode} />}
        />
      </PageRefreshing>
      {canCreate && (
        <FloatingIconButton
          Icon={PlusIcon}
          btnColor={mainColor}
          iconColor={mainColorText}
          accessibilityLabel={t('global-user:session.creation.header.title')}
          onPress={() => dispatch(goToSessionCreationList())}
          style={styles.add}
        />
      )}
    </View>
  );
}

/**
 * The page fills its parent, which makes it the frame for the absolute button: 18 from the right
 * and bottom edges. The button comes after the tabs in the tree and is therefore drawn over them.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  add: { position: 'absolute', right: 18, bottom: 18 },
});

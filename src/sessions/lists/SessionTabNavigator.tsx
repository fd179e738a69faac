/*
 * Shows the user's sessions in three tabs, with the search by code beside them. The page asks for
 * the sessions when it mounts and hands the answer to nobody here: the lists are given no data by
 * this component.
 */
import { useEffect } from 'react';
import { SESSION_LIST_TABS_ROUTES } from '@/app/navigation/routes';
import { useTranslate } from '@/i18n/useTranslate';
import { fetchLessonSessions } from '@/learner-api/sessions/requests';
import { TabbedPage } from '@/practice/page/TabbedPage';
import { useAppDispatch } from '@/store/hooks';
import { FinishedSessionList, OngoingSessionList, UpcomingSessionList } from './SessionLists';
import { SessionSearchByCode } from './SessionSearchByCode';

/**
 * Built once outside the component, so each render passes the same array. The titles go in as
 * translation keys, unlike the page title, which is translated here.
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
];

/** The user's sessions, and the way into one by its code. */
export default function SessionTabNavigator() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  useEffect(() => {
    // Without a line the stored sessions stay.
    const request = dispatch(fetchLessonSessions()).subscribe({ error: () => {} });
    // Ends the subscription if the page is left before the answer has come.
    return () => request.unsubscribe();
  }, [dispatch]);
  return (
    <TabbedPage
      routeName="SessionList"
      title={t('global-user:menu-bar.header.session')}
      tabs={tabs}
      companion={<SessionSearchByCode />}
    />
  );
}

/*
 * Builds the scrollable first tab of the home screen: a banner, notices and the list of widgets.
 * Store selectors decide which parts appear, and the window size decides between two banners and
 * whether the page looks like a card. Sessions are refreshed separately from the rest, and only
 * while live sessions can be shown. Pulling down fetches everything, and the spinner follows the
 * loading status of the lessons in the store.
 */
import { StyleSheet, View } from 'react-native';
import type { Observable } from 'rxjs';
import { lazyExtra } from '@/common/navigation/lazyScreen';
import { createElevationStyle } from '@/common/page/elevation';
import { RefreshableScroll } from '@/common/page/RefreshableScroll';
import { useRefreshes } from '@/common/page/useRefreshes';
import { startExploreActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { fetchAll } from '@/core/learner-api/fetchAll';
import { refreshLessonLiveSessions, refreshLessonSessions } from '@/core/learner-api/sessions/requests';
import { checkIfHasDuplicateAccounts, getAccountMergeData } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import { Look } from '@/design-system/tokens/look';
import { HomeBanner } from './banner/HomeBanner';
import { HomeBannerImage } from './banner/HomeBannerImage';
import { HomeNotices } from './notices/HomeNotices';
import { HomeWidgetList } from './widgets/HomeWidgetList';
import { canShowLiveSessions } from './widgets/homeSessions';

/**
 * Comes with the plain banner image as a substitute, since it heads the page. The merge banner
 * below has none.
 */
const HomeStatsBanner = lazyExtra(
  () => import('./banner/HomeStatsBanner'),
  () => <HomeBannerImage />,
);

const AccountMergeBanner = lazyExtra(() => import('./notices/AccountMergeBanner'));

/** The user knows of the merge, and it waits for them. */
const isMergeWaiting = (state: AppState): boolean => {
  const merge = getAccountMergeData(state);
  // All three must hold. Without merge data the status is undefined, which is not 'pending', so
  // the banner stays away.
  return checkIfHasDuplicateAccounts(state) && merge?.status === 'pending' && Boolean(merge.seen);
};

/** "For me": what the learner can go on with, and what is new. */
export const HomeContentTab = () => {
  useScreenActivity(startExploreActivity);
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isCard = useAppSelector(isDesktop);
  const hasMergeBanner = useAppSelector(isMergeWaiting);
  const isLoading = useAppSelector(({ loadingStatus }) => loadingStatus.lessons === 'loading');
  // A class waits for whoever was put into its session just now.
  const hasLiveSessions = useAppSelector(canShowLiveSessions);
  // Gives a list because useRefreshes takes its requests that way: one entry while live sessions
  // can be shown, otherwise an empty list and so no request.
  const whenLive = (request: Thunk<Observable<unknown>>) => (hasLiveSessions ? [request] : []);
  // The flag is also passed as text, so the hook can tell the state with live sessions from the
  // one without.
  useRefreshes('liveSessions', String(hasLiveSessions), () => whenLive(refreshLessonLiveSessions()));
  useRefreshes('sessions', String(hasLiveSessions), () => whenLive(refreshLessonSessions()));
  // The empty error handler is needed: RxJS reports an error as unhandled when subscribe gets
  // none. The spinner does not depend on this subscription, only on isLoading.
  return (
    <RefreshableScroll
      isRefreshing={isLoading}
      color={mainColor}
      onRefresh={() => dispatch(fetchAll()).subscribe({ error: () => {} })}
      contentContainerStyle={styles.content}
    >
      <View style={[styles.page, isCard && styles.card]}>
        {hasMergeBanner && <AccountMergeBanner />}
        {isCard ? <HomeStatsBanner /> : <HomeBanner />}
        <HomeNotices />
        <HomeWidgetList />
      </View>
    </RefreshableScroll>
  );
};

/**
 * In the card, marginVertical wins over margin above and below: 30 there, 4 at the sides. Hiding
 * the overflow cuts the banner to the rounded corners.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  page: { flexGrow: 1, backgroundColor: 'white' },
  card: {
    margin: 4,
    marginVertical: 30,
    borderRadius: Look.corner.field,
    overflow: 'hidden',
    ...createElevationStyle(2),
  },
});

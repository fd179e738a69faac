/*
 * Draws the feed that the group filter points to and keeps it supplied with rows. The current feed
 * id selects the rows from the store and drives the paging, which is asked for more by an effect
 * while nothing is known and by the list near its end. Further effects mark the newest item as
 * seen, choose a feed where there is no main one, and return to the top when the feed changes.
 * What an empty list shows depends on whether the service may still have items and whether the
 * last request failed.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { goToMainRoute } from '@/common/navigation/navigationThunks';
import { HOME_TABS_ROUTES } from '@/common/navigation/routes';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { GROUP_FILTER, TimelineGroupChooserBtn } from '@/common/people/groups/GroupChooserButton';
import { startSocialActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import { getCurrentOwnerMemberId, isDesktop, isLargeScreen } from '@/core/context/appContextSelectors';
import { canUserPostTipsInSomeFeed } from '@/core/context/configuration/socialLearning';
import { getMainColor } from '@/core/context/design/designSelectors';
import { updateFilter } from '@/core/context/filterActions';
import { markMostRecentActionSeen } from '@/core/learner-api/feed/requests';
import { type FeedRow, getTimelineFeedData } from '@/core/learner-api/feed/selectors';
import { FILTER_KEYS } from '@/core/learner-api/lists/filterKeys';
import { MAIN_FEED_ID } from '@/core/model/feed/feedItems';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { KeptPlace } from '@/platform/keptPlace/KeptPlace';
import { TipsCreationButton } from '@/rooms/tips-editor/own-tips/TipsCreationButton';
import { FeedWidget } from './FeedWidget';
import { FluxEmptyState } from './FluxEmptyState';
import { useCurrentFeed } from './useCurrentFeed';
import { useFeedPaging } from './useFeedPaging';

/** So near the top, one wants to see what is new. */
const KEPT_PLACE = { minIndexForVisible: 0, autoscrollToTopThreshold: 80 };

/**
 * Rows are known by the id of their item. Keys by position would shift with a new post on top, and
 * the list could not hold the reader's place.
 */
const getRowKey = ({ data }: FeedRow): string => data._id;

/** What happens in the organisation, or in one of the user's groups. */
export default function FluxTimeline() {
  useScreenActivity(startSocialActivity);
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isLarge = useAppSelector(isLargeScreen);
  const isWide = useAppSelector(isDesktop);
  const mainColor = useAppSelector(getMainColor);
  const ownerId = useAppSelector(getCurrentOwnerMemberId);
  const { feedId, group, firstGroup, hasMainFeed } = useCurrentFeed();
  const rows = useAppSelector((state) => getTimelineFeedData(state, feedId));
  const canPost = useAppSelector((state) =>
    canUserPostTipsInSomeFeed(state, feedId === MAIN_FEED_ID ? undefined : feedId),
  );
  const { isLoading, hasMore, failure, askForMore } = useFeedPaging(feedId);
  // Without a main feed the id still falls back to the main one when no group is chosen. Such a
  // feed must not be shown, so the second effect below looks for another.
  const mustChoose = !hasMainFeed && !group;
  const isConfigKnown = useAppSelector(({ memberDesign }) => !memberDesign.allDesigns.isEmpty());
  // The effect depends on the id, not on the group object, so a new object for the same group does
  // not run it again.
  const firstGroupId = firstGroup?._id;

  // Runs when the screen comes to the front, when the feed changes and when the number of rows
  // does, for example from 10 to 12. With no rows there is nothing to mark. The empty error
  // handler keeps a failed call from being reported as an unhandled error.
  useEffect(() => {
    if (!isFocused || !rows.length || !ownerId) return;
    dispatch(markMostRecentActionSeen({ feedId, ownerId })).subscribe({ error: () => {} });
  }, [dispatch, isFocused, rows.length, feedId, ownerId]);

  useEffect(() => {
    // Right after a first sign-in nobody knows yet which feeds there are.
    if (!isFocused || !mustChoose || !isConfigKnown) return;
    // Setting the filter makes getShownFeedId return this group. Then group is defined, mustChoose
    // turns false and the effect comes to rest.
    if (firstGroupId)
      dispatch(updateFilter({ filterKey: FILTER_KEYS.FEED, filter: GROUP_FILTER, value: firstGroupId }));
    // An address of another organisation: here nobody has a feed, and there is no tab for it.
    else dispatch(goToMainRoute(HOME_TABS_ROUTES.Content));
  }, [dispatch, isFocused, mustChoose, firstGroupId, isConfigKnown]);

  // Empty on renders that return null, hence the optional call in the effect below.
  const list = useRef<FlatList<FeedRow>>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another feed begins at its top
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [feedId]);

  // No rows is not yet an empty feed. With 0 rows and hasMore true the answer is still open; with
  // 0 rows and hasMore false the feed is known to be empty.
  const isUnknown = !rows.length && hasMore;
  // askForMore is a new function on each render. As a dependency it would start the effect every
  // time; the effect event calls the latest one without being listed.
  const askAtFirst = useEffectEvent(askForMore);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another feed may be unknown as well
  useEffect(() => {
    // A failure that leaves hasMore true changes neither dependency, so it does not set off
    // request after request. The next attempt comes from the retry button or from another feed.
    if (isUnknown) askAtFirst();
  }, [feedId, isUnknown]);

  // Has to stay below the hooks, which React expects in the same order on every render.
  if (mustChoose) return null;
  const renderEmpty = () => {
    // The order matters: a known empty feed comes before any failure, and a failure before the
    // spinner. Pressing retry clears the failure in useFeedPaging, which brings the spinner back.
    if (!isUnknown) return <FluxEmptyState currentGroup={group} postInCommunityAllowed={canPost} />;
    if (failure) return <LoadFailure isOffline={failure.isNetworkError} onRetry={askForMore} />;
    return <ActivityIndicator size="large" color={mainColor} style={styles.loader} />;
  };
  return (
    <View style={[styles.page, !isWide && styles.ground]}>
      <FlatList
        ref={list}
        data={rows}
        keyExtractor={getRowKey}
        renderItem={({ item }) => <FeedWidget item={item} />}
        initialNumToRender={6}
        maxToRenderPerBatch={6}
        windowSize={12}
        // New posts come on top while somebody reads further down.
        maintainVisibleContentPosition={KEPT_PLACE}
        // In small windows each message in place of the rows is another end.
        onEndReached={rows.length ? askForMore : undefined}
        onEndReachedThreshold={0.8}
        contentContainerStyle={[styles.list, isLarge && styles.large, isWide && styles.wide]}
        // Large windows have the groups beside the feed.
        ListHeaderComponent={isWide ? undefined : <TimelineGroupChooserBtn style={styles.chooser} />}
        ListEmptyComponent={renderEmpty()}
        ListFooterComponent={
          <View style={styles.footer}>
            {isLoading && rows.length > 0 && <ActivityIndicator size={30} color={mainColor} />}
          </View>
        }
      />
      <KeptPlace list={list} rows={rows} />
      {canPost && <TipsCreationButton isFeed communityId={group?._id} />}
    </View>
  );
}

/**
 * The growing list content gives the loader the full height to stand in. The footer keeps its 60
 * points with or without the spinner of 30, so the content does not jump when a page is loading.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  ground: { backgroundColor: Look.color.page },
  list: { flexGrow: 1, padding: 16, paddingBottom: 88 },
  large: { paddingHorizontal: 30 },
  wide: { paddingTop: 30, paddingHorizontal: 2 },
  chooser: { marginBottom: 16 },
  loader: { flexGrow: 1 },
  footer: { height: 60, justifyContent: 'center' },
});

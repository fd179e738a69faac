/*
 * Works out which feed is shown from the stored group filter and the groups the user has now.
 * getShownFeedId does this on plain state, and the hook adds the group itself and what a screen
 * needs to pick another feed.
 */
import { GROUP_FILTER } from '@/common/people/groups/GroupChooserButton';
import { getFilters } from '@/core/context/appContextSelectors';
import { getFluxUserGroups } from '@/core/context/configuration/groups';
import { isMasterFeedEnabled } from '@/core/context/configuration/socialLearning';
import { FILTER_KEYS } from '@/core/learner-api/lists/filterKeys';
import { MAIN_FEED_ID } from '@/core/model/feed/feedItems';
import type { UserGroup } from '@/core/model/records/organisation';
import { useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import type { FeedId } from '@/core/store/state/social';

/** Whose items are listed: those of the chosen group, or everybody's. A group that the user has left counts as none. */
export const getShownFeedId = (state: AppState): FeedId => {
  const chosenId = String(getFilters(state, FILTER_KEYS.FEED).get(GROUP_FILTER) ?? '');
  // Checked on each read; the stored filter is left alone. With the filter at 'g1' and groups g1
  // and g2 the answer is 'g1'; once g1 is gone it is the main feed.
  return getFluxUserGroups(state).has(chosenId) ? chosenId : MAIN_FEED_ID;
};

/**
 * For the main feed group is undefined. feedId can name the main feed even when hasMainFeed is
 * false, so callers have to check both.
 */
interface CurrentFeed {
  readonly feedId: FeedId;
  readonly group: UserGroup | undefined;
  readonly firstGroup: UserGroup | undefined;
  readonly hasMainFeed: boolean;
}

export const useCurrentFeed = (): CurrentFeed => {
  const feedId = useAppSelector(getShownFeedId);
  const groups = useAppSelector(getFluxUserGroups);
  const hasMainFeed = useAppSelector(isMasterFeedEnabled);
  const group = groups.get(feedId);
  return { feedId, group, firstGroup: groups.first(), hasMainFeed };
};

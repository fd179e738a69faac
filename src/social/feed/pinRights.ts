import { MAIN_FEED_ID } from '@/model/feed/feedItems';
import type { Id } from '@/model/records/common';
import { getUserCommunityRoleByGroupId, getUserMainFeedRole } from '@/model/user/users';
import type { AppState } from '@/store/state/AppState';
import type { FeedId } from '@/store/state/social';

const ANIMATOR = 'animator';

/** May the user decide what stays on top of a feed? Managers of a group look after its feed. */
export const doesUserHaveAnimationRights = (
  state: AppState,
  feedId: FeedId,
  ownerMemberId: Id | null,
): boolean =>
  feedId === MAIN_FEED_ID
    ? getUserMainFeedRole(state, ownerMemberId) === ANIMATOR
    : state.manager.userGroups.has(feedId) ||
      getUserCommunityRoleByGroupId(state, feedId, ownerMemberId) === ANIMATOR;

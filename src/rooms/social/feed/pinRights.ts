import { MAIN_FEED_ID } from '@/core/model/feed/feedItems';
import type { Id } from '@/core/model/records/common';
import { IFeedRoles } from '@/core/model/user/feedRoles';
import { getUserCommunityRoleByGroupId, getUserMainFeedRole } from '@/core/model/user/users';
import type { AppState } from '@/core/store/state/AppState';
import type { FeedId } from '@/core/store/state/social';

/** May the user decide what stays on top of a feed? Managers of a group look after its feed. */
export const doesUserHaveAnimationRights = (
  state: AppState,
  feedId: FeedId,
  ownerMemberId: Id | null,
): boolean =>
  feedId === MAIN_FEED_ID
    ? getUserMainFeedRole(state, ownerMemberId) === IFeedRoles.ANIMATOR
    : state.manager.userGroups.has(feedId) ||
      getUserCommunityRoleByGroupId(state, feedId, ownerMemberId) === IFeedRoles.ANIMATOR;

import type { GroupsById } from '@/core/context/configuration/groups';
import type { Id } from '@/core/model/records/common';
import type { EditableTip } from '@/core/store/state/tips';

/** Who may not post to everybody posts to the first of the own communities, unless another is chosen. */
export const getTargetGroupIds = (
  { _accessingUserGroupIds = [] }: EditableTip,
  groups: GroupsById,
  canPostToAll: boolean,
): readonly Id[] => {
  if (_accessingUserGroupIds.length || canPostToAll) return _accessingUserGroupIds;
  const first = groups.first();
  return first ? [first._id] : [];
};

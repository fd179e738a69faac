/*
 * Sorts notifications into kinds, to choose their icon and to tell which ones are about a comment.
 * It looks at the destination's type, at ids in the data and, last of all, at the title.
 */
import type { NotificationHistoryItem } from '@/core/model/records/social';
import { ChatsCircleIcon } from '@/design-system/icons/general/ChatsCircleIcon';
import { UserFocusIcon } from '@/design-system/icons/general/UserFocusIcon';
import { UserIcon } from '@/design-system/icons/general/UserIcon';
import { UsersIcon } from '@/design-system/icons/general/UsersIcon';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import { TvlNotificationIcon } from '@/design-system/icons/product/TvlNotificationIcon';
import type { IconComponent } from '@/design-system/icons/types';

/**
 * Also spread into the list below, so a type added here gets both the bell and the chat icon.
 */
const COMMENTS = ['discussion-lesson-comment', 'discussion-timeline-comment'];
const DISCUSSIONS = [
  'new-discussion-coaching',
  'new-discussion-lesson',
  'new-discussion-lesson-content',
  'new-discussion-timeline',
  'new-discussion-tips',
  ...COMMENTS,
];
const DEACTIVATIONS = ['manager-user-deactivation', 'manager-multiple-users-deactivation'];
/**
 * Matches '[Ann](user-12) wrote' but not '[Ann](page-12)'. Without the g flag, test keeps no
 * position between calls, so the shared pattern is fit for reuse.
 */
const MENTION = /\[[^\]]+\]\(user-[^)]*\)/;

/** Can the user follow the discussion from the notification itself? */
export const isAboutComment = ({ destination }: NotificationHistoryItem): boolean =>
  COMMENTS.includes(destination?.type ?? '');

export const getNotificationIcon = ({ data, destination, title }: NotificationHistoryItem): IconComponent => {
  const type = destination?.type ?? '';
  // The order decides. A notification with both a battle and a sender gets the battle icon, and
  // the type counts only when neither id is there.
  if (data?.battleId) return TvlBattleIcon;
  if (data?.senderId) return UserIcon;
  if (DEACTIVATIONS.includes(type)) return UsersIcon;
  if (DISCUSSIONS.includes(type)) return ChatsCircleIcon;
  return MENTION.test(title ?? '') ? UserFocusIcon : TvlNotificationIcon;
};

/*
 * Shows a message in place of the rows of an empty feed, worded for a group or for the whole
 * organisation, and adds the description when the user may post.
 */
import { ListMessage } from '@/common/page/messages/ListMessage';
import type { UserGroup } from '@/core/model/records/organisation';
import { TvlFeedIcon } from '@/design-system/icons/product/TvlFeedIcon';
import { useTranslate } from '@/i18n/useTranslate';

interface FluxEmptyStateProps {
  readonly currentGroup?: UserGroup;
  readonly postInCommunityAllowed: boolean;
}

export const FluxEmptyState = ({ currentGroup, postInCommunityAllowed }: FluxEmptyStateProps) => {
  const t = useTranslate();
  // With a group the title is read from 'emptyFluxMessageInGroup.title', otherwise from
  // 'emptyFluxMessage.title'.
  const key = `global-user:timelineWidgets.${currentGroup ? 'emptyFluxMessageInGroup' : 'emptyFluxMessage'}`;
  return (
    <ListMessage
      Icon={TvlFeedIcon}
      title={t(`${key}.title`, { groupName: currentGroup?.title })}
      text={postInCommunityAllowed ? t(`${key}.description`) : undefined}
    />
  );
};

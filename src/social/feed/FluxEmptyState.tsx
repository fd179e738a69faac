/*
 * Fills an empty feed with a message, worded for a group if one is given and for the general feed
 * otherwise.
 */
import { ListMessage } from '@/catalog/lists/ListMessage';
import { TvlFeedIcon } from '@/design-system/icons/product/TvlFeedIcon';
import { useTranslate } from '@/i18n/useTranslate';
import type { UserGroup } from '@/model/records/organisation';

interface FluxEmptyStateProps {
  readonly currentGroup?: UserGroup;
  readonly postInCommunityAllowed: boolean;
}

export const FluxEmptyState = ({ currentGroup, postInCommunityAllowed }: FluxEmptyStateProps) => {
  const t = useTranslate();
  // With a group, the title is read from
  // global-user:timelineWidgets.emptyFluxMessageInGroup.title. The description is shown only to
  // those who may post.
  const key = `global-user:timelineWidgets.${currentGroup ? 'emptyFluxMessageInGroup' : 'emptyFluxMessage'}`;
  return (
    <ListMessage
      Icon={TvlFeedIcon}
      title={t(`${key}.title`, { groupName: currentGroup?.title })}
      text={postInCommunityAllowed ? t(`${key}.description`) : undefined}
    />
  );
};

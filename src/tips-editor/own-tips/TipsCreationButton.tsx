import { goToEditTips } from '@/app/navigation/navigationThunks';
import { TIP_TYPE_ICONS } from '@/catalog/lists/tips/tipTypeIcons';
import { canUserPostTipsType } from '@/config/socialLearning';
import { ActionButton } from '@/design-system/buttons/ActionButton';
import { getDesign } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import type { Id } from '@/model/records/common';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

const TYPES = ['tips', 'information', 'question'] as const;

interface TipsCreationButtonProps {
  /** Only what may be posted in the feed: in the community's, or in the main one. */
  readonly isFeed?: boolean;
  readonly communityId?: Id;
}

/** Starts a new tip of a kind that the user may post. It floats over the page that it is drawn in. */
export const TipsCreationButton = ({ isFeed = false, communityId }: TipsCreationButtonProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const allowed = useAppSelector((state) =>
    TYPES.filter((tipsType) =>
      canUserPostTipsType({ state, tipsType, onlyFeed: isFeed, communityId }),
    ).join(),
  );
  const items = TYPES.filter((type) => allowed.split(',').includes(type)).map((value) => ({
    value,
    label: t(`global-user:tipsEdit.types.${value}.create`),
    Icon: TIP_TYPE_ICONS[value],
  }));
  if (!items.length) return null;
  return (
    <ActionButton
      key={communityId}
      design={design}
      items={items}
      accessibilityLabel={t('global-user:tips.add')}
      onItemPress={(tipsType) => dispatch(goToEditTips({ tipsType, sourceUserGroupId: communityId }))}
      usePortal="when-open"
    />
  );
};

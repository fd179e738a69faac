import { TIP_TYPE_ICONS } from '@/common/cards/tips/tipTypeIcons';
import { goToEditTips } from '@/common/navigation/navigationThunks';
import { canUserPostTipsType } from '@/core/context/configuration/socialLearning';
import { getDesign } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ActionButton } from '@/design-system/buttons/ActionButton';
import { useTranslate } from '@/i18n/useTranslate';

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

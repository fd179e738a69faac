import { EmptyList } from '@/common/page/messages/EmptyList';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { useRefreshes } from '@/common/page/useRefreshes';
import { fetchTipsSinceLastUpdate } from '@/core/learner-api/tips/requests';
import { getTips } from '@/core/model/tip/learnerTips';
import { useAppSelector } from '@/core/store/hooks';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import { useTranslate } from '@/i18n/useTranslate';

/** In place of a list of tips. That there are none is said once the service has said so. */
export const NoTips = () => {
  const t = useTranslate();
  const hasTips = useAppSelector((state) => !getTips(state).isEmpty());
  const refreshing = useRefreshes('tips', '', () => (hasTips ? [] : [fetchTipsSinceLastUpdate()]));
  return (
    <EmptyList refreshing={refreshing}>
      <ListMessage Icon={TvlTipsIcon} title={t('global-user:tips.empty')} />
    </EmptyList>
  );
};

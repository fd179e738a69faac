import { ListMessage } from '@/common/page/messages/ListMessage';
import { getMainColor } from '@/core/context/design/designSelectors';
import { canShowLoader } from '@/core/model/category/categories';
import { getTips, isLoadingTips } from '@/core/model/tip/learnerTips';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import { useTranslate } from '@/i18n/useTranslate';

/** In place of a list of tips: they are on their way, or there are none. */
export const NoTips = () => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const isWaiting = useAppSelector((state) =>
    canShowLoader({
      data: getTips(state),
      hasFetch: state.tips.hasFetchTips,
      isLoading: isLoadingTips(state),
    }),
  );
  if (isWaiting) return <ActivityIndicator size="large" color={mainColor} style={{ flexGrow: 1 }} />;
  return <ListMessage Icon={TvlTipsIcon} title={t('global-user:tips.empty')} />;
};

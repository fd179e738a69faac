import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { PageHeader } from '@/common/page/PageHeader';
import { useRefreshes } from '@/common/page/useRefreshes';
import { fetchProductSheets } from '@/core/learner-api/product-sheets/requests';
import { getProductSheets } from '@/core/model/tip/learnerTips';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { ConnectedTipsViewContent } from '@/rooms/tips/view/ConnectedTipsViewContent';
import { TipLoadingView, TipNotFoundView } from '@/rooms/tips/view/TipNotices';

/** What the organisation says of one product. */
export default function ViewProductSheet() {
  const t = useTranslate();
  const { productSheetCid = '' } = (useRoute().params ?? {}) as { readonly productSheetCid?: string };
  const sheet = useAppSelector((state) => getProductSheets(state).get(productSheetCid));
  // A link may be about a product that is newer than what the device holds.
  const { isLoading, hasFailed, isOffline, retry } = useRefreshes(productSheetCid, () =>
    sheet ? [] : [fetchProductSheets()],
  );

  if (sheet) return <ConnectedTipsViewContent key={sheet.cid} tip={sheet} />;
  if (hasFailed)
    return (
      <View style={styles.page}>
        <PageHeader title={t('global-user:productSheets.title')} />
        <LoadFailure isOffline={isOffline} onRetry={retry} />
      </View>
    );
  return isLoading ? <TipLoadingView /> : <TipNotFoundView />;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Look.color.page } });

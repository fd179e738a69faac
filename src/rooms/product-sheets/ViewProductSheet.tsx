/*
 * Takes the product sheet with the cid from the route out of the store and shows it as a tip. As
 * long as the store holds no such sheet, the page shows a spinner, a failure with a retry, or a
 * message, according to the state of the refresh. When the sheet arrives in the store, the
 * selector finds it and the content takes the page's place.
 */
import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { ParamsOf } from '@/common/navigation/screenParams';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { PageHeader } from '@/common/page/PageHeader';
import { useRefreshes } from '@/common/page/useRefreshes';
import { getMainColor } from '@/core/context/design/designSelectors';
import { refreshProductSheets } from '@/core/learner-api/product-sheets/requests';
import { getProductSheets } from '@/core/model/tip/learnerTips';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { BarcodeIcon } from '@/design-system/icons/general/BarcodeIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { ConnectedTipsViewContent } from '@/rooms/tips/view/ConnectedTipsViewContent';

/** What the organisation says of one product. */
export default function ViewProductSheet() {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Params are undefined when the route was opened without them; the fallback object keeps the
  // destructuring from throwing.
  const { productSheetCid = '' } = (useRoute().params ?? {}) as ParamsOf<'ViewProductSheet'>;
  const sheet = useAppSelector((state) => getProductSheets(state).get(productSheetCid));
  // A link may be about a product that is newer than what the device holds, or one that is gone.
  const { isLoading, hasFailed, isOffline, retry } = useRefreshes('productSheets', productSheetCid, () => [
    refreshProductSheets(null),
  ]);

  // A stored sheet comes before loading and failure, so a failed refresh does not hide it. The key
  // remounts the content when the cid changes, so no local state passes from one sheet to the
  // next.
  if (sheet) return <ConnectedTipsViewContent key={sheet.cid} tip={sheet} />;
  return (
    <View style={styles.page}>
      <PageHeader title={t('global-user:productSheets.title')} />
      {isLoading && <ActivityIndicator size="large" color={mainColor} style={styles.waiting} />}
      {hasFailed && <LoadFailure isOffline={isOffline} onRetry={retry} />}
      {!isLoading && !hasFailed && (
        <ListMessage Icon={BarcodeIcon} title={t('global-user:track.loadingInacessibleTitle')} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  waiting: { flexGrow: 1 },
});

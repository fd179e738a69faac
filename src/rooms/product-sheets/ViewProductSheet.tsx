import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { PageHeader } from '@/common/page/PageHeader';
import { refreshProductSheets } from '@/core/learner-api/product-sheets/requests';
import { getProductSheets } from '@/core/model/tip/learnerTips';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { RequestFailure } from '@/platform/network/types';
import { ConnectedTipsViewContent } from '@/rooms/tips/view/ConnectedTipsViewContent';
import { TipLoadingView, TipNotFoundView } from '@/rooms/tips/view/TipNotices';

/** What the organisation says of one product. */
export default function ViewProductSheet() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { productSheetCid } = (useRoute().params ?? {}) as { readonly productSheetCid?: string };
  const sheet = useAppSelector((state) => getProductSheets(state).get(productSheetCid ?? ''));
  const [status, setStatus] = useState<'searching' | 'over' | RequestFailure>(sheet ? 'over' : 'searching');

  // A link may be about a product that is newer than what the device holds.
  useEffect(() => {
    if (status !== 'searching') return;
    const request = dispatch(refreshProductSheets()).subscribe({
      error: setStatus,
      complete: () => setStatus('over'),
    });
    return () => request.unsubscribe();
  }, [dispatch, status]);

  if (sheet) return <ConnectedTipsViewContent key={sheet.cid} tip={sheet} />;
  if (typeof status === 'object')
    return (
      <View style={styles.page}>
        <PageHeader title={t('global-user:productSheets.title')} />
        <LoadFailure isOffline={status.isNetworkError} onRetry={() => setStatus('searching')} />
      </View>
    );
  return status === 'searching' ? <TipLoadingView /> : <TipNotFoundView />;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Look.color.page } });

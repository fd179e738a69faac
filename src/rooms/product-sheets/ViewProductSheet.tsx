import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { refreshProductSheets } from '@/core/learner-api/product-sheets/requests';
import { getProductSheets } from '@/core/model/tip/learnerTips';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ConnectedTipsViewContent } from '@/rooms/tips/view/ConnectedTipsViewContent';
import { TipLoadingView, TipNotFoundView } from '@/rooms/tips/view/TipNotices';

/** What the organisation says of one product. */
export default function ViewProductSheet() {
  const dispatch = useAppDispatch();
  const { productSheetCid } = (useRoute().params ?? {}) as { readonly productSheetCid?: string };
  const sheet = useAppSelector((state) => getProductSheets(state).get(productSheetCid ?? ''));
  const [isSearching, setIsSearching] = useState(!sheet);

  // A link may be about a product that is newer than what the device holds.
  useEffect(() => {
    if (!isSearching) return;
    const stop = (): void => setIsSearching(false);
    const request = dispatch(refreshProductSheets()).subscribe({ error: stop, complete: stop });
    return () => request.unsubscribe();
  }, [dispatch, isSearching]);

  if (sheet) return <ConnectedTipsViewContent key={sheet.cid} tip={sheet} />;
  return isSearching ? <TipLoadingView /> : <TipNotFoundView />;
}

import type { ScreenProps } from '@/common/navigation/screenParams';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { PageHeader } from '@/common/page/PageHeader';
import { useRefreshes } from '@/common/page/useRefreshes';
import { fetchSingleTip } from '@/core/learner-api/tips/requests';
import { getTipOrEditedTip } from '@/core/model/tip/editTips';
import { useAppSelector } from '@/core/store/hooks';
import { ConnectedTipsViewContent } from './ConnectedTipsViewContent';
import { TipLoadingView, TipNotFoundView } from './TipNotices';

/** One tip. What the device holds of it shows while it is asked for anew. */
export default function ViewTipPage({ route: { params = {} } }: ScreenProps<'ViewTipPage'>) {
  const { tipsIdOrCid = '' } = params;
  // An address holds it as a text.
  const isPreview = String(params.isPreview) === 'true';
  const tip = useAppSelector((state) => getTipOrEditedTip(state, tipsIdOrCid, isPreview));
  // What its author has deleted meanwhile leaves the device with the answer.
  const { isLoading, hasFailed, isOffline, isRefused, retry } = useRefreshes('tip', tipsIdOrCid, () =>
    isPreview ? [] : [fetchSingleTip(tipsIdOrCid)],
  );

  if (tip) return <ConnectedTipsViewContent key={tip.cid} tip={tip} isPreview={isPreview} />;
  if (isLoading && !isPreview) return <TipLoadingView />;
  if (hasFailed && !isRefused)
    return (
      <>
        <PageHeader />
        <LoadFailure isOffline={isOffline} onRetry={retry} />
      </>
    );
  return <TipNotFoundView />;
}

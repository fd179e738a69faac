import { useEffect, useState } from 'react';
import { UnseenTitle } from '@/common/page/UnseenTitle';
import { fetchSingleTip } from '@/core/learner-api/tips/requests';
import { getTipOrEditedTip } from '@/core/model/tip/editTips';
import { getTipTitle } from '@/core/model/tip/getters';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ConnectedTipsViewContent } from './ConnectedTipsViewContent';
import { TipLoadingView, TipNotFoundView } from './TipNotices';

interface ViewTipPageProps {
  readonly route: {
    readonly params?: {
      readonly tipsIdOrCid?: string;
      /** Shows an author the own tip, and keeps nothing of it. */
      readonly isPreview?: boolean;
    };
  };
}

/** One tip, fetched when the device doesn't have it. */
export default function ViewTipPage({ route: { params = {} } }: ViewTipPageProps) {
  const { tipsIdOrCid = '' } = params;
  // An address holds it as a text.
  const isPreview = String(params.isPreview) === 'true';
  const dispatch = useAppDispatch();
  const tip = useAppSelector((state) => getTipOrEditedTip(state, tipsIdOrCid, isPreview));
  const [failedId, setFailedId] = useState<string>();
  const isMissing = !tip && !isPreview;

  useEffect(() => {
    if (!isMissing) return undefined;
    setFailedId(undefined);
    const giveUp = (): void => setFailedId(tipsIdOrCid);
    const request = dispatch(fetchSingleTip(tipsIdOrCid)).subscribe({ complete: giveUp, error: giveUp });
    return () => request.unsubscribe();
  }, [dispatch, tipsIdOrCid, isMissing]);

  if (tip)
    return (
      <>
        <UnseenTitle title={getTipTitle(tip)} />
        <ConnectedTipsViewContent key={tip.cid} tip={tip} isPreview={isPreview} />
      </>
    );
  if (failedId === tipsIdOrCid || isPreview) return <TipNotFoundView />;
  return <TipLoadingView />;
}

import { useEffect, useState } from 'react';
import { fetchSingleTip } from '@/core/learner-api/tips/requests';
import { getTipOrEditedTip } from '@/core/model/tip/editTips';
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
    let isLeft = false;
    const giveUp = (): void => {
      if (!isLeft) setFailedId(tipsIdOrCid);
    };
    // Who leaves a slow line and comes back later finds the tip on the device.
    dispatch(fetchSingleTip(tipsIdOrCid)).subscribe({ complete: giveUp, error: giveUp });
    return () => {
      isLeft = true;
    };
  }, [dispatch, tipsIdOrCid, isMissing]);

  if (tip) return <ConnectedTipsViewContent key={tip.cid} tip={tip} isPreview={isPreview} />;
  if (failedId === tipsIdOrCid || isPreview) return <TipNotFoundView />;
  return <TipLoadingView />;
}

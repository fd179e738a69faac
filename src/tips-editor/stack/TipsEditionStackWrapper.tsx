import { type ReactNode, useEffect, useState } from 'react';
import { getCurrentEditedTip } from '@/model/tip/editTips';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { TipLoadingView, TipNotFoundView } from '@/tips/view/TipNotices';
import { fetchEditTips } from '../editTipRequests';
import { FilmPreparation } from '../film/FilmPreparation';
import { useTipsEditionScreenProps } from './editionContext';

/** Waits until the device has the tip that is to be edited. */
export const TipsEditionStackWrapper = ({ children }: { readonly children: ReactNode }) => {
  const { tipsCid = '' } = useTipsEditionScreenProps();
  const dispatch = useAppDispatch();
  const hasTip = useAppSelector((state) => Boolean(getCurrentEditedTip(state, tipsCid)));
  const [isMissing, setIsMissing] = useState(false);

  useEffect(() => {
    if (hasTip) return undefined;
    setIsMissing(false);
    const giveUp = (): void => setIsMissing(true);
    const request = dispatch(fetchEditTips()).subscribe({ complete: giveUp, error: giveUp });
    return () => request.unsubscribe();
  }, [dispatch, hasTip]);

  if (hasTip) return <FilmPreparation key={tipsCid}>{children}</FilmPreparation>;
  return isMissing ? <TipNotFoundView /> : <TipLoadingView />;
};

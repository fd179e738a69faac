import { type ReactNode, useEffect, useState } from 'react';
import { setMonitoringData } from '@/core/activity/monitoring/monitoringScope';
import { allowRotation } from '@/core/context/screenSizes';
import { setOpenTip } from '@/core/learner-api/tips-writing/editTipActions';
import { fetchEditTips } from '@/core/learner-api/tips-writing/requests';
import { getCurrentEditedTip } from '@/core/model/tip/editTips';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { lockToPortrait, unlockOrientation } from '@/platform/orientation';
import { TipLoadingView, TipNotFoundView } from '@/rooms/tips/view/TipNotices';
import { FilmPreparation } from '../film/FilmPreparation';
import { useTipsEditionScreenProps } from './editionContext';

/** A film is cut on a page that is higher than wide. Small devices never turn. */
const holdPortrait = (): (() => void) | undefined => {
  if (!allowRotation()) return undefined;
  lockToPortrait().catch(captureException);
  return () => {
    unlockOrientation().catch(captureException);
  };
};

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
  useEffect(() => {
    dispatch(setOpenTip(tipsCid));
    return () => {
      dispatch(setOpenTip(null));
    };
  }, [dispatch, tipsCid]);
  useEffect(() => {
    setMonitoringData('tipsCid', tipsCid);
    return () => setMonitoringData('tipsCid', undefined);
  }, [tipsCid]);
  useEffect(holdPortrait, []);

  if (hasTip) return <FilmPreparation key={tipsCid}>{children}</FilmPreparation>;
  return isMissing ? <TipNotFoundView /> : <TipLoadingView />;
};

import { type ReactNode, useEffect, useState } from 'react';
import { setMonitoringData } from '@/core/activity/monitoring/monitoringScope';
import { isAppActive } from '@/core/context/appContextSelectors';
import { allowRotation } from '@/core/context/screenSizes';
import { setOpenTip } from '@/core/learner-api/tips-writing/editTipActions';
import { fetchEditTips } from '@/core/learner-api/tips-writing/requests';
import { getEditingName } from '@/core/learner-api/tips-writing/saveTip';
import { leaveTip } from '@/core/learner-api/tips-writing/tipChoices';
import { getCurrentEditedTip } from '@/core/model/tip/editTips';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { lockToPortrait, unlockOrientation } from '@/platform/orientation';
import { holdInThisTab } from '@/platform/tabs/tabs';
import { TipLoadingView, TipNotFoundView } from '@/rooms/tips/view/TipNotices';
import { FilmPreparation } from '../film/FilmPreparation';
import { useTipsEditionScreenProps } from './editionContext';
import { TipClashModal } from './TipClashModal';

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
  const clash = useAppSelector((state) => getCurrentEditedTip(state, tipsCid)?.clash);
  const isActive = useAppSelector(isAppActive);
  const [isMissing, setIsMissing] = useState(false);

  // Another device may have gone on with it: at the start, and while the app was away.
  useEffect(() => {
    if (!isActive) return undefined;
    const giveUp = (): void => setIsMissing(true);
    const request = dispatch(fetchEditTips()).subscribe({ complete: giveUp, error: giveUp });
    return () => request.unsubscribe();
  }, [dispatch, isActive]);
  useEffect(() => {
    dispatch(setOpenTip(tipsCid));
    const release = holdInThisTab(getEditingName(tipsCid));
    return () => {
      dispatch(leaveTip(tipsCid));
      release();
    };
  }, [dispatch, tipsCid]);
  useEffect(() => {
    setMonitoringData('tipsCid', tipsCid);
    return () => setMonitoringData('tipsCid', undefined);
  }, [tipsCid]);
  useEffect(holdPortrait, []);

  if (hasTip)
    return (
      <>
        <FilmPreparation key={tipsCid}>{children}</FilmPreparation>
        {clash && <TipClashModal tipCid={tipsCid} clash={clash} />}
      </>
    );
  return isMissing ? <TipNotFoundView /> : <TipLoadingView />;
};

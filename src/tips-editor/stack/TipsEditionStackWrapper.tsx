/*
 * Holds back the editor's screens until the store has the tip, and fetches the drafts when it does
 * not. The view follows from two facts: whether the tip is there, and whether the request ended
 * without bringing it. While mounted, it also names the tip to the monitoring and, where rotation
 * is allowed, keeps the device upright.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { allowRotation } from '@/app/context/screenSizes';
import { setMonitoringData } from '@/app/monitoring/monitoringScope';
import { getCurrentEditedTip } from '@/model/tip/editTips';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { lockToPortrait, unlockOrientation } from '@/platform/orientation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { TipLoadingView, TipNotFoundView } from '@/tips/view/TipNotices';
import { fetchEditTips } from '../editTipRequests';
import { FilmPreparation } from '../film/FilmPreparation';
import { useTipsEditionScreenProps } from './editionContext';

/** A film is cut on a page that is higher than wide. Small devices never turn. */
const holdPortrait = (): (() => void) | undefined => {
  if (!allowRotation()) return undefined;
  lockToPortrait().catch(captureException);
  // Handed to React as the effect's cleanup, so the lock ends with the editor.
  return () => {
    unlockOrientation().catch(captureException);
  };
};

/** Waits until the device has the tip that is to be edited. */
export const TipsEditionStackWrapper = ({ children }: { readonly children: ReactNode }) => {
  const { tipsCid = '' } = useTipsEditionScreenProps();
  const dispatch = useAppDispatch();
  // Reduced to a boolean, so that an edit of the tip does not draw the wrapper again.
  const hasTip = useAppSelector((state) => Boolean(getCurrentEditedTip(state, tipsCid)));
  const [isMissing, setIsMissing] = useState(false);

  useEffect(() => {
    if (hasTip) return undefined;
    setIsMissing(false);
    // A finished request counts as missing too, but this shows only if the tip did not arrive,
    // since its presence is looked at first below.
    const giveUp = (): void => setIsMissing(true);
    const request = dispatch(fetchEditTips()).subscribe({ complete: giveUp, error: giveUp });
    return () => request.unsubscribe();
  }, [dispatch, hasTip]);
  useEffect(() => {
    setMonitoringData('tipsCid', tipsCid);
    return () => setMonitoringData('tipsCid', undefined);
  }, [tipsCid]);
  useEffect(holdPortrait, []);

  // The key mounts the preparation and the screens afresh for another tip, so no local state
  // passes from one tip to the next.
  if (hasTip) return <FilmPreparation key={tipsCid}>{children}</FilmPreparation>;
  return isMissing ? <TipNotFoundView /> : <TipLoadingView />;
};

/*
 * Surrounds the editor's screens with what has to hold while a tip is open. It marks the tip as
 * open, holds it in this tab, keeps small devices upright, asks for newer versions and undoes the
 * first three on leaving. The screens are drawn once the store has the tip, with the clash dialog
 * beside them if needed; until then a loading or not-found view stands in. It also remembers
 * changes found on opening, which can be dropped through a context.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { setMonitoringData } from '@/core/activity/monitoring/monitoringScope';
import { allowRotation } from '@/core/context/screenSizes';
import { setOpenTip } from '@/core/learner-api/tips-writing/editTipActions';
import { getEditingName } from '@/core/learner-api/tips-writing/saveTip';
import { dropTipChanges, leaveTip } from '@/core/learner-api/tips-writing/tipChoices';
import { getCurrentEditedTip } from '@/core/model/tip/editTips';
import { isHeldBack } from '@/core/model/tip/marks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { lockToPortrait, unlockOrientation } from '@/platform/orientation';
import { holdInThisTab } from '@/platform/tabs/tabs';
import { TipLoadingView, TipNotFoundView } from '@/rooms/tips/view/TipNotices';
import { FilmPreparation } from '../film/FilmPreparation';
import { DropFoundChangesContext, useEditedTip, useTipsEditionScreenProps } from './editionContext';
import { TipClashModal } from './TipClashModal';
import { useIsFileElsewhere } from './useIsFileElsewhere';
import { useNewestTip } from './useNewestTip';

/** A film is cut on a page that is higher than wide. Small devices never turn. */
const holdPortrait = (): (() => void) | undefined => {
  // Where rotation is allowed nothing is locked, so there is no cleanup to return either.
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
  // Asked separately, because useEditedTip falls back to { cid } and so can't tell that the tip is
  // missing.
  const hasTip = useAppSelector((state) => Boolean(getCurrentEditedTip(state, tipsCid)));
  const clash = useAppSelector((state) => getCurrentEditedTip(state, tipsCid)?.clash);
  const tip = useEditedTip();
  const isFileElsewhere = useIsFileElsewhere(tip);
  const wasAsked = useNewestTip({ isFileElsewhere });
  // What its author was in the middle of when the app ended, or has just chosen among two versions.
  const held = isHeldBack(tip) ? tip : undefined;
  // Keeps the tip as it was at the first render, while the tip itself moves on with each edit.
  // Only a change of clash or dropFound sets it again.
  const [found, setFound] = useState(held);
  const [lastClash, setLastClash] = useState(clash);
  // Setting state during render makes React render again at once, before the children. Storing the
  // new clash is what ends this: when it goes from 'deleted' to undefined, the second pass finds
  // both equal.
  if (clash !== lastClash) {
    setLastClash(clash);
    setFound(held);
  }
  // Clearing found also takes the function out of the context, which removes the notice that
  // offers it.
  const dropFound = (): void => {
    setFound(undefined);
    dispatch(dropTipChanges(tipsCid));
  };
  // An effect event, so that cleanup passes on the latest found. As a dependency, found would make
  // the effect below leave the tip whenever it changed.
  const leave = useEffectEvent(() => dispatch(leaveTip(tipsCid, found)));

  // On the way out the tip is left first and the hold on this tab is released after that.
  useEffect(() => {
    dispatch(setOpenTip(tipsCid));
    const release = holdInThisTab(getEditingName(tipsCid));
    return () => {
      leave();
      release();
    };
  }, [dispatch, tipsCid]);
  useEffect(() => {
    setMonitoringData('tipsCid', tipsCid);
    return () => setMonitoringData('tipsCid', undefined);
  }, [tipsCid]);
  useEffect(holdPortrait, []);

  // The clash dialog lies over the screens and doesn't replace them, so they stay mounted while
  // the author decides. The key gives each tip its own FilmPreparation.
  if (hasTip)
    return (
      <>
        <DropFoundChangesContext value={found ? dropFound : undefined}>
          <FilmPreparation key={tipsCid} isFileElsewhere={isFileElsewhere}>
            {children}
          </FilmPreparation>
        </DropFoundChangesContext>
        {clash && <TipClashModal tipCid={tipsCid} clash={clash} />}
      </>
    );
  // wasAsked turns true when the request completes and also when it fails, so a failed request
  // ends the loading view too.
  return wasAsked ? <TipNotFoundView /> : <TipLoadingView />;
};

/*
 * Opens the share modal for a tip and hands it the means to close itself.
 */
import { hidePortal, PORTALS, showPortal } from '@/modals/portals/portals';
import type { Tip } from '@/model/records/tips';
import type { Thunk } from '@/store/types';

/** Asks to whom a tip should go. */
export const shareTip =
  (tips: Tip): Thunk =>
  (dispatch) => {
    // Hides the same portal that is shown below; the two keys must stay equal.
    const onClose = () => dispatch(hidePortal(PORTALS.TIPS_SHARE_MODAL));
    dispatch(showPortal(PORTALS.TIPS_SHARE_MODAL, { tips, onClose }));
  };

/*
 * Opens the portal for sharing a tip and hands it an onClose that hides that same portal again.
 */
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import type { Tip } from '@/core/model/records/tips';
import type { Thunk } from '@/core/store/types';

/** Asks to whom a tip should go. */
export const shareTip =
  (tips: Tip): Thunk =>
  (dispatch) => {
    const onClose = () => dispatch(hidePortal(PORTALS.TIPS_SHARE_MODAL));
    dispatch(showPortal(PORTALS.TIPS_SHARE_MODAL, { tips, onClose }));
  };

import type { Map } from 'immutable';
import { createSelector } from 'reselect';
import type { AppState } from '@/core/store/state/AppState';
import type { EditableTip } from '@/core/store/state/tips';
import type { Tip } from '../records/tips';
import { getTip } from './storedTips';

/** The user's own tips. What is on the device alone wins over what the service has. */
export const getEditTipList: (state: AppState) => Map<string, EditableTip> = createSelector(
  [(state: AppState) => state.memberTips.tips, (state: AppState) => state.memberTips.tempTips],
  (sent, drafts) => sent.merge(drafts),
);

export const getCurrentEditedTip = (state: AppState, cid: string | undefined): EditableTip | null =>
  (cid && getEditTipList(state).get(cid)) || null;

/**
 * The tip to show: a published one, or the user's own, which others see only once it was accepted. Its author previews
 * what was written last, also of a tip that others already read.
 */
export const getTipOrEditedTip = (
  state: AppState,
  key: string | undefined,
  isPreview: boolean,
): Tip | undefined => {
  const own = getCurrentEditedTip(state, key);
  if (own && isPreview) return own;
  return getTip(state, key) ?? (own?.validationStatus === 'validated' ? own : undefined);
};

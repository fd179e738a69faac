import type { Map } from 'immutable';
import { createSelector } from 'reselect';
import type { AppState } from '@/store/state/AppState';
import type { EditableTip } from '@/store/state/tips';

/** The user's own tips. What is on the device alone wins over what the service has. */
export const getEditTipList: (state: AppState) => Map<string, EditableTip> = createSelector(
  [(state: AppState) => state.memberTips.tips, (state: AppState) => state.memberTips.tempTips],
  (sent, drafts) => sent.merge(drafts),
);

export const getCurrentEditedTip = (state: AppState, cid: string | undefined): EditableTip | null =>
  (cid && getEditTipList(state).get(cid)) || null;

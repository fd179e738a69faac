import type { Map } from 'immutable';
import { createSelector } from 'reselect';
import type { AppState } from '@/core/store/state/AppState';
import type { EditableTip, MemberTipsState } from '@/core/store/state/tips';
import type { Tip } from '../records/tips';
import { getTip } from './storedTips';

/** What keeps a draft back until its author has chosen. */
export const findClash = (
  { tips, areTipsKnown }: Pick<MemberTipsState, 'tips' | 'areTipsKnown'>,
  { cid, _id, clash }: EditableTip,
): EditableTip['clash'] => (areTipsKnown && (_id || clash) && !tips.has(cid) ? 'deleted' : clash);

/**
 * The user's own tips. What is on the device alone wins over what the service has, unless its author has still to choose
 * between the two.
 */
export const getEditTipList: (state: AppState) => Map<string, EditableTip> = createSelector(
  [
    (state: AppState) => state.memberTips.tips,
    (state: AppState) => state.memberTips.tempTips,
    (state: AppState) => state.memberTips.areTipsKnown,
  ],
  (tips, drafts, areTipsKnown) =>
    tips.merge(
      drafts.map((draft) => {
        const clash = findClash({ tips, areTipsKnown }, draft);
        const known = clash === 'changed' && tips.get(draft.cid);
        if (known) return { ...known, clash };
        return clash === draft.clash ? draft : { ...draft, clash };
      }),
    ),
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

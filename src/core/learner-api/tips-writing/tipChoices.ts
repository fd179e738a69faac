import { findClash, getCurrentEditedTip } from '@/core/model/tip/editTips';
import { isHeldBack, withoutMarks } from '@/core/model/tip/marks';
import { hasSameContents, takeVersion } from '@/core/model/tip/uniteTip';
import {
  CREATE_TIP_FILE_UPLOAD,
  CREATE_TIP_LOCAL,
  FORGET_TIP_CHANGES,
} from '@/core/store/actions/generalActionTypes';
import type { EditableTip } from '@/core/store/state/tips';
import type { Thunk } from '@/core/store/types';
import { createClientId, createObjectId } from '@/platform/identifiers/identifiers';
import { forgetFile, getFilesToUpload, getOwnFilesOfTip, keepChanges, setOpenTip } from './editTipActions';

// What an author decides about changes that wait on this device.

const replaceDraft =
  (draft: EditableTip, next: EditableTip | undefined): Thunk =>
  (dispatch, getState) => {
    dispatch(next ? { type: CREATE_TIP_LOCAL, tip: next } : { type: FORGET_TIP_CHANGES, tipCid: draft.cid });
    const kept = getOwnFilesOfTip(getCurrentEditedTip(getState(), draft.cid));
    for (const file of getOwnFilesOfTip(draft)) if (!kept.includes(file)) void dispatch(forgetFile(file));
  };

/** Back to what was saved last, here or at the service. */
export const dropTipChanges =
  (tipCid: string): Thunk =>
  (dispatch, getState) => {
    const { memberTips } = getState();
    const draft = memberTips.tempTips.get(tipCid);
    if (draft) dispatch(replaceDraft(draft, findClash(memberTips, draft) ? undefined : draft.savedHere));
  };

/** Which version counts where both changed the same. Readers see this device's changes once they are saved again. */
export const chooseTipVersion =
  (tipCid: string, version: 'mine' | 'theirs'): Thunk =>
  (dispatch, getState) => {
    const { tempTips, tips } = getState().memberTips;
    const [draft, saved] = [tempTips.get(tipCid), tips.get(tipCid)];
    if (draft) dispatch(replaceDraft(draft, saved && takeVersion(version, saved, draft)));
  };

/** The draft was deleted elsewhere: its words live on in another one, whose client id comes back. */
export const keepAsNewTip =
  (tipCid: string): Thunk<string | undefined> =>
  (dispatch, getState) => {
    const draft = getState().memberTips.tempTips.get(tipCid);
    if (!draft) return undefined;
    const { _id, createdAt, updatedAt, validationStatus, metrics, notion, ...rest } = withoutMarks(draft);
    const tip: EditableTip = {
      ...rest,
      cid: createClientId(),
      status: 'draft',
      localUpdatedAt: Date.now(),
      _canBeSaved: true,
      ...(notion && { notion: { ...notion, _id: createObjectId() } }),
    };
    dispatch({ type: CREATE_TIP_LOCAL, tip });
    for (const data of getFilesToUpload(tip)) dispatch({ type: CREATE_TIP_FILE_UPLOAD, data });
    dispatch({ type: FORGET_TIP_CHANGES, tipCid });
    return tip.cid;
  };

/**
 * The editor is closed. Whoever leaves a tip is done with it; an app that ends says nothing. Changes that were found
 * there and only looked at go on waiting.
 */
export const leaveTip =
  (tipCid: string, found?: EditableTip): Thunk =>
  (dispatch, getState) => {
    dispatch(setOpenTip(null));
    const tip = getState().memberTips.tempTips.get(tipCid);
    if (tip && !tip.clash && isHeldBack(tip) && !(found && hasSameContents(found, tip)))
      dispatch(keepChanges(tipCid));
  };

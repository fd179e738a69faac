/*
 * Picks the drafts that are marked for saving and builds the request that stores one of them. The
 * selector computes a new array only when the collection of drafts changes.
 */
import { createSelector } from 'reselect';
import type { Tip } from '@/model/records/tips';
import { CREATE_OR_UPDATE_TIP } from '@/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/store/request/requestAction';
import { put } from '@/store/request/urlBuilder';
import type { AppState } from '@/store/state/AppState';
import type { EditableTip } from '@/store/state/tips';

/** The drafts that their author asked to save. */
export const getTipsThatNeedToBeUpdated = createSelector(
  [(state: AppState) => state.memberTips.tempTips],
  (drafts): readonly EditableTip[] => [...drafts.values()].filter(({ _canBeSaved }) => _canBeSaved),
);

/**
 * The path holds the tip's own cid, so a first save and a later one go to the same address.
 */
export const createorUpdateTip = (tip: EditableTip): RequestThunk<Tip> =>
  requestAction(
    put(() => ['member', 'tips', tip.cid], { body: tip }),
    CREATE_OR_UPDATE_TIP,
    tip,
  );

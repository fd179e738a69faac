/*
 * Keeps the tips that the service has answered with, by cid, beside the loading flags and the
 * cursor of the list. A list read from its start takes the place of the stored tips and a later
 * one is merged into them, while single answers set or patch one tip. Stored tips may arrive with
 * RESTORE_LATE after the first answers, so ids refused before that are noted and left out when
 * both are united.
 */
import { Map } from 'immutable';
import type { Tip } from '@/core/model/records/tips';
import {
  CREATE_OR_UPDATE_TIP,
  FETCH_TIP,
  FETCH_TIP_METRICS,
  FETCH_TIP_METRICS_FROM_ACTION,
  FETCH_TIPS,
  SET_GOOD_ANSWER_TIP,
  TRANSLATE_TIP,
} from '@/core/store/actions/generalActionTypes';
import { INVALIDATE_CACHE } from '@/core/store/actions/memberActionTypes';
import { RESTORE_LATE } from '@/core/store/persistence/lateSlices';
import { isUnavailable } from '@/core/store/request/errorHandlers';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { TipsState } from '@/core/store/state/tips';
import type { AppAction } from '@/core/store/types';
import { keepSame, mergeSame } from '@/helpers/keepSame';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { isWhole, moveCursor } from './sinceCursor';
import { changeTip, keyByCid } from './tipRecords';

const initialState: TipsState = { tips: Map(), tipsLoading: false, hasFetchTips: false, since: null };

/**
 * Keeps the state object itself when the tips are the same Map, so that an answer without effect
 * looks like no change.
 */
const withTips = (state: TipsState, tips: TipsState['tips']): TipsState =>
  tips === state.tips ? state : { ...state, tips };

/** By their ids or client ids. */
const withoutTips = (stored: TipsState['tips'], ids: readonly string[]): TipsState['tips'] =>
  stored.filterNot(({ _id, cid }) => ids.some((id) => id === _id || id === cid));

export const tips = (state = initialState, action: AppAction): TipsState => {
  const { payload, originalData } = action;
  switch (action.type) {
    case FETCH_TIPS:
      return { ...state, tipsLoading: true };
    case resolve(FETCH_TIPS): {
      const fetched: readonly Tip[] = payload ?? [];
      return {
        tips: (isWhole(action) ? keepSame : mergeSame)(state.tips, keyByCid(fetched)),
        ...moveCursor(state, action, fetched, 'updatedAt'),
        wholeAt: isWhole(action) ? Date.now() : state.wholeAt,
        tipsLoading: false,
        hasFetchTips: true,
      };
    }
    // The flag tells that an attempt has ended, not that it went well, so a failure sets it too.
    case reject(FETCH_TIPS):
      return { ...state, tipsLoading: false, hasFetchTips: true };
    // The two metrics requests name their tip differently: tipsCid here and tipCid below.
    case resolve(FETCH_TIP_METRICS_FROM_ACTION):
      return withTips(state, changeTip(state.tips, originalData?.tipsCid, { metrics: payload }));
    case resolve(FETCH_TIP_METRICS):
      return withTips(state, changeTip(state.tips, originalData?.tipCid, { metrics: payload }));
    case resolve(FETCH_TIP):
    case resolve(TRANSLATE_TIP):
    case resolve(CREATE_OR_UPDATE_TIP):
      // An answer that is still a draft does not enter here, and a tip already stored under that
      // cid stays as it was.
      return payload.status === 'draft' ? state : withTips(state, state.tips.set(payload.cid, payload));
    case reject(FETCH_TIP): {
      // Deleted, or for others alone by now.
      if (!isUnavailable(payload?.status)) return state;
      const left = withTips(state, withoutTips(state.tips, [originalData?.id]));
      // The id is noted even if no stored tip matched, since the tip may yet come from the device.
      // A state without a refused list notes nothing.
      return left.refused ? { ...left, refused: [...left.refused, originalData?.id] } : left;
    }
    case resolve(SET_GOOD_ANSWER_TIP):
      return withTips(
        state,
        changeTip(state.tips, originalData.tipsCid, { _selectedDiscussionId: originalData.discussionId }),
      );
    case INVALIDATE_CACHE:
      // Only the cursor goes; the tips themselves stay on show.
      return { ...state, since: null };
    case REHYDRATE: {
      const restored = restoreSlice('tips', initialState, action);
      // Stored flags speak of requests from an earlier run, so both start anew.
      return restored ? { ...restored, tipsLoading: false, hasFetchTips: false } : state;
    }
    case RESTORE_LATE: {
      const restored = restoreSlice('tips', initialState, action);
      // What is in the state by now wins over the stored copy. With a refused, a, b and c stored
      // and a newer b in the state, the result is the newer b and c.
      return restored
        ? {
            ...restored,
            tips: withoutTips(restored.tips, state.refused ?? []).merge(state.tips),
            tipsLoading: false,
            hasFetchTips: false,
          }
        : state;
    }
    default:
      return state;
  }
};

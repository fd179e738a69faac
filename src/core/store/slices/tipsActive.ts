/*
 * Holds progress on tips in two maps by tip id: tipsActive waits to be sent, and
 * tipsActivePersisted is what the service has. A local change goes into the first map alone.
 * Answers go into the second, after which unitePending unites both and drops from the first what
 * adds nothing. Rehydration only puts the stored maps back; uniting them is left to
 * RESTORE_PENDING.
 */
import { Map } from 'immutable';
import type { ActiveTip } from '@/core/model/records/tips';
import { uniteTipProgress } from '@/core/model/tip/uniteTipProgress';
import {
  CREATE_OR_UPDATE_TIPS_ACTIVE,
  FETCH_TIPS_ACTIVE,
  SEND_CREATE_TIPS_ACTIVE,
} from '@/core/store/actions/generalActionTypes';
import { RESTORE_PENDING } from '@/core/store/persistence/restorePending';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { TipsActiveState } from '@/core/store/state/tips';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: TipsActiveState = { tipsActive: Map(), tipsActivePersisted: Map(), tipsLoading: false };

/** What waits is united with what the service says, and waits no longer when it adds nothing to it. */
const unitePending = (state: TipsActiveState): TipsActiveState => ({
  ...state,
  tipsActive: state.tipsActive.withMutations((pending) => {
    // Walks the map of the state and not the copy that is being changed, so deleting does not
    // disturb the loop.
    for (const [tipId, mine] of state.tipsActive) {
      const theirs = state.tipsActivePersisted.get(tipId);
      const united = theirs ? uniteTipProgress(theirs, mine) : mine;
      // Works by reference: a record leaves only if uniteTipProgress hands back theirs itself.
      // Where the service has nothing yet, united is mine and goes on waiting.
      if (united === theirs) pending.delete(tipId);
      else pending.set(tipId, united);
    }
  }),
});

/** Whoever opened a tip on two devices before they heard of each other has two records of it. */
const keyByTip = (records: readonly ActiveTip[]): TipsActiveState['tipsActivePersisted'] =>
  Map<string, ActiveTip>().withMutations((byTip) => {
    for (const record of records) {
      const known = byTip.get(record._tipsId ?? '');
      byTip.set(record._tipsId ?? '', known ? uniteTipProgress(known, record) : record);
    }
  });

export const tipsActive = (state = initialState, action: AppAction): TipsActiveState => {
  switch (action.type) {
    case FETCH_TIPS_ACTIVE:
      return { ...state, tipsLoading: true };
    case resolve(FETCH_TIPS_ACTIVE): {
      const received = keyByTip(action.payload ?? []);
      // Tips that the answer does not name keep the record they have.
      const tipsActivePersisted = state.tipsActivePersisted.merge(received);
      return unitePending({ ...state, tipsActivePersisted, tipsLoading: false });
    }
    case reject(FETCH_TIPS_ACTIVE):
      return { ...state, tipsLoading: false };
    case CREATE_OR_UPDATE_TIPS_ACTIVE:
      // The new record replaces the waiting one as a whole; it is not united with it here.
      return { ...state, tipsActive: state.tipsActive.set(action.tipsId, action.tipsActive) };
    case resolve(SEND_CREATE_TIPS_ACTIVE): {
      const { _tipsId } = action.payload;
      // The sent object itself must still be in the map. A record changed meanwhile is another
      // object, so it stays and is united with the answer below.
      const isStillTheSame = state.tipsActive.get(_tipsId) === action.originalData;
      // What was done while it was under way goes with the next pass.
      return unitePending({
        ...state,
        tipsActive: isStillTheSame ? state.tipsActive.delete(_tipsId) : state.tipsActive,
        tipsActivePersisted: state.tipsActivePersisted.set(_tipsId, action.payload),
      });
    }
    case RESTORE_PENDING:
      return unitePending(state);
    case REHYDRATE:
      return restoreSlice('tipsActive', initialState, action) ?? state;
    default:
      return state;
  }
};

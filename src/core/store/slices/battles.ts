import { Map } from 'immutable';
import type { LessonActive } from '@/core/model/records/progress';
import type { Battle } from '@/core/model/records/tracks';
import {
  CHANGE_OWNER_MEMBER_ID,
  CREATE_BATTLE,
  FETCH_BATTLE,
  FETCH_BATTLES,
  FINISH_BATTLE_ACTIVE_LESSON,
  LOGOUT,
  SEND_CREATE_BATTLE,
  SEND_UPDATE_BATTLE,
  UPDATE_BATTLE_ACTIVE_LESSON,
} from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { BattlesState } from '@/core/store/state/progress';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { keepNewer } from './sliceHelpers';

const initialState: BattlesState = {
  battles: Map(),
  tempBattles: Map(),
  battleActiveLessonUpdates: Map(),
  status: null,
};

/** An unmarked change would be dropped while an earlier one is under way, and the battle would never end. */
const changeRecord = (state: BattlesState, { payload, timestamp }: AppAction): BattlesState => {
  const record: LessonActive = payload;
  const key = record.battleId ?? '';
  const lastStamp = state.battleActiveLessonUpdates.get(key)?.updateTimeStamp ?? 0;
  const updateTimeStamp = Math.max(timestamp ?? Date.now(), lastStamp + 1);
  return {
    ...state,
    battleActiveLessonUpdates: state.battleActiveLessonUpdates.set(key, { ...record, updateTimeStamp }),
  };
};

/** An answer that was long on its way must not bring back what the user has played since. */
const keepNewest = (known: Battle | undefined, fetched: Battle): Battle =>
  (known?.lastUpdate ?? '') > (fetched.lastUpdate ?? '') ? (known ?? fetched) : fetched;

/** What the list does not name is gone, unless it came after the list was asked for. */
const receiveAll = (
  { battlesAtRequest, ...state }: BattlesState,
  fetched: readonly Battle[],
): BattlesState => {
  const listed = Map(
    fetched.map(
      (battle) => [battle.clientId, keepNewest(state.battles.get(battle.clientId), battle)] as const,
    ),
  );
  return {
    ...state,
    battles: keepNewer(state.battles, battlesAtRequest, listed).merge(listed),
    status: 'loading-success',
  };
};

const confirmRecord = (state: BattlesState, answer: Battle, sent: LessonActive): BattlesState => {
  const current = state.battleActiveLessonUpdates.get(answer.clientId);
  if ((current?.updateTimeStamp ?? 0) > (sent.updateTimeStamp ?? 0)) return state;
  return {
    ...state,
    battles: state.battles.set(answer.clientId, answer),
    battleActiveLessonUpdates: state.battleActiveLessonUpdates.delete(answer.clientId),
  };
};

export const battles = (state = initialState, action: AppAction): BattlesState => {
  switch (action.type) {
    case FETCH_BATTLES:
      // Of two lists under way the first may answer first.
      return { ...state, status: 'loading', battlesAtRequest: state.battlesAtRequest ?? state.battles };
    case resolve(FETCH_BATTLES):
      return receiveAll(state, action.payload?.results ?? []);
    case reject(FETCH_BATTLES):
      return { ...state, status: 'loading-error' };
    case resolve(FETCH_BATTLE):
      return action.payload?.clientId
        ? {
            ...state,
            battles: state.battles.update(action.payload.clientId, (known) =>
              keepNewest(known, action.payload),
            ),
          }
        : state;
    case CREATE_BATTLE:
      return { ...state, tempBattles: state.tempBattles.set(action.battle.clientId, action.battle) };
    case UPDATE_BATTLE_ACTIVE_LESSON:
    case FINISH_BATTLE_ACTIVE_LESSON:
      return changeRecord(state, action);
    case resolve(SEND_CREATE_BATTLE):
      return {
        ...state,
        tempBattles: state.tempBattles.delete(action.originalData.clientId),
        battles: state.battles.set(action.payload.clientId, action.payload),
      };
    case resolve(SEND_UPDATE_BATTLE):
      return confirmRecord(state, action.payload, action.originalData);
    case REHYDRATE: {
      const restored = restoreSlice('battles', state, action);
      return restored ? { ...restored, battlesAtRequest: undefined } : state;
    }
    case LOGOUT:
    case CHANGE_OWNER_MEMBER_ID:
      return initialState;
    default:
      return state;
  }
};

/*
 * Keeps the battles known from the service, those created here and not yet confirmed, and the
 * records played here that still wait to be sent. A played record gets a rising stamp in
 * changeRecord. When its sending is confirmed, confirmRecord compares stamps to tell whether
 * something newer was played meanwhile. Fetched battles and RESTORE_PENDING go through
 * unitePending, which joins the waiting record with the known battle or drops it.
 */
import { Map } from 'immutable';
import { uniteBattleRecord } from '@/core/model/battle/uniteBattles';
import type { LessonActive } from '@/core/model/records/progress';
import type { Battle } from '@/core/model/records/tracks';
import {
  CREATE_BATTLE,
  FETCH_BATTLE,
  FETCH_BATTLES,
  FINISH_BATTLE_ACTIVE_LESSON,
  SEND_CREATE_BATTLE,
  SEND_UPDATE_BATTLE,
  UPDATE_BATTLE_ACTIVE_LESSON,
} from '@/core/store/actions/generalActionTypes';
import { RESTORE_PENDING } from '@/core/store/persistence/restorePending';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { BattlesState } from '@/core/store/state/progress';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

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
  // Each change of a battle gets a higher stamp than the last, even if the clock stands still or
  // runs back: with 100 stored and a timestamp of 90, the new stamp is 101.
  const updateTimeStamp = Math.max(timestamp ?? Date.now(), lastStamp + 1);
  return {
    ...state,
    battleActiveLessonUpdates: state.battleActiveLessonUpdates.set(key, { ...record, updateTimeStamp }),
  };
};

/** What was played here is united with what the service says of it, and waits no longer when it adds nothing. */
const unitePending = (state: BattlesState, clientId: string, isMadeFromTheirs = false): BattlesState => {
  const { battles: known, battleActiveLessonUpdates: updates } = state;
  const mine = updates.get(clientId);
  if (!mine) return state;
  // An empty result means that nothing is left to send, and the entry is deleted. isMadeFromTheirs
  // is true just when confirmRecord calls, with a record newer than the one sent.
  const united = uniteBattleRecord(known.get(clientId), mine, isMadeFromTheirs);
  return {
    ...state,
    battleActiveLessonUpdates: united ? updates.set(clientId, united) : updates.delete(clientId),
  };
};

/**
 * Each step works on the state the step before returned, so what one battle changes is not undone
 * by the next.
 */
const uniteAllPending = (state: BattlesState): BattlesState =>
  [...state.battleActiveLessonUpdates.keys()].reduce((next, clientId) => unitePending(next, clientId), state);

/**
 * The battle is stored before uniting, because unitePending reads the known battle from the state
 * it is given.
 */
const receive = (state: BattlesState, battle: Battle): BattlesState =>
  unitePending({ ...state, battles: state.battles.set(battle.clientId, battle) }, battle.clientId);

/** What was played while the answer was on its way goes with the next pass. */
const confirmRecord = (state: BattlesState, answer: Battle, sent: LessonActive): BattlesState => {
  const { clientId } = answer;
  const waiting = state.battleActiveLessonUpdates;
  // Equal stamps mean that the record waiting is the one just sent, and it is removed. Sent 100
  // with 101 waiting keeps the newer one, united with the answer.
  const isNewer = (waiting.get(clientId)?.updateTimeStamp ?? 0) > (sent.updateTimeStamp ?? 0);
  const next = { ...state, battles: state.battles.set(clientId, answer) };
  return isNewer
    ? unitePending(next, clientId, true)
    : { ...next, battleActiveLessonUpdates: waiting.delete(clientId) };
};

export const battles = (state = initialState, action: AppAction): BattlesState => {
  switch (action.type) {
    case FETCH_BATTLES:
      return { ...state, status: 'loading' };
    case resolve(FETCH_BATTLES): {
      const listed: readonly Battle[] = action.payload?.results ?? [];
      // The list replaces the known battles; one that it leaves out is gone, though a record
      // waiting for it is still handled.
      const all = Map(listed.map((battle) => [battle.clientId, battle] as const));
      return uniteAllPending({ ...state, battles: all, status: 'loading-success' });
    }
    case reject(FETCH_BATTLES):
      return { ...state, status: 'loading-error' };
    case resolve(FETCH_BATTLE):
      return action.payload?.clientId ? receive(state, action.payload) : state;
    case CREATE_BATTLE:
      return { ...state, tempBattles: state.tempBattles.set(action.battle.clientId, action.battle) };
    case UPDATE_BATTLE_ACTIVE_LESSON:
    case FINISH_BATTLE_ACTIVE_LESSON:
      return changeRecord(state, action);
    case resolve(SEND_CREATE_BATTLE):
      // The temporary entry is found by the id it was sent with, the confirmed one is stored under
      // the id in the answer.
      return {
        ...state,
        tempBattles: state.tempBattles.delete(action.originalData.clientId),
        battles: state.battles.set(action.payload.clientId, action.payload),
      };
    case resolve(SEND_UPDATE_BATTLE):
      return confirmRecord(state, action.payload, action.originalData);
    case RESTORE_PENDING:
      return uniteAllPending(state);
    case REHYDRATE:
      return restoreSlice('battles', state, action) ?? state;
    default:
      return state;
  }
};

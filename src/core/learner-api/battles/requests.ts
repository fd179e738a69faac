/*
 * Starts battles on the device, sends them to the service and reads them back. `startBattle` only
 * changes the store; `sendCreateBattle` and `sendUpdateBattle` are the requests that carry a
 * battle, or one player's record of it, further. Polling repeats the fetch of a single battle for
 * as long as somebody is subscribed and no request fails.
 */
import { defer, type Observable, repeat, timer } from 'rxjs';
import type { Results } from '@/core/learner-api/answers';
import { findUnplayedBattle } from '@/core/model/battle/rules';
import type { Lesson } from '@/core/model/records/lessons';
import type { Person } from '@/core/model/records/people';
import type { LessonActive } from '@/core/model/records/progress';
import type { Battle } from '@/core/model/records/tracks';
import {
  CREATE_BATTLE,
  FETCH_BATTLE,
  FETCH_BATTLES,
  FINISH_BATTLE_ACTIVE_LESSON,
  SEND_CREATE_BATTLE,
  SEND_UPDATE_BATTLE,
} from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get, post, put } from '@/core/store/request/urlBuilder';
import type { ActionOf, Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';
import { createBattle } from './createBattle';

/**
 * In milliseconds, counted from the end of one request to the start of the next, so that they
 * never overlap: after an answer that took 500, the next request starts 2500 after the former.
 */
const POLL_PAUSE = 2000;

export const sendCreateBattle = (battle: Battle): RequestThunk<Battle> =>
  requestAction(
    post(({ segment }) => [segment, 'battles'], { body: battle }),
    SEND_CREATE_BATTLE,
    battle,
  );

/**
 * Sends one player's record, not the battle: its `battleId` names the battle in the path.
 */
export const sendUpdateBattle = (record: LessonActive): RequestThunk<Battle> =>
  requestAction(
    put(({ segment }) => [segment, 'battles', record.battleId ?? ''], { body: record }),
    SEND_UPDATE_BATTLE,
    record,
  );

export const fetchBattles = (): RequestThunk<Results<Battle>> =>
  requestAction(
    get(({ segment }) => [segment, 'battles']),
    FETCH_BATTLES,
  );

export const fetchBattle = (battleId: string): RequestThunk<Battle> =>
  requestAction(
    get(({ segment }) => [segment, 'battles', battleId]),
    FETCH_BATTLE,
  );

/**
 * Starts a battle on the device; the synchronisation loop takes it to the service. One that nobody has played yet goes on:
 * the opponent would else be challenged twice.
 */
export const startBattle =
  (lesson: Lesson, opponent: Person): Thunk<Battle> =>
  (dispatch, getState) => {
    // Looked up by lesson and opponent before anything is created. A battle found here is returned
    // without a dispatch, so the store stays as it is.
    const unplayed = findUnplayedBattle(getState(), lesson._id, opponent._id);
    if (unplayed) return unplayed;
    const battle = createBattle(lesson, getState().userProfile, opponent);
    dispatch({ type: CREATE_BATTLE, battle, timestamp: Date.now() });
    return battle;
  };

/**
 * The 100 comes after the spread, so it replaces whatever the record had achieved so far. The
 * record passed in is not changed.
 */
export const finishBattle = (record: LessonActive): ActionOf<typeof FINISH_BATTLE_ACTIVE_LESSON> => ({
  type: FINISH_BATTLE_ACTIVE_LESSON,
  payload: { ...record, achieved: 100 },
});

/** Keeps one battle fresh while a screen shows it. */
export const pollOnBattle =
  (battleId: string): Thunk<Observable<HttpResponse<Battle>>> =>
  (dispatch) =>
    defer(() => dispatch(fetchBattle(battleId))).pipe(repeat({ delay: () => timer(POLL_PAUSE) }));

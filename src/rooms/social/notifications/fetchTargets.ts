/*
 * Finds what a notification leads to, in the store if it is there and through a request if not.
 * One factory pairs a selector with a request and yields a function from a key to a thunk. The
 * observable gives undefined, not an error, when the request went well but the target still can't
 * be found.
 */
import { map, type Observable, of, switchMap } from 'rxjs';
import { fetchBattle } from '@/core/learner-api/battles/requests';
import { getLessonOrFetch } from '@/core/learner-api/lessons/access';
import { fetchSingleTip } from '@/core/learner-api/tips/requests';
import { fetchTrack } from '@/core/learner-api/tracks/requests';
import { getBattleFromClientId } from '@/core/model/battle/rules';
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import type { Tip } from '@/core/model/records/tips';
import type { Battle, Track } from '@/core/model/records/tracks';
import { getTip } from '@/core/model/tip/storedTips';
import { selectTrack } from '@/core/model/track/rules';
import type { RequestThunk } from '@/core/store/request/requestAction';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';

// What a notification leads to may be newer than what the device holds.

type OrFetch<Found> = (key: string) => Thunk<Observable<Found | undefined>>;

/**
 * The request's own answer is ignored: after it, the same selector looks in the store again. So a
 * request given here must have stored its result by the time it emits.
 */
const createOrFetch =
  <Found>(
    find: (state: AppState, key: string) => Found | undefined,
    fetch: (key: string) => RequestThunk<unknown>,
  ): OrFetch<Found> =>
  (key) =>
  (dispatch, getState) => {
    const known = find(getState(), key);
    // A known target is emitted as soon as someone subscribes, without any wait.
    return known ? of(known) : dispatch(fetch(key)).pipe(map(() => find(getState(), key)));
  };

export const getTrackOrFetch: OrFetch<Track> = createOrFetch<Track>(selectTrack, fetchTrack);
export const getTipOrFetch: OrFetch<Tip> = createOrFetch<Tip>(getTip, fetchSingleTip);
/**
 * Kept inside, as callers want the battle's lesson. Up to two requests follow each other there,
 * and a battle that isn't found ends the chain with undefined before any lesson is asked for.
 */
const getBattleOrFetch: OrFetch<Battle> = createOrFetch<Battle>(getBattleFromClientId, fetchBattle);

/** The lesson in which a battle is fought. */
export const getBattleLessonOrFetch =
  (battleId: Id): Thunk<Observable<Lesson | undefined>> =>
  (dispatch) =>
    dispatch(getBattleOrFetch(battleId)).pipe(
      switchMap((battle) => (battle ? dispatch(getLessonOrFetch(battle._lessonId)) : of(undefined))),
    );

/*
 * Sends the moods that users give to tips or take back, and brings the mood counts that go with
 * them. A queued mood enters at handleTipsMetricsAction, which drops it when it is no longer
 * meant, or else picks the request that adds or removes it. Both ways of sending are followed by a
 * fetch of the tip's counts, so one dispatch yields the new figures too. The user's own moods come
 * by a separate request behind a throttle.
 */
import { concatMap, type Observable, of } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import { isMoodStillMeant } from '@/core/model/tip/uniteMoods';
import {
  ADD_USER_TIPS_METRIC_ACTION,
  FETCH_TIP_METRICS,
  FETCH_TIP_METRICS_FROM_ACTION,
  FETCH_USER_TIPS_METRICS,
} from '@/core/store/actions/generalActionTypes';
import { forgetPending } from '@/core/store/persistence/restorePending';
import { MaxRefresh } from '@/core/store/request/refreshThrottles';
import { plainRequestAction, type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { del, get, post } from '@/core/store/request/urlBuilder';
import type { MoodAction } from '@/core/store/state/tips';
import type { AppAction, Thunk } from '@/core/store/types';
import { createClientId } from '@/platform/identifiers/identifiers';
import type { HttpResponse } from '@/platform/network/types';

type MoodCounts = Readonly<Record<string, number>>;

/** Keeps a mood that the user gave or took back until the service has it. */
export const addTipsMetricsAction = (mood: Omit<MoodAction, 'uid'>): AppAction => ({
  type: ADD_USER_TIPS_METRIC_ACTION,
  action: { ...mood, uid: createClientId() },
});

/**
 * Counts are addressed by the tip's cid, while a mood is posted and deleted under its tipsId, so a
 * MoodAction has to carry both.
 */
const fetchMetricsUrl = (tipsCid: string) =>
  get<MoodCounts>(({ segment }) => [segment, 'tips', 'metrics', tipsCid]);

/**
 * concatMap starts the fetch once the mood has been answered. Asked side by side, the counts could
 * still be those from before the mood. When the first request fails, no counts are fetched and the
 * error goes on to the subscriber.
 */
export const addTipsMoodAndFetchMetrics =
  (action: MoodAction): Thunk<Observable<HttpResponse<MoodCounts>>> =>
  (dispatch) =>
    dispatch(
      plainRequestAction(
        post(({ segment }) => [segment, 'tips', action.tipsId, 'rate'], {
          body: { moodType: action.moodType },
        }),
      ),
    ).pipe(
      concatMap(() =>
        dispatch(requestAction(fetchMetricsUrl(action.tipsCid), FETCH_TIP_METRICS_FROM_ACTION, action)),
      ),
    );

/**
 * The mood travels in the query here, not in a body as when it is added.
 */
export const removeTipsMoodAndFetchMetrics =
  (action: MoodAction): Thunk<Observable<HttpResponse<MoodCounts>>> =>
  (dispatch) =>
    dispatch(
      plainRequestAction(
        del(({ segment }) => [segment, 'tips', action.tipsId, 'rate'], {
          query: { moodType: action.moodType },
        }),
      ),
    ).pipe(
      concatMap(() =>
        dispatch(requestAction(fetchMetricsUrl(action.tipsCid), FETCH_TIP_METRICS_FROM_ACTION, action)),
      ),
    );

/** Sends one mood of the queue, and brings the tip's new figures. */
export const handleTipsMetricsAction =
  (action: MoodAction | undefined): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    if (action && !isMoodStillMeant(action, getState().tipsMetrics.metrics)) {
      // The entry is named by tipsId, not by the action's own uid.
      dispatch(forgetPending('tipsMetrics', 'actions', action.tipsId));
      return of({});
    }
    if (action?.type === 'ADD_MOOD') return dispatch(addTipsMoodAndFetchMetrics(action));
    if (action?.type === 'REMOVE_MOOD') return dispatch(removeTipsMoodAndFetchMetrics(action));
    // Without an action nothing is sent, yet the caller still gets an observable that emits once
    // and completes.
    return of({});
  };

type OwnMoods = Readonly<Record<Id, readonly string[]>>;

export const fetchUserTipsMetrics = (): RequestThunk<OwnMoods> =>
  requestAction(
    get(({ segment }) => [segment, 'tips', 'metrics']),
    FETCH_USER_TIPS_METRICS,
  );

/**
 * Made once for the module: a throttle created inside the thunk would be a new one at each
 * dispatch.
 */
const throttleMetrics = MaxRefresh(30);

export const refreshTipsMetrics = (): Thunk<Observable<HttpResponse<OwnMoods>>> => (dispatch) =>
  throttleMetrics(() => dispatch(fetchUserTipsMetrics()));

/**
 * creatorId takes no part in the address; it goes along with the action.
 */
export const fetchTipMetrics = (tip: {
  readonly tipCid: string;
  readonly creatorId?: Id;
}): RequestThunk<MoodCounts> => requestAction(fetchMetricsUrl(tip.tipCid), FETCH_TIP_METRICS, tip);

/*
 * Sends measured activities to the service from two lists in the store, those still running and
 * those finished. Each activity becomes a request of its own, and the `busy` set, keyed by `cid`
 * and shared by both lists, keeps a second request for it from starting too early. Nothing is
 * queued here: a skipped activity simply waits until a caller runs the sender again.
 */
import type { Map } from 'immutable';
import { finalize, type Observable } from 'rxjs';
import { CREATE_OR_UPDATE_USER_ACTIVITY } from '@/core/store/actions/generalActionTypes';
import { fsaRequest } from '@/core/store/request/requestHelper';
import { isServiceInTrouble } from '@/core/store/request/serviceTrouble';
import type { UrlBuilder } from '@/core/store/request/types';
import { post } from '@/core/store/request/urlBuilder';
import type { AppState } from '@/core/store/state/AppState';
import type { UserActivity } from '@/core/store/state/activity';
import type { Thunk } from '@/core/store/types';
import { memo } from '@/helpers/memo';

/**
 * An activity without a finite duration is held back: undefined, NaN and Infinity all fail this
 * test.
 */
const listMeasured = memo((activities: Map<string, UserActivity>): readonly UserActivity[] => [
  ...activities.filter(({ duration }) => Number.isFinite(duration)).values(),
]);

export const getUserActivitiesToUpdate = ({ userActivity }: AppState): readonly UserActivity[] =>
  listMeasured(userActivity.userActivitiesToUpdate);
export const getUserActivitiesToFinish = ({ userActivity }: AppState): readonly UserActivity[] =>
  listMeasured(userActivity.userActivitiesToFinish);

/**
 * `cid` is taken out of the body. The request action still carries the whole activity, `cid`
 * included.
 */
export const getCreateOrUpdateUserActivityRequest = ({
  cid: _cid,
  ...activity
}: UserActivity): UrlBuilder<{ readonly _id: string }> =>
  post(({ segment }) => [segment, 'me', 'user-activity'], { body: activity });

interface ActivityToSend {
  readonly activity: UserActivity;
  readonly shouldFinish?: boolean;
}

export const createOrUpdateUserActivity =
  ({ activity, shouldFinish = false }: ActivityToSend): Thunk<Observable<unknown>> =>
  (dispatch, getState) =>
    fsaRequest(
      dispatch,
      getState,
      getCreateOrUpdateUserActivityRequest(activity),
      CREATE_OR_UPDATE_USER_ACTIVITY,
      { activity, shouldFinish },
    );

const RETRY_DELAY = 10_000;

/** Activities on their way, and those that have just failed. A second copy would count their time twice. */
const busy = new Set<string>();

const send =
  ({ activity, shouldFinish }: ActivityToSend): Thunk =>
  (dispatch) => {
    const { cid } = activity;
    // When the service is in trouble the activity is not marked busy, so the next round may try it
    // at once.
    if (busy.has(cid) || isServiceInTrouble()) return;
    busy.add(cid);
    let hasFailed = false;
    dispatch(createOrUpdateUserActivity({ activity, shouldFinish }))
      .pipe(
        finalize(() => {
          // RxJS calls the error handler before it finalizes, so `hasFailed` is already set here.
          // A failed activity stays busy for another 10 000 ms; otherwise the next round would
          // repeat it straight away.
          if (hasFailed) setTimeout(() => busy.delete(cid), RETRY_DELAY);
          else busy.delete(cid);
        }),
      )
      .subscribe({
        // Having a handler also keeps RxJS from throwing the failure as an unhandled error.
        error: () => {
          hasFailed = true;
        },
      });
  };

export const sendOpenActivities = (): Thunk => (dispatch, getState) => {
  for (const activity of getUserActivitiesToUpdate(getState())) dispatch(send({ activity }));
};

export const sendFinishedActivities = (): Thunk => (dispatch, getState) => {
  for (const activity of getUserActivitiesToFinish(getState())) {
    dispatch(send({ activity, shouldFinish: true }));
  }
};

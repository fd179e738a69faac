import { Map } from 'immutable';
import {
  CREATE_OR_UPDATE_USER_ACTIVITY,
  FINISH_ALL_ACTIVITIES,
  FINISH_USER_ACTIVITY,
  KEEP_FORM_DRAFT,
  START_USER_ACTIVITY,
  UPDATE_USER_ACTIVITY_DURATION,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { UserActivity, UserActivityState } from '@/core/store/state/activity';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE } from './restoreSlice';

const PULSE = 10_000;

const initialState: UserActivityState = {
  lastPulseTimestamp: null,
  userActivitiesToUpdate: Map(),
  userActivitiesToFinish: Map(),
  formDrafts: Map(),
};

/** Adds the time since the last pulse. One that was too long ago, or is just now, says nothing: a default stands in. */
const addElapsedTime = (
  { lastPulseTimestamp }: UserActivityState,
  activity: UserActivity,
  defaultTime: number,
): UserActivity => {
  const startedAt = new Date(activity.startDate).getTime();
  const elapsed = Date.now() - Math.max(startedAt, lastPulseTimestamp ?? startedAt);
  const isCredible = elapsed > 0 && elapsed < PULSE - 1000;
  return { ...activity, duration: (activity.duration ?? 0) + (isCredible ? elapsed : defaultTime) };
};

const finishActivity = (state: UserActivityState, cid: string): UserActivityState => {
  const activity = state.userActivitiesToUpdate.get(cid);
  if (!activity) return state;
  return {
    ...state,
    userActivitiesToUpdate: state.userActivitiesToUpdate.delete(cid),
    userActivitiesToFinish: state.userActivitiesToFinish.set(cid, addElapsedTime(state, activity, PULSE)),
  };
};

const confirmActivity = (
  state: UserActivityState,
  { payload, originalData }: AppAction,
): UserActivityState => {
  const { activity, shouldFinish } = originalData ?? {};
  const cid: string | undefined = activity?.cid;
  if (!cid) return state;
  const identify = (activities: UserActivityState['userActivitiesToUpdate']) => {
    const known = activities.get(cid);
    return known ? activities.set(cid, { ...known, _id: payload?._id ?? known._id }) : activities;
  };
  return {
    ...state,
    userActivitiesToUpdate: identify(state.userActivitiesToUpdate),
    // One that ended while its first part was on its way must end as the same record.
    userActivitiesToFinish: shouldFinish
      ? state.userActivitiesToFinish.delete(cid)
      : identify(state.userActivitiesToFinish),
  };
};

type StoredActivities = Readonly<Record<string, UserActivity>>;

/** What was open when the app ended is over. */
const restore = (state: UserActivityState, action: AppAction): UserActivityState => {
  const stored = action.payload?.userActivity;
  const activities: StoredActivities = {
    ...stored?.userActivitiesToUpdate,
    ...stored?.userActivitiesToFinish,
  };
  const finished = Map(Object.entries(activities)).filter(({ duration }) => Number.isFinite(duration));
  return finished.isEmpty() ? state : { ...state, userActivitiesToFinish: finished };
};

export const userActivity = (state = initialState, action: AppAction): UserActivityState => {
  switch (action.type) {
    case START_USER_ACTIVITY:
      return action.activity?.cid
        ? {
            ...state,
            userActivitiesToUpdate: state.userActivitiesToUpdate.set(action.activity.cid, action.activity),
          }
        : state;
    case FINISH_USER_ACTIVITY:
      return finishActivity(state, action.activityCid);
    case FINISH_ALL_ACTIVITIES:
      return [...state.userActivitiesToUpdate.keys()].reduce(finishActivity, state);
    case UPDATE_USER_ACTIVITY_DURATION: {
      const defaultTime = action.removeTimeStamp ? 0 : PULSE;
      return {
        ...state,
        userActivitiesToUpdate: state.userActivitiesToUpdate.map((activity) =>
          addElapsedTime(state, activity, defaultTime),
        ),
        lastPulseTimestamp: action.removeTimeStamp ? null : Date.now(),
      };
    }
    case KEEP_FORM_DRAFT: {
      const { draftKey, values } = action;
      const { formDrafts } = state;
      return {
        ...state,
        formDrafts: values ? formDrafts.set(draftKey, values) : formDrafts.delete(draftKey),
      };
    }
    case resolve(CREATE_OR_UPDATE_USER_ACTIVITY):
      return confirmActivity(state, action);
    case REHYDRATE:
      return restore(state, action);
    default:
      return state;
  }
};

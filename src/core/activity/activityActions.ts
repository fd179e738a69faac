/*
 * Makes the actions that measure how long the user does something. Each start goes through
 * startActivity, which dispatches a record with a duration of 0 and returns its cid. The caller
 * has to keep that cid, since finishUserActivity names the activity by it. No time is added up
 * here: the actions only say what is to change, and the sums are left to what handles them.
 */
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { ACTIVITY_TYPES } from '@/core/context/configuration/activityTypes';
import type { Id } from '@/core/model/records/common';
import {
  FINISH_ALL_ACTIVITIES,
  FINISH_USER_ACTIVITY,
  START_USER_ACTIVITY,
  UPDATE_USER_ACTIVITY_DURATION,
} from '@/core/store/actions/generalActionTypes';
import type { UserActivity } from '@/core/store/state/activity';
import type { AppAction, Thunk } from '@/core/store/types';
import { createClientId } from '@/platform/identifiers/identifiers';

type ActivityType = (typeof ACTIVITY_TYPES)[keyof typeof ACTIVITY_TYPES];

/**
 * The content is spread last, so it adds the ids of a lesson or of tips and could also replace a
 * default such as the duration. The integration type is the one that holds at the start.
 */
const startActivity =
  (type: ActivityType, content: Partial<UserActivity> = {}): Thunk<string> =>
  (dispatch, getState) => {
    const cid = createClientId();
    const activity: UserActivity = {
      cid,
      type,
      startDate: new Date(),
      duration: 0,
      integrationType: getIntegrationType(getState()),
      ...content,
    };
    dispatch({ type: START_USER_ACTIVITY, activity });
    return cid;
  };

interface LessonActivityContent {
  readonly lessonId: Id;
  readonly lessonActiveCid: string;
}

interface TipsActivityContent {
  readonly tipsId: Id;
  readonly tipsActiveCid: string;
}

// Each starts to measure what the user does now, and gives the identifier with which it is finished.

export const startLessonActivity = ({ lessonId, lessonActiveCid }: LessonActivityContent): Thunk<string> =>
  startActivity(ACTIVITY_TYPES.LEARN, { _lessonId: lessonId, _lessonActiveCid: lessonActiveCid });
/**
 * Tips are measured under the same type as lessons; only the ids in the record tell the two apart.
 */
export const startTipsActivity = ({ tipsId, tipsActiveCid }: TipsActivityContent): Thunk<string> =>
  startActivity(ACTIVITY_TYPES.LEARN, { _tipsId: tipsId, _tipsActiveCid: tipsActiveCid });
export const startExploreActivity = (): Thunk<string> => startActivity(ACTIVITY_TYPES.EXPLORE);
export const startTeachingActivity = (): Thunk<string> => startActivity(ACTIVITY_TYPES.TEACHING);
export const startSocialActivity = (): Thunk<string> => startActivity(ACTIVITY_TYPES.SOCIAL);
export const startIntrospectionActivity = (): Thunk<string> => startActivity(ACTIVITY_TYPES.INTROSPECTION);
export const startLaunchActivity = (): Thunk<string> => startActivity(ACTIVITY_TYPES.LAUNCH);
export const startMemorizeActivity = (): Thunk<string> => startActivity(ACTIVITY_TYPES.MEMORIZE);

export const finishUserActivity = (activityCid: string): AppAction => ({
  type: FINISH_USER_ACTIVITY,
  activityCid,
});

/**
 * Carries no cid, so it can be sent without knowing what was started.
 */
export const finishAllActivities = (): AppAction => ({ type: FINISH_ALL_ACTIVITIES });

/** Adds the time that has passed to what is open. With `removeTimeStamp` the measuring pauses. */
export const updateUserActivityDuration = (removeTimeStamp = false): AppAction => ({
  type: UPDATE_USER_ACTIVITY_DURATION,
  removeTimeStamp,
});

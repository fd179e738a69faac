/*
 * Builds the requests that read, create, change and evaluate coaching milestones. Each function
 * pairs an address under milestones with its action type and returns a thunk for the caller to
 * dispatch. The writing ones share getOwners, so they name group and learner in the same way.
 */
import type { Milestone } from '@/core/model/records/coaching';
import type { Id } from '@/core/model/records/common';
import {
  CREATE_MILESTONE,
  EVALUATE_MILESTONE,
  FETCH_MILESTONES_BY_USER_GROUP,
  FETCH_USER_MILESTONES,
  UPDATE_MILESTONE,
} from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get, post, put } from '@/core/store/request/urlBuilder';
import type { Pair } from './coachingSelectors';

/** The form of the answers that the app reads. */
const query = { marshaller: 'v2' };

/**
 * All fields are required, so an update sends the whole plan and not just what changed.
 */
export type MilestonePlan = Required<
  Pick<
    Milestone,
    'startDate' | 'endDate' | 'address' | 'link' | 'objectives' | 'isResponseRequired' | 'skillIds'
  >
>;

/**
 * A milestone may lack feedback, but an evaluation can't be sent without it.
 */
export type MilestoneFeedback = NonNullable<Milestone['feedback']>;

export const fetchMilestonesByUserGroup = (groupId: Id): RequestThunk<readonly Milestone[]> =>
  requestAction(
    get(({ segment }) => [segment, 'milestones', groupId]),
    FETCH_MILESTONES_BY_USER_GROUP,
  );

/**
 * The side isn't sent: the request is the same for both directions, and getMilestonesOfPair tells
 * them apart afterwards.
 */
export const fetchUserMilestones = ({ groupId, personId }: Pair): RequestThunk<readonly Milestone[]> =>
  requestAction(
    get(({ segment }) => [segment, 'milestones'], {
      query: { userGroupId: groupId, targetUserId: personId, ...query },
    }),
    FETCH_USER_MILESTONES,
    { groupId, personId },
  );

/**
 * Takes the person of the pair for the learner, so the writing requests need a pair in which the
 * user is the coach.
 */
const getOwners = ({ groupId, personId }: Pair) => ({ _userGroupId: groupId, _learnerId: personId });

/** The id is the caller's: a request that is sent again after its answer got lost makes no second milestone. */
export const createMilestone = (pair: Pair, _id: Id, plan: MilestonePlan): RequestThunk<Milestone> =>
  requestAction(
    post(({ segment }) => [segment, 'milestones'], { query, body: { ...plan, ...getOwners(pair), _id } }),
    CREATE_MILESTONE,
  );

export const updateMilestone = (pair: Pair, _id: Id, plan: MilestonePlan): RequestThunk<Milestone> =>
  requestAction(
    put(({ segment }) => [segment, 'milestones', _id], {
      query,
      body: { ...plan, ...getOwners(pair), _id },
    }),
    UPDATE_MILESTONE,
  );

/**
 * Sends the feedback without the plan, unlike updateMilestone.
 */
export const evaluateMilestone = (
  pair: Pair,
  _id: Id,
  feedback: MilestoneFeedback,
): RequestThunk<Milestone> =>
  requestAction(
    put(({ segment }) => [segment, 'milestones', _id, 'evaluate'], {
      query,
      body: { ...getOwners(pair), _id, feedback },
    }),
    EVALUATE_MILESTONE,
  );

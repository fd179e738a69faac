/*
 * Stores coaching milestones by `_id`, with one status shared by the requests for them. Sets built
 * once at load sort an action into start, failure or answer before the switch is reached. An
 * answer first removes what the service no longer lists, where it is entitled to, and is then put
 * over what remains.
 */
import { Map } from 'immutable';
import type { Milestone } from '@/core/model/records/coaching';
import {
  CREATE_MILESTONE,
  EVALUATE_MILESTONE,
  FETCH_MILESTONES_BY_USER_GROUP,
  FETCH_USER_MILESTONES,
  UPDATE_MILESTONE,
} from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { MilestonesState } from '@/core/store/state/team';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { replaceRecords } from './sliceHelpers';

const initialState: MilestonesState = { milestones: Map(), status: null };

const CHANGES = [CREATE_MILESTONE, UPDATE_MILESTONE, EVALUATE_MILESTONE];
const REQUESTS = [FETCH_USER_MILESTONES, ...CHANGES];
const STARTS: ReadonlySet<string> = new Set(REQUESTS);
/**
 * After a save, an answer may lack the learner's tips, so these types are told apart from plain
 * fetches.
 */
const SAVED: ReadonlySet<string> = new Set(CHANGES.map(resolve));
/**
 * The group fetch is added only here and to the failures, so its start leaves the status as it
 * was.
 */
const ANSWERS: ReadonlySet<string> = new Set([...REQUESTS, FETCH_MILESTONES_BY_USER_GROUP].map(resolve));
const FAILURES: ReadonlySet<string> = new Set([...REQUESTS, FETCH_MILESTONES_BY_USER_GROUP].map(reject));

/** The learner's answer stays: the service need not tell of it when their coach changes the plan. */
const keepAnswer = (state: MilestonesState, saved: Milestone): Milestone => {
  // Only missing or null tips fall back to the stored ones; an empty list from the service counts
  // as an answer and replaces them.
  const tips = saved.tips ?? state.milestones.get(saved._id)?.tips;
  return tips ? { ...saved, tips } : saved;
};

/** The answer for a coach and a learner is their whole list: what it no longer names has been deleted. */
const dropDeleted = (
  stored: MilestonesState['milestones'],
  { type, originalData }: AppAction,
  received: readonly Milestone[],
): MilestonesState['milestones'] => {
  // Other answers cover only some milestones, so a missing id says nothing there and must not
  // delete.
  if (type !== resolve(FETCH_USER_MILESTONES) || !originalData) return stored;
  const ids = new Set(received.map(({ _id }) => _id));
  const { groupId, personId } = originalData;
  // With a and b stored for this group and person, an answer naming only a removes b. Milestones
  // of another group or of other people stay. An empty answer removes all that match both.
  return stored.filterNot(
    ({ _id, _userGroupId, _coachId, _learnerId }) =>
      _userGroupId === groupId && [_coachId, _learnerId].includes(personId) && !ids.has(_id),
  );
};

export const milestones = (state = initialState, action: AppAction): MilestonesState => {
  if (STARTS.has(action.type)) return { ...state, status: 'loading' };
  if (FAILURES.has(action.type)) return { ...state, status: 'loading-error' };
  if (ANSWERS.has(action.type)) {
    // The payload may be one milestone, a list or nothing: flattening turns these into a list of
    // one, the same list and an empty list.
    const received: readonly Milestone[] = [action.payload ?? []].flat();
    const complete = SAVED.has(action.type) ? received.map((saved) => keepAnswer(state, saved)) : received;
    const kept = dropDeleted(state.milestones, action, received);
    return { milestones: replaceRecords(kept, complete), status: 'loading-success' };
  }
  switch (action.type) {
    case REHYDRATE: {
      // The status is set to null whatever was stored, so a request cut off by the end of the app
      // does not show as loading.
      const restored = restoreSlice('milestones', initialState, action);
      // An earlier shape of the slice left a list of groups among the milestones.
      return restored ? { milestones: restored.milestones.delete('userGroups'), status: null } : state;
    }
    default:
      return state;
  }
};

/*
 * Keeps the coaching groups and the data of the people in them. Fetching replaces these maps, and
 * a milestone evaluation writes its skills into the learner concerned, without waiting for another
 * fetch.
 */
import { Map } from 'immutable';
import type { Milestone } from '@/core/model/records/coaching';
import { EVALUATE_MILESTONE, FETCH_ALL_COACHING_GROUPS } from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { CoachingState } from '@/core/store/state/team';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: CoachingState = {
  userData: Map(),
  coachesGroups: Map(),
  learnersGroups: Map(),
  status: null,
};

const storeEvaluation = (state: CoachingState, { _learnerId = '', feedback }: Milestone): CoachingState => {
  const learner = state.userData.get(_learnerId);
  // An evaluation without skills, or of a learner who is not held, changes nothing; no learner is
  // created from it.
  if (!learner || !feedback?.skills?.length) return state;
  const evaluated = Object.fromEntries(feedback.skills.map((skill) => [skill.id, skill]));
  // The evaluated skills are spread last and win. With s1 and s2 stored and feedback on s1, s1 is
  // replaced whole and s2 stays.
  const userSkills = { ...learner.userSkills, ...evaluated } as typeof learner.userSkills;
  return { ...state, userData: state.userData.set(_learnerId, { ...learner, userSkills }) };
};

export const coaching = (state = initialState, action: AppAction): CoachingState => {
  switch (action.type) {
    case FETCH_ALL_COACHING_GROUPS:
      return { ...state, status: 'loading' };
    case resolve(FETCH_ALL_COACHING_GROUPS): {
      const { userData, coachesGroups, learnersGroups } = action.payload ?? {};
      // Each map is judged alone: a part missing from the answer keeps what was stored, while an
      // empty object empties it.
      return {
        userData: userData ? Map(userData) : state.userData,
        coachesGroups: coachesGroups ? Map(coachesGroups) : state.coachesGroups,
        learnersGroups: learnersGroups ? Map(learnersGroups) : state.learnersGroups,
        status: 'loading-success',
      } as CoachingState;
    }
    case reject(FETCH_ALL_COACHING_GROUPS):
      return { ...state, status: 'loading-error' };
    case resolve(EVALUATE_MILESTONE):
      return storeEvaluation(state, action.payload);
    case REHYDRATE: {
      const restored = restoreSlice('coaching', initialState, action);
      // A status saved as 'loading' would have no request behind it after a restart.
      return restored ? { ...restored, status: null } : state;
    }
    default:
      return state;
  }
};

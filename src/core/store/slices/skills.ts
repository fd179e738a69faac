/*
 * Keeps skills in name order together with the cursor for the next request. An answer is merged
 * into the stored skills, disabled ones drop out and the rest is sorted again. Invalidating the
 * cache resets since but leaves the skills in place.
 */
import { OrderedMap } from 'immutable';
import type { Skill } from '@/core/model/records/organisation';
import { FETCH_SKILLS } from '@/core/store/actions/generalActionTypes';
import { INVALIDATE_CACHE } from '@/core/store/actions/memberActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { SkillsState } from '@/core/store/state/lessons';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { moveCursor } from './sinceCursor';
import { mergeRecords } from './sliceHelpers';

const initialState: SkillsState = { since: null, status: null, skills: OrderedMap() };

/** Plain text order, the same in every language. */
const compareNames = ({ name: first = '' }: Skill, { name: second = '' }: Skill): number => {
  // A missing name counts as an empty text and comes first; 'Zen' comes before 'art', as capitals
  // have lower codes.
  if (first === second) return 0;
  return first < second ? -1 : 1;
};

const receiveSkills = (state: SkillsState, answer: AppAction): SkillsState => {
  const fetched: readonly Skill[] = answer.payload ?? [];
  // Filtering after the merge lets a change with disabled set take out a stored skill. The cursor
  // reads the unfiltered answer, so that change still moves it.
  return {
    skills: OrderedMap(mergeRecords(state.skills, fetched))
      .filter(({ disabled }) => !disabled)
      .sort(compareNames),
    ...moveCursor(state, answer, fetched, 'updatedAt'),
    status: 'loading-success',
  };
};

export const skills = (state = initialState, action: AppAction): SkillsState => {
  switch (action.type) {
    case FETCH_SKILLS:
      return { ...state, status: 'loading' };
    case resolve(FETCH_SKILLS):
      return receiveSkills(state, action);
    case reject(FETCH_SKILLS):
      return { ...state, status: 'loading-error' };
    case INVALIDATE_CACHE:
      return { ...state, since: null };
    case REHYDRATE: {
      const restored = restoreSlice('skills', initialState, action);
      // A stored 'loading' would belong to a request that no longer runs.
      return restored ? { ...restored, status: null } : state;
    }
    default:
      return state;
  }
};

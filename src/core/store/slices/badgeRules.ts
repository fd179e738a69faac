/*
 * Keeps the badge rules of the organisation and the badges whose reading has still to be
 * confirmed. MARK_BADGE_AS_READ notes a badge, and the answer to its sending takes the note away,
 * so an unconfirmed one remains. Fetching rules does not touch these notes.
 */
import { Map } from 'immutable';
import type { BadgeRule } from '@/core/model/records/organisation';
import {
  FETCH_BADGE_RULES,
  MARK_BADGE_AS_READ,
  SEND_MARK_BADGE_AS_READ,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { BadgeRulesState } from '@/core/store/state/activity';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { latestDate } from './sinceCursor';
import { keyById } from './sliceHelpers';

const initialState: BadgeRulesState = {
  badgeRules: Map(),
  badgesToMarkAsRead: Map(),
  status: null,
  since: null,
};

export const badgeRules = (state = initialState, action: AppAction): BadgeRulesState => {
  switch (action.type) {
    case FETCH_BADGE_RULES:
      return { ...state, status: 'loading' };
    case resolve(FETCH_BADGE_RULES): {
      // A missing payload counts as an empty list: the rules are emptied, while since keeps its
      // value because the fold starts from it.
      const fetched: readonly BadgeRule[] = action.payload ?? [];
      return {
        ...state,
        // The whole list: the organisation may have taken some away.
        badgeRules: keyById(fetched),
        since: fetched.reduce((since, { lastDate }) => latestDate(since, lastDate), state.since),
        status: 'loading-success',
      };
    }
    case MARK_BADGE_AS_READ:
      // The id is both key and value, so marking a badge twice leaves one note.
      return { ...state, badgesToMarkAsRead: state.badgesToMarkAsRead.set(action.badgeId, action.badgeId) };
    case resolve(SEND_MARK_BADGE_AS_READ):
      return { ...state, badgesToMarkAsRead: state.badgesToMarkAsRead.delete(action.payload._id) };
    case REHYDRATE:
      return restoreSlice('badgeRules', initialState, action) ?? state;
    default:
      return state;
  }
};

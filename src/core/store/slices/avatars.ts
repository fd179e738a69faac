/*
 * Keeps the avatar levels by rank, with a cursor for what was fetched last. Answers are merged
 * into what is held, so a level that an answer leaves out stays. Restoring builds the keys anew
 * from the levels themselves.
 */
import { Map } from 'immutable';
import type { Avatar } from '@/core/model/records/organisation';
import { FETCH_AVATARS } from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { AvatarsState } from '@/core/store/state/activity';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { moveCursor } from './sinceCursor';

const initialState: AvatarsState = { avatars: Map(), status: null, since: null };

/**
 * Rank 3 is stored under 'level-3'. When two levels share a rank, the later one in the list wins.
 */
const keyByRank = (levels: Iterable<Avatar>): AvatarsState['avatars'] =>
  Map([...levels].map((level) => [`level-${level.rank}`, level] as const));

const receiveLevels = (state: AvatarsState, answer: AppAction): AvatarsState => {
  const levels: readonly Avatar[] = answer.payload?.results ?? [];
  return {
    avatars: levels.length ? state.avatars.merge(keyByRank(levels)) : state.avatars,
    ...moveCursor(state, answer, levels, 'lastUpdate'),
    status: 'loading-success',
  };
};

const restore = (state: AvatarsState, action: AppAction): AvatarsState => {
  const restored = restoreSlice('avatars', initialState, action);
  if (!restored) return state;
  return {
    ...restored,
    avatars: keyByRank(restored.avatars.values()),
    since: restored.avatars.isEmpty() ? null : restored.since,
  };
};

export const avatars = (state = initialState, action: AppAction): AvatarsState => {
  switch (action.type) {
    case FETCH_AVATARS:
      return { ...state, status: 'loading' };
    case resolve(FETCH_AVATARS):
      return receiveLevels(state, action);
    case reject(FETCH_AVATARS):
      return { ...state, status: 'loading-error' };
    case REHYDRATE:
      return restore(state, action);
    default:
      return state;
  }
};

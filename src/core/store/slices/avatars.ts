import { Map } from 'immutable';
import type { Avatar } from '@/core/model/records/organisation';
import { CHANGE_OWNER_MEMBER_ID, FETCH_AVATARS, LOGOUT } from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { AvatarsState } from '@/core/store/state/activity';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: AvatarsState = { avatars: Map(), status: null, since: null };

const keyByRank = (levels: Iterable<Avatar>): AvatarsState['avatars'] =>
  Map([...levels].map((level) => [`level-${level.rank}`, level] as const));

const latestUpdate = (since: string | null, levels: Iterable<Avatar>): string | null => {
  let latest = since;
  for (const { lastUpdate = null } of levels) {
    if (!latest || Date.parse(lastUpdate ?? '') > Date.parse(latest)) latest = lastUpdate;
  }
  return latest;
};

const receiveLevels = (state: AvatarsState, levels: readonly Avatar[]): AvatarsState =>
  levels.length
    ? {
        avatars: state.avatars.merge(keyByRank(levels)),
        since: latestUpdate(state.since, levels),
        status: 'loading-success',
      }
    : { ...state, status: 'loading-success' };

const restore = (state: AvatarsState, action: AppAction): AvatarsState => {
  const restored = restoreSlice('avatars', initialState, action);
  if (!restored) return state;
  const levels = [...restored.avatars.values()];
  return {
    ...restored,
    avatars: keyByRank(levels),
    since: levels.length ? latestUpdate(restored.since, levels) : null,
  };
};

export const avatars = (state = initialState, action: AppAction): AvatarsState => {
  switch (action.type) {
    case FETCH_AVATARS:
      return { ...state, status: 'loading' };
    case resolve(FETCH_AVATARS):
      return receiveLevels(state, action.payload?.results ?? []);
    case reject(FETCH_AVATARS):
      return { ...state, status: 'loading-error' };
    case REHYDRATE:
      return restore(state, action);
    case LOGOUT:
    case CHANGE_OWNER_MEMBER_ID:
      return initialState;
    default:
      return state;
  }
};

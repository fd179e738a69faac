import type { Middleware } from 'redux';
import { CREATE_USER, LOGIN, LOGOUT } from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { AppState } from '@/core/store/state/AppState';
import type { AppAction } from '@/core/store/types';
import { announceSession, getSession, noteSessionEnd } from './session';

const SIGN_INS: ReadonlySet<string> = new Set([resolve(LOGIN), resolve(CREATE_USER)]);

/** Follows every action, so that no beginning and no end of a session is missed. */
export const sessionMiddleware: Middleware<object, AppState> = (store) => (next) => (given) => {
  const action = given as AppAction;
  const session = getSession();
  const newUserId = SIGN_INS.has(action.type) ? action.payload?._id : undefined;
  // Somebody else signs in over a session that never ended: nothing of it may be left for them.
  if (newUserId && session?.userId && session.userId !== newUserId) store.dispatch({ type: LOGOUT });

  if (action.type === LOGOUT && session) noteSessionEnd(session, Boolean(action.logoutConfig?.fromAuthError));
  const result = next(action);
  announceSession();
  return result;
};

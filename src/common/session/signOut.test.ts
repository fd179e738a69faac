/*
 * Runs a sign-out on a store with real reducers and no connection, and checks that the session
 * ends all the same and when a notice of unsent work is left.
 */
import { waitFor } from '@testing-library/react';
import { LOGIN } from '@/core/store/actions/appActionTypes';
import { RESTORE_PENDING } from '@/core/store/persistence/restorePending';
import { buildReducers } from '@/core/store/reducers';
import { initRequest } from '@/core/store/request/requestHelper';
import { resolve } from '@/core/store/request/suffixes';
import { configureStore } from '@/core/store/store';
import { logout, signOut } from './sessionThunks';
import { getUnsentWorkNotice, setUnsentWorkNotice } from './signingOut';

jest.mock('@/platform/crashReporting/crashReporting', () => ({ captureException: jest.fn() }));

/** Alex is signed in, and the service can't be reached. */
const start = (records: object) => {
  global.fetch = jest.fn(async () => {
    throw new Error('no line');
  });
  initRequest(
    () => 'https://service',
    () => ({ locale: 'en' }) as never,
  );
  const { dispatch, getState } = configureStore()(buildReducers());
  dispatch({ type: resolve(LOGIN), payload: { _id: 'alex', token: 'session' } });
  dispatch({ type: RESTORE_PENDING, collections: [{ slice: 'revisions', field: 'revisions', records }] });
  return { dispatch, isSignedIn: () => Boolean(getState().userProfile.token) };
};

const WORK = { r: { cid: 'r', endTimeStamp: 1 } };

// signOut leaves a notice only if work remains after the last attempt to send it. logout hands no
// such step to the ending, so the same work goes unmentioned.
it.each([
  ['who signs out', signOut, WORK, true],
  ['not who has left nothing', signOut, {}, false],
  ['not who is signed out', logout, WORK, false],
])('ends the session, and tells of unsent work: %s', async (_name, leave, records, isTold) => {
  // The notice lives in its module and would otherwise carry over from one case to the next.
  setUnsentWorkNotice(undefined);
  const { dispatch, isSignedIn } = start(records);
  dispatch(leave());
  // The session ends later than the dispatch: the last sending runs first, and the store is
  // emptied on a following frame.
  await waitFor(() => expect(isSignedIn()).toBe(false));
  expect(Boolean(getUnsentWorkNotice())).toBe(isTold);
});

import { waitFor } from '@testing-library/react';
import { LOGIN } from '@/core/store/actions/appActionTypes';
import { RESTORE_PENDING } from '@/core/store/persistence/restorePending';
import { buildReducers } from '@/core/store/reducers';
import { initRequest } from '@/core/store/request/requestHelper';
import { resolve } from '@/core/store/request/suffixes';
import { configureStore } from '@/core/store/store';
import { logout, signOut } from './sessionThunks';
import * as signingOut from './signingOut';

beforeEach(() => setSigningOut.mockClear());

jest.mock('@/platform/crashReporting/crashReporting', () => ({ captureException: jest.fn() }));

const setSigningOut = jest.spyOn(signingOut, 'setSigningOut');
const isAsked = () => Boolean(setSigningOut.mock.lastCall?.[0]?.question);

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

it('asks who signs out whether to leave unsent work, and holds up no other end of a session', async () => {
  const { dispatch, isSignedIn } = start(WORK);
  dispatch(signOut());
  dispatch(signOut());
  await waitFor(() => expect(isAsked()).toBe(true));
  expect(isSignedIn()).toBe(true);

  const onEnd = jest.fn();
  dispatch(signOut());
  dispatch(logout(onEnd));
  await waitFor(() => expect(onEnd).toHaveBeenCalledTimes(1));
  expect([isAsked(), isSignedIn()]).toEqual([false, false]);
});

it('asks nothing where nothing waits', async () => {
  const { dispatch, isSignedIn } = start({});
  dispatch(signOut());
  await waitFor(() => expect(isSignedIn()).toBe(false));
  expect(setSigningOut.mock.calls.some(([step]) => step?.question)).toBe(false);
});

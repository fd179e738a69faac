/*
 * Drives the module-wide session with made-up states. It checks which answers `ofSession` still
 * lets through after a change, what `sessionChanges` tells, and that the session is up to date
 * once `next` returns. The tests share that one session, so the first two begin with a sign-out.
 */
import { Subject } from 'rxjs';
import { makeState } from '@/core/model/testing/makers';
import type { AppState } from '@/core/store/state/AppState';
import { configureStore } from '@/core/store/store';
import { ofSession } from './ofSession';
import { announceSession, followState, getSession, getWorkOwner, sessionChanges } from './session';

/**
 * Without a user id there is no token, and `followState` takes that as signed out, whatever the
 * organisation.
 */
const stateOf = (userId: string | undefined, ownerId: string | null = 'A'): AppState =>
  makeState({
    userProfile: userId ? { token: `of ${userId}`, _id: userId } : {},
    appContextNatif: { _ownerMemberId: ownerId },
  });

/**
 * Follows first, then announces: the other way round, listeners would be told of the previous
 * session.
 */
const goOn = (next: AppState): void => {
  followState(next);
  announceSession();
};

it.each([
  ['an answer in the same session arrives', [], true],
  ['an organisation that becomes known changes nothing', [stateOf('alex', 'A')], true],
  ['after a sign-out nothing arrives', [stateOf(undefined)], false],
  ['nor after the next sign-in', [stateOf(undefined), stateOf('sam')], false],
  ['nor when the same user signs in again', [stateOf(undefined), stateOf('alex')], false],
  ['nor in another organisation', [stateOf('alex', 'A'), stateOf('alex', 'B')], false],
])('%s', (_name, changes, doesArrive) => {
  goOn(stateOf(undefined));
  goOn(stateOf('alex', null));
  for (const end of ['next', 'error', 'complete'] as const) {
    const answers = new Subject<string>();
    const heard = { next: jest.fn(), error: jest.fn(), complete: jest.fn() };
    answers.pipe(ofSession()).subscribe(heard);
    for (const next of changes) goOn(next);
    answers[end]('answer');
    expect(heard[end]).toHaveBeenCalledTimes(doesArrive ? 1 : 0);
    // Only a plain value leaves the source subscribed: an error or an end closes it, and a session
    // that is over has already let go of it.
    expect(answers.observed).toBe(doesArrive && end === 'next');
    goOn(stateOf(undefined));
    goOn(stateOf('alex', null));
  }
});

it('tells of each session once, and knows whose work is made in it', () => {
  goOn(stateOf(undefined));
  const told: (string | null)[] = [];
  const listening = sessionChanges.subscribe((session) => told.push(getWorkOwner(session)));
  // Four states, two sessions: a null organisation keeps A, and only B begins a new one.
  for (const next of [stateOf('alex'), stateOf('alex', null), stateOf('alex'), stateOf('alex', 'B')])
    goOn(next);
  goOn(stateOf(undefined));
  listening.unsubscribe();
  expect(told).toEqual(['alex@A', 'alex@B', null]);
});

it('has followed the store when middlewares and subscribers hear of a change', () => {
  const seen: (string | null)[] = [];
  const look = (): void => void seen.push(getWorkOwner(getSession()));
  const watch = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    next(action);
    look();
  };
  const store = configureStore([watch])((state = stateOf('alex'), action) => action.state ?? state);
  look();
  store.subscribe(look);
  for (const state of [stateOf('sam'), stateOf(undefined)]) store.dispatch({ type: 'next', state });
  // One look before any dispatch, then two for each: the subscriber's and the middleware's.
  expect(seen).toEqual(['alex@A', 'sam@A', 'sam@A', null, null]);
});

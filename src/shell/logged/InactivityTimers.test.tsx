/*
 * Tests the two lock timers and the presence keeper together, on a store whose appContextNatif
 * slice runs the real reducer. Each test opens a page, moves a fake clock and reads which lock is
 * up. Pages share localStorage, as tabs of one browser do, while each has its own store. Time
 * moves in two ways that must not be mixed up: one lets timers fire, the other only changes the
 * clock.
 */
import { act, renderHook } from '@testing-library/react';
import { OrderedMap } from 'immutable';
import { Provider } from 'react-redux';
import { toggleIsSharedDevice } from '@/common/session/sessionThunks';
import { changeAppState } from '@/core/context/appContextActions';
import type { MemberConfig } from '@/core/model/records/organisation';
import { makeState } from '@/core/model/testing/makers';
import { getSession } from '@/core/session/session';
import { CHANGE_USER_ACTIVITY_STATE } from '@/core/store/actions/appActionTypes';
import { appContextNatif, initialState } from '@/core/store/slices/appContextNatif';
import { configureStore } from '@/core/store/store';
import { notePresence, readPresence } from '@/platform/lastPresence/lastPresence';
import { IdentityCheckTimer, NeedLoginTimer, PresenceKeeper } from './InactivityTimers';

const MINUTE = 60_000;
/**
 * A fixed start lets a test compare a noted time exactly.
 */
const START = Date.UTC(2030, 0, 1);

const shared = { _id: 'look', _memberId: 'shop', design: { devices: { type: 'shared' } } } as const;

/**
 * The components return null and only use hooks, so they can run as one hook. The keeper comes
 * last because effects run in this order: the timers must read the old presence before it notes a
 * new one.
 */
const useAll = () => [NeedLoginTimer(), IdentityCheckTimer(), PresenceKeeper()];

type Kept = Partial<typeof initialState>;

/** A page of the browser; what others do is noted on the device. */
const openPage = (kept: Kept = {}) => {
  const others = {
    userProfile: { _id: 'alex', token: 'session' },
    memberDesign: { allDesigns: OrderedMap<string, MemberConfig>([['look', shared]]) },
  };
  // What a reload carries over wins over the initial state.
  const first = { ...initialState, _ownerMemberId: 'shop', ...kept };
  // Only this slice changes with actions; the user and the design are put back as they were each
  // time.
  const store = configureStore()((state, action) =>
    makeState({ ...others, appContextNatif: appContextNatif(state?.appContextNatif ?? first, action) }),
  );
  const { unmount } = renderHook(useAll, {
    wrapper: ({ children }) => <Provider store={store as never}>{children}</Provider>,
  });
  const setActive = (isActive: boolean) =>
    act(() => void store.dispatch({ type: CHANGE_USER_ACTIVITY_STATE, isActive }));
  return {
    /** Nobody touches this page any more: it learns so three minutes later. */
    rest: () => {
      // The time passes before the page is told, so the timers start with three minutes already
      // gone.
      pass(3);
      setActive(false);
    },
    setActive,
    choose: (isShared: boolean) => act(() => void store.dispatch(toggleIsSharedDevice(isShared) as never)),
    // Both changes go out within one act, the way back directly after the leaving.
    leaveAndReturn: () =>
      act(() => {
        for (const appState of ['background', 'active']) store.dispatch(changeAppState(appState));
      }),
    press: () => act(() => void document.dispatchEvent(new Event('keydown'))),
    // The login lock wins where both are up. Without any lock this is false, not undefined, which
    // the tests rely on.
    getLock: () => {
      const { showNeedLoginModal, showIdentityCheckModal } = store.getState().appContextNatif;
      return showNeedLoginModal ? 'login' : showIdentityCheckModal && 'identity';
    },
    // Unmounting stops the old page's timers. The new page gets the old slice, and localStorage
    // stays as it is.
    reload: () => {
      unmount();
      return openPage(store.getState().appContextNatif);
    },
  };
};

/**
 * Moves the clock and fires the timers that fall due.
 */
const pass = (minutes: number) => act(() => jest.advanceTimersByTime(minutes * MINUTE));
/**
 * Moves the clock alone, as for a computer that sleeps; a negative number puts it back.
 */
const sleep = (minutes: number) => jest.setSystemTime(Date.now() + minutes * MINUTE);
/**
 * Writes to the device directly, so the page's own store learns nothing of it.
 */
const workElsewhere = () => notePresence(getSession()?.startedAt ?? 0);

beforeEach(() => {
  jest.useFakeTimers({ now: START });
  localStorage.clear();
});

// The identity lock is due at ten minutes: 3 + 6.9 is 9.9 and too early, another 0.1 raises it.
it('locks a device that was left, at the minute, and a new start opens nothing', () => {
  let page = openPage();
  page.press();
  page.rest();
  pass(6.9);
  expect(page.getLock()).toBe(false);
  pass(0.1);
  expect(page.getLock()).toBe('identity');
  page.press();
  page = page.reload();
  expect(page.getLock()).toBe('identity');
  page.rest();
  pass(57);
  expect(page.getLock()).toBe('login');
  // The clock goes from minute 70 back to 15, less than the hour for a login, yet the lock must
  // survive a reload.
  sleep(-55);
  page.press();
  expect(page.reload().getLock()).toBe('login');
});

// Work elsewhere at minute 8 moves the lock from minute 10 to 18, so at 17.9 there is still none.
it('counts from when somebody was last there in any page, and drops a lock that they have outlived', () => {
  const page = openPage();
  page.rest();
  pass(5);
  workElsewhere();
  pass(9.9);
  expect(page.getLock()).toBe(false);
  pass(0.1);
  expect(page.getLock()).toBe('identity');
  workElsewhere();
  expect(page.reload().getLock()).toBe(false);
});

it.each([
  ['a computer that slept', (page: ReturnType<typeof openPage>) => page.press()],
  [
    'a page that others have covered',
    (page: ReturnType<typeof openPage>) => {
      // Going inactive and active again is what makes the keeper look at the time anew.
      page.setActive(false);
      page.setActive(true);
    },
  ],
])('asks whoever comes first to %s', (_name, come) => {
  const page = openPage();
  page.press();
  sleep(61);
  come(page);
  expect(page.getLock()).toBe('login');
  // The newcomer must not count as present: the noted time is still that of the first press.
  expect(readPresence(getSession()?.startedAt ?? 0)?.time).toBe(START);
});

// The identity lock comes at minute 10; after the sleep it is minute 70, past the hour for a
// login.
it('asks for a new sign-in where a computer slept behind the lock', () => {
  const page = openPage();
  page.rest();
  pass(7);
  expect(page.getLock()).toBe('identity');
  sleep(60);
  page.setActive(true);
  expect(page.getLock()).toBe('login');
});

// With nothing stored the last time counts as 0, so the lock is long due. With the clock put back,
// 300 minutes seem left of 10, which is impossible and locks too.
it('locks where the browser keeps nothing, and where the clock was put back', () => {
  const page = openPage();
  page.rest();
  localStorage.clear();
  pass(7);
  expect(page.getLock()).toBe('identity');

  localStorage.clear();
  const other = openPage();
  other.press();
  other.rest();
  sleep(-300);
  pass(7);
  expect(other.getLock()).toBe('identity');
});

// The 61 minutes pass while the device isn't shared, so they must not count once it is again.
it.each([true, false])(
  'leaves whoever makes the device a shared one again alone (browser keeps %s)',
  (keeps) => {
    if (!keeps)
      jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
        throw new Error('nothing is kept');
      });
    const page = openPage();
    page.press();
    page.choose(false);
    page.leaveAndReturn();
    sleep(61);
    page.choose(true);
    expect(page.getLock()).toBe(false);
    page.rest();
    pass(7);
    expect(page.getLock()).toBe('identity');
    jest.restoreAllMocks();
  },
);

/** @jest-environment node */
import { fetchAll } from '@/core/learner-api/fetchAll';
import { doLoginMobile } from '@/core/learner-api/sign-in/requests';
import { startSignedInApp } from '@/core/learner-api/testing/signedInApp';
import { SAVE_APP_PARAMS } from '@/core/store/actions/appActionTypes';
import { LOGOUT } from '@/core/store/actions/generalActionTypes';
import { REHYDRATE } from '@/core/store/slices/restoreSlice';
import { followForHostingPage } from './lmsMessages';

jest.mock('@/platform/scheduler/scheduler', () => ({
  ...jest.requireActual('@/platform/scheduler/scheduler'),
  // Work meant for the next frame runs at once, since the node environment draws no frames.
  onNextFrame: (work: () => void) => work(),
}));
jest.mock('@/platform/tabStorage/tabStorage', () => ({ getTabText: () => undefined, setTabText: () => {} }));
jest.mock('@/platform/pageAddress/pageAddress', () => ({
  ...jest.requireActual('@/platform/pageAddress/pageAddress'),
  isPageJustOpened: () => true,
}));
/**
 * The prefix matters: Jest lifts the mocks above this line and lets their factories name an outer
 * variable only when it begins with "mock".
 */
const mockTold: { readonly type: string }[] = [];
jest.mock('@/platform/hostingPage/hostingPage', () => ({
  postToHostingPage: (message: { readonly type: string }) => mockTold.push(message),
}));

const TRACK = '5eed06000000000000000001';

/** Collections are kept as plain records. */
const keep = (slice: object) =>
  Object.fromEntries(Object.entries(slice).map(([name, value]) => [name, value?.toObject?.() ?? value]));

it('counts the points of a track whose lessons the browser has kept since the last visit', async () => {
  const app = await startSignedInApp();
  try {
    await app.run(fetchAll());
    const { tracks, lessonsPrivate } = app.getState();
    // Taken before the sign-out, while the store is still full, to stand for what the browser kept
    // from the last visit.
    const payload = { tracks: keep(tracks), lessonsPrivate: keep(lessonsPrivate) };
    app.dispatch({ type: LOGOUT });
    await app.run(doLoginMobile('alex@example.org', 'practice-123'));
    app.dispatch({ type: REHYDRATE, payload });
    const urlLaunchParams = { integrationType: 'web-track-locked', integrationId: TRACK };
    const { parameters } = app.getState().appParams;
    app.dispatch({ type: SAVE_APP_PARAMS, payload: { ...parameters, urlLaunchParams } });

    const points = new Promise<void>((come) => {
      // Looks again at every store change, and is set up before the following starts so that no
      // change goes by unseen. Later calls of `come` do nothing.
      app.subscribe(() => mockTold.some(({ type }) => type === 'UPDATE_USER_POINTS') && come());
    });
    const stop = followForHostingPage(app);
    // Restored lessons alone are not enough: the records and the whole lists must come first, or a
    // result could be told that is counted over too little.
    expect(mockTold).toEqual([]);
    await app.run(fetchAll());
    await points;
    stop();
    expect(mockTold).toContainEqual({ type: 'UPDATE_USER_POINTS', raw: 70, min: 0, max: 120 });
    expect(mockTold).toContainEqual({ type: 'UPDATE_STATUS', status: 'incomplete' });
  } finally {
    await app.close();
  }
});

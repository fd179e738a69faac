/** @jest-environment node */
import { lastValueFrom } from 'rxjs';
import type { UserRecord } from '@/core/model/records/people';
import { FETCH_USER_PROFILE, LOGIN } from '@/core/store/actions/generalActionTypes';
import { RESTORE_PENDING } from '@/core/store/persistence/restorePending';
import { buildReducers } from '@/core/store/reducers';
import { initRequest } from '@/core/store/request/requestHelper';
import { resolve } from '@/core/store/request/suffixes';
import { configureStore } from '@/core/store/store';
import {
  sendUnsavedSettings,
  toggleEmailNotif,
  toggleNativeNotif,
  updateAnalytic,
  updateUserProfile,
} from './userSettings';

jest.mock('@/platform/keyValueStore/keyValueStore', () => ({
  deviceStorage: { getItem: async () => undefined },
}));

const OFF = { disabled: true };

/** A service that another device has told something meanwhile. */
const start = (known: Partial<UserRecord>, seen: Partial<UserRecord> = {}) => {
  // What the service holds, which may differ from what the app has seen. A PUT replaces whole
  // top-level keys, so a body with only half of notificationsSettings would lose the other half.
  let service = known;
  let status = 200;
  const sent: unknown[] = [];
  // Status 0 throws, as a lost line does. Any other status answers with the record, but only 200
  // lets a PUT change it and be noted in the sent list.
  global.fetch = jest.fn(async (_url, { method, body } = {}) => {
    if (!status) throw new Error('no line');
    if (status === 200 && method === 'PUT') {
      const changes = JSON.parse(String(body));
      sent.push(changes);
      service = { ...service, ...changes };
    }
    return new Response(JSON.stringify(service), { status });
  });
  initRequest(
    () => 'https://service',
    () => ({}) as never,
  );
  const store = configureStore()(buildReducers());
  // The app begins with the older view, put in the store as if an earlier fetch had brought it.
  store.dispatch({ type: resolve(FETCH_USER_PROFILE), payload: seen });
  const getUser = () => store.getState().userProfile;
  // Turns a rejection into a word that a test can compare. A change made without a line doesn't
  // end there, because updateUserProfile completes with null.
  const run = (change: ReturnType<typeof updateUserProfile>) =>
    lastValueFrom(store.dispatch(change)).catch(() => 'refused');
  return { sent, run, getUser, dispatch: store.dispatch, answer: (next: number) => (status = next) };
};

it('sends the switch that was pressed, with the other one as it stands at the service', async () => {
  // The app has seen no settings at all, so the switched-off notifications in the body can only
  // come from the fetch that runs before the PUT.
  const { sent, run, getUser } = start({ notificationsSettings: { notifications: OFF } });
  await run(toggleEmailNotif(getUser()));
  expect(sent).toEqual([{ notificationsSettings: { emails: OFF, notifications: OFF } }]);
  expect(getUser().notificationsSettings).toEqual({ emails: OFF, notifications: OFF });
});

it.each([
  ['nothing', null],
  ['an empty consent', {}],
])(
  'tells a service that has %s of the person that they said no, at once or after a time without a line',
  async (_, gdprTerms) => {
    const { sent, run } = start({ gdprTerms } as never);
    const refusal = { gdprTerms: { doesUserConsentTracking: false } };
    await run(updateAnalytic(false));
    expect(sent).toEqual([refusal]);
    // A second start brings its own store, service and sent list, so the first half of the test
    // leaves nothing behind.
    const later = start({ gdprTerms } as never);
    later.answer(0);
    await later.run(updateAnalytic(false));
    later.answer(200);
    await later.run(sendUnsavedSettings());
    expect(later.sent).toEqual([refusal]);
    expect(later.getUser()).toMatchObject(refusal);
  },
);

it('keeps what was changed without a line until it is sent, unless it was changed elsewhere', async () => {
  // Three values compete for the alias: the app saw "Old", the user picks "Mine", and the service
  // already has "Theirs". As "Old" is no longer what the service holds, "Mine" is dropped. Nobody
  // else touched the notifications, so that change is still sent.
  const { sent, run, getUser, answer } = start({ alias: 'Theirs' }, { alias: 'Old' });
  answer(0);
  await run(toggleNativeNotif(getUser()));
  await run(updateUserProfile({ alias: 'Mine' }));
  expect(getUser()).toMatchObject({ alias: 'Mine', notificationsSettings: { notifications: OFF } });
  answer(200);
  await run(sendUnsavedSettings());
  expect(getUser()).toMatchObject({ alias: 'Theirs', notificationsSettings: { notifications: OFF } });
  expect(sent).toEqual([{ notificationsSettings: { notifications: OFF } }]);
  expect(getUser().unsaved.size).toBe(0);
});

it('shows what the journal brings, from before a start or from another page', () => {
  const { getUser, dispatch } = start({}, { alias: 'Old', gdprTerms: { doesUserConsentTracking: true } });
  // Each entry keeps the value before the change and the one chosen. The key "tracking" stands for
  // the consent nested in gdprTerms.
  const records = { alias: { was: 'Old', is: 'New' }, tracking: { was: true, is: false } };
  const collections = [{ slice: 'userProfile', field: 'unsaved', records }];
  dispatch({ type: RESTORE_PENDING, collections });
  expect(getUser()).toMatchObject({ alias: 'New', gdprTerms: { doesUserConsentTracking: false } });
  // Whoever signs in again may first be asked for a code.
  dispatch({ type: resolve(LOGIN), payload: { MFATokenId: 'code' } });
  // A login answer that only asks for a code must not clear the two waiting changes.
  expect(getUser().unsaved.size).toBe(2);
});

it('takes back what the service refuses', async () => {
  const { run, getUser, answer } = start({}, { highContrastMode: false });
  // This setting is not in a shared key, so no fetch goes first and the 403 meets the PUT itself.
  answer(403);
  expect(await run(updateUserProfile({ highContrastMode: true }))).toBe('refused');
  expect(getUser().highContrastMode).toBe(false);
});

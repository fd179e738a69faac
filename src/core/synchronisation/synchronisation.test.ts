/*
 * Runs whole sending passes against a queue in memory and checks which ids go out, in what order,
 * and what is remembered between passes. The tests set which records wait, how they fail and what
 * they say; the mocked kinds look this up at each search and log each send. Pass counter and
 * refusals live in the tested module and carry over from test to test, so each test takes ids of
 * its own.
 */
import { EMPTY, lastValueFrom, type Observable, throwError } from 'rxjs';
import { makeState } from '@/core/model/testing/makers';
import { keepJournalInPage } from '@/core/store/persistence/journalKeeper';
import type { AppDispatch, GetState } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { hasWorkForLater, syncTempData } from './synchronisation';

/**
 * Jest lifts the mock factories above the imports and lets them use outer variables of the file
 * only if their names begin with mock.
 */
const mockSent: string[] = [];
const mockFailures = new Map<string, object>();
const mockPending = new Set<string>();
const mockRecords = new Map<string, unknown>();
const mockRead = jest.fn(() => EMPTY as Observable<never>);
const mockForget = jest.fn<unknown, [string]>();

jest.mock('@/platform/crashReporting/crashReporting', () => ({
  captureException: jest.fn(),
  captureMessage: jest.fn(),
}));
jest.mock('@/core/learner-api/profile/requests', () => ({
  fetchUser: () => () => {
    mockSent.push('profile');
    return jest.requireActual<typeof import('rxjs')>('rxjs').EMPTY;
  },
}));
jest.mock('./pendingSends', () => {
  const { defer, of, throwError } = jest.requireActual<typeof import('rxjs')>('rxjs');
  const send = (id: string) => () =>
    defer(() => {
      // Logged on subscription: a list is built whole before its first send, and a failure keeps
      // the later ones out of the log.
      mockSent.push(id);
      const failure = mockFailures.get(id);
      if (failure) return throwError(() => failure);
      mockPending.delete(id);
      return of({});
    });
  const find = (letter: string) => () =>
    [...mockPending]
      .filter((id) => id.startsWith(letter))
      .map((id) => {
        // Sending leaves its mark on some records: the next pass finds another object that says the same.
        const record = { text: mockRecords.get(id) };
        return { id, record, send: send(id), forget: mockForget(id) };
      });
  const kind = (letter: string) => ({ find: find(letter) });
  return { pendingKinds: [kind('a'), { ...kind('b'), readFirst: () => mockRead() }] };
});

const getState: GetState = () => makeState();
const dispatch = ((thunk: (send: AppDispatch, get: GetState) => unknown) =>
  thunk(dispatch, getState)) as AppDispatch;

const pass = async (): Promise<string> => {
  mockSent.length = 0;
  // A pass with nothing to send completes without a value, on which lastValueFrom would otherwise
  // reject.
  await lastValueFrom(dispatch(syncTempData()), { defaultValue: undefined });
  return mockSent.join(' ');
};

it('holds nobody up behind a record that is refused, and tries that one less and less', async () => {
  for (const id of ['a1', 'a2', 'a3', 'b1']) mockPending.add(id);
  mockFailures.set('a1', { status: 413 });
  mockFailures.set('a2', { status: 500 });

  const passes: string[] = [];
  for (let count = 0; count < 12; count += 1) passes.push(await pass());
  // a1 fails in passes 1, 3, 5 and 9, and its rest doubles: 1, 2, 4, 8. It is due in pass 2
  // already, but stands behind a2, whose failure ends that list. The profile follows in pass 4,
  // the first to end with nothing due.
  expect(passes).toEqual(['a1 b1', 'a2', 'a3 a1', 'a2 profile', 'a1', 'a2', '', '', 'a1', 'a2', '', '']);
  // Each of the two is reported once, however often it is refused.
  expect(captureException).toHaveBeenCalledTimes(2);

  // a1 would rest until pass 17, but once changed it no longer matches its refusal and goes in
  // pass 13.
  mockRecords.set('a1', 'changed');
  mockFailures.delete('a1');
  expect(await pass()).toBe('a1');
  expect([...mockPending]).toEqual(['a2']);
});

it('gives up what can never be taken, unless nobody may lose it', async () => {
  mockPending.clear();
  for (const id of ['a4', 'b4']) mockPending.add(id);
  for (const id of mockPending) mockFailures.set(id, { status: 404 });
  // With a 404, a record that has a forget is dropped; one without stays, as refused.
  mockForget.mockImplementation((id) => (id === 'a4' ? () => mockPending.delete(id) : undefined));
  await pass();
  expect([...mockPending]).toEqual(['b4']);
});

it('sends to a service whose list makes no sense, and keeps quiet without a line', async () => {
  mockPending.clear();
  mockPending.add('b5');
  // A line lost while reading holds b5 back and marks the profile as behind, hence the question
  // after b5 in the next pass.
  mockRead.mockReturnValueOnce(throwError(() => ({ isNetworkError: true })));
  expect(await pass()).toBe('');
  mockRead.mockReturnValueOnce(throwError(() => ({ isNetworkError: false })));
  expect(await pass()).toBe('b5 profile');
});

it('waits at the first record when the line is dead, and asks what the points are once all has arrived', async () => {
  mockPending.clear();
  for (const id of ['b2', 'b3']) mockPending.add(id);
  mockFailures.set('b2', { isNetworkError: true });
  jest.mocked(captureException).mockClear();

  expect(await pass()).toBe('b2');
  // A lost line leaves no refusal, so b2 doesn't rest and keeps its place before b3.
  expect(await pass()).toBe('b2');
  mockFailures.clear();
  expect(await pass()).toBe('b2 b3 profile');
  expect(captureException).not.toHaveBeenCalled();
});

it('promises to send later only what the service may take then', async () => {
  for (const [status, isPromised] of [
    [500, true],
    [404, false],
  ] as const) {
    const id = `a ${status}`;
    mockPending.clear();
    mockPending.add(id);
    mockFailures.set(id, { status });
    expect(dispatch(hasWorkForLater())).toBe(true);
    await pass();
    expect(dispatch(hasWorkForLater())).toBe(isPromised);
  }
  // The final refusal holds only for what the record said then.
  mockRecords.set('a 404', 'changed');
  expect(dispatch(hasWorkForLater())).toBe(true);
  keepJournalInPage();
  expect(dispatch(hasWorkForLater())).toBe(false);
});

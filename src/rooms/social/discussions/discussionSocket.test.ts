/*
 * Drives joining and leaving over a mock socket that records what is emitted and connects only
 * when told to. The memberships, the listeners and the mock's connection outlive a single test, so
 * the second test starts on the line that the first one opened.
 */
import { makeState } from '@/core/model/testing/makers';
import type { AppDispatch } from '@/core/store/types';
import { joinDiscussion, leaveDiscussion } from './discussionSocket';

const mockEmitted: string[] = [];
const mockMessages: object[] = [];
const mockListeners = new Map<string, () => void>();
const mockSocket = {
  connected: false,
  on: (event: string, listener: () => void) => mockListeners.set(event, listener),
  emit: (event: string, message: object, acknowledge?: (payload: readonly object[]) => void) => {
    mockEmitted.push(event);
    mockMessages.push(message);
    // Answers at once with an empty list, which keeps the promise that the first test awaits.
    acknowledge?.([]);
  },
};
jest.mock('@/core/store/sockets/sockets', () => ({ getDiscussionSocket: () => mockSocket }));

let state = makeState({ userProfile: { _id: 'alex', token: 'of alex' } });
/**
 * Runs thunks against the state of the moment and hands plain actions back without reducing them.
 */
const dispatch = ((action: unknown) =>
  typeof action === 'function' ? action(dispatch, () => state) : action) as AppDispatch;
/**
 * Empties the list while reading it, so each check sees only the events since the last one.
 */
const takeEmitted = () => mockEmitted.splice(0);

const connect = (): void => {
  mockSocket.connected = true;
  mockListeners.get('connect')?.();
};

it('enters a room with each connection, and stays in it until its last view is gone', async () => {
  const room = { _lessonId: 'L' };
  const joined = ['join-discussion', 'sync-discussions'];
  const answer = dispatch(joinDiscussion(room));
  expect(takeEmitted()).toEqual([]);
  connect();
  expect(takeEmitted()).toEqual(joined);
  await answer;

  dispatch(joinDiscussion(room));
  dispatch(leaveDiscussion(room));
  expect(takeEmitted()).toEqual([]);
  connect();
  expect(takeEmitted()).toEqual(joined);

  // The views go from 1 to 0: the room is forgotten, and the connection that follows has nothing
  // to enter.
  dispatch(leaveDiscussion(room));
  connect();
  expect(takeEmitted()).toEqual(['leave-discussion']);
  dispatch(joinDiscussion(room));
  expect(takeEmitted()).toEqual(joined);
});

it('leaves a room as the one who entered it, though nobody is signed in any more', () => {
  const room = { _receiverId: 'sam' };
  dispatch(joinDiscussion(room));
  // No current user matches 'alex' now, so the member noted on joining is sent.
  state = makeState();
  dispatch(leaveDiscussion(room));
  expect(mockMessages.at(-1)).toEqual({ ...room, _userId: 'alex', token: 'of alex' });
});

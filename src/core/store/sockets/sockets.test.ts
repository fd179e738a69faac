/*
 * Checks that both sockets stop knocking while the service is in trouble, and that they come back
 * differently: the class socket by its own timer once somebody listens for `updated`, the
 * discussion socket when a request succeeds again. Fake timers and a fake socket take the place of
 * time and network.
 */
import { noteOutcome } from '@/core/store/request/serviceTrouble';
import { getDiscussionSocket, getLearningSessionSocket } from './sockets';

/**
 * The `mock` prefix matters: Jest lifts `jest.mock` above the imports and refuses most outer names
 * in its factories unless they begin so.
 */
const mockMakeSocket = () => {
  const handlers = new Map<string, () => void>();
  return {
    onAny: () => {},
    on: (event: string, handler: () => void) => void handlers.set(event, handler),
    hasListeners: (event: string) => handlers.has(event),
    fail: () => handlers.get('connect_error')?.(),
    connect: jest.fn(),
    disconnect: jest.fn(),
  };
};
type MockSocket = ReturnType<typeof mockMakeSocket>;

jest.mock('socket.io-client', () => ({ io: () => mockMakeSocket() }));
jest.mock('./socketAddress', () => ({ getSocketBaseUrl: () => 'https://service' }));

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

it('leaves a service in trouble alone, but not where a class waits', () => {
  const ofClass = getLearningSessionSocket() as unknown as MockSocket;
  const ofDiscussion = getDiscussionSocket() as unknown as MockSocket;
  for (const status of [503, 503, 503]) noteOutcome({ status });
  for (const socket of [ofClass, ofDiscussion]) {
    socket.fail();
    expect(socket.disconnect).toHaveBeenCalledTimes(1);
  }
  // The class turns at 3000, 6000 and 9000 ms pass unused, as nobody listens for `updated` yet.
  jest.advanceTimersByTime(10_000);
  expect(ofClass.connect).not.toHaveBeenCalled();

  // Somebody enters the session in the middle of it.
  ofClass.on('updated', () => {});
  ofDiscussion.on('updated', () => {});
  jest.advanceTimersByTime(5000);
  // The turn at 12,000 ms connects; `take(1)` has ended the wait before the one at 15,000.
  expect(ofClass.connect).toHaveBeenCalledTimes(1);
  expect(ofDiscussion.connect).not.toHaveBeenCalled();

  noteOutcome({ status: 200 });
  expect(ofDiscussion.connect).toHaveBeenCalledTimes(1);
  expect(ofClass.connect).toHaveBeenCalledTimes(1);
});

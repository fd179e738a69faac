/*
 * Checks, with a fake socket and a fake clock, that ending a session leaves it only when the
 * service reports that same session as finished, and that the button is freed when no such answer
 * comes.
 */
import { act, renderHook } from '@testing-library/react';
import type { LessonSession } from '@/core/model/records/tracks';
import { COMMAND_PATIENCE } from './presenterCommands';
import { useSessionEnd } from './useSessionEnd';

/**
 * Jest lifts its mock calls above the imports and lets their factories use outer variables only if
 * their names start with "mock".
 */
const mockHandlers = new Set<(session: LessonSession) => void>();
const mockEmit = jest.fn();
jest.mock('@/core/store/sockets/sockets', () => ({
  getMemberLearningSessionSocket: () => ({
    on: (_event: string, handler: () => void) => mockHandlers.add(handler),
    off: (_event: string, handler: () => void) => mockHandlers.delete(handler),
    emit: mockEmit,
  }),
}));
jest.mock('@/core/store/hooks', () => ({ useAppDispatch: () => (thunk: () => unknown) => thunk() }));

const show = (presenterScreen: 'ranking' | 'finished', _id = 'S'): LessonSession => ({
  _id,
  _lessonId: 'L',
  statusData: { presenterScreen },
});
const receive = (session: LessonSession) =>
  act(() => {
    // The loop runs over a copy, since a handler may take itself off while it is called.
    for (const handle of [...mockHandlers]) handle(session);
  });

it('leaves a session once it has ended for everybody, and not when the command was lost', () => {
  jest.useFakeTimers();
  const leave = jest.fn();
  const { result } = renderHook(() => useSessionEnd(show('ranking'), leave));
  const press = () => act(() => result.current.end());

  press();
  receive(show('ranking'));
  receive(show('finished', 'another'));
  expect([result.current.isEnding, leave.mock.calls.length]).toEqual([true, 0]);
  // Once the patience has run out, nobody has left and no listener remains.
  act(() => jest.advanceTimersByTime(COMMAND_PATIENCE));
  expect([result.current.isEnding, leave.mock.calls.length, mockHandlers.size]).toEqual([false, 0, 0]);

  press();
  receive(show('finished'));
  expect([result.current.isEnding, leave.mock.calls.length]).toEqual([false, 1]);
  expect(mockEmit).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

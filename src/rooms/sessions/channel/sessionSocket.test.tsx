/*
 * Runs the socket hook in a real store with two fake sockets, one for learners and one for
 * presenters, and reads from a shared record what was sent on which. The story is one sequence:
 * join as a learner, receive the session, move to the presenters' line, reconnect, leave. Later
 * expectations rely on the record having been emptied by the earlier ones.
 */
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { thunk } from 'redux-thunk';
import { NEVER } from 'rxjs';
import { byId, makeState } from '@/core/model/testing/makers';
import { lessonSession } from '@/core/store/slices/lessonSession';
import type { AppState } from '@/core/store/state/AppState';
import { useInitSessionSocket } from './sessionSocket';

/**
 * Jest lifts its mocks above the imports and lets their factories use outer variables if the names
 * begin with `mock`.
 */
const mockSent: (readonly [room: string, event: string, message: unknown])[] = [];

const mockMakeSocket = (room: string) => {
  // One handler for each event: a second `on` replaces the first, and after `off` a received event
  // meets nobody.
  const handlers = new Map<string, (message?: unknown) => void>();
  return {
    connected: true,
    on: (event: string, handler: () => void) => handlers.set(event, handler),
    off: (event: string) => handlers.delete(event),
    emit: (event: string, message: unknown) => mockSent.push([room, event, message]),
    receive: (event: string, message?: unknown) => handlers.get(event)?.(message),
  };
};
const mockLearners = mockMakeSocket('learners');
const mockPresenters = mockMakeSocket('presenters');

jest.mock('@/core/store/sockets/sockets', () => ({
  // A function, so that the socket is looked up when the hook asks for it; when the factory runs,
  // the constant may not be set yet.
  getLearningSessionSocket: () => mockLearners,
  getMemberLearningSessionSocket: () => mockPresenters,
}));

const mockRefresh = jest.fn();
/**
 * This request neither answers nor ends, so sessions reach the store through the socket alone.
 */
const mockPending = NEVER;
jest.mock('@/core/learner-api/sessions/requests', () => ({
  ...jest.requireActual('@/core/learner-api/sessions/requests'),
  fetchLessonSessionsForLesson: (lessonId: string) => () => {
    mockRefresh(lessonId);
    return mockPending;
  },
}));

const initial = makeState({ userProfile: { _id: 'iris' }, appContextNatif: { appState: 'active' } });
/**
 * Just the session slice is reduced, the rest stays as in `initial`: user 'iris' in an active app.
 */
const reduce = (state: AppState = initial, action: { readonly type: string }): AppState => ({
  ...state,
  lessonSession: lessonSession(state.lessonSession, action),
});

it('follows a session, and changes the line once it turns out that the user presents it', () => {
  const store = createStore(reduce, applyMiddleware(thunk));
  const wrapper = ({ children }: { readonly children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const { result, unmount } = renderHook(() => useInitSessionSocket({ sessionId: 'S' }), { wrapper });
  const learner = { roomId: 'S', userId: 'iris' };
  // `splice(0)` returns the record and empties it, so the next expectation sees new messages only.
  expect(mockSent.splice(0)).toEqual([
    ['learners', 'join-lesson-session', learner],
    ['learners', 'fetch-lesson-session', { sessionId: 'S' }],
  ]);
  expect(result.current.isLoading).toBe(true);

  // The user is among the presenters here, which is what makes the hook change lines.
  const session = { _id: 'S', _lessonId: 'L', presenters: ['iris'] };
  act(() => mockLearners.receive('updated', session));
  expect(store.getState().lessonSession.lessonSessions).toEqual(byId(session));
  expect(result.current.isLoading).toBe(false);
  expect(mockSent.splice(0)).toEqual([
    ['learners', 'leave-lesson-session', learner],
    ['presenters', 'join-lesson-session', 'S'],
  ]);

  // Their line tells nothing of what has happened before.
  mockPresenters.receive('connect');
  // Counts the refreshes so far, those of the change of line and of the connection together.
  expect(mockRefresh.mock.calls).toEqual([['L'], ['L']]);
  unmount();
  // After unmounting, a connection must not join again: the record ends with the leaving.
  mockPresenters.receive('connect');
  expect(mockSent).toEqual([
    ['presenters', 'join-lesson-session', 'S'],
    ['presenters', 'leave-lesson-session', 'S'],
  ]);
});

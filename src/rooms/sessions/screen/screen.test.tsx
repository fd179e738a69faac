/*
 * Checks four things that the session screens rest on: registering for a session, the choice of
 * people to add, the path drawn for a stroke, and the fitting of strokes to a smaller sheet. The
 * registration hook runs in a real store with thunks, while focus, navigation and the request are
 * mocked; each case sets the mocked answers before it renders the hook. The other three are plain
 * functions, called directly with small inputs.
 */
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { thunk } from 'redux-thunk';
import { of, throwError } from 'rxjs';
import { getToasts, removeToast } from '@/design-system/toasts/toasts';
import { fitStrokes, PEN, toPath } from './signature/strokes';
import { useSessionRegistration } from './useSessionRegistration';
import { filterCandidates } from './waiting/SessionRegistrationAddUserButton';

/**
 * Jest lifts the mock factories above the imports, and accepts outside variables in them whose
 * names begin with `mock`.
 */
let mockAnswer: unknown;
let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => mockIsFocused }));
const mockGoBack = jest.fn();
// Wrapped in a function, because the factory can run before `mockGoBack` has its value.
jest.mock('@/common/navigation/navigationService', () => ({ goBack: () => mockGoBack() }));
jest.mock('@/core/learner-api/sessions/requests', () => ({
  registerLessonSessionUser: () => () => mockAnswer,
}));
jest.mock('@/common/page/choosers/SelectionModalOrSheet', () => ({}));

const fail = (status: number) => throwError(() => ({ status, isNetworkError: false, message: '' }));

it.each([
  ['the service answers', of({ status: 200, body: {} }), true, false, false],
  ['the service knows the user already', fail(409), true, false, false],
  ['the service refuses', fail(403), true, true, true],
  ['the service refuses, and the user is elsewhere', fail(403), false, true, false],
])('registers for a session: %s', (_what, answer, isShown, isWaiting, isSentOut) => {
  jest.useFakeTimers();
  mockIsFocused = isShown;
  mockGoBack.mockClear();
  mockAnswer = answer;
  const store = createStore(() => ({}), applyMiddleware(thunk));
  const wrapper = ({ children }: { readonly children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const { result } = renderHook(() => useSessionRegistration({ sessionId: 'S', isNeeded: true }), {
    wrapper,
  });
  // The hook waits for both the answer and a timer of 625 ms, so 700 ms ends the wait after a
  // success. A failure doesn't wait for the timer.
  act(() => {
    jest.advanceTimersByTime(700);
  });
  expect(result.current).toBe(isWaiting);
  // A refusal sends out and shows a toast while the screen has focus. Elsewhere neither happens,
  // and the hook still reports that it is waiting.
  expect(mockGoBack.mock.calls.length > 0).toBe(isSentOut);
  expect(getToasts().length > 0).toBe(isSentOut);
  // Toasts outlive the rendered hook, and one left here would count in the next case.
  for (const { id } of getToasts()) removeToast(id);
});

it('offers to add people who are not in the session yet', () => {
  const session = {
    _id: 'S',
    _lessonId: 'L',
    presenters: ['iris'],
    registrationData: [{ _id: 'mia', _userId: 'mia' }],
  };
  const people = ['iris', 'mia', 'omar', 'leo'].map((_id) => ({ _id, _userId: _id, alias: `${_id} X` }));
  const find = (search: string) => filterCandidates(people, session, search).map(({ id }) => id);
  // A blank search filters nobody by name: iris is missing as a presenter and mia as somebody
  // registered.
  expect(find('  ')).toEqual(['omar', 'leo']);
  expect(find('OMAR ')).toEqual(['omar']);
});

it('draws a touch as a dot and a stroke to its last point', () => {
  expect(toPath([[3, 4]])).toBe('M3 4l0.1 0');
  expect(
    toPath([
      [0, 0],
      [10, 0],
      [10, 10],
    ]),
  ).toMatch(/^M0 0.*L10 10$/);
});

it('keeps a whole signature on a sheet that becomes smaller, and leaves it alone on a larger one', () => {
  const strokes = [
    [
      [0, 0],
      [600, 100],
    ],
  ] as const;
  // `toBe` asks for the very same array: nothing is copied when the sheet is large enough or has
  // no size.
  expect(fitStrokes(strokes, 700, 210)).toBe(strokes);
  expect(fitStrokes(strokes, 0, 0)).toBe(strokes);
  // The width less the pen is 300, and 300 / 600 gives a scale of 0.5, so [600, 100] becomes [300,
  // 50]. The height would allow more than 1, and the smaller scale counts.
  const [stroke] = fitStrokes(strokes, 300 + PEN, 210);
  expect(stroke?.[1]).toEqual([300, 50]);
});

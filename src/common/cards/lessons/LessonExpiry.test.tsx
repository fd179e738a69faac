/*
 * Renders LessonExpiry against a small store whose only input is the number of days gone by, and
 * reads the text after each step.
 */
import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { makeLesson, makeState } from '@/core/model/testing/makers';
import { LessonExpiry } from './LessonExpiry';

const DAY = 86_400_000;

it('counts the days on while the app stays open, until there are none', () => {
  const start = Date.now();
  const stateAfter = (days: number) => makeState({ appEvents: { now: start + days * DAY } });
  // Ignores the former state and builds a new one from the action. Redux's own first action has no
  // days, so the store starts at 0.
  const store = createStore((_state, { days = 0 }: { type: string; days?: number }) => stateAfter(days));
  const unpublish = { at: new Date(start + 20 * DAY).toISOString() };
  const { container } = render(
    <Provider store={store}>
      <LessonExpiry lesson={makeLesson({ scheduledActions: { unpublish } })} />
    </Provider>,
  );
  const readAfter = (days: number): string | null => {
    // Lets React finish the new render before the text is read.
    act(() => {
      store.dispatch({ type: 'later', days });
    });
    return container.textContent;
  };
  expect(readAfter(0)).toMatch(/20/);
  // 20 days minus the 5 gone by leaves 15; on day 21 the date has passed and nothing is drawn.
  expect(readAfter(5)).toMatch(/15/);
  expect(readAfter(21)).toBe('');
});

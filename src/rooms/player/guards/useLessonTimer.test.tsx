/*
 * Checks that the hook and isMinimumTimeLeft agree through the store. Each case opens a record,
 * may store time already counted, mounts the hook once and reads the store straight afterwards, so
 * it sees what the hook saves on mounting and not its ticks.
 */
import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { isMinimumTimeLeft } from '@/core/model/progress/recordSelectors';
import type { LessonActive } from '@/core/model/records/progress';
import { makeLesson, makeRecord } from '@/core/model/testing/makers';
import { buildReducers } from '@/core/store/reducers';
import { configureStore } from '@/core/store/store';
import { useLessonTimer } from './useLessonTimer';

const lesson = makeLesson({ timeManagement: { hasMinimumTimeToFinish: true, duration: 120_000 } });

const open = (record: LessonActive, counted: number) => {
  const store = configureStore()(buildReducers());
  store.dispatch({ type: 'CREATE_ACTIVE_LESSON', payload: record, timestamp: 1 });
  if (counted)
    store.dispatch({ type: 'SAVE_TOTAL_TIME_SPENT', payload: { cid: record.clientId, timeSpent: counted } });
  const wrapper = ({ children }: { readonly children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  renderHook(() => useLessonTimer(lesson, record), { wrapper });
  return isMinimumTimeLeft(store.getState(), record, lesson);
};

// The lesson asks for 120,000. In the last case the record knows 130,000 but the store has 30,000,
// so the hook saves 131,000 at once and nothing is left to wait for.
it.each([
  ['begins at once', 0, 0, true],
  ['goes on where it stopped', 30_000, 0, true],
  ['does not hold up whoever spent the rest on another device', 30_000, 130_000, false],
])('the minimum time %s', (_name, counted, timeSpent, isLeft) => {
  expect(open(makeRecord({ timeSpent }), counted)).toBe(isLeft);
});

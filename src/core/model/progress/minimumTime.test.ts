/*
 * Checks when the minimum time still holds an attempt up, from the time counted on the device, the
 * record's own fields and a lesson of 120,000 ms.
 */
import { Map } from 'immutable';
import { makeLesson, makeRecord, makeState } from '../testing/makers';
import { isMinimumTimeLeft } from './recordSelectors';

const lesson = makeLesson({ timeManagement: { hasMinimumTimeToFinish: true, duration: 120_000 } });

// Each row gives the time counted here by client id, the record's fields and the expected answer.
// Exactly 120,000 is enough, as only less counts as short.
it.each([
  ['counted here, too short', { record: 30_000 }, {}, true],
  ['counted here, long enough', { record: 120_000 }, {}, false],
  ['begun on another device', {}, {}, true],
  ['spent on another device', {}, { timeSpent: 130_000 }, false],
  ['finished', {}, { achieved: 100 }, false],
  ['counted here, finished elsewhere', { record: 30_000 }, { achieved: 100 }, false],
  ['in a session, whose time is not counted', {}, { _lessonSessionId: 'session' }, false],
])('the minimum time holds an attempt up: %s', (_name, counted, fields, isLeft) => {
  const state = makeState({ lessonsActive: { timeSpentByCid: Map(Object.entries(counted)) } });
  expect(isMinimumTimeLeft(state, makeRecord(fields), lesson)).toBe(isLeft);
});

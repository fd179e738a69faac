/*
 * Runs one table of modes, conditions, progress records and integration types through the rules
 * that decide whether a lesson is visible and whether it is activated. Each row sets both the
 * visibility and the activation fields of a lesson to the same values, so both rules must give the
 * same answer. Live lessons have a check of their own at the end.
 */
import { Map } from 'immutable';
import type { LessonActive } from '../records/progress';
import { makeLesson, makeRecord } from '../testing/makers';
import { isLessonActivated, isLessonVisible, isLessonVisibleForLive } from './access';
import type { DecoratedLesson } from './types';

/**
 * The condition names the lesson 'first', the same id under which withRecord files its record;
 * with different ids the rows about completion would find no progress.
 */
const needed = { completion: { capsules: [{ _id: 'first' }] } };
const withRecord = (fields: Partial<LessonActive>) =>
  Map([['first', makeRecord({ _lessonId: 'first', ...fields })]]);

type Case = readonly [
  what: string,
  mode: DecoratedLesson['visibilityMode'],
  condition: DecoratedLesson['visibilityCondition'],
  records: Map<string, LessonActive> | undefined,
  integrationType: string | undefined,
  isOpen: boolean,
];

/**
 * Completion opens at achieved 100 or with an earlier success counted in nbLessonSuccess, while
 * success also needs stats.success. The dates lie so far off, 2001 and 2999, that the real clock
 * can be used.
 */
const cases: readonly Case[] = [
  ['no mode', undefined, undefined, undefined, undefined, true],
  ['code without a record', 'code', undefined, undefined, undefined, false],
  ['code with a record', 'code', undefined, Map([['lesson', makeRecord()]]), undefined, true],
  ['code in a preview', 'code', undefined, undefined, 'preview', true],
  ['lms in the app', 'lms', undefined, undefined, undefined, false],
  ['lms in a packaged course', 'lms', undefined, undefined, 'sco', true],
  ['nothing to complete', 'completion', undefined, undefined, undefined, true],
  ['completion not begun', 'completion', needed, undefined, undefined, false],
  ['completion reached', 'completion', needed, withRecord({ achieved: 100 }), undefined, true],
  [
    'completed before this attempt',
    'completion',
    needed,
    withRecord({ nbLessonSuccess: 1 }),
    undefined,
    true,
  ],
  ['done without success', 'success', needed, withRecord({ achieved: 100 }), undefined, false],
  [
    'done with success',
    'success',
    needed,
    withRecord({ achieved: 100, stats: { success: true } }),
    undefined,
    true,
  ],
  ['a date to come', 'date', { startDate: '2999-01-01' }, undefined, undefined, false],
  ['a date reached', 'date', { startDate: '2001-01-01' }, undefined, undefined, true],
  ['live', 'live', undefined, undefined, undefined, false],
];

it.each(cases)('%s', (_what, mode, condition, records, integrationType, isOpen) => {
  const lesson = makeLesson({
    visibilityMode: mode,
    visibilityCondition: condition,
    activationMode: mode,
    activationCondition: condition,
  });
  expect(isLessonVisible(lesson, records, integrationType)).toBe(isOpen);
  expect(isLessonActivated(lesson, records, integrationType)).toBe(isOpen);
});

it('shows live lessons where live sessions are made', () => {
  // The counterpart of the 'live' row above, where the same mode keeps the lesson hidden from the
  // ordinary check.
  expect(isLessonVisibleForLive(makeLesson({ visibilityMode: 'live' }))).toBe(true);
});

/*
 * Feeds package reports to trackPackage through a fake store and checks the record that comes out.
 * The track helper does the plumbing: it builds one active lesson, runs thunks itself and catches
 * the payload of a plain action. Tables cover scores and endings, while single cases cover
 * answered rows, finished attempts and reports that change nothing. The last case skips the store
 * and calls updateScormContent directly.
 */
import { Map } from 'immutable';
import { isScormCompleted, isScormSuccess } from '@/core/model/progress/scorm';
import type { LessonActive, ScormTracking } from '@/core/model/records/progress';
import { makeChapter, makeRecord, makeState } from '@/core/model/testing/makers';
import type { AppAction, AppDispatch } from '@/core/store/types';
import { type PackageReports, trackPackage, updateScormContent } from './scormTracking';

const chapter = makeChapter({ _id: 'page', type: 'scorm-offline' });

/** The record that a package's reports lead to; nothing when they change none. */
const track = (
  reports: PackageReports,
  known?: Partial<ScormTracking>,
  fields: Partial<LessonActive> = {},
) => {
  // Without known values the record has no tracking, so the code has to create the one for this
  // page.
  const record = makeRecord({ ...fields, scormTrackings: known && [{ _chapterId: 'page', ...known }] });
  const state = makeState({ lessonsActive: { lessonsActive: Map({ lesson: record }) } });
  const changes: LessonActive[] = [];
  // Thunks get this same dispatch and a state that stays fixed, so a write is collected here but
  // never read back by a later step.
  const dispatch = ((action: AppAction | ((...args: readonly unknown[]) => unknown)) =>
    typeof action === 'function'
      ? action(dispatch, () => state)
      : changes.push(action.payload)) as unknown as AppDispatch;
  dispatch(trackPackage(record, 'page', reports));
  // Stays undefined when no plain action arrived, which is how the cases below recognise that
  // nothing was written.
  return changes[0];
};

// 45 of 50 gives (45 - 0) / (50 - 0) = 0.9, and 80 without a maximum is divided by 100. A scaled
// 0.7 is returned before 7 of 9 is looked at, and 120 of 100 makes 1.2, which is cut to 1.
it.each<[string, PackageReports, number | undefined]>([
  ['80 of nothing named', { 'cmi.core.score.raw': '80' }, 0.8],
  ['45 of 50', { 'cmi.core.score.raw': '45', 'cmi.core.score.max': '50' }, 0.9],
  [
    'a share goes before points',
    { 'cmi.score.scaled': '0.7', 'cmi.score.raw': '7', 'cmi.score.max': '9' },
    0.7,
  ],
  ['more than all', { 'cmi.score.raw': '120', 'cmi.score.max': '100' }, 1],
  ['less than nothing', { 'cmi.score.scaled': '-1' }, 0],
  ['no number', { 'cmi.core.score.raw': '' }, undefined],
])('hands scores over from 0 to 1: %s', (_case, reports, scaled) => {
  // No number means no score object at all, which differs from a score of 0.
  const score = scaled === undefined ? undefined : { min: 0, max: 1, scaled };
  expect(track(reports)?.scormTrackings?.[0]?.score).toEqual(score);
});

/**
 * The older field answers for both completion and verdict, so one word here sets the two.
 */
const oldState = (state: string) => ({ 'cmi.core.lesson_status': state });

// The third column is the share already known, the fourth the one expected. A pass keeps 0.6 but
// turns 0 into 1, and a failure turns 1 into 0, since those two contradict the new verdict.
it.each<[string, PackageReports, number | undefined, number | undefined]>([
  ['passed', oldState('passed'), undefined, 1],
  ['completed', { 'cmi.completion_status': 'completed' }, undefined, 1],
  ['still open', oldState('incomplete'), undefined, undefined],
  [
    'completed and failed',
    { 'cmi.completion_status': 'completed', 'cmi.success_status': 'failed' },
    undefined,
    0,
  ],
  ['passed with the score of an earlier sitting', oldState('passed'), 0.6, 0.6],
  ['passed after a failure', oldState('passed'), 0, 1],
  ['failed after a success', oldState('failed'), 1, 0],
])('counts an end without a score as a full one, or as none: %s', (_case, reports, known, scaled) => {
  const changed = track(
    reports,
    known === undefined ? undefined : { score: { min: 0, max: 1, scaled: known } },
  );
  expect(changed?.scormTrackings?.[0]?.score?.scaled).toBe(scaled);
});

it('knows the end of a course in both versions, and does not take it back', () => {
  const older = track({ 'cmi.core.lesson_status': 'passed' });
  const newer = track({ 'cmi.completion_status': 'completed', 'cmi.success_status': 'unknown' });
  for (const record of [older, newer])
    expect([isScormCompleted(chapter, record), isScormSuccess(chapter, record)]).toEqual([true, true]);
  // An open state does not replace a known end, and it brings no verdict or score either. Nothing
  // differs, so nothing is dispatched.
  expect(track({ 'cmi.core.lesson_status': 'incomplete' }, { completion: 'completed' })).toBeUndefined();
});

it('keeps what was answered inside the course, row by row', () => {
  // Row 1 comes first and is accepted because one row is known already. Row 9 lies beyond the
  // known and newly read rows, so it is dropped instead of leaving a gap in the list.
  const reports = {
    'cmi.interactions.1.id': 'second',
    'cmi.interactions.1.correct_responses.0.pattern': 'b',
    'cmi.interactions.0.result': 'correct',
    'cmi.interactions.9.id': 'out of line',
  };
  expect(track(reports, { interactions: [{ id: 'first' }] })?.scormTrackings?.[0]?.interactions).toEqual([
    { id: 'first', result: 'correct' },
    { id: 'second', correct_responses: [{ pattern: 'b' }] },
  ]);
});

it('keeps what is known of an objective, and the time of all sittings', () => {
  // The new share is put into the known score object, so the maximum beside it survives.
  const reports = { 'cmi.objectives.0.score.scaled': '0.5', 'cmi.total_time': 'PT1H' };
  const known = { objectives: [{ id: 'a', score: { max: '1' } }] };
  expect(track(reports, known)?.scormTrackings?.[0]).toMatchObject({
    objectives: [{ id: 'a', score: { max: '1', scaled: '0.5' } }],
    total_time: 'PT1H',
  });
});

it('leaves a finished attempt as it is', () => {
  // An achieved value of 100 ends trackPackage before the reports are read.
  expect(track({ 'cmi.core.score.raw': '80' }, undefined, { achieved: 100 })).toBeUndefined();
});

it('keeps the packages of several pages apart', () => {
  const first = updateScormContent(makeRecord(), 'page', 'score.scaled', 0.8);
  // Builds on the returned record, because updateScormContent copies and leaves its input
  // unchanged.
  const second = updateScormContent(first, 'other', 'completion', 'completed');
  expect(second.scormTrackings).toEqual([
    { _chapterId: 'page', score: { scaled: 0.8 } },
    { _chapterId: 'other', completion: 'completed' },
  ]);
});

import { updateActiveLesson } from '@/core/learner-api/progress/actions';
import { getCurrentLessonActive } from '@/core/model/progress/recordSelectors';
import type { Id } from '@/core/model/records/common';
import type { LessonActive, ScormTracking } from '@/core/model/records/progress';
import type { Thunk } from '@/core/store/types';

type ScoreField = keyof NonNullable<ScormTracking['score']>;
export type ScormPath = Exclude<keyof ScormTracking, '_chapterId' | 'score'> | `score.${ScoreField}`;

const createScormTracking = (_chapterId: Id): ScormTracking => ({ _chapterId });

/** Lists grow, everything else is replaced. */
const appendOrReplace = (known: unknown, value: unknown): unknown =>
  Array.isArray(known) ? [...known, value] : value;

const write = (tracking: ScormTracking, path: ScormPath, value: unknown): ScormTracking => {
  if (path.startsWith('score.')) {
    return { ...tracking, score: { ...tracking.score, [path.slice('score.'.length)]: value } };
  }
  const field = path as keyof ScormTracking;
  return { ...tracking, [field]: appendOrReplace(tracking[field], value) };
};

/** The record with what a packaged course has reported. */
export const updateScormContent = (
  record: LessonActive,
  pageId: Id,
  path: ScormPath,
  value: unknown,
): LessonActive => {
  const trackings = record.scormTrackings ?? [];
  const known = trackings.find(({ _chapterId }) => _chapterId === pageId);
  const changed = write(known ?? createScormTracking(pageId), path, value);
  return {
    ...record,
    scormTrackings: known
      ? trackings.map((tracking) => (tracking === known ? changed : tracking))
      : [...trackings, changed],
  };
};

// What packages call their values, in both versions of the standard.

const STATUS = 'cmi.core.lesson_status';
const PATHS: Readonly<Record<string, ScormPath>> = {
  'cmi.core.score.raw': 'score.scaled',
  'cmi.core.score.min': 'score.min',
  'cmi.core.score.max': 'score.max',
  'cmi.core.lesson_location': 'lesson_location',
  [STATUS]: 'completion',
  'cmi.core.session_time': 'session_time',
  'cmi.score.raw': 'score.raw',
  'cmi.score.scaled': 'score.scaled',
  'cmi.score.min': 'score.min',
  'cmi.score.max': 'score.max',
  'cmi.location': 'lesson_location',
  'cmi.progress_measure': 'progression',
  'cmi.completion_status': 'completion',
  'cmi.success_status': 'success',
  'cmi.session_time': 'session_time',
  'cmi.suspend_data': 'suspend_data',
  'cmi.interactions': 'interactions',
};
const NUMBERS: ReadonlySet<string> = new Set([
  'score.scaled',
  'score.raw',
  'score.min',
  'score.max',
  'progression',
]);
const VERDICTS: ReadonlySet<unknown> = new Set(['passed', 'failed']);

const read = (path: ScormPath, value: unknown): unknown => {
  if (!NUMBERS.has(path)) return value;
  const number = Number(value);
  return value === '' || Number.isNaN(number) ? undefined : number;
};

/** Writes the values that a package sets into the learner's record. Unknown names are the package's own business. */
export const trackScormValues =
  (record: LessonActive, pageId: Id, values: Readonly<Record<string, unknown>>): Thunk =>
  (dispatch) => {
    const current = dispatch(getCurrentLessonActive(record));
    if (!current) return;
    const changed = Object.entries(values).reduce((reached, [name, value]) => {
      const path = Object.hasOwn(PATHS, name) ? PATHS[name] : undefined;
      const content = path && read(path, value);
      if (!path || content === undefined) return reached;
      const written = updateScormContent(reached, pageId, path, content);
      // The older standard says in one word whether it is done and how.
      return name === STATUS && VERDICTS.has(value)
        ? updateScormContent(written, pageId, 'success', value)
        : written;
    }, current);
    if (changed !== current) dispatch(updateActiveLesson(changed));
  };

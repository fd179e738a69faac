import { updateActiveLesson } from '@/core/learner-api/progress/actions';
import { getCurrentLessonActive } from '@/core/model/progress/recordSelectors';
import type { Id } from '@/core/model/records/common';
import type { LessonActive, ScormTracking } from '@/core/model/records/progress';
import type { Thunk } from '@/core/store/types';

type ScoreField = keyof NonNullable<ScormTracking['score']>;
type ScormPath = Exclude<keyof ScormTracking, '_chapterId' | 'score'> | `score.${ScoreField}`;

const createScormTracking = (_chapterId: Id): ScormTracking => ({ _chapterId });

/** A single value joins the list that is known; a whole list takes its place, as every other value does. */
const appendOrReplace = (known: unknown, value: unknown): unknown =>
  Array.isArray(known) && !Array.isArray(value) ? [...known, value] : value;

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

// What packages report, by the names of both versions of their standard.

/** Everything that a package has said since it was opened. */
export type PackageReports = Readonly<Record<string, string>>;

const TEXTS: readonly (readonly [ScormPath, readonly string[]])[] = [
  ['lesson_location', ['cmi.location', 'cmi.core.lesson_location']],
  ['suspend_data', ['cmi.suspend_data']],
  ['session_time', ['cmi.session_time', 'cmi.core.session_time']],
  ['total_time', ['cmi.total_time']],
];
const VERDICTS: ReadonlySet<string | undefined> = new Set(['passed', 'failed']);
const ENDS: ReadonlySet<string | undefined> = new Set(['completed', 'passed', 'failed']);

const readNumber = (text: string | undefined): number | undefined => {
  const number = text?.trim() ? Number(text) : Number.NaN;
  return Number.isFinite(number) ? number : undefined;
};

const limitToOne = (share: number): number => Math.min(1, Math.max(0, share));

/** From 0 to 1, whatever the package counts in. One that names no maximum counts up to 100. */
const getReportedScore = (reports: PackageReports): number | undefined => {
  const scaled = readNumber(reports['cmi.score.scaled']);
  if (scaled !== undefined) return limitToOne(scaled);
  const read = (field: string) =>
    readNumber(reports[`cmi.score.${field}`] ?? reports[`cmi.core.score.${field}`]);
  const raw = read('raw');
  if (raw === undefined) return undefined;
  const min = read('min') ?? 0;
  const max = read('max') || 100;
  if (max <= min) return raw >= max ? 1 : 0;
  return limitToOne((raw - min) / (max - min));
};

/**
 * Most packages that are read to their end report no score: their success is a full one, and their failure none. Nobody
 * passes with nothing or fails with everything, so such a score is of an earlier attempt.
 */
const getScore = (
  reports: PackageReports,
  known: number | undefined,
  state: string | undefined,
  verdict: string | undefined,
): number | undefined => {
  const reported = getReportedScore(reports);
  if (reported !== undefined) return reported;
  if (verdict === 'passed') return known || 1;
  if (verdict === 'failed') return known === 1 ? 0 : (known ?? 0);
  return state === 'completed' ? (known ?? 1) : undefined;
};

type Tree = { [name: string]: Tree | string | undefined };

const putInto = (tree: Tree, [name = '', ...rest]: readonly string[], value: string): Tree => {
  const inner = tree[name];
  return {
    ...tree,
    [name]: rest.length ? putInto(typeof inner === 'object' ? inner : {}, rest, value) : value,
  };
};

/** Counted rows become lists: `{ 0: { pattern } }` is `[{ pattern }]`. */
const toLists = (value: Tree | string | undefined): unknown => {
  if (typeof value !== 'object') return value;
  const entries = Object.entries(value).map(([name, inner]) => [name, toLists(inner)] as const);
  return entries.length && entries.every(([name]) => /^\d+$/.test(name))
    ? entries.map(([, inner]) => inner)
    : Object.fromEntries(entries);
};

const ROW = /^cmi\.(interactions|objectives)\.(\d+)\.([\w.]+)$/;

/** What the learner answered or reached inside the package: known rows with what was said about them since. */
const getRows = (
  list: 'interactions' | 'objectives',
  reports: PackageReports,
  known: readonly unknown[] = [],
): readonly unknown[] | undefined => {
  const rows = new Map<number, Tree>();
  for (const [name, value] of Object.entries(reports)) {
    const [, owner, row, field] = ROW.exec(name) ?? [];
    if (owner !== list || !row || !field || Number(row) > known.length + rows.size) continue;
    const earlier = rows.get(Number(row)) ?? (known[Number(row)] as Tree | undefined) ?? {};
    rows.set(Number(row), putInto(earlier, field.split('.'), value));
  }
  if (!rows.size) return undefined;
  const all = [...known];
  for (const [row, fields] of rows) all[row] = toLists(fields);
  return all;
};

/** What the reports come to, as the record keeps it. What ended once stays so: some packages begin anew each time. */
const readReports = (
  reports: PackageReports,
  known: Partial<ScormTracking>,
): readonly (readonly [ScormPath, unknown])[] => {
  const state = reports['cmi.completion_status'] ?? reports['cmi.core.lesson_status'];
  const verdict = reports['cmi.success_status'] ?? reports['cmi.core.lesson_status'];
  const score = getScore(reports, known.score?.scaled, state, verdict);
  const fields: readonly (readonly [ScormPath, unknown])[] = [
    ...TEXTS.map(([path, names]) => [path, names.map((name) => reports[name]).find(Boolean)] as const),
    ['completion', ENDS.has(known.completion) && !ENDS.has(state) ? undefined : state],
    ['success', VERDICTS.has(verdict) || reports['cmi.success_status'] ? verdict : undefined],
    ['progression', readNumber(reports['cmi.progress_measure'])],
    ...(score === undefined
      ? []
      : ([
          ['score.min', 0],
          ['score.max', 1],
          ['score.scaled', score],
        ] as const)),
    ['interactions', getRows('interactions', reports, known.interactions)],
    ['objectives', getRows('objectives', reports, known.objectives)],
  ];
  return fields.filter(([, value]) => value !== undefined);
};

const isSame = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other);

/** Writes what a package has reported into the learner's record, if that still takes changes. */
export const trackPackage =
  (record: LessonActive | null | undefined, pageId: Id, reports: PackageReports): Thunk =>
  (dispatch) => {
    const current = dispatch(getCurrentLessonActive(record));
    if (!current || current.achieved === 100) return;
    const find = ({ scormTrackings }: LessonActive) =>
      scormTrackings?.find(({ _chapterId }) => _chapterId === pageId);
    const known = find(current);
    const changed = readReports(reports, known ?? {}).reduce(
      (reached, [path, value]) => updateScormContent(reached, pageId, path, value),
      current,
    );
    if (!isSame(find(changed), known)) dispatch(updateActiveLesson(changed));
  };

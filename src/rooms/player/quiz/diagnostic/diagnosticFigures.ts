/*
 * Turns a learner's picked choices into the numbers the diagnostic screens show: graph shares from
 * 0 to 1 per axis, and whole percentages per theme. Both divide the points from diagnosticPoints
 * by the same maxima. The functions for a list of quizzes call the single-quiz ones and join their
 * results. The analysis functions then sort the themes and choose a text for each.
 */
import type { Id } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import type { Quizz } from '@/core/model/records/questions';
import { memo } from '@/helpers/memo';
import { getDiagnosticMaximaGraph, getPickedWorths, getPoints } from './diagnosticPoints';

type MaybeRecord = LessonActive | undefined;
export type Theme = NonNullable<NonNullable<Quizz['diagnostic']>['themes']>[number];

/** One outline of the graph: for each theme (x) the share of its points that was reached (y). */
export interface GraphSeries {
  readonly axeId: Id;
  readonly axeData: readonly { readonly x: Id; readonly y: number }[];
}
type Percentages = Readonly<Record<Id, number>>;

/**
 * A missing or zero maximum gives 0, where a division would give NaN or Infinity.
 */
const getRatio = (points: number, maximum: number | undefined): number => (maximum ? points / maximum : 0);

export const getDiagnosticGraphData = memo((quizz: Quizz, record: MaybeRecord): readonly GraphSeries[] => {
  const maxima = getDiagnosticMaximaGraph(quizz, record);
  return [...getPoints(quizz, record)].map(([axeId, row]) => ({
    axeId,
    axeData: [...row].map(([x, points]) => ({ x, y: getRatio(points, maxima.get(x)) })),
  }));
});

/** Only of the themes that the learner's choices speak about. */
export const computePointRatio = memo((quizz: Quizz, record: MaybeRecord): Percentages => {
  const maxima = getDiagnosticMaximaGraph(quizz, record);
  // Sums run across the axes, while the maximum is that of one axis. A choice worth 3 on each of
  // two axes gives 6 of 3, so 200: callers have to cap the value themselves.
  const sums = new Map<Id, number>();
  for (const { themeId, points } of getPickedWorths(quizz, record))
    sums.set(themeId, (sums.get(themeId) ?? 0) + points);
  return Object.fromEntries(
    [...sums].map(([themeId, points]) => [themeId, Math.round(100 * getRatio(points, maxima.get(themeId)))]),
  );
});

/**
 * One shared array, so that a quiz without themes gives the same reference on each call.
 */
const NO_THEMES: readonly Theme[] = [];

export const getDiagnosticThemeData = (quizz: Quizz | undefined): readonly Theme[] =>
  quizz?.diagnostic?.themes ?? NO_THEMES;

// All the diagnostic quizzes of a lesson in one graph

export const getDiagnosticAllQuizzGraphData = memo(
  (quizzes: readonly Quizz[], record: MaybeRecord): readonly GraphSeries[] => {
    // Takes the first axis of each quiz; a quiz without any axis gives an empty list, which
    // flatMap removes.
    const firsts = quizzes.flatMap((quizz) => getDiagnosticGraphData(quizz, record)[0] ?? []);
    const last = firsts.at(-1);
    // The joined outline bears the axis id of the last quiz that had one. Themes stay in quiz
    // order and repeated ones are kept.
    return last ? [{ axeId: last.axeId, axeData: firsts.flatMap(({ axeData }) => axeData) }] : [];
  },
);

export const getDiagnosticAllQuizzThemeData = (quizzes: readonly Quizz[]): readonly Theme[] =>
  quizzes.flatMap(getDiagnosticThemeData);

/**
 * If two quizzes share a theme id, the later quiz's percentage replaces the earlier one.
 */
export const computeAllPointRatio = (quizzes: readonly Quizz[], record: MaybeRecord): Percentages =>
  Object.assign({}, ...quizzes.map((quizz) => computePointRatio(quizz, record)));

// Analysis

export type AnalysedTheme = Theme & { readonly percentage?: number };

/** The weakest first. A theme that no choice spoke about says nothing. */
export const listAnalysedThemes = (
  themes: readonly AnalysedTheme[],
): readonly (Theme & { readonly percentage: number })[] =>
  themes
    .flatMap((theme) => {
      // Held in a constant so that the check narrows its type to number. The sort below works in
      // place, on the new array from flatMap and not on the caller's.
      const { percentage } = theme;
      return percentage !== undefined && Number.isFinite(percentage) ? [{ ...theme, percentage }] : [];
    })
    .sort((one, other) => one.percentage - other.percentage);

/**
 * A missing percentage counts as 0. Reaching the threshold exactly is enough for the upper text,
 * and so is having no threshold.
 */
export const getThemeAnalysis = ({
  percentage = 0,
  threshold,
  underThresholdAnalysis,
  overThresholdAnalysis,
}: AnalysedTheme): string | undefined =>
  threshold !== undefined && percentage < threshold ? underThresholdAnalysis : overThresholdAnalysis;

/*
 * Finds out whether the choices of a question all point at the same diagnostic targets.
 * diagnosticPatternList reduces each choice to its targets and keeps one of each kind; the two
 * selectors answer when exactly one kind is left.
 */
import type { Id } from '../records/common';
import type { Choice, QuizzQuestion } from '../records/questions';

type DiagnosticInfos = NonNullable<Choice['diagnosticInfos']>;
type Pattern = readonly Omit<DiagnosticInfos[number], 'points' | '_id'>[];

/** The distinct sets of themes and axes that a question's choices speak of, by their content. */
export const diagnosticPatternList = (question: QuizzQuestion | undefined): ReadonlyMap<string, Pattern> => {
  const patterns = new Map<string, Pattern>();
  for (const { diagnosticInfos } of question?.choices ?? []) {
    // A choice without infos is passed over, so it does not spoil a common pattern. An empty list
    // is not passed over: it counts as a pattern of its own.
    if (!diagnosticInfos) continue;
    // Points and _id differ between choices that mean the same target, so they must not enter the
    // comparison.
    const pattern = diagnosticInfos.map(({ _id, points, ...targets }) => targets);
    // Fields are sorted by name so that their order in the record does not matter: { _themeId:
    // 't', _axisId: 'a' } and the reverse both become [["_axisId","a"],["_themeId","t"]]. The
    // order of the entries themselves does count.
    const content = JSON.stringify(
      pattern.map((entry) => Object.entries(entry).sort(([a], [b]) => a.localeCompare(b))),
    );
    if (!patterns.has(content)) patterns.set(content, pattern);
  }
  return patterns;
};

const getOnlyPattern = (question: QuizzQuestion | undefined): Pattern | undefined => {
  const patterns = [...diagnosticPatternList(question).values()];
  // With two patterns there is no common target, and with none there is nothing to name; both give
  // undefined.
  return patterns.length === 1 ? patterns[0] : undefined;
};

export const selectCommonDiagnosticTheme = (question: QuizzQuestion | undefined): Id | undefined =>
  getOnlyPattern(question)?.[0]?._themeId;

export const selectCommonDiagnosticAxis = (question: QuizzQuestion | undefined): Id | undefined =>
  getOnlyPattern(question)?.[0]?._axisId;

/*
 * Builds the two halves of a diagnostic quiz: questions whose choices carry points, and the themes
 * and axes those points count towards. The halves never hold references to each other. Both turn a
 * place in a list into an id through getId, so a choice finds its theme only while the places in
 * its Worth tuples match the order of the lists given to diagnostic. Ids for questions and point
 * entries come from the next function that is passed in when a question is built.
 */
import type { Quizz } from '../../../src/core/model/records/questions';
import { type Authored, NO_TEXT, type Text } from '../authored';
import { id } from '../ids';
import { type Build, type Question, simple } from './questions';

/** What a choice says about the learner: the theme's place, the axis's place, and how much. */
export type Worth = readonly [theme: number, axis: number, points: number];

/**
 * Depends on nothing but kind and place, so the same place gives the same id wherever it is asked
 * for: theme 2 is number 80_000_002 and axis 1 is 81_000_001. The two ranges stay apart as long as
 * a theme's place is below 1,000,000.
 */
const getId = (kind: 'theme' | 'axis', place: number): string =>
  id('other', (kind === 'theme' ? 80_000_000 : 81_000_000) + place);

/** A question without right or wrong, whose choices add to the themes of its quiz. */
export const diagnosticChoice =
  (title: Text, answers: readonly (readonly [Text, ...Worth[]])[]): Build<Question> =>
  (next) => {
    // Only the names go to simple, without a true beside them, so no choice is marked as right.
    // The worths are left out here and joined on again below by index.
    const question = simple(
      title,
      answers.map(([name]) => [name]),
      NO_TEXT,
    )(next);
    // The spread comes first so that survey, choicesOrderType and choices replace whatever simple
    // set under those names.
    return {
      ...question,
      survey: true,
      choicesOrderType: 'ordered',
      choices: question.choices?.map((choice, index) => {
        // Relies on simple giving one choice per answer in the same order, since the index is the
        // one link between them. The name is skipped because the choice already has it; a choice
        // with no answer at its index ends up with no worths.
        const [, ...worths] = answers[index] ?? [NO_TEXT];
        // One entry per worth, each with a fresh id. [0, 0, 4], [2, 0, 1] becomes two entries: 4
        // points for theme 80_000_000 and 1 point for theme 80_000_002, both on axis 81_000_000.
        // An answer without worths gets an empty list.
        return {
          ...choice,
          diagnosticInfos: worths.map(([theme, axis, points]) => ({
            _id: next(),
            _themeId: getId('theme', theme),
            _axisId: getId('axis', axis),
            points,
          })),
        };
      }),
    };
  };

/**
 * The texts for one theme. It carries no id or place of its own: its position in the list passed
 * to diagnostic decides which worths count for it.
 */
interface ThemeSource {
  readonly name: Text;
  readonly description: Text;
  readonly under: Text;
  readonly over: Text;
}

/**
 * Gives axes and themes their ids by position, so inserting or moving an entry shifts the meaning
 * of the Worth tuples written against the old order. The threshold is 50 for every theme; under
 * and over become the analysis texts for either side of it.
 */
export const diagnostic = (
  axes: readonly Text[],
  themes: readonly ThemeSource[],
): Authored<Quizz['diagnostic']> => ({
  axes: axes.map((name, place) => ({ _id: getId('axis', place), name })),
  themes: themes.map(({ name, description, under, over }, place) => ({
    _id: getId('theme', place),
    name,
    description,
    threshold: 50,
    underThresholdAnalysis: under,
    overThresholdAnalysis: over,
  })),
});

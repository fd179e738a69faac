/*
 * Edits the themes of a diagnostic quiz and the entries that link its answers to themes and axes.
 * Theme edits pass through withThemes, and links are set or taken away through withReference,
 * which touches the first entry of an answer and keeps the others. One entry can hold a theme and
 * an axis side by side, with a single number of points. Removing a theme therefore has to change
 * both the list of themes and the answers that refer to it.
 */
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type { Id } from '@/core/model/records/common';
import { createDefaultChoicesSatisfaction } from '../factories/questions';
import { createDefaultTheme } from '../factories/quizzes';
import type { AuthoredChoice, AuthoredLesson, AuthoredQuizz, AuthoredTheme } from '../records';
import { changeQuestion, changeQuizz } from './changes';
import { ensureDiagInfos, ensureDiagnostic, ensureThemesExists } from './cleanup';
import { editOperation } from './lessonChanges';
import { changeItem, removeFromList } from './lists';
import { changeAt, withoutFields } from './paths';
import type { QuizzPlace } from './places';

// What a diagnostic quiz measures, and how each answer counts for it. An answer counts by its first entry.

type Themes = readonly AuthoredTheme[];

/**
 * Used when the caller names no labels and the question has no choices yet.
 */
const FOUR_EMPTY_LABELS: readonly string[] = ['', '', '', ''];

/**
 * A quiz without a diagnostic, or a diagnostic without themes, starts from an empty list. The
 * other fields of the diagnostic, such as its axes, are carried over.
 */
const withThemes = (quizz: AuthoredQuizz, change: (themes: Themes) => Themes): AuthoredQuizz => {
  const diagnostic = ensureDiagnostic(quizz.diagnostic);
  return { ...quizz, diagnostic: { ...diagnostic, themes: change(ensureThemesExists(diagnostic.themes)) } };
};

export const addThemeToQuizzDiagnostic = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, quizzName: QuizzName, name: string) =>
    changeQuizz(lesson, { notionIndex, quizzName }, (quizz) =>
      withThemes(quizz, (themes) => [...themes, createDefaultTheme(name)]),
    ),
);

/**
 * Replaces the themes already there instead of adding to them: a count of 3 leaves three themes
 * with empty names. The factory runs once for each.
 */
export const addDefaultThemesToQuizzDiagnostic = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, quizzName: QuizzName, count: number) =>
    changeQuizz(lesson, { notionIndex, quizzName }, (quizz) =>
      withThemes(quizz, () => Array.from({ length: count }, () => createDefaultTheme(''))),
    ),
);

export const updateThemeDiagnostic = editOperation(
  <Property extends keyof AuthoredTheme>({
    lesson,
    themeIndex,
    property,
    value,
    ...place
  }: QuizzPlace & {
    readonly lesson: AuthoredLesson;
    readonly themeIndex: number;
    /**
     * Property ties the value to the chosen field, so a value of the wrong type for that field
     * does not compile.
     */
    readonly property: Property;
    readonly value: AuthoredTheme[Property];
  }) =>
    changeQuizz(lesson, place, (quizz) =>
      withThemes(quizz, (themes) =>
        changeItem(themes, themeIndex, (theme) => ({ ...theme, [property]: value })),
      ),
    ),
);

type Reference = '_themeId' | '_axisId';

/**
 * Without an entry, an id creates one with the given points, and no id changes nothing. With an
 * entry, the reference is set or removed and its points stay. For example, an entry with 5 points
 * that gets a new axis still has 5, even if the call passes 2.
 */
const withReference = (
  choice: AuthoredChoice,
  reference: Reference,
  id: Id | undefined,
  points: number,
): AuthoredChoice => {
  const [first, ...others] = ensureDiagInfos(choice.diagnosticInfos);
  if (!first) return id ? { ...choice, diagnosticInfos: [{ [reference]: id, points }] } : choice;
  const changed = id ? { ...first, [reference]: id } : withoutFields(first, [reference]);
  return { ...choice, diagnosticInfos: [changed, ...others] };
};

/** The answers of the theme that goes keep their points. */
export const removeThemeQuizzDiagnostic = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, quizzName: QuizzName, themeIndex: number) =>
    changeQuizz(lesson, { notionIndex, quizzName }, (quizz) => {
      // The identifier is read before the theme leaves the list. An index without a theme gives
      // undefined, and the check on themeId below then keeps answers without a theme from matching
      // it.
      const themeId = quizz.diagnostic?.themes?.[themeIndex]?._id;
      const questions = quizz.questions?.map((question) => ({
        ...question,
        choices: question.choices?.map((choice) =>
          themeId && choice.diagnosticInfos?.[0]?._themeId === themeId
            ? withReference(choice, '_themeId', undefined, 0)
            : choice,
        ),
      }));
      // The changed questions and the shorter list of themes go into the same new quiz, so no
      // state in between refers to a removed theme.
      return withThemes({ ...quizz, questions }, (themes) => removeFromList(themes, themeIndex));
    }),
);

/**
 * Builds the operation for one kind of reference. Passing nothing to measure, or something without
 * an identifier, takes the reference away from the first entry of each choice.
 */
const scoreOn = (reference: Reference) =>
  editOperation(
    (
      lesson: AuthoredLesson,
      notionIndex: number,
      quizzName: QuizzName,
      questionIndex: number,
      measured?: { readonly _id?: Id },
      labels: readonly string[] = FOUR_EMPTY_LABELS,
    ) =>
      changeQuestion(lesson, { notionIndex, quizzName, questionIndex }, (question) => {
        // An empty list gets the default choices just like a missing one; existing choices are
        // kept and the labels are then ignored.
        const choices: readonly AuthoredChoice[] = question.choices?.length
          ? question.choices
          : createDefaultChoicesSatisfaction(labels);
        // Points follow the place of the choice, counted from 1: the first gets 1 and the fourth
        // gets 4. They apply just where a new entry is made.
        return {
          ...question,
          choices: choices.map((choice, index) => withReference(choice, reference, measured?._id, index + 1)),
        };
      }),
  );

/**
 * Setting a theme leaves an axis in the same entry alone, and the other way round, since
 * withReference writes a single key.
 */
export const updateThemesForQuestion = scoreOn('_themeId');
export const updateAxesForQuestion = scoreOn('_axisId');

/**
 * The entry is chosen by infoIndex here, while the operations above work on the first one. Its
 * theme and axis stay as they are.
 */
export const updateDiagnosticPointsForChoice = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    quizzName: QuizzName,
    questionIndex: number,
    choiceIndex: number,
    infoIndex: number,
    points: number,
  ) =>
    changeQuestion(lesson, { notionIndex, quizzName, questionIndex }, (question) => ({
      ...question,
      choices: changeItem(question.choices, choiceIndex, (choice) =>
        changeAt(choice, ['diagnosticInfos', infoIndex], (info) => ({ ...(info as object), points })),
      ),
    })),
);

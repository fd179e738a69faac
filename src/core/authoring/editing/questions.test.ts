/*
 * Checks the edits of quizzes and questions: their types, answers, scores, time limits, gaps,
 * cards and zones. The tests build a lesson with `lessonWithQuizz`, run an operation and compare
 * the quiz or its first question, which `editQuizz` and `editQuestion` pick from the changed
 * chapter. Where a test needs two edits in a row, it makes a lesson from the result of the first.
 */
import type { QuestionType } from '@/core/model/records/questions';
import type { AuthoredLesson, AuthoredQuestion } from '../records';
import { editChapter, lessonWithQuizz } from '../testing/edit';
import {
  addAnswerToQuestion,
  removeAnswerChoice,
  updateLessonQuestionMultipleCorrectAnswer,
  updateLessonQuestionSimpleCorrectAnswer,
} from './choices';
import { removeThemeQuizzDiagnostic, updateThemesForQuestion } from './diagnostics';
import { updateQuestionFreeTextAcceptedAnswersPosition } from './freeTextAnswers';
import { updateGapFillGap } from './gaps';
import { deleteLabelMatchingZone } from './labelMatching';
import { updateQuizzResponseDuration } from './questions';
import { selectQuestionType } from './questionTypes';
import { updateQuizzType } from './quizzes';
import { addQuestionsToQuizz, removeQuizzQuestion } from './quizzQuestions';
import { updateCardContentType } from './swipeCards';

/**
 * `as const` keeps 'quizz' a literal, as the operations expect a quiz name and not just a string.
 */
const place = { notionIndex: 0, quizzName: 'quizz', questionIndex: 0 } as const;
const editQuizz = (operation: Parameters<typeof editChapter>[0]) => editChapter(operation)?.quizz;
const editQuestion = (operation: Parameters<typeof editChapter>[0]) => editQuizz(operation)?.questions?.[0];
/**
 * Marks the answer numbered 1 as right and the others as wrong, so a test can see whether that
 * mark is kept, moved or cleared.
 */
const choicesOf = (...values: readonly number[]) => values.map((value) => ({ value, good: value === 1 }));

describe('the type of a quiz', () => {
  const scored = { choices: [{ value: 1, diagnosticInfos: [{ points: 1 }] }] };
  // The three questions differ on purpose: one has scored answers, one is of a type a survey can't
  // ask, and one has no type yet.
  const lesson = lessonWithQuizz([{ ...scored, type: 'simple' }, { type: 'order' }, {}], {
    diagnostic: { themes: [] },
    isNeutral: true,
  });

  it('brings what a survey needs and drops what it cannot ask', () => {
    const quizz = editQuizz(updateQuizzType(lesson, 0, 'quizz', 'survey'));
    expect(quizz).toMatchObject({ type: 'survey', lifeNumber: 1, isPositioningQuiz: false, isNeutral: true });
    expect(quizz).not.toHaveProperty('diagnostic');
    // The ordered question is gone, the answer has lost its `diagnosticInfos`, and the question
    // without a type stays. Both that remain are marked as survey questions.
    expect(quizz?.questions).toEqual([
      { type: 'simple', choices: [{ value: 1 }], survey: true },
      { survey: true },
    ]);
  });

  // The quiz starts with `isNeutral` true, so the second row shows that it is actively set to
  // false and not merely left alone.
  it.each([
    ['life', { lifeNumber: 3, isNeutral: true }],
    ['question-list', { lifeNumber: 1, isNeutral: false }],
  ] as const)('sets the lives of the type %s', (type, expected) => {
    expect(editQuizz(updateQuizzType(lesson, 0, 'quizz', type))).toMatchObject(expected);
  });

  it('makes the quiz where there is none', () => {
    // The fixture has no `entryQuizz`, so the quiz, its empty theme list and its empty question
    // list come from the operation.
    expect(editChapter(updateQuizzType(lesson, 0, 'entryQuizz', 'diagnostic'))?.entryQuizz).toMatchObject({
      type: 'diagnostic',
      diagnostic: { themes: [] },
      questions: [],
    });
  });
});

it('puts new questions in the place of an untouched last one, and a quiz without questions has no type', () => {
  // The second question has a type but no title, which still counts as untouched; the new question
  // takes its place, so two remain and not three.
  const lesson = lessonWithQuizz([{ title: 'Kept', type: 'simple' }, { type: 'simple' }]);
  const added = editQuizz(addQuestionsToQuizz(lesson, 0, 'quizz', [{ title: 'New' }]));
  expect(added?.questions?.map(({ title }) => title)).toEqual(['Kept', 'New']);
  // `toEqual` compares the whole quiz, so a type left behind would fail. The emptied list itself
  // stays.
  expect(editQuizz(removeQuizzQuestion(lessonWithQuizz([{}]), 0, 'quizz', 0))).toEqual({ questions: [] });
});

it('scores the answers of a question on a theme until the theme goes', () => {
  // The question has no answers at first. The four that are scored below are made when the theme
  // is assigned.
  const lesson = lessonWithQuizz([{}], { type: 'diagnostic', diagnostic: { themes: [{ _id: 'theme' }] } });
  const scored = editChapter(updateThemesForQuestion(lesson, 0, 'quizz', 0, { _id: 'theme' }));
  const infosOf = (question?: AuthoredQuestion) =>
    question?.choices?.map(({ diagnosticInfos }) => diagnosticInfos?.[0]);
  expect(infosOf(scored?.quizz?.questions?.[0])).toEqual(
    [1, 2, 3, 4].map((points) => ({ _themeId: 'theme', points })),
  );
  // `scored` is a chapter, so it is wrapped in a lesson again; the guard is there because
  // `editChapter` may return undefined. The last argument is the position of the theme, not its
  // id.
  const left = editQuizz(removeThemeQuizzDiagnostic({ chapters: scored && [scored] }, 0, 'quizz', 0));
  // Just the link to the theme goes. The points 1 to 4 stay with the answers.
  expect(infosOf(left?.questions?.[0])).toEqual([1, 2, 3, 4].map((points) => ({ points })));
  expect(left?.diagnostic?.themes).toEqual([]);
});

describe('the type of a question', () => {
  // Six answers are more than the four a question starts with, and their numbers are out of order,
  // so keeping and numbering both show.
  const six = lessonWithQuizz([{ title: 'Which?', choices: choicesOf(1, 7, 8, 9, 4, 5) }]);
  // Labels left out arrive as undefined, so the default of the operation applies.
  const select = (lesson: AuthoredLesson, type: QuestionType, labels?: readonly string[]) =>
    editQuestion(selectQuestionType(lesson, 0, 0, 'quizz', type, labels));

  it('keeps the answers of a question to choose from, none of them right', () => {
    const question = select(six, 'multiple');
    // The first four, 1, 7, 8 and 9, are numbered 0 to 3. The numbers 4 and 5 are free and stay.
    // The mark on the first answer is cleared.
    expect(question?.choices).toEqual([0, 1, 2, 3, 4, 5].map((value) => ({ value, good: false })));
    expect(question).toMatchObject({ type: 'multiple', title: 'Which?', icons: [] });
  });

  it('keeps the answers of an ordered question apart', () => {
    // After the first four are renumbered, 2 and 3 further back clash with them and move to 4 and
    // 5, while 9 is free. Seven answers go in and seven come out.
    const ordered = lessonWithQuizz([{ type: 'order', choices: choicesOf(4, 5, 0, 1, 2, 3, 9) }]);
    const values = select(ordered, 'simple')?.choices?.map(({ value }) => value);
    expect(values).toEqual([0, 1, 2, 3, 4, 5, 9]);
  });

  // The rows show that numbering depends on the type: true and false count from 0, a scale from 1
  // with one answer for a label. 'gap-fill' empties the six answers of the fixture.
  it.each([
    [
      'truefalse',
      undefined,
      [
        { value: 0, label: 'True' },
        { value: 1, label: 'False' },
      ],
    ],
    [
      'satisfaction',
      ['Bad', 'Good'],
      [
        { value: 1, name: 'Bad' },
        { value: 2, name: 'Good' },
      ],
    ],
    ['gap-fill', undefined, []],
  ] as const)('begins the answers of the type %s', (type, labels, choices) => {
    expect(select(six, type, labels)?.choices).toEqual(choices);
  });

  it('begins without answers in a diagnostic', () => {
    // Six answers go in, so a result of four shows that they were cleared and not kept.
    const diagnostic = lessonWithQuizz([{ choices: choicesOf(1, 2, 3, 4, 5, 6) }], { type: 'diagnostic' });
    expect(select(diagnostic, 'simple')?.choices).toHaveLength(4);
  });
});

describe('the answers of a question', () => {
  // The answer 1 is right at the start, which lets the next test tell moving the mark from adding
  // one.
  const lesson = lessonWithQuizz([{ choices: choicesOf(0, 1, 5) }]);
  const second = { value: 5, good: true };
  const goodOnes = (question?: AuthoredQuestion) =>
    question?.choices?.filter(({ good }) => good).map(({ value }) => value);

  it('marks one right answer, or one more', () => {
    const mark = [lesson, 0, 'quizz', 0, second] as const;
    // A single right answer takes the mark from 1; with several, 1 keeps it and 5 joins.
    expect(goodOnes(editQuestion(updateLessonQuestionSimpleCorrectAnswer(...mark)))).toEqual([5]);
    expect(goodOnes(editQuestion(updateLessonQuestionMultipleCorrectAnswer(...mark)))).toEqual([1, 5]);
  });

  it('numbers a new answer after the highest', () => {
    // The highest number is 5, so the new answer gets 6 and not 3, the count of answers. A
    // question without answers starts at 0.
    expect(editQuestion(addAnswerToQuestion(lesson, 0, 0, 'quizz'))?.choices?.at(-1)).toEqual({ value: 6 });
    expect(editQuestion(addAnswerToQuestion(lessonWithQuizz([{}]), 0, 0, 'quizz'))?.choices).toEqual([
      { value: 0 },
    ]);
  });

  it('removes an answer that was never saved, and no other', () => {
    // The answer has no `_id`, so it is found by its number. It also lacks the `good` of the
    // stored one, so a comparison of whole answers would not match.
    const removed = editQuestion(removeAnswerChoice({ lesson, ...place, choice: { value: 1 } }));
    expect(removed?.choices?.map(({ value }) => value)).toEqual([0, 5]);
  });

  it('removes a point of a picture, whose type is its own', () => {
    const points = lessonWithQuizz([{ choices: [{ _id: 'a' }, { _id: 'b' }] }]);
    // The stored points have no type. The shared `_id` has to be enough to find the right one.
    const choice = { _id: 'a', type: 'choice-ref' };
    expect(editQuestion(removeAnswerChoice({ lesson: points, ...place, choice }))).toEqual({
      choices: [{ _id: 'b' }],
    });
  });
});

it('takes the time limit off and still stores whether speed counts', () => {
  const lesson = lessonWithQuizz([{ maxDelay: 5 }]);
  // `false` must be stored as a value of its own: an operation that skipped falsy values would
  // lose it here.
  const change = { lesson, ...place, reset: true, areBonusPointsEnabled: false };
  expect(editQuestion(updateQuizzResponseDuration(change))).toEqual({ areBonusPointsEnabled: false });
});

it('moves the accepted answers that share a place together', () => {
  const box = (left: number) => ({ left, top: 1, width: 1, height: 1 });
  // The first two answers have equal boxes in separate objects, so they must be matched by their
  // measures and not by identity.
  const answers = [1, 1, 2].map((left) => ({ value: 'x', position: box(left) }));
  const lesson = lessonWithQuizz([{ freeText: { acceptedAnswers: answers } }]);
  // Moving from left 1 to left 9 takes both answers along, and the one at 2 stays. The order of
  // the list doesn't change.
  const move = { lesson, ...place, oldPoint: { position: box(1) }, newPoint: { position: box(9) } };
  const moved = editQuestion(updateQuestionFreeTextAcceptedAnswersPosition(move));
  expect(moved?.freeText?.acceptedAnswers?.map(({ position }) => position?.left)).toEqual([9, 9, 2]);
});

it('replaces a gap of the same tag and adds any other', () => {
  const lesson = lessonWithQuizz([{ gapFill: { gaps: [{ tag: 'a' }, { tag: 'b' }] } }]);
  const update = (tag: string) =>
    editQuestion(updateGapFillGap(lesson, 0, 0, 'quizz', { tag, type: 'text' }))?.gapFill?.gaps;
  // The gap 'a' takes on the new type at its old position. The unknown tag 'c' makes a third gap.
  expect(update('a')).toEqual([{ tag: 'a', type: 'text' }, { tag: 'b' }]);
  expect(update('c')).toHaveLength(3);
});

it('shows a picture or a text on a card', () => {
  const lesson = lessonWithQuizz([{ swipeCards: { cards: [{ name: 'Text', icons: [{ url: 'u' }] }] } }]);
  const show = (contentType: string) =>
    editQuestion(updateCardContentType(lesson, 0, 0, 'quizz', 0, contentType))?.swipeCards?.cards?.[0];
  // Both calls start from the same card, which has a name and a picture. Each empties the side
  // that isn't shown and keeps the other.
  expect(show('image')).toMatchObject({ name: '', icons: [{ url: 'u' }], contentType: 'image' });
  expect(show('text')).toMatchObject({ name: 'Text', icons: [], contentType: 'text' });
});

it('frees the labels of a zone that goes', () => {
  const question = { zones: [{ _id: 'z' }], labels: [{ _id: 'l', zoneId: 'z' }] };
  const lesson = lessonWithQuizz([question]);
  // An unknown zone leaves the question as it was, labels included.
  expect(editQuestion(deleteLabelMatchingZone({ lesson, ...place, zoneId: 'none' }))).toEqual(question);
  // The label itself stays. Its `zoneId` becomes an empty string, so it no longer points to the
  // removed zone.
  expect(editQuestion(deleteLabelMatchingZone({ lesson, ...place, zoneId: 'z' }))).toEqual({
    zones: [],
    labels: [{ _id: 'l', zoneId: '' }],
  });
});

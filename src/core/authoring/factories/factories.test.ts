/*
 * Pins down the default records that the factories build: the title of a new lesson, the
 * precedence of given page fields, the survey flag of a question, the next value in an image map
 * and the words of a gap. The last test forks a chapter and checks which parts get new identifiers
 * and which stay as they were.
 */
import { createWordsetGap } from './gaps';
import { createDefaultPageContent, createEmptyLesson, forkNotion } from './lessons';
import { createChoiceFromVirtualPoint, createDefaultQuestion } from './questions';

it('names a new lesson after the moment, with the offset of the place', () => {
  const lesson = createEmptyLesson({ visibility: 'private' });
  expect(lesson.title).toMatch(/^Capsule du \d{4}-\d\d-\d\dT\d\d:\d\d:\d\d[+-]\d\d:\d\d$/);
  // The key itself is absent when no mode is given, rather than present with undefined.
  expect(lesson).not.toHaveProperty('registrationMode');
});

it('lets given fields of a page win', () => {
  expect(createDefaultPageContent({ otherProperties: { _id: 'mine', name: 'Safety' } })).toEqual({
    _id: 'mine',
    type: null,
    name: 'Safety',
  });
  expect(createDefaultPageContent()._id).toMatch(/^[0-9a-f]{24}$/);
});

it.each([
  [undefined, false],
  ['evaluation', false],
  ['survey', true],
  ['diagnostic', true],
] as const)('a question of the quiz type %s is a survey question: %s', (type, survey) => {
  // An undefined type passes no quiz at all, which covers the call without an argument.
  expect(createDefaultQuestion(type && { type }).survey).toBe(survey);
});

it.each([
  [undefined, 1],
  [[0], 1],
  [[0, 3, 2], 4],
])('after the choice values %j an image map goes on with %i', (values, value) => {
  // The undefined row leaves the question without choices. With [0, 3, 2] the highest value is 3,
  // so the next is 4 whatever the order.
  const question = { choices: values?.map((one) => ({ value: one })) };
  expect(createChoiceFromVirtualPoint({ question, virtualPoint: { _id: 'p', label: 'Door' } })).toMatchObject(
    { _id: 'p', label: 'Door', good: true, value },
  );
});

it('marks the first word of a gap as the right one, written or not', () => {
  expect(createWordsetGap({ tag: 'a', type: 'text' }).choices).toEqual([
    { label: '', value: 0, good: true },
    { label: '', value: 1, good: false },
    { label: '', value: 2, good: false },
    { label: '', value: 3, good: false },
  ]);
});

it('copies a chapter under new identifiers and leaves the rest', () => {
  const chapter = {
    _id: 'c',
    name: 'Safety',
    contentPages: [{ _id: 'page' }],
    entryQuizz: { type: 'survey' as const },
    quizz: { questions: [{ _id: 'q', title: 'Where?', choices: [{ _id: 'choice' }] }] },
  };
  const copy = forkNotion(chapter);
  const [question] = copy.quizz?.questions ?? [];
  expect(copy).toEqual({
    ...chapter,
    _id: copy._id,
    quizz: { questions: [{ ...question, title: 'Where?' }] },
  });
  // The choices are shared by reference, since a question is copied one level deep.
  expect(question?.choices).toBe(chapter.quizz.questions[0]?.choices);
  expect(new Set(['c', 'q', copy._id, question?._id]).size).toBe(4);
});

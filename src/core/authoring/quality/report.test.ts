/*
 * Grades small lessons and chapters and checks which remarks come out, in which order and with
 * which place. It also covers the sentences made from single lines.
 */
import type { AuthoredLesson } from '../records';
import { getChapterQualityReport, getLessonQualityReport } from './report';
import { generateLessonQuestionQualityText } from './reportTexts';

/**
 * The named first chapter has a type without graders, so nothing is expected of it. The second has
 * content but no type, as does its first further page.
 */
const lesson: AuthoredLesson = {
  title: 'Safety',
  chapters: [
    { type: 'model3d', name: 'First' },
    {
      hasContent: true,
      contentPages: [{}, { type: 'flashCards' }],
      quizz: { questions: [{ type: 'order', title: '' }] },
    },
  ],
};

it('walks a lesson in its order and says where each remark belongs', () => {
  // Lines about the lesson itself have no chapterIndex and are left out. The underscore names take
  // the edit type and status out of the compared place.
  const lines = getLessonQualityReport(lesson)
    .filter(({ status, chapterIndex }) => status !== 'VALID' && chapterIndex !== undefined)
    .map(({ code, editType: _, status: __, ...place }) => [code, place]);
  expect(lines).toEqual([
    ['errors.chapter.emptyType', { chapterIndex: 1 }],
    ['errors.chapter.emptyType', { chapterIndex: 1, contentPageIndex: 1 }],
    ['errors.chapter.empty', { chapterIndex: 1 }],
    ['errors.chapter.content.flashcard.emptyCard', { chapterIndex: 1, contentPageIndex: 2 }],
    ['errors.chapter.quizz.questions.titleEmpty', { chapterIndex: 1, questionIndex: 0, quizzType: 'quizz' }],
  ]);
});

it('asks a lesson taught in sessions for neither a summary nor chapters', () => {
  // The undefined code belongs to the title, which is sound but still gets its line.
  const report = getLessonQualityReport({ title: 'Safety', registrationMode: 'session' });
  expect(report.map(({ code }) => code)).toEqual([
    undefined,
    'errors.lesson.category.empty',
    'errors.lesson.accessingTrack.empty',
  ]);
});

it('asks for the chapters to pass only where they decide', () => {
  const count = (type: 'selected-notions-success' | 'score-success-with-threshold') =>
    getLessonQualityReport({ validationParams: { type } }).filter(({ code }) =>
      code?.includes('chaptersToValidate'),
    ).length;
  expect([count('selected-notions-success'), count('score-success-with-threshold')]).toEqual([1, 0]);
});

it('finds what the text of a tip lacks', () => {
  // The quizzes are missing here and bring no errors.
  const report = getChapterQualityReport({ chapter: { type: 'standard' }, chapterIndex: 0 });
  expect(report.filter(({ status }) => status === 'ERROR').map(({ code }) => code)).toEqual([
    'errors.chapter.name.empty',
    'errors.chapter.content.noImage',
    'errors.chapter.content.empty',
  ]);
});

it('speaks of questions and answers from 1', () => {
  // questionIndex counts from 0, so 2 reads as question 3. choiceIndex already counts from 1 and
  // is used as it is.
  const line = {
    editType: 'QUESTION',
    chapterIndex: 0,
    questionIndex: 2,
    choiceIndex: 1,
    code: 'errors.chapter.quizz.questions.choice.labelEmpty',
  } as const;
  expect(generateLessonQuestionQualityText(line)).toBe('Question 3, answer 1: the text is missing.');
  expect(generateLessonQuestionQualityText()).toBe('This question is not complete.');
  expect(generateLessonQuestionQualityText({ editType: 'QUESTION' })).toBe('');
});

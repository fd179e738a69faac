/*
 * Checks how a learner is led through a lesson, how progress and points are counted and when a
 * retry is offered. Several cases share one lesson of two chapters and differ only in the record
 * set beside it, which grows step by step from empty to finished. Other cases build their own
 * small chapters for tests to hand in, empty chapters and task lists. Steps are compared by
 * chapter index, kind and index within the kind, with -1 where nothing is left.
 */
import { isLessonSucceeded, pointsWon } from '../progress/scoring';
import { makeAnswer, makeChapter, makeLesson, makeQuestion, makeQuizz, makeRecord } from '../testing/makers';
import {
  canRetryLesson,
  findNextJump,
  getFirstIncompleteContentOrQuestion,
  getLastContentOfLesson,
  getLessonProgression,
  getNextLessonContent,
} from './progression';

/**
 * The expectations below rely on a made question taking value 1 as right and value 2 as wrong.
 */
const good = { type: 'choice-ref', value: 1 } as const;
const bad = { type: 'choice-ref', value: 2 } as const;

/** An entry question, two pages and two end questions; then a chapter with one page. */
const lesson = makeLesson({
  bonusPoints: 10,
  points: 50,
  chapters: [
    makeChapter({
      _id: 'one',
      type: 'standard',
      name: 'Page 1',
      content: 'text',
      contentPages: [{ _id: 'page2', type: 'standard', name: 'Page 2', content: 'text' }],
      entryQuizz: makeQuizz([makeQuestion({ _id: 'e1' })], { _id: 'entry' }),
      quizz: makeQuizz([makeQuestion({ _id: 'q1' }), makeQuestion({ _id: 'q2' })]),
    }),
    makeChapter({ _id: 'two', type: 'standard', name: 'Page', content: 'text' }),
  ],
});

const seen = { viewed: true, startTimeStamp: 0 };
const entryAnswered = { entryQuizzAnswers: [makeAnswer('e1', good)] };
/**
 * The chapter's own text is page 0 and is recorded under the chapter's id, 'one'; the added page
 * is page 1. A chapter view and its page views are kept in separate lists, so both are filled
 * here.
 */
const bothPagesSeen = {
  viewedContent: [{ _chapterId: 'one', ...seen }],
  viewedContentPages: [
    { _contentPageId: 'one', ...seen },
    { _contentPageId: 'page2', ...seen },
  ],
};

it('goes on where the learner stopped', () => {
  // Each call builds a new record, so no state leaks from one expectation into the next.
  const resume = (fields: object) => {
    const { chapterIndex, contentType, contentIndex } = getFirstIncompleteContentOrQuestion({
      lesson,
      lessonActive: makeRecord(fields),
      contentPagesShouldBeCompleted: true,
    });
    return [chapterIndex, contentType, contentIndex];
  };
  // Nothing is recorded yet, so the answer is simply the first step of the lesson.
  expect(resume({})).toEqual([0, 'entryQuizz', 0]);
  expect(resume(entryAnswered)).toEqual([0, 'contentPage', 0]);
  expect(resume({ ...entryAnswered, ...bothPagesSeen })).toEqual([0, 'quizz', 0]);
  const { viewedContentPages } = bothPagesSeen;
  // Without the entry in `viewedContent` the pages are still open, and the search stops at the
  // last of them, not at the first.
  expect(resume({ ...entryAnswered, viewedContentPages })).toEqual([0, 'contentPage', 1]);
  const answeredOnce = { ...entryAnswered, ...bothPagesSeen, answers: [makeAnswer('q1', bad)] };
  // A wrong answer counts as answered: q1 is passed over and q2, at index 1, comes next.
  expect(resume(answeredOnce)).toEqual([0, 'quizz', 1]);
  const chapterDone = { ...answeredOnce, answers: [makeAnswer('q1', bad), makeAnswer('q2', good)] };
  expect(resume(chapterDone)).toEqual([1, 'contentPage', 0]);
  // The page of the second chapter was not seen, yet a record with `achieved` at 100 leaves
  // nothing to go on with.
  expect(resume({ ...chapterDone, achieved: 100 })).toEqual([-1, undefined, -1]);
});

it('goes on with an answered test until it is handed in', () => {
  const test = makeQuizz([makeQuestion({ _id: 'q1' }), makeQuestion({ _id: 'q2' })], { type: 'evaluation' });
  const chapters = [
    makeChapter({ _id: 'one', quizz: test }),
    makeChapter({ _id: 'two', quizz: makeQuizz([]) }),
  ];
  const resume = (evaluation: object) => {
    // Both questions are answered in each case, so only `endTimeStamp` decides whether the test is
    // still open.
    const lessonActive = makeRecord({
      answers: [makeAnswer('q1', bad), makeAnswer('q2', good)],
      evaluations: [{ _quizzId: test._id, startTimeStamp: 1, ...evaluation }],
    });
    const step = getFirstIncompleteContentOrQuestion({ lesson: makeLesson({ chapters }), lessonActive });
    return [step.chapterIndex, step.contentIndex];
  };
  // The learner waits on the last question: two questions, so index 1.
  expect(resume({})).toEqual([0, 1]);
  expect(resume({ endTimeStamp: 2 })).toEqual([-1, -1]);
});

it('passes over chapters that their author left empty', () => {
  const empty = makeChapter({ _id: 'empty' });
  const asked = makeChapter({ _id: 'asked', quizz: makeQuizz([makeQuestion()]) });
  // One empty chapter stands before the question and one after it, so the search from the front
  // and the one from the back both have something to skip.
  const padded = makeLesson({ chapters: [empty, asked, empty] });
  const step = { chapterIndex: 1, contentType: 'quizz', contentIndex: 0 } as const;
  expect(getFirstIncompleteContentOrQuestion({ lesson: padded, lessonActive: makeRecord() })).toMatchObject(
    step,
  );
  expect(getLastContentOfLesson(padded, makeRecord())).toEqual(step);
  // Only the empty chapter follows, so the walk ends instead of stopping on a chapter without
  // steps.
  expect(getNextLessonContent({ lesson: padded, ...step }).chapterIndex).toBe(-1);
});

it('walks through every step in play order', () => {
  const steps = [];
  // Without a `contentType` the walk starts on the first step of the chapter instead of after it.
  let step = getNextLessonContent({ lesson, chapterIndex: 0 });
  // Six steps are expected; the limit of 10 ends the loop if the walk should ever go round in
  // circles.
  while (step.chapterIndex >= 0 && steps.length < 10) {
    steps.push(`${step.chapterIndex} ${step.contentType} ${step.contentIndex}`);
    step = getNextLessonContent({ lesson, ...step });
  }
  expect(steps).toEqual([
    '0 entryQuizz 0',
    '0 contentPage 0',
    '0 contentPage 1',
    '0 quizz 0',
    '0 quizz 1',
    '1 contentPage 0',
  ]);
  expect(findNextJump({ lesson, questionId: 'q2' })).toEqual({
    chapterIdx: 0,
    questionIdx: 1,
    quizzName: 'quizz',
  });
});

it('measures progress, points and success', () => {
  const record = makeRecord({
    ...entryAnswered,
    ...bothPagesSeen,
    answers: [makeAnswer('q1', good), makeAnswer('q2', bad)],
  });
  // The first chapter has five steps, all done, and the second has one that is open: 5 of 6 is
  // 83.3, rounded to 83. The wrong answer to q2 counts as done.
  expect(getLessonProgression(lesson, record)).toBe(83);
  // The ceiling for lessons with a minimum time is 95, so 83 passes through unchanged.
  expect(getLessonProgression({ ...lesson, timeManagement: { hasMinimumTimeToFinish: true } }, record)).toBe(
    83,
  );
  expect(pointsWon(lesson, record)).toBe(5 + 10);
  const finished = makeRecord({ ...record, achieved: 100 });
  expect(getLessonProgression(lesson, finished)).toBe(100);
  // Finishing the lesson adds another 10 points to the same answers.
  expect(pointsWon(lesson, finished)).toBe(5 + 10 + 10);
  expect(isLessonSucceeded(finished, lesson)).toBe(true);
  // With no right answer the lesson fails its threshold although `achieved` is 100.
  const allWrong = makeRecord({ achieved: 100, answers: [makeAnswer('q1', bad), makeAnswer('q2', bad)] });
  expect(isLessonSucceeded(allWrong, { ...lesson, validationParams: { threshold: 0.6 } })).toBe(false);
});

it('asks only for the tasks that the page still has', () => {
  const tasks = [{ guid: 'a' }, { guid: 'b' }, { guid: 'c', optional: true }];
  const chapter = makeChapter({ type: 'todo-list', todoList: { tasks: tasks as never } });
  const progressAfter = (...ticked: readonly string[]) => {
    const tasksTracking = ticked.map((guid) => ({ guid, done: true }));
    // The chapter is its own page here, so the tracking carries the same id twice.
    const record = makeRecord({
      viewedContent: [{ _chapterId: 'chapter', ...seen }],
      todoListTrackings: [{ _chapterId: 'chapter', _contentPageId: 'chapter', tasksTracking }],
    });
    return getLessonProgression(makeLesson({ chapters: [chapter] }), record);
  };
  // Two ticks equal the number of required tasks, but 'withdrawn' is not on the page and b is
  // still open. Comparing counts alone would wrongly give 100.
  expect(progressAfter('a', 'withdrawn')).toBe(0);
  expect(progressAfter('a', 'b', 'withdrawn', 'c')).toBe(100);
});

it('offers a retry while attempts are left', () => {
  const mayRetry = (maxRetry?: number, attemptNumber?: number) =>
    canRetryLesson({ ...lesson, maxRetry }, makeRecord({ attemptNumber }));
  // A missing attempt number counts as 1, so the differences are 1 - 1 = 0, 2 - 1 = 1 and 2 - 2 =
  // 0; only the 1 allows a retry.
  expect([mayRetry(), mayRetry(1), mayRetry(2), mayRetry(2, 2)]).toEqual([false, false, true, false]);
});

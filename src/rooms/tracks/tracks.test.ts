/*
 * Checks two things about tracks: which parts stand open after a press, and how progress is
 * derived from lessons and records. The first group runs the expansion functions on plain values,
 * each result being the input of the next call. The second builds lessons with makers and compares
 * status, percentage and filter results, including a lesson that is being done again.
 */
import { Map } from 'immutable';
import { getTrackProgressionInfos } from '@/core/learner-api/display/trackDisplay';
import { getFilteredLessonsByProgress } from '@/core/model/lesson/groupings';
import { filterAchievedLessons } from '@/core/model/lesson/lists';
import {
  makeAnswer,
  makeChapter,
  makeLesson,
  makeQuestion,
  makeQuizz,
  makeRecord,
} from '@/core/model/testing/makers';
import { startExpansion, toggleAll, toggleItem } from './expansion';

/**
 * Numbers the lessons within their part, so group('long', 3) holds long0, long1 and long2.
 */
const group = (subTrackId: string | undefined, count: number) => ({
  subTrackId,
  lessons: Array.from({ length: count }, (_, index) => makeLesson({ _id: `${subTrackId}${index}` })),
});

describe('the parts of a track', () => {
  // The group without an id gets no entry in items, as it cannot be toggled. One closed part is
  // enough to make canCollapseAll false, so the single press opens "long" and leaves "short" open.
  it('opens those with a single lesson, and all of them with one press', () => {
    const start = startExpansion([group('short', 1), group('long', 3), group(undefined, 2)]);
    expect(start).toEqual({ items: { short: true, long: false }, canCollapseAll: false });
    expect(toggleAll(start)).toEqual({ items: { short: true, long: true }, canCollapseAll: true });
  });

  // Closing "one" turns the offer to opening, though "two" is still open. Closing "two" as well
  // must leave it there, or the button would offer to close parts that are closed.
  it('offers what the last press left to do', () => {
    const open = startExpansion([group('one', 1), group('two', 1)]);
    const closedOne = toggleItem(open, 'one');
    expect(closedOne).toEqual({ items: { one: false, two: true }, canCollapseAll: false });
    expect(toggleItem(closedOne, 'two').canCollapseAll).toBe(false);
  });
});

describe('how far a track is', () => {
  // Without a number the lesson has no record and counts as not begun. With 100 it is achieved,
  // and with 10 it has a record but is not achieved.
  const lesson = (id: string, achieved?: number) =>
    makeLesson({
      _id: id,
      _accessingTrackIds: ['track'],
      lessonAchieved: achieved === 100,
      lessonActive: achieved === undefined ? undefined : makeRecord({ achieved, nbLessonSuccess: 1 }),
    });
  // Leaving out the ids gives a track without validation rules. An empty array is truthy, so it
  // gives a rule that names no lesson, which is a case of its own in the table.
  const infos = (lessons: readonly ReturnType<typeof lesson>[], _capsuleIds?: readonly string[]) =>
    getTrackProgressionInfos({
      track: {
        _id: 'track',
        validationParams: _capsuleIds && { type: 'selected-lessons', _capsuleIds },
      },
      lessons,
    });

  // Status and percentage may part ways. With "a" alone chosen to count, finishing it makes the
  // track a success, yet progress is 1 of 2 lessons, so 50. One of three rounds to 33. An empty
  // choice must not pass as success, and no lessons must give 0 and not a division by zero.
  it.each([
    ['nothing begun', [lesson('a'), lesson('b')], undefined, 'not-started', 0],
    ['one of three done', [lesson('a', 100), lesson('b', 10), lesson('c')], undefined, 'progress', 33],
    ['all done', [lesson('a', 100), lesson('b', 100)], undefined, 'success', 100],
    ['the one that counts done', [lesson('a', 100), lesson('b')], ['a'], 'success', 50],
    ['none chosen to count, none begun', [lesson('a')], [], 'not-started', 0],
    ['no lessons', [], undefined, 'not-started', 0],
  ] as const)('%s', (_case, lessons, capsuleIds, status, progress) => {
    expect(infos(lessons, capsuleIds)).toMatchObject({ status, progress });
  });

  // The lesson "again" is in its second attempt, with one of two questions answered and achieved
  // back at 0. It still counts as completed, so progress is 2 of 3, rounded to 67, and it is found
  // under two filters at once. The same record is put on the lesson and in the map, so both
  // sources agree.
  it('keeps what was completed among the completed while its learner does it again', () => {
    const answers = [makeAnswer('question', { type: 'choice-ref', value: 1 })];
    const again = makeRecord({ attemptNumber: 2, achieved: 0, answers });
    const chapters = [makeChapter({ quizz: makeQuizz([makeQuestion(), makeQuestion({ _id: 'next' })]) })];
    const lessons = [
      lesson('done', 100),
      { ...lesson('again'), chapters, lessonActive: again },
      lesson('untouched'),
    ];
    const records = Map([['again', again]]);
    const find = (filter: string) =>
      getFilteredLessonsByProgress([{ lessons }], records, filter).flatMap((group) =>
        group.lessons.map(({ _id }) => _id),
      );
    expect(infos(lessons)).toMatchObject({ progress: 67 });
    expect(filterAchievedLessons(lessons)).toHaveLength(2);
    expect(['completed', 'in-progress', 'not-started'].map(find)).toEqual([
      ['done', 'again'],
      ['again'],
      ['untouched'],
    ]);
  });
});

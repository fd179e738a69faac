/*
 * Checks how two copies of one attempt are put together, and which of two separate attempts goes
 * on. The first table runs each pair of records through uniteAttempts and repeats the call to see
 * that nothing more changes. The tests after it cover copies made from the service's own state,
 * then chooseAttempt. The small builders at the top keep time stamps tiny, so that which answer
 * came first can be read from the numbers.
 */
import type { Answer, LessonActive } from '../records/progress';
import { makeRecord } from '../testing/makers';
import { chooseAttempt, uniteAttempts } from './uniteAttempts';

/**
 * Ends 5 after its start unless told otherwise, so it counts as a finished answer.
 */
const answer = (_questionId: string, startTimeStamp: number, value = 1, endTimeStamp?: number): Answer => ({
  _questionId,
  startTimeStamp,
  endTimeStamp: endTimeStamp ?? startTimeStamp + 5,
  results: [{ type: 'choice-ref', value }],
});
/**
 * A question put to the learner and not answered yet: no end and no results. The rules under test
 * treat it as weaker than an answer that has ended.
 */
const shown = (_questionId: string, startTimeStamp: number): Answer => ({
  _questionId,
  startTimeStamp,
  results: [],
});
/**
 * The differing lastDate values of the two builders matter: equal ones would mark the waiting copy
 * as made from the service's state, and its changes would then win.
 */
const theirs = (fields: Partial<LessonActive>) => makeRecord({ _id: 'kept', lastDate: '2', ...fields });
const mine = (fields: Partial<LessonActive>) => makeRecord({ _id: 'kept', lastDate: '1', ...fields });

/**
 * They start at 1, 2 and 3 and end at 6, 7 and 8.
 */
const [a, b, c] = [answer('a', 1), answer('b', 2), answer('c', 3)];
const judged = { achieved: 100, stats: { success: true } };
/**
 * Only a finished attempt that carries a session id still takes in answers from the other copy.
 */
const live = { _lessonSessionId: 'session' };
const signature = { _sessionId: 'session', signatureBase64: 'drawn' };
const page = (fields: object) => ({ _contentPageId: 'page', viewed: false, startTimeStamp: 1, ...fields });
const course = (fields: object) => ({ _chapterId: 'course', ...fields });
/**
 * Each task's guid is its position, so the same position in two lists means the same task.
 */
const tasks = (...done: readonly boolean[]) => [
  {
    _chapterId: 'c',
    _contentPageId: 'p',
    tasksTracking: done.map((isDone, guid) => ({ guid: `${guid}`, done: isDone })),
  },
];

// Each row holds a name, what the service has, what waits here, and what must come out. In the
// live session the phone's answer to b replaces a question that was only shown, while c ended
// after the session's lastDate and is left out. The course row needs its times read as numbers:
// PT59M is 3540 s and PT1H2M is 3720 s, though as text the first would sort higher.
it.each<[string, Partial<LessonActive>, Partial<LessonActive>, Partial<LessonActive>]>([
  ['answers to other questions', { answers: [a, b] }, { answers: [a, c] }, { answers: [a, b, c] }],
  ['the same question answered twice', { answers: [answer('a', 9, 2)] }, { answers: [a] }, { answers: [a] }],
  [
    'a question that was only shown',
    { answers: [shown('a', 1)] },
    { answers: [answer('a', 9)] },
    { answers: [answer('a', 9)] },
  ],
  [
    'an end that came meanwhile',
    { answers: [a, b], ...judged },
    { answers: [a, c] },
    { answers: [a, b], ...judged },
  ],
  ['an end that waited', { answers: [a] }, { answers: [b, c], ...judged }, { answers: [b, c], ...judged }],
  [
    'a live session that ended while a phone without a line held answers',
    { ...live, answers: [a, shown('b', 2)], achieved: 100, lastDate: '2026-01-05T09:00:00.000Z' },
    { ...live, answers: [answer('a', 1, 2), b, answer('c', Date.parse('2026-01-05T09:00:01.000Z'))] },
    { ...live, answers: [a, b], achieved: 100, lastDate: '2026-01-05T09:00:00.000Z' },
  ],
  [
    'two ends of a live session',
    { ...live, answers: [a], achieved: 100, stats: { success: false } },
    { ...live, answers: [a, b], ...judged },
    { ...live, answers: [a, b], ...judged },
  ],
  ['a signature after the end', judged, { signature }, { ...judged, signature }],
  [
    'an answer that was set aside, and its question asked again',
    { answers: [a, b] },
    { answers: [shown('a', 9)], archivedAnswers: [a] },
    { answers: [b, shown('a', 9)], archivedAnswers: [a] },
  ],
  [
    'lives that the same wrong answer cost',
    { archivedAnswers: [shown('a', 1)] },
    { archivedAnswers: [shown('a', 1), shown('a', 1)] },
    { archivedAnswers: [shown('a', 1), shown('a', 1)] },
  ],
  [
    'a page whose film was seen in one place, and that was read in the other',
    { viewedContentPages: [page({ hasSeenMedia: true })] },
    { viewedContentPages: [page({ viewed: true, endTimeStamp: 8 })] },
    { viewedContentPages: [page({ viewed: true, endTimeStamp: 8, hasSeenMedia: true })] },
  ],
  [
    'a course that went further here',
    { scormTrackings: [course({ total_time: 'PT59M', suspend_data: 'start' })] },
    { scormTrackings: [course({ total_time: 'PT1H2M', suspend_data: 'middle' })] },
    { scormTrackings: [course({ total_time: 'PT1H2M', suspend_data: 'middle' })] },
  ],
  [
    'tasks',
    { todoListTrackings: tasks(true, false) },
    { todoListTrackings: tasks(false, true) },
    { todoListTrackings: tasks(true, true) },
  ],
])('puts together %s', (_case, known, waiting, expected) => {
  const united = uniteAttempts(theirs(known), mine(waiting));
  // The expected fields come last, so a row can set a lastDate of its own.
  expect(united).toMatchObject({ lastDate: '2', ...expected });
  // Once more, or the other way round, brings nothing else.
  expect(uniteAttempts(united, mine(waiting))).toBe(united);
  // The swap is tried only while both attempts run. Once one is finished the sides are not equal:
  // a finished copy that waits here takes in session answers without a time limit, so c would join
  // in the live session row.
  if (!known.achieved && !waiting.achieved)
    expect(uniteAttempts(theirs(waiting), mine(known))).toMatchObject(sortedLike(expected));
});

/**
 * The service's answers come first in the united list, so swapping the sides changes their order.
 * Only the answers are compared without regard to it.
 */
const sortedLike = ({ answers, ...others }: Partial<LessonActive>) => ({
  ...others,
  ...(answers && { answers: expect.arrayContaining([...answers]) }),
});

it('has nothing to send when the service knows it all, and lets a copy that was made from its own change it', () => {
  const known = theirs({ answers: [a, b], todoListTrackings: tasks(true) });
  // toBe asks for the very same object, which is how a caller can tell that there is nothing to
  // send. A different updateTimeStamp alone is no news.
  expect(uniteAttempts(known, mine({ answers: [a], updateTimeStamp: 5 }))).toBe(known);
  // Spreading the known record keeps its lastDate, which marks this copy as made from it. Its
  // unticked task and its changed answer therefore win, where otherwise a ticked task would stay
  // ticked.
  const unticked = { ...known, todoListTrackings: tasks(false), answers: [answer('a', 1, 2), b] };
  expect(uniteAttempts(known, unticked)).toMatchObject(unticked);
  // The one exception: an open question does not take back an answer that has ended, even in a
  // copy made from the known state.
  expect(uniteAttempts(known, { ...known, answers: [shown('a', 9), b] })).toBe(known);
});

/**
 * The clientId tells the two attempts apart in the results.
 */
const own = (fields: Partial<LessonActive>) => makeRecord({ clientId: 'own', answers: [c], ...fields });
const other = (fields: Partial<LessonActive>) => theirs({ clientId: 'other', answers: [a], ...fields });

// The last two columns name the attempt that goes on and the one left behind. A higher
// attemptNumber outweighs being finished, and a missing one counts as 0. An attempt with neither
// an id nor a result is dropped rather than kept as an earlier one.
it.each<[string, LessonActive, LessonActive, string, string | undefined]>([
  ['the one that is finished', other({ achieved: 100 }), own({}), 'other', 'own'],
  ['the one that is finished here', other({}), own({ achieved: 100 }), 'own', 'other'],
  ['of two finished ones the service’s', other({ achieved: 100 }), own({ achieved: 100 }), 'other', 'own'],
  ['the later one', other({ achieved: 100 }), own({ attemptNumber: 1 }), 'own', 'other'],
  ['the later one of another device', other({ attemptNumber: 1 }), own({ achieved: 100 }), 'other', 'own'],
  ['what was only opened goes', other({ achieved: 100 }), own({ answers: [] }), 'other', undefined],
])('of two attempts goes on: %s', (_case, known, waiting, current, left) => {
  const chosen = chooseAttempt(known, waiting);
  expect([chosen.current.clientId, chosen.left?.clientId]).toEqual([current, left]);
});

it('takes the answers along from one running attempt to the other', () => {
  const { current, left } = chooseAttempt(other({}), own({}));
  // The service's attempt keeps its identity and gains the other's answer c. Nothing is left
  // behind, since the waiting attempt has no id of its own and its answers have moved over.
  expect([current, left]).toMatchObject([{ clientId: 'other', _id: 'kept', answers: [a, c] }, undefined]);
});

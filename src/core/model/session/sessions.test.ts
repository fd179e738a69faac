/*
 * Checks the session rules and lookups with records built from a few defaults. Most dates are
 * offsets from the current time, so that "over" and "still to come" hold whenever the tests run;
 * fixed dates serve where only order or an exact minute matters. Tables vary one situation at a
 * time for registration and for the end of a session. The single tests follow access, the choice
 * of the next session, codes and sorting.
 */
import type { AppState } from '@/core/store/state/AppState';
import dayjs from '@/i18n/dates';
import type { LessonSession } from '../records/tracks';
import { byId, makeChapter, makeLesson, makeQuestion, makeQuizz, makeRecord } from '../testing/makers';
import * as codes from './codes';
import { isSessionFinished } from './live';
import * as rules from './rules';
import { getNextAvailableSessionForUser, sessionsAchievedByCapsule } from './sessions';

/**
 * A negative number gives a moment in the past.
 */
const inHours = (hours: number): string => dayjs().add(hours, 'hour').toISOString();
/**
 * By default a session starts tomorrow and lasts two hours. The fields are spread last, so an
 * explicit undefined removes a default: `endDate: undefined` makes a session without an end.
 */
const makeSession = (fields: Partial<LessonSession> = {}): LessonSession => ({
  _id: 'session',
  _lessonId: 'lesson',
  startDate: inHours(24),
  endDate: inHours(26),
  ...fields,
});
const user = { _id: 'alex' };
const registered = { registrations: [{ _userId: 'alex' }] };
const idsOf = (sessions: readonly LessonSession[]) => sessions.map(({ _id }) => _id);

// The two quota cases have the same numbers, one registration and a max of 1, and differ only in
// type. This shows that the type decides whether the max limits anything.
it.each([
  ['an ordinary session', {}, true],
  ['one that has begun', { startDate: inHours(-1) }, false],
  ['a full one', { ...registered, quota: { type: 'max', max: 1 } }, false],
  ['one that only asks for a minimum', { ...registered, quota: { type: 'min', max: 1 } }, true],
  ['one whose registration is still to open', { registrationsPeriod: { startDate: inHours(1) } }, false],
  [
    'one whose registration is over',
    { registrationsPeriod: { startDate: inHours(-2), endDate: inHours(-1) } },
    false,
  ],
] as const)('registration to %s: %j', (_what, fields, isAllowed) => {
  expect(rules.isSessionRegistrationAllowed(makeSession(fields))).toBe(isAllowed);
});

// The last update is 48 hours old in all four cases; only the start differs. The third keeps the
// default start, tomorrow.
it.each([
  ['left two days ago', { startDate: inHours(-50) }, true],
  ['without a date, left two days ago', { startDate: undefined }, true],
  ['tried out two days ago, and still to come', {}, false],
  ['tried out two days ago, and begun an hour ago', { startDate: inHours(-1) }, false],
])('tells whether a session is over: %s', (_what, fields, isOver) => {
  const statusData = { presenterScreen: 'wait', updateTime: inHours(-48) } as const;
  // Without an end date, and with the presenter's screen on "wait", only the rule about abandoned
  // sessions can end it.
  expect(isSessionFinished(makeSession({ endDate: undefined, statusData, ...fields }))).toBe(isOver);
});

// After the description come the screen, the current question, the hours since the last update as
// a negative offset, fields that override the session, and the expected answer. In the last case
// the end date lies ahead, which outweighs an update 25 hours old and a lesson that is all asked.
it.each([
  ['its presenter has ended it', 'finished', 'first', 0, {}, true],
  ['its time is over, and all was asked', 'ranking', 'last', 0, {}, true],
  ['its time is over, and its presenter goes on', 'ranking', 'first', 0, {}, false],
  ['its time is over, and its last question is asked', 'question', 'last', 0, {}, false],
  ['its time is over, and its presenter went home', 'question', 'first', -25, {}, true],
  ['it goes on tomorrow', 'ranking', 'last', -25, { endDate: inHours(20) }, false],
] as const)(
  'ends a live session for good: %s',
  (_what, presenterScreen, questionId, update, fields, isOver) => {
    // Two questions are needed, so that being on the first differs from being on the last.
    const questions = ['first', 'last'].map((_id) => makeQuestion({ _id }));
    const lesson = makeLesson({ chapters: [makeChapter({ quizz: makeQuizz(questions) })] });
    const statusData = {
      presenterScreen,
      _currentChapterId: 'chapter',
      _currentQuestionId: questionId,
      updateTime: inHours(update),
    };
    const over = { startDate: inHours(-30), endDate: inHours(-1), hasLive: true };
    const liveSession = makeSession({ ...over, statusData, ...fields });
    expect(rules.isLiveOver({ liveSession, lesson })).toBe(isOver);
  },
);

it('stays open to those who take part until they are done', () => {
  // With notions in the lesson, the learner's progress decides and not the dates.
  const lesson = makeLesson({ nbNotions: 2 });
  const over = { startDate: inHours(-3), endDate: inHours(-1) };
  const canAccess = (fields: Partial<LessonSession>, achieved?: number) =>
    rules.canAccessSession({
      session: makeSession({ ...over, ...fields }),
      user,
      lesson,
      lessonActive: makeRecord({ achieved }),
    });
  // Not registered: refused. Registered with work left: still open, although the session ended an
  // hour ago. Registered and fully achieved: nothing left to do, so closed.
  expect([canAccess({}), canAccess(registered), canAccess(registered, 100)]).toEqual([false, true, false]);
  const signed = { ...registered, isSignedSession: true };
  const ended = { statusData: { presenterScreen: 'finished' } } as const;
  // A missing signature keeps the session open at 100, until the presenter ends it and no
  // signature is awaited any more.
  expect([canAccess(signed, 100), canAccess({ ...signed, ...ended }, 100)]).toEqual([true, false]);
  // The finished screen does not close a session that is not live to a learner who still has part
  // of the lesson to do.
  expect(canAccess({ ...signed, ...ended })).toBe(true);
  expect(canAccess({ ...registered, hasLive: true })).toBe(false);
  // With neither an end nor any status, a start three hours ago is too recent for the session to
  // count as abandoned.
  expect(canAccess({ presenters: ['alex'], endDate: undefined })).toBe(true);
  const missed = { startDate: inHours(-50), endDate: undefined };
  // Nobody ever led this one: it is live, has no end and no update, and its start is more than a
  // day ago.
  expect(canAccess({ ...registered, hasLive: true, ...missed })).toBe(false);
  // The same session with an end in 20 hours stays open, because an end date is judged before any
  // sign of abandonment.
  expect(canAccess({ ...registered, hasLive: true, ...missed, endDate: inHours(20) })).toBe(true);
  // The signature is still missing, but the day for making up for it has passed after 25 hours.
  expect(canAccess({ ...registered, isSignedSession: true, endDate: inHours(-25) })).toBe(false);
});

it('proposes the session that the user has chosen before an earlier one', () => {
  // This one starts in an hour and the chosen one in 24, so the date alone would pick the wrong
  // one.
  const presented = makeSession({ _id: 'own', presenters: ['alex'], startDate: inHours(1) });
  const chosen = makeSession({ _id: 'chosen', ...registered, registrationGroupType: 'one-per-lesson' });
  const next = getNextAvailableSessionForUser(user, [presented, chosen], makeLesson(), undefined);
  expect(next?._id).toBe('chosen');
});

it('is over from the minute of its end, though nothing else has changed', () => {
  jest.useFakeTimers({ now: new Date('2030-05-02T10:14:20') });
  // Both counts use the same session records, so only `now` differs between the two states. A
  // result remembered for the records alone would stay at 0.
  const lessonSession = { lessonSessions: byId(makeSession({ endDate: '2030-05-02T10:15:00' })) };
  const countOver = (): number => {
    const state = { lessonSession, appEvents: { now: Date.now() } } as unknown as AppState;
    return sessionsAchievedByCapsule(state, 'lesson').length;
  };
  expect(countOver()).toBe(0);
  // Exactly the end time, 40 seconds later, already counts as over.
  jest.setSystemTime(new Date('2030-05-02T10:15:00'));
  expect(countOver()).toBe(1);
  // Other tests compute their dates from the real clock, so it has to be put back.
  jest.useRealTimers();
});

it('finds a session by its own code before that of its lesson', () => {
  const lessons = byId(makeLesson({ barcodes: [{ barCodeType: 'qr', value: 'ABC-1' }] }));
  // It stands first in the list and its lesson's code also begins with "ABC", so it would win if
  // both kinds of code were tried in one pass.
  const plain = makeSession({ _id: 'plain' });
  const coded = makeSession({ _id: 'coded', _lessonId: 'other', codes: [{ type: 'access', value: 'abc' }] });
  const find = (code: string) => codes.searchSessionByCode([plain, coded], lessons, code)?._id;
  // The bracket shows that input is compared as plain text and not as a pattern. The empty text
  // must find nothing, although every code starts with it.
  expect(['ABC', 'abc-', '(', ''].map(find)).toEqual(['coded', 'plain', undefined, undefined]);
});

it('groups by day, the latest first, and orders what is to come before what is over', () => {
  const at = (_id: string, startDate: string, fields = {}) => makeSession({ _id, startDate, ...fields });
  const room = { location: { room: 'A' } };
  // Given out of order on purpose, so that the result cannot come from the order of input.
  const days = codes.groupSessionsByDay([
    at('afternoon', '2030-05-02T14:00:00', room),
    at('remote', '2030-05-02T16:00:00'),
    at('morning', '2030-05-02T09:00:00', room),
    at('next day', '2030-05-03T09:00:00'),
  ]);
  expect(days.map(({ sessions }) => idsOf(sessions))).toEqual([
    ['next day'],
    ['morning', 'afternoon', 'remote'],
  ]);
  const [, section] = codes.formatSessionsForSectionList(days);
  // The afternoon is in the same room as the morning and gets no mark; the remote session changes
  // place and gets one.
  expect(section?.data.map(({ displayRoom }) => displayRoom)).toEqual([true, undefined, true]);

  const over = makeSession({ _id: 'over', startDate: inHours(-30), endDate: inHours(-24) });
  const older = makeSession({ _id: 'older', startDate: inHours(-60), endDate: inHours(-50) });
  const next = makeSession({ _id: 'next' });
  // What is to come runs forward from tomorrow to 2999, what is over runs backward from 30 to 60
  // hours ago.
  expect(
    idsOf(codes.sortedSessions([older, over, at('later', '2999-01-01', { endDate: undefined }), next])),
  ).toEqual(['next', 'later', 'over', 'older']);
});

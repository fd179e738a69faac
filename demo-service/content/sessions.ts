/*
 * Builds the demo's lesson sessions and the answers given so far in one of them, dated from the
 * moment of the call. Short entries from getSources pass through write, which adds ids and
 * defaults and hands the registrations to register; that in turn asks decide for the managers'
 * verdicts. The quiz questions are read once, when the module loads. Session 9 and
 * recallSessionProgress share them, so the question on the screen and the stored answers stay in
 * step.
 */
import type { LessonSession } from '../../src/core/model/records/tracks';
import type { Progress, Stored } from '../data';
import { evaluate, getPoints } from '../rules/scoring';
import { getRightResults, getWrongResults } from './givenAnswers';
import { id } from './ids';
import { lessons } from './lessons/index';
import { COMPANY } from './organisationIds';
import { people } from './people';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/**
 * Names for the person numbers used below, paired by position: a number taken out or put in shifts
 * the names after it.
 */
const [ALEX, SAM, IRIS, LEO, MIA, OMAR, ADA, RAVI, LENA, ZOE] = [1, 3, 4, 5, 6, 7, 10, 11, 12, 14];

/**
 * The offset is in milliseconds and a negative one lies in the past. The clock is read anew at
 * each call, so two dates of one session can be a moment apart.
 */
const inTime = (offset: number): string => new Date(Date.now() + offset).toISOString();

/** On the hour, as people plan. */
const onTheHour = (days: number, hour: number): number => {
  const day = new Date(Date.now() + days * DAY);
  // Hours are set in the local time zone of the process, whereas inTime writes UTC.
  day.setHours(hour, 0, 0, 0);
  // An offset, not a date, because write adds `start` to the clock again. At 15:00, onTheHour(2,
  // 9) gives 42 hours: two days less six hours, if the clocks do not change in between.
  return day.getTime() - Date.now();
};

/**
 * Taken from the model, so the statuses allowed here follow it. The optional levels have to be
 * stripped one by one before the next can be indexed.
 */
type Status = NonNullable<
  NonNullable<NonNullable<LessonSession['registrations']>[number]['validations']>['status']
>;
/**
 * A bare number means a confirmed registration. 'signed' is no validation status: register turns
 * it into a confirmed one with the signature flag set.
 */
type Registered = number | readonly [person: number, status: Status] | readonly [person: number, 'signed'];

/**
 * Leaves out the three fields that write derives from `number`, `presenter` and `registered`.
 * Other session fields may be given and then replace the defaults.
 */
interface SessionSource extends Omit<Partial<LessonSession>, '_id' | 'presenters' | 'registrations'> {
  readonly number: number;
  readonly lesson: number;
  /** From now, in milliseconds. */
  readonly start: number;
  /**
   * In milliseconds. Without it the session has no end date, as with the live sessions 8 to 10.
   */
  readonly length?: number;
  readonly presenter?: number;
  readonly registered?: readonly Registered[];
  /**
   * Serves as guid, as access code and as the value of the QR code.
   */
  readonly code: string;
}

/** Who manages somebody has decided on their request. */
const decide = (personNumber: number, status: Status) => {
  // An unknown person, or one without groups, gives an empty list and so no managers at all.
  const groups = people.find(({ _id }) => _id === id('person', personNumber))?.groups ?? [];
  // Whoever manages at least one of the person's groups gets an entry, and they all carry the same
  // status.
  return people
    .filter(({ managedGroups = [] }) => managedGroups.some((number) => groups.includes(number)))
    .map(({ _id }) => ({ _managerId: _id, status }));
};

const register = (registered: Registered) => {
  // Brings the three forms to one pair: 6 becomes [6, 'confirmed'], while [1, 'request'] stays as
  // it is.
  const [person, state] = typeof registered === 'number' ? ([registered, 'confirmed'] as const) : registered;
  // A signed registration counts as confirmed without any manager; the others list the managers
  // found by decide. The e-mail is undefined if nobody has that number.
  return {
    _userId: id('person', person),
    email: people.find(({ _id }) => _id === id('person', person))?.email,
    registrationDate: inTime(-3 * DAY),
    isSigned: state === 'signed',
    validations:
      state === 'signed'
        ? { status: 'confirmed' as const, managers: [] }
        : { status: state, managers: decide(person, state) },
  };
};

/**
 * What is not named here gathers in `fields`, which is how an entry sets things like `quota` or
 * `status`.
 */
const write = ({
  number,
  lesson,
  start,
  length,
  presenter = IRIS,
  registered = [],
  code,
  ...fields
}: SessionSource): Stored => {
  // `fields` has to come last to win over the defaults: session 14 is 'cancelled' although
  // 'online' is written first. Lists are replaced whole, not joined.
  const session: LessonSession = {
    _id: id('session', number),
    _lessonId: id('lesson', lesson),
    _ownerMemberId: COMPANY,
    status: 'online',
    startDate: inTime(start),
    endDate: length === undefined ? undefined : inTime(start + length),
    creationDate: inTime(-10 * DAY),
    hasLive: false,
    isSignedSession: false,
    presenters: [id('person', presenter)],
    presentersSignatures: [],
    registrations: registered.map(register),
    participants: [],
    registrationConditions: [],
    registrationGroupType: 'unlimited',
    quota: { type: 'none' },
    guid: code,
    codes: [
      { type: 'access', value: code },
      { type: 'qr', value: code },
    ],
    visibilityModes: ['alwaysVisible'],
    ...fields,
  };
  // The copy has an anonymous object type, which TypeScript accepts for the index signature of
  // Stored; it does not accept an interface there.
  return { ...session };
};

/**
 * Spread into sessions held on site. The spread is shallow, so those sessions share one `location`
 * object, which must not be changed in place.
 */
const SIMPLE_ROOM = {
  onsite: true,
  location: { name: 'Training centre', room: 'First floor, room 12. The lift is behind the reception.' },
};
const WORKSHOP = {
  onsite: true,
  location: { name: 'Hall 2', room: 'The white door beside the loading dock. Please wear closed shoes.' },
};

const QUIZ = lessons.find(({ rank }) => rank === 74);
/**
 * One flat list in chapter order, so that a question can be found by its place in the whole quiz.
 * Chapters without a quiz add nothing, and without the lesson the list is empty.
 */
const questions = (QUIZ?.chapters ?? []).flatMap(({ _id, quizz }) =>
  (quizz?.questions ?? []).map((question) => ({ chapterId: _id, question })),
);
/** The session that is under way has come to its third question. */
const ASKED = 3;
/**
 * ASKED counts from one, hence index 2. With fewer than three questions this is undefined and
 * session 9 points to null.
 */
const current = questions[ASKED - 1];

/**
 * A function, not a constant, so that the dates count from each call. Numbers must be unique
 * because they become ids; the mapped pair takes 5 and 6 from days 8 and 9.
 */
const getSources = (): readonly SessionSource[] => [
  {
    number: 1,
    lesson: 72,
    start: onTheHour(2, 9),
    length: 3 * HOUR,
    ...SIMPLE_ROOM,
    quota: { type: 'max', max: 12 },
    registered: [MIA, OMAR, LENA],
    code: 'aid2mm',
  },
  {
    number: 2,
    lesson: 72,
    start: onTheHour(4, 9),
    length: 3 * HOUR,
    ...WORKSHOP,
    quota: { type: 'max', max: 2 },
    registered: [ADA, RAVI],
    code: 'aid4ww',
  },
  {
    number: 3,
    lesson: 72,
    start: onTheHour(6, 14),
    length: 3 * HOUR,
    ...SIMPLE_ROOM,
    registrationsPeriod: { startDate: inTime(DAY), endDate: inTime(5 * DAY) },
    code: 'aid6tt',
  },
  {
    number: 4,
    lesson: 73,
    start: onTheHour(5, 10),
    length: 90 * MINUTE,
    presenter: LEO,
    registrationConditions: [{ conditionType: 'manager-validation', conditionActivated: true }],
    registered: [
      [ALEX, 'request'],
      [OMAR, 'confirmed'],
      [MIA, 'rejected'],
    ],
    code: 'dat5kk',
  },
  ...([8, 9] as const).map((days) => ({
    number: days - 3,
    lesson: 73,
    start: onTheHour(days, 10),
    length: 90 * MINUTE,
    presenter: LEO,
    registrationGroupType: 'one-per-lesson' as const,
    registered: days === 8 ? [ALEX, ZOE] : [LENA],
    code: days === 8 ? 'dat8pp' : 'dat9qq',
  })),
  {
    number: 7,
    lesson: 73,
    start: -30 * MINUTE,
    length: 3.5 * HOUR,
    presenter: LEO,
    isSignedSession: true,
    externalClassRoomUrl: 'https://classroom.example.org/data-protection',
    registered: [ALEX, MIA, ZOE],
    code: 'dat7ss',
  },
  {
    number: 8,
    lesson: 74,
    start: -5 * MINUTE,
    // With both accounts signed in, one can lead and the other follow.
    presenter: SAM,
    hasLive: true,
    liveOptions: { playAllContents: true },
    registered: [ALEX],
    statusData: {
      presenterScreen: 'wait',
      clientScreen: 'wait',
      _currentChapterId: null,
      updateTime: inTime(0),
    },
    code: 'k7m2p9',
  },
  {
    number: 9,
    lesson: 74,
    start: -20 * MINUTE,
    hasLive: true,
    isSignedSession: true,
    liveOptions: { playAllContents: false, forceEnableRanking: true },
    registered: [ALEX, MIA, OMAR, ADA, RAVI, LENA, ZOE],
    statusData: {
      presenterScreen: 'result',
      clientScreen: 'result',
      _currentChapterId: current?.chapterId ?? null,
      _currentQuestionId: current?.question._id ?? null,
      progress: 38,
      updateTime: inTime(-MINUTE),
    },
    code: 'quiz33',
  },
  {
    number: 10,
    lesson: 74,
    start: -HOUR,
    hasLive: true,
    visibilityModes: ['code'],
    liveOptions: { playAllContents: true },
    statusData: {
      presenterScreen: 'wait',
      clientScreen: 'wait',
      _currentChapterId: null,
      updateTime: inTime(0),
    },
    code: 'safe24',
  },
  {
    number: 11,
    lesson: 20,
    start: -10 * MINUTE,
    length: DAY,
    presenter: ALEX,
    isSignedSession: true,
    registered: [MIA, OMAR, ZOE],
    code: 'mine22',
  },
  {
    number: 12,
    lesson: 72,
    start: -DAY,
    length: 3 * HOUR,
    ...WORKSHOP,
    isSignedSession: true,
    presentersSignatures: [{ _userId: id('person', IRIS), signatureBase64: 'signed' }],
    registered: [
      [ALEX, 'signed'],
      [ZOE, 'signed'],
    ],
    statusData: {
      presenterScreen: 'finished',
      clientScreen: 'finished',
      updateTime: inTime(-DAY + 3 * HOUR),
    },
    code: 'aid1yy',
  },
  {
    number: 13,
    lesson: 72,
    start: -DAY + 5 * HOUR,
    length: 3 * HOUR,
    ...WORKSHOP,
    isSignedSession: true,
    registered: [ALEX, [SAM, 'signed']],
    code: 'aid1nn',
  },
  {
    number: 14,
    lesson: 72,
    start: onTheHour(3, 9),
    length: 3 * HOUR,
    ...SIMPLE_ROOM,
    status: 'cancelled',
    registered: [MIA],
    code: 'aid3cc',
  },
];

/**
 * The key is built like the record's `_id`, so the two agree. Of two entries with the same number
 * the later would replace the earlier.
 */
export const recallSessions = (): Record<string, Stored> =>
  Object.fromEntries(getSources().map((source) => [id('session', source.number), write(source)]));

/** Six people have answered so far; each misses another question. */
export const recallSessionProgress = (): readonly Progress[] =>
  [MIA, OMAR, ADA, RAVI, LENA, ZOE].map((person, place) => {
    // Five minutes after session 9 began, which is 20 minutes ago.
    const start = Date.now() - 15 * MINUTE;
    // The first person has everything right. The others miss the question at place % 3: for places
    // 1 to 5 that is index 1, 2, 0, 1, 2. Answering takes 4 seconds plus 0.7 for each place, so
    // the last needs 7.5.
    const record: Progress = {
      _id: id('other', 94_000_000 + person),
      clientId: `quiz-${person}`,
      _userId: id('person', person),
      _lessonId: id('lesson', 74),
      _lessonSessionId: id('session', 9),
      lessonVersion: 1,
      entryQuizzAnswers: [],
      answers: questions.slice(0, ASKED).map(({ question }, index) => ({
        _questionId: question._id,
        startTimeStamp: start + index * MINUTE,
        endTimeStamp: start + index * MINUTE + 4000 + place * 700,
        results: place > 0 && index === place % ASKED ? getWrongResults(question) : getRightResults(question),
      })),
      achieved: 0,
      lastDate: new Date(start + 5 * MINUTE).toISOString(),
      isHistory: true,
    };
    // What evaluate returns goes over the raw record and replaces fields of the same name.
    const evaluated = { ...record, ...evaluate(QUIZ, record) };
    // Points are worked out from the evaluated record, so this has to follow the evaluation.
    return { ...evaluated, countedPoints: getPoints(evaluated) };
  });

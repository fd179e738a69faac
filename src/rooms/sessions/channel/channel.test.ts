/*
 * Checks the rules of a session without sockets or a store: the steps forward and back through a
 * lesson, what a break does, and the codes of new and copied sessions. One small lesson serves all
 * the walks, and each row of the tables gives a status, the session's options and the screen
 * expected next. Steps are tested as changes laid over the old status, the way they take effect.
 */
import type { LessonSession } from '@/core/model/records/tracks';
import { makeChapter, makeLesson, makeQuestion, makeQuizz } from '@/core/model/testing/makers';
import { cloneSession, createInitialSession, generateRandomAccessCode } from './newSession';
import {
  changeStatusData,
  getNextStep,
  getPreviousStep,
  type SessionStatusData,
  showToBoth,
} from './statusData';

const question = (_id: string, survey = false) => makeQuestion({ _id, survey });
/**
 * Its order carries the cases: 'first' is followed by a survey question in the same chapter,
 * 'opinion' ends a chapter, and 'last' ends the lesson.
 */
const lesson = makeLesson({
  chapters: [
    makeChapter({
      _id: 'one',
      type: 'standard',
      quizz: makeQuizz([question('first'), question('opinion', true)]),
    }),
    makeChapter({ _id: 'two', quizz: makeQuizz([question('last')]) }),
  ],
});

const makeSession = (fields: Partial<LessonSession> = {}): LessonSession => ({
  _id: 'session',
  _lessonId: 'lesson',
  hasLive: true,
  ...fields,
});

type Screen = NonNullable<SessionStatusData['presenterScreen']>;
/**
 * Builds the status with presenter and learners on the same screen, at a given place in the
 * lesson; 'wait' needs no place.
 */
const at = (screen: Screen, chapter?: string, item?: string): SessionStatusData => ({
  ...showToBoth(screen),
  _currentChapterId: chapter,
  _currentQuestionId: item,
});

/**
 * Gives the screen and the item on it after one step. The changes are spread over the old status,
 * so a field that a step doesn't mention keeps its value: that is how 'finished' still carries
 * 'last'.
 */
const step = (direction: typeof getNextStep, session: LessonSession): readonly unknown[] => {
  const status = { ...session.statusData, ...direction({ lesson, session }) };
  // A content page counts where there is no question, as in the row that expects 'one'. The final
  // `undefined` replaces null, which `toEqual` would tell apart.
  return [status.presenterScreen, status._currentQuestionId ?? status._currentContentPageId ?? undefined];
};

const FORCED = { liveOptions: { forceEnableRanking: true } };
const UNRANKED = { liveOptions: { forceEnableRanking: false } };
const SIGNED = { isSignedSession: true };

describe('a live session', () => {
  // The ranking rows belong together: even when forced, it is passed over after 'first', since a
  // survey question follows, and comes after 'opinion' instead. With signing on, the signatures
  // stand before the end, unless the presenter has signed.
  it.each([
    ['start', at('wait'), {}, ['question', 'first']],
    ['start with pages', at('wait'), { liveOptions: { playAllContents: true } }, ['content-page', 'one']],
    ['answers are in', at('question', 'one', 'first'), {}, ['result', 'first']],
    ['an opinion comes next: no ranking', at('result', 'one', 'first'), FORCED, ['question', 'opinion']],
    ['ranking', at('result', 'one', 'opinion'), FORCED, ['ranking', 'opinion']],
    ['no ranking', at('result', 'one', 'opinion'), UNRANKED, ['question', 'last']],
    ['ranking after the last', at('result', 'two', 'last'), FORCED, ['ranking', 'last']],
    ['the end', at('ranking', 'two', 'last'), FORCED, ['finished', 'last']],
    ['signatures at the end', at('ranking', 'two', 'last'), SIGNED, ['signature', 'last']],
    [
      'signed already',
      at('ranking', 'two', 'last'),
      { ...SIGNED, presentersSignatures: [{ _userId: 'iris', signatureBase64: 'x' }] },
      ['finished', 'last'],
    ],
  ] as const)('goes on: %s', (_what, statusData, fields, expected) => {
    expect(step(getNextStep, makeSession({ statusData, ...fields }))).toEqual(expected);
  });

  // Going back from 'last' crosses into the chapter before and lands on the last screen that
  // 'opinion' had: its ranking if that is forced, otherwise its result. The waiting room has no
  // question, so the id must be cleared and not merely left behind.
  it.each([
    ['to the waiting room', at('question', 'one', 'first'), {}, ['wait', undefined]],
    ['to the ranking before', at('question', 'two', 'last'), FORCED, ['ranking', 'opinion']],
    ['to the result before', at('question', 'two', 'last'), UNRANKED, ['result', 'opinion']],
    ['from the end', at('finished', 'two', 'last'), UNRANKED, ['result', 'last']],
    ['nowhere from the start', at('wait'), {}, ['wait', undefined]],
  ] as const)('goes back: %s', (_what, statusData, fields, expected) => {
    expect(step(getPreviousStep, makeSession({ statusData, ...fields }))).toEqual(expected);
  });
});

it('goes on through a break, which ends with the session', () => {
  // Both changes start from this one paused status, so the screen asked for makes the difference.
  const session = makeSession({ statusData: { ...at('ranking', 'two', 'last'), paused: true } });
  expect(changeStatusData(session, showToBoth('result')).paused).toBe(true);
  expect(changeStatusData(session, showToBoth('finished')).paused).toBe(false);
});

it('closes a session without live mode by its signatures, if it has any', () => {
  // Collects what learners see, `clientScreen`, whereas `step` looks at the presenter's screen.
  // The session starts without any status; spreading undefined adds nothing.
  const walk = (fields: Partial<LessonSession>): readonly unknown[] => {
    const screens: unknown[] = [];
    let session = makeSession({ hasLive: false, ...fields });
    // An empty list has no last screen, so at least one step is taken. Steps that didn't lead to
    // 'finished' would keep the loop running for good.
    while (screens.at(-1) !== 'finished') {
      session = { ...session, statusData: { ...session.statusData, ...getNextStep({ lesson, session }) } };
      screens.push(session.statusData?.clientScreen);
    }
    return screens;
  };
  expect(walk(SIGNED)).toEqual(['signature', 'signature-validation', 'finished']);
  expect(walk({})).toEqual(['finished']);
});

it('gives new sessions a code that can be read aloud, and lists it once', () => {
  // The codes are random, so one alone would prove little: 200 of them draw 1200 characters. Those
  // that break the pattern are listed, and a failure names them.
  const codes = Array.from({ length: 200 }, generateRandomAccessCode);
  expect(codes.filter((code) => !/^[a-hj-np-z1-9]{6}$/.test(code))).toEqual([]);

  const created = createInitialSession({ session: {}, lessonId: 'lesson', hasLive: true });
  expect(created).toMatchObject({ _lessonId: 'lesson', hasLive: true, quota: { type: 'none' } });
  expect(created.codes).toEqual([
    { value: created.guid, type: 'qr' },
    { value: created.guid, type: 'access' },
  ]);
  // A second pass finds the guid among the codes and adds nothing.
  expect(createInitialSession({ session: created }).codes).toEqual(created.codes);
  const copy = cloneSession(
    makeSession({ ...created, registrations: [{ _userId: 'alex' }], drawQuestions: ['first'] }),
  );
  expect(copy).not.toHaveProperty('registrations');
  expect(copy).not.toHaveProperty('drawQuestions');
  expect(copy.guid).not.toBe(created.guid);
});

/** @jest-environment node */
import { getLessonFromId } from '@/core/model/lesson/sources';
import { getCurrentLessonActive } from '@/core/model/progress/recordSelectors';
import type { LessonActive } from '@/core/model/records/progress';
import { SEND_UPDATE_ACTIVE_LESSON } from '@/core/store/actions/generalActionTypes';
import { fetchAllPrivateLessonsSinceLastUpdate } from '../lessons/requests';
import { type SignedInApp, startSignedInApp } from '../testing/signedInApp';
import { addQuizzAnswer, buildQuizzNewAnswer } from './actions';
import { finishLesson, retryLesson, startLesson } from './lessonLifeCycle';

// One learner, the app's own store and loop, and a service that keeps what it is sent.

let app: SignedInApp;
let lessonIds: readonly string[];

beforeEach(async () => {
  app = await startSignedInApp();
  await app.run(fetchAllPrivateLessonsSinceLastUpdate());
  const lessons = [...app.getState().lessonsPrivate.lessonsPrivate.values()];
  // Only lessons whose first chapter asks at least two questions will do, since the tests answer
  // positions 0 and 1.
  lessonIds = lessons
    .map(({ _id }) => _id)
    .filter((id) => (getLessonFromId(app.getState(), id)?.chapters?.[0]?.quizz?.questions?.length ?? 0) > 1);
});
afterEach(() => app.close());

const getLesson = (id = lessonIds[0] ?? '') => {
  const lesson = getLessonFromId(app.getState(), id);
  if (!lesson) throw new Error('The demo has no such lesson.');
  return lesson;
};

const getRecord = (id?: string): LessonActive => {
  const record = getLesson(id).lessonActive;
  if (!record) throw new Error('The lesson was not started.');
  // The lesson may carry an older copy of the record than the store, so the current one is asked
  // for.
  return app.dispatch(getCurrentLessonActive(record)) ?? record;
};

const begin = (id?: string): void => app.dispatch(startLesson({ _id: 'alex' }, getLesson(id)));
const answer = (position: number, id?: string): void => {
  const question = getLesson(id).chapters?.[0]?.quizz?.questions?.[position];
  if (!question) throw new Error('The lesson has no such question.');
  const given = buildQuizzNewAnswer(getRecord(id), question, [{ type: 'choice-ref', value: 1 }], 'quizz');
  app.dispatch(addQuizzAnswer(getRecord(id), given, 'quizz'));
};
const finish = (id?: string): void =>
  app.dispatch(finishLesson({ lesson: getLesson(id), lessonActive: getRecord(id) }));
const retry = (id?: string): void => app.dispatch(retryLesson(getLesson(id), getRecord(id)));

/** The attempts that the service holds of a lesson, without those of the demo's history. */
const getKept = async (id = lessonIds[0]): Promise<readonly (LessonActive & { isArchived?: boolean })[]> => {
  const { progress } = await app.control('state');
  return progress.filter(
    (record: LessonActive & { isHistory?: boolean }) => record._lessonId === id && !record.isHistory,
  );
};
const countAnswers = (record: LessonActive | undefined) => record?.answers?.length;

/** Nothing waits any more, and the service has taken every attempt as new exactly once. */
const expectAllArrivedOnce = async () => {
  const { lessonsActiveTemp, lessonsActiveArchiveTemp } = app.getState().lessonsActive;
  expect([lessonsActiveTemp.size, lessonsActiveArchiveTemp.size]).toEqual([0, 0]);
  const { created } = await app.control('state');
  // `created` counts per attempt how often the service took it as new. A set of just 1 means that
  // none was created twice, and an empty `created` fails too.
  expect(new Set(Object.values(created))).toEqual(new Set([1]));
};

/** Gives the pass once the record is under way. */
const startSending = async () => {
  // Only actions from here on count, or the sending of an earlier pass would be taken for this
  // one.
  const count = app.actions.length;
  const pass = app.synchronise();
  const isUnderWay = () => app.actions.slice(count).some(({ type }) => type === SEND_UPDATE_ACTIVE_LESSON);
  while (!isUnderWay()) await new Promise((done) => setTimeout(done, 5));
  // Wrapped in an array because an async function waits for a promise that it returns: the caller
  // would get the bare pass only after it had ended, too late to change anything meanwhile.
  return [pass];
};

it('keeps the attempt that came after the lesson was read', () => {
  // This copy has no record yet. `startLesson` must therefore look into the store as well, or it
  // would put an empty attempt in place of the one with an answer.
  const readBefore = getLesson();
  begin();
  answer(0);
  app.dispatch(startLesson({ _id: 'alex' }, readBefore));
  expect(countAnswers(getRecord())).toBe(1);
});

it('sends a change that was made while the record was under way', async () => {
  begin();
  answer(0);
  // The slow answer leaves time to change the record between its sending and its arrival.
  await app.control('delay', { ms: 50 });
  const underWay = await startSending();
  answer(1);
  await Promise.all(underWay);
  // The service has the one answer that was sent, while the device keeps both: the reply must not
  // overwrite the newer record.
  expect(countAnswers((await getKept())[0])).toBe(1);
  expect(countAnswers(getRecord())).toBe(2);

  // The changed record goes out with the `_id` that the first reply brought, so it updates the
  // same attempt instead of creating a second.
  await app.synchronise();
  expect((await getKept()).map(countAnswers)).toEqual([2]);
  await expectAllArrivedOnce();
});

it('finishes a lesson whose record is under way, and counts it once', async () => {
  begin();
  const points = app.getState().userProfile.points ?? 0;
  await app.control('delay', { ms: 50 });
  const underWay = await startSending();
  finish();
  // The second call finds `achieved` at 100 and returns before it gives points, hence 10 points
  // and not 20.
  finish();
  await Promise.all(underWay);
  expect(getRecord().achieved).toBe(100);
  expect(app.getState().userProfile.points).toBe(points + 10);

  await app.synchronise();
  await app.synchronise();
  expect(await getKept()).toMatchObject([{ achieved: 100 }]);
  await expectAllArrivedOnce();
});

it('brings every attempt of a time without a line', async () => {
  begin();
  answer(0);
  // From here on nothing reaches the service, so the attempts pile up on the device.
  await app.control('offline', { seconds: 60 });
  finish();
  retry();
  answer(0);
  answer(1);
  retry();
  await app.synchronise();
  // Two attempts were set aside by the two retries. The third is the present one and isn't among
  // them.
  expect(app.getState().lessonsActive.lessonsActiveArchiveTemp.size).toBe(2);

  await app.control('offline', { seconds: 0 });
  await app.synchronise();
  const kept = await getKept();
  // A first attempt carries no number and counts as 1. It has one answer, the second has two, and
  // the third was only started, so it has none and isn't archived.
  const attempts = kept.map((record) => [record.attemptNumber ?? 1, countAnswers(record), record.isArchived]);
  expect(attempts.sort()).toEqual([
    [1, 1, true],
    [2, 2, true],
    [3, 0, undefined],
  ]);
  await expectAllArrivedOnce();
});

it('starts again while the attempt before is under way', async () => {
  begin();
  answer(0);
  await app.control('delay', { ms: 50 });
  const underWay = await startSending();
  // The reply to the first attempt arrives when the second is already the present one. It must
  // neither bring back the old answers nor give its `_id` to the new attempt.
  retry();
  await Promise.all(underWay);
  expect(getRecord()).toMatchObject({ attemptNumber: 2, answers: [] });

  await app.synchronise();
  expect((await getKept()).map(({ isArchived }) => Boolean(isArchived))).toEqual([true, false]);
  expect(getRecord()).toMatchObject({ attemptNumber: 2, answers: [] });
  await expectAllArrivedOnce();
});

it('keeps a record that the service refuses, and lets the others pass', async () => {
  const [refused, other] = lessonIds;
  begin(refused);
  answer(0, refused);
  begin(other);
  answer(0, other);
  // The service turns down just this client id, so the other lesson shows whether one refusal
  // holds up the rest.
  await app.control('faults', { refuse: getRecord(refused).clientId });
  const report = jest.spyOn(console, 'warn').mockImplementation();
  await app.synchronise();
  await app.synchronise();
  expect(countAnswers((await getKept(other))[0])).toBe(1);
  // The refused answer is still on the device, although the service holds nothing of it.
  expect(countAnswers(getRecord(refused))).toBe(1);
  expect(await getKept(refused)).toEqual([]);
  expect(report).toHaveBeenCalled();
  report.mockRestore();

  await app.control('faults', {});
  // It rests longer each time.
  for (let pass = 0; pass < 3; pass += 1) await app.synchronise();
  expect(countAnswers((await getKept(refused))[0])).toBe(1);
  await expectAllArrivedOnce();
});

it('goes on with the attempt that was finished elsewhere, and keeps its own among the earlier ones', async () => {
  begin();
  answer(0);
  // The same lesson under another client id: for the service this is a different attempt, not a
  // newer state of the one begun here.
  const elsewhere = { clientId: 'elsewhere', _lessonId: lessonIds[0], achieved: 100, answers: [] };
  await app.callFromElsewhere('user/active-lessons', elsewhere);
  await app.synchronise();
  await app.synchronise();
  expect(getRecord()).toMatchObject({ clientId: 'elsewhere', achieved: 100 });
  const kept = await getKept();
  // The finished attempt from elsewhere has no answers and stays the present one. The device's
  // own, with its one answer, is kept as archived.
  expect(kept.map((record) => [countAnswers(record), Boolean(record.isArchived)])).toEqual([
    [0, false],
    [1, true],
  ]);
  await expectAllArrivedOnce();
});

it('takes an attempt for one when the answer to it was lost', async () => {
  begin();
  answer(0);
  // The service takes the record but its reply never arrives, so the device learns no `_id` and
  // will send the attempt as new once more.
  await app.control('faults', { rate: 1, kinds: ['drop-answer'] });
  await app.synchronise();
  await app.control('faults', {});
  answer(1);
  await app.synchronise();
  // One attempt with both answers: the client id, which is the same in both sendings, shows that
  // they belong together.
  expect((await getKept()).map(countAnswers)).toEqual([2]);
  await expectAllArrivedOnce();
});

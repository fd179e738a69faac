/** @jest-environment node */
import { getLessonFromId } from '@/core/model/lesson/sources';
import { selectAllSessionActiveLessons } from '@/core/model/progress/ownRecords';
import type { AnswerResult } from '@/core/model/records/progress';
import type { QuizzQuestion } from '@/core/model/records/questions';
import type { LessonSession, LiveScreen } from '@/core/model/records/tracks';
import { getMemberLearningSessionSocket } from '@/core/store/sockets/sockets';
import { getRightResults } from '../../../../demo-service/content/givenAnswers';
import { bringLessonChapters } from '../lessons/access';
import { fetchAllPrivateLessonsSinceLastUpdate } from '../lessons/requests';
import { fetchLessonSessions } from '../sessions/requests';
import { startSignedInApp } from '../testing/signedInApp';
import { addQuizzAnswer, buildQuizzNewAnswer } from './actions';
import { finishLiveRecords } from './finishLiveRecords';
import { startLesson } from './lessonLifeCycle';

const SESSION = '5eed08000000000000000008';

/**
 * Brings the app to the point where the learner has started the live session but answered nothing.
 * The order counts: the session gives the lesson's id, the id brings the chapters, and only then
 * does the lesson read from the store hold the questions that the tests answer.
 */
const beginLive = async () => {
  const app = await startSignedInApp();
  const getRecord = () => selectAllSessionActiveLessons(app.getState()).get(SESSION);
  await app.run(fetchAllPrivateLessonsSinceLastUpdate());
  await app.run(fetchLessonSessions());
  const lessonId = app.getState().lessonSession.lessonSessions.get(SESSION)?._lessonId ?? '';
  await app.run(bringLessonChapters(lessonId));
  const lesson = getLessonFromId(app.getState(), lessonId, SESSION);
  app.dispatch(startLesson({ _id: app.getState().userProfile._id }, lesson, SESSION));
  const questions = lesson?.chapters?.flatMap(({ quizz }) => quizz?.questions ?? []) ?? [];
  const answer = (question: QuizzQuestion, results: readonly AnswerResult[]): void => {
    // Read anew for each answer, so that it is added to the record that already holds the ones
    // before it.
    const record = getRecord();
    if (!record) throw new Error('The demo has no such session.');
    const given = buildQuizzNewAnswer(record, question, results, 'quizz');
    app.dispatch(addQuizzAnswer(record, { ...given, endTimeStamp: Date.now() }, 'quizz'));
  };
  const getKept = async () => {
    const { progress } = await app.control('state');
    // Looked up by the client id, which the record has from its creation, before the service has
    // given it an `_id`.
    return progress.find(({ clientId }: { clientId: string }) => clientId === getRecord()?.clientId);
  };
  return { app, getRecord, questions, answer, getKept };
};

it('gives their result to whoever had left a live session before its end', async () => {
  const { app, getRecord, questions, answer, getKept } = await beginLive();
  const presenter = getMemberLearningSessionSocket();
  try {
    const [question] = questions as [QuizzQuestion];
    answer(question, [{ type: 'choice-ref', value: 1 }]);
    await app.synchronise();

    presenter.emit('join-lesson-session', SESSION);
    // Moves the presenter to a screen and lets the learner's app catch up. The sessions are
    // fetched only once the service has announced the new screen, since an earlier fetch could
    // still bring the old one. The listener is in place before the emit so that the announcement
    // can't be missed.
    const show = async (presenterScreen: LiveScreen): Promise<void> => {
      await new Promise<void>((done) => {
        presenter.on('updated', ({ statusData }: LessonSession) => {
          if (statusData?.presenterScreen === presenterScreen) done();
        });
        presenter.emit('statusUpdate', { room: SESSION, statusData: { presenterScreen } });
      });
      await app.run(fetchLessonSessions());
      await app.run(finishLiveRecords());
    };
    await show('ranking');
    // On the ranking screen the session still runs, so the record has to stay open.
    expect(getRecord()?.achieved).not.toBe(100);
    await show('finished');
    expect(getRecord()).toMatchObject({ achieved: 100, stats: { success: false } });
    await app.synchronise();
    expect(await getKept()).toMatchObject({ achieved: 100, answers: [{ _questionId: question._id }] });
  } finally {
    presenter.disconnect();
    await app.close();
  }
});

it('counts what a phone without a line still held when another device finished the attempt', async () => {
  const { app, getRecord, questions, answer, getKept } = await beginLive();
  try {
    // The service needs the record first: the copy finished below is built from what it holds.
    await app.synchronise();
    const asked = questions.filter((question) => getRightResults(question).length);
    for (const question of asked) answer(question, getRightResults(question));
    await new Promise((done) => setTimeout(done, 5));
    // The other device finishes the attempt as the service knows it, without the answers given
    // here since the last pass.
    const finished = { ...(await getKept()), achieved: 100, stats: { success: false } };
    await app.callFromElsewhere('user/active-lessons', finished);
    await app.synchronise();
    await app.synchronise();
    // The other device said `success: false`. The answers of this one join the finished record,
    // and `judgeAgain` works out the result anew before it is sent.
    const expected = {
      achieved: 100,
      stats: { success: true },
      answers: asked.map(({ _id }) => ({ _questionId: _id })),
    };
    expect(await getKept()).toMatchObject(expected);
    expect(getRecord()).toMatchObject(expected);
    // Nothing may be left waiting to be sent.
    expect(app.getState().lessonsActive.lessonsActiveTempSessions.size).toBe(0);
  } finally {
    await app.close();
  }
});

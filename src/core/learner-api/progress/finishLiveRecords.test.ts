/** @jest-environment node */
import { getLessonFromId } from '@/core/model/lesson/sources';
import { selectAllSessionActiveLessons } from '@/core/model/progress/ownRecords';
import type { LessonSession, LiveScreen } from '@/core/model/records/tracks';
import { getMemberLearningSessionSocket } from '@/core/store/sockets/sockets';
import { bringLessonChapters } from '../lessons/access';
import { fetchAllPrivateLessonsSinceLastUpdate } from '../lessons/requests';
import { fetchLessonSessions } from '../sessions/requests';
import { startSignedInApp } from '../testing/signedInApp';
import { addQuizzAnswer, buildQuizzNewAnswer } from './actions';
import { finishLiveRecords } from './finishLiveRecords';
import { startLesson } from './lessonLifeCycle';

const SESSION = '5eed08000000000000000008';

it('gives their result to whoever had left a live session before its end', async () => {
  const app = await startSignedInApp();
  const presenter = getMemberLearningSessionSocket();
  const getRecord = () => selectAllSessionActiveLessons(app.getState()).get(SESSION);
  try {
    await app.run(fetchAllPrivateLessonsSinceLastUpdate());
    await app.run(fetchLessonSessions());
    const lessonId = app.getState().lessonSession.lessonSessions.get(SESSION)?._lessonId ?? '';
    await app.run(bringLessonChapters(lessonId));
    const lesson = getLessonFromId(app.getState(), lessonId, SESSION);
    app.dispatch(startLesson({ _id: app.getState().userProfile._id }, lesson, SESSION));
    const question = lesson?.chapters?.flatMap(({ quizz }) => quizz?.questions ?? [])[0];
    const record = getRecord();
    if (!question || !record) throw new Error('The demo has no such session.');
    const given = buildQuizzNewAnswer(record, question, [{ type: 'choice-ref', value: 1 }], 'quizz');
    app.dispatch(addQuizzAnswer(record, given, 'quizz'));
    await app.synchronise();

    presenter.emit('join-lesson-session', SESSION);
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
    expect(getRecord()?.achieved).not.toBe(100);
    await show('finished');
    expect(getRecord()).toMatchObject({ achieved: 100, stats: { success: false } });
    await app.synchronise();
    const { progress } = await app.control('state');
    const kept = progress.find(({ clientId }: { clientId: string }) => clientId === record.clientId);
    expect(kept).toMatchObject({ achieved: 100, answers: [{ _questionId: question._id }] });
  } finally {
    presenter.disconnect();
    await app.close();
  }
});

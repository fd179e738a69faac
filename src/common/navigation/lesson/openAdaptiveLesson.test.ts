/** @jest-environment node */
import { lastValueFrom } from 'rxjs';
import { LESSON_STACK_ROUTES } from '@/common/navigation/routes';
import { fetchAll } from '@/core/learner-api/fetchAll';
import { fetchLessonChapters } from '@/core/learner-api/lessons/requests';
import { sendLessonALResource } from '@/core/learner-api/progress/adaptiveRequests';
import { finishLesson } from '@/core/learner-api/progress/lessonLifeCycle';
import { type SignedInApp, startSignedInApp } from '@/core/learner-api/testing/signedInApp';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { openAdaptiveLesson } from './openAdaptiveLesson';
import { openLesson } from './openLesson';

// Nothing is navigated here: the tests read the destination from the params of the mock's last
// call.
jest.mock('./openLesson', () => ({ openLesson: jest.fn() }));

const ADAPTIVE = '5eed05000000000000000058';

let app: SignedInApp;

beforeAll(async () => {
  // Node has no animation frames, so a timer takes over where none is defined. Number() turns
  // Node's timer object into its numeric id, which clearTimeout accepts as well.
  global.requestAnimationFrame ??= (work) => Number(setTimeout(work, 0));
  global.cancelAnimationFrame ??= (handle) => clearTimeout(handle);
  app = await startSignedInApp();
  // lastValueFrom rejects on a stream that completes without a value; the default keeps that from
  // failing the setup.
  await lastValueFrom(app.dispatch(fetchAll()), { defaultValue: null });
  await lastValueFrom(app.dispatch(fetchLessonChapters(ADAPTIVE)));
});
afterAll(() => app.close());

const getLesson = (): DecoratedLesson => getLessonFromId(app.getState(), ADAPTIVE) as DecoratedLesson;
const open = async (): Promise<unknown> => {
  // The lesson is read from the store at every call, because its record decides whether
  // openAdaptiveLesson begins anew.
  await lastValueFrom(app.dispatch(openAdaptiveLesson(getLesson())));
  return jest.mocked(openLesson).mock.lastCall?.[0];
};

it('opens where the service says, its end too, and begins anew once it is done', async () => {
  const questions = getLesson().chapters?.flatMap(({ quizz }) => quizz?.questions ?? []) ?? [];
  expect(await open()).toMatchObject({ lessonId: ADAPTIVE, screen: LESSON_STACK_ROUTES.Chapter });

  const record = getLesson().lessonActive;
  if (!record) throw new Error('The lesson was not started');
  // The answers are sent one after the other. Three with a score of 100 bring the path to its end,
  // as the next opening shows.
  for (const { _id } of questions.slice(0, 3))
    await lastValueFrom(
      app.dispatch(
        sendLessonALResource(record, {
          score: 100,
          lms_resource_id: _id,
          lms_objective_id: ADAPTIVE,
          lms_learning_path_id: ADAPTIVE,
        }),
      ),
    );
  expect(await open()).toMatchObject({ screen: LESSON_STACK_ROUTES.Finish });
  expect(getLesson().lessonActive?.stats?.success).toBe(true);

  app.dispatch(finishLesson({ lesson: getLesson(), lessonActive: getLesson().lessonActive ?? record }));
  expect(await open()).toMatchObject({ screen: LESSON_STACK_ROUTES.Chapter });
  // A different clientId proves that a new attempt has begun, not that the finished one was opened
  // again.
  expect(getLesson().lessonActive?.clientId).not.toBe(record.clientId);
});

it('takes nobody into the lesson who has gone on meanwhile', async () => {
  jest.mocked(openLesson).mockClear();
  // The filter lets no step through, so the stream ends empty and needs the default value to
  // resolve.
  await lastValueFrom(app.dispatch(openAdaptiveLesson(getLesson(), () => false)), { defaultValue: null });
  expect(openLesson).not.toHaveBeenCalled();
});

import { Map } from 'immutable';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonActive } from '@/core/model/records/progress';
import {
  byId,
  makeChapter,
  makeLesson,
  makeQuestion,
  makeQuizz,
  makeRecord,
  makeState,
} from '@/core/model/testing/makers';
import type { AppState } from '@/core/store/state/AppState';
import { configureStore } from '@/core/store/store';
import { finishLmsSession } from './finishLmsSession';
import { followForHostingPage } from './lmsMessages';
import { lmsModulePoints } from './lmsValues';

const ID = 'lesson';

const makeHostedState = (
  integrationType: string,
  record?: Partial<LessonActive>,
  lesson?: Partial<DecoratedLesson>,
): AppState => {
  const records = record
    ? Map({ [ID]: makeRecord({ _lessonId: ID, ...record }) })
    : Map<string, LessonActive>();
  return makeState({
    appContext: { integrationType, integrationId: ID },
    lessonsPrivate: { lessonsPrivate: byId(makeLesson({ _id: ID, useExternalResults: true, ...lesson })) },
    lessonsActive: { lessonsActive: records },
  });
};

const SET = 'SET_STATE';
const hostedStore = (start: AppState) => {
  const store = configureStore()((state = start, action) => (action.type === SET ? action.state : state));
  return { ...store, become: (state: AppState) => store.dispatch({ type: SET, state }) };
};

const posted: { readonly type: string }[] = [];
beforeEach(() => {
  posted.length = 0;
  jest.useFakeTimers();
  jest.spyOn(window.parent, 'postMessage').mockImplementation((message) => posted.push(message));
  jest.spyOn(window, 'close').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

it('tells the hosting page each change once, and ends when the last answer has arrived', () => {
  const store = hostedStore(makeHostedState('sco-lesson', { score: 3, timeSpent: 20, achieved: 50 }));
  const stop = followForHostingPage(store);
  expect(posted).toEqual([
    { type: 'UPDATE_USER_POINTS', raw: 3, min: 0, max: expect.any(Number) },
    { type: 'UPDATE_SESSION_TIME', time: 20 },
    { type: 'UPDATE_STATUS', status: 'incomplete' },
    { type: 'UPDATE_COMPLETION_STATUS', status: 'incomplete' },
  ]);

  posted.length = 0;
  const done = makeHostedState('sco-lesson', {
    score: 3,
    timeSpent: 20,
    achieved: 100,
    stats: { success: true },
  });
  store.become(done);
  store.become({ ...done });
  expect(posted).toEqual([
    { type: 'UPDATE_STATUS', status: 'passed' },
    { type: 'UPDATE_COMPLETION_STATUS', status: 'completed' },
  ]);

  posted.length = 0;
  const { lessonsActive } = done;
  store.become({
    ...done,
    lessonsActive: { ...lessonsActive, lessonsActiveTemp: lessonsActive.lessonsActive },
  });
  store.dispatch(finishLmsSession());
  jest.advanceTimersByTime(5000);
  expect(posted).toEqual([]);
  store.become(done);
  jest.advanceTimersByTime(200);
  expect(posted).toEqual([{ type: 'FINISH_LMS_SESSION' }]);
  stop();
});

it('says nothing of the learner before their records have come: the last word counts', () => {
  const hosted = makeHostedState('sco-lesson');
  const store = hostedStore(hosted);
  const stop = followForHostingPage(store);
  expect(posted).toEqual([]);
  store.become({ ...hosted, lessonsActive: { ...hosted.lessonsActive, status: 'loading-success' } });
  expect(posted).toEqual([
    { type: 'UPDATE_SESSION_TIME', time: 0 },
    { type: 'UPDATE_COMPLETION_STATUS', status: 'incomplete' },
  ]);
  stop();
});

it('counts the questions of all lessons of a track, also of those that were not begun', () => {
  const chapter = makeChapter({ quizz: makeQuizz([makeQuestion({ points: 30 })]) });
  const ids = ['begun', 'other'];
  const _accessingTrackIds = ['track'];
  const state = makeState({
    appContext: { integrationType: 'sco-track', integrationId: 'track' },
    lessonsPrivate: { lessonsPrivate: byId(...ids.map((_id) => makeLesson({ _id, _accessingTrackIds }))) },
    lessonsChapters: { chapters: Map(ids.map((id) => [id, [chapter]])) },
    lessonsActive: { lessonsActive: Map({ begun: makeRecord({ _lessonId: 'begun' }) }) },
  });
  expect(lmsModulePoints(state)).toEqual({ raw: 0, min: 0, max: 60 });
});

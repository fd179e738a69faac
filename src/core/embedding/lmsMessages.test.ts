import { Map } from 'immutable';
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

const TRACK = 'track';
const PASSED = { achieved: 100, stats: { success: true } };

/** A course of lessons that give 30 points each, and that another system judges. */
const makeHostedState = (
  integrationType: string,
  records: readonly Partial<LessonActive>[] = [],
  lessonIds: readonly string[] = ['lesson'],
): AppState => {
  const integrationId = integrationType === 'sco-track' ? TRACK : 'lesson';
  const chapter = makeChapter({ quizz: makeQuizz([makeQuestion({ points: 30 })]) });
  const lessons = lessonIds.map((_id) =>
    makeLesson({ _id, useExternalResults: true, _accessingTrackIds: [TRACK] }),
  );
  return makeState({
    appParams: { parameters: { urlLaunchParams: { integrationType, integrationId } } },
    tracks: { tracks: byId({ _id: TRACK }) },
    lessonsPrivate: { lessonsPrivate: byId(...lessons) },
    lessonsChapters: { chapters: Map(lessonIds.map((id) => [id, [chapter]])) },
    lessonsActive: {
      lessonsActive: Map(records.map((record) => [record._lessonId ?? 'lesson', makeRecord(record)])),
    },
  });
};

const SET = 'SET_STATE';
const follow = (start: AppState) => {
  const store = configureStore()((state = start, action) => (action.type === SET ? action.state : state));
  const stop = followForHostingPage(store);
  return { ...store, stop, become: (state: AppState) => store.dispatch({ type: SET, state }) };
};

let posted: { readonly type: string }[] = [];
const takePosted = () => {
  const messages = posted;
  posted = [];
  return messages.map(({ type, ...said }) => [type.replace('UPDATE_', ''), ...Object.values(said)]);
};
beforeEach(() => {
  posted = [];
  window.sessionStorage.clear();
  jest.useFakeTimers();
  jest.spyOn(window.parent, 'postMessage').mockImplementation((message) => posted.push(message));
  jest.spyOn(window, 'close').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

it('tells the hosting page each change once, and ends when the last answer has arrived', () => {
  const { become, dispatch, stop } = follow(
    makeHostedState('sco-lesson', [{ score: 3, timeSpent: 20, achieved: 50 }]),
  );
  expect(takePosted()).toEqual([
    ['USER_POINTS', 3, 0, 30],
    ['SESSION_TIME', 20],
    ['STATUS', 'incomplete'],
    ['COMPLETION_STATUS', 'incomplete'],
  ]);
  const done = makeHostedState('sco-lesson', [{ score: 3, timeSpent: 20, ...PASSED }]);
  become(done);
  become({ ...done });
  expect(takePosted()).toEqual([
    ['STATUS', 'passed'],
    ['COMPLETION_STATUS', 'completed'],
  ]);
  const { lessonsActive } = done;
  become({ ...done, lessonsActive: { ...lessonsActive, lessonsActiveTemp: lessonsActive.lessonsActive } });
  dispatch(finishLmsSession());
  jest.advanceTimersByTime(5000);
  expect(takePosted()).toEqual([]);
  become(done);
  jest.advanceTimersByTime(200);
  expect(takePosted()).toEqual([['FINISH_LMS_SESSION']]);
  stop();
});

const AGAIN = { clientId: 'second', attemptNumber: 1 };

it('keeps what was reached while the lesson is taken again, through a sign-out and a reload', () => {
  const page = follow(makeHostedState('sco-lesson', [{ score: 20, timeSpent: 60, ...PASSED }]));
  takePosted();
  page.become(makeHostedState('sco-lesson', [AGAIN]));
  page.become(makeHostedState('sco-lesson', [], []));
  page.become(makeHostedState('sco-lesson', [{ ...AGAIN, score: 10, ...PASSED }]));
  expect(takePosted()).toEqual([]);
  page.become(makeHostedState('sco-lesson', [{ ...AGAIN, score: 30, timeSpent: 5, ...PASSED }]));
  expect(takePosted()).toEqual([
    ['USER_POINTS', 30, 0, 30],
    ['SESSION_TIME', 65],
  ]);
  page.stop();
  const next = follow(makeHostedState('sco-lesson', [{ clientId: 'third', attemptNumber: 2 }]));
  next.stop();
  const later = follow(
    makeHostedState('sco-lesson', [{ clientId: 'third', attemptNumber: 2, score: 5, ...PASSED }]),
  );
  expect(takePosted()).toEqual([]);
  later.stop();
});

it.each([
  ['nobody has begun', 'sco-lesson', []],
  ['an earlier attempt counts that this device has never seen', 'sco-lesson', [AGAIN]],
  ['a course runs on its own, which keeps nothing', 'sco-lesson-standalone', [{ score: 1, achieved: 20 }]],
])('takes nothing back where %s', (_name, type, records) => {
  follow(makeHostedState(type, records)).stop();
  expect(takePosted()).toEqual([]);
});

it('knows the time of a lesson whose record came first', () => {
  follow(makeHostedState('sco-lesson', [{ timeSpent: 180_000 }], [])).stop();
  expect(takePosted()).toEqual([['SESSION_TIME', 180_000]]);
});

it('adds up a track, with the questions of lessons that were not begun', () => {
  const ids = ['one', 'other'];
  const one = { _lessonId: 'one', clientId: 'one', score: 20, timeSpent: 30, ...PASSED };
  const other = { _lessonId: 'other', clientId: 'other', score: 10, timeSpent: 45, ...PASSED };
  const { become, stop } = follow(makeHostedState('sco-track', [], []));
  expect(takePosted()).toEqual([]);
  become(makeHostedState('sco-track', [one], ids));
  expect(takePosted()).toEqual([
    ['USER_POINTS', 20, 0, 60],
    ['SESSION_TIME', 30],
    ['STATUS', 'incomplete'],
    ['COMPLETION_STATUS', 'incomplete'],
  ]);
  become(makeHostedState('sco-track', [{ ...AGAIN, _lessonId: 'one' }, other], ids));
  expect(takePosted()).toEqual([
    ['USER_POINTS', 30, 0, 60],
    ['SESSION_TIME', 75],
    ['STATUS', 'passed'],
    ['COMPLETION_STATUS', 'completed'],
  ]);
  stop();
});

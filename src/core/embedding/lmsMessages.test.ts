/*
 * Drives followForHostingPage with whole store states and compares the messages that reach
 * window.parent. A test starts with follow, swaps the state through become and reads the messages
 * with takePosted, which also empties the list, so an expectation covers only what came since the
 * last reading. The tab's storage is cleared before each test, but lmsMessages keeps the last
 * learner and the last values told in module variables, which outlive a test. What a test expects
 * can therefore depend on who was told about before it.
 */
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
import { noteHostedPerson } from './hostedPerson';
import { followForHostingPage } from './lmsMessages';

const TRACK = 'track';
/**
 * judge takes an attempt as finished only when achieved is exactly 100.
 */
const PASSED = { achieved: 100, stats: { success: true } };

const MIA = { _id: 'mia', token: 'session of mia' };
const NORA = { _id: 'nora', token: 'session of nora' };

/** A course of lessons that give 30 points each, and that another system judges. Mia is there, and all lists have come. */
const makeHostedState = (
  integrationType: string,
  records: readonly Partial<LessonActive>[] = [],
  lessonIds: readonly string[] = ['lesson'],
): AppState => {
  const integrationId = integrationType === 'sco-track' ? TRACK : 'lesson';
  const chapter = makeChapter({ quizz: makeQuizz([makeQuestion({ points: 30 })]) });
  // With useExternalResults, judge gives points even for a lesson without chapters of its own. The
  // maximum then comes from lessonsChapters, 30 for each lesson.
  const lessons = lessonIds.map((_id) =>
    makeLesson({ _id, useExternalResults: true, _accessingTrackIds: [TRACK] }),
  );
  return makeState({
    userProfile: MIA,
    appParams: { parameters: { urlLaunchParams: { integrationType, integrationId } } },
    tracks: { tracks: byId({ _id: TRACK }) },
    lessonsPrivate: { lessonsPrivate: byId(...lessons), hasFetchLessons: true },
    lessonsChapters: { chapters: Map(lessonIds.map((id) => [id, [chapter]])) },
    lessonsActive: {
      hasFetchRecords: true,
      lessonsActive: Map(records.map((record) => [record._lessonId ?? 'lesson', makeRecord(record)])),
    },
  });
};

const SET = 'SET_STATE';
const follow = (start: AppState) => {
  // Whatever else is dispatched, by the follower or by finishLmsSession, leaves the state as the
  // test has set it.
  const store = configureStore()((state = start, action) => (action.type === SET ? action.state : state));
  // The follower tells once before it returns, so the first messages are posted by the time follow
  // is done.
  const stop = followForHostingPage(store);
  return { ...store, stop, become: (state: AppState) => store.dispatch({ type: SET, state }) };
};

/** The store holds nothing of whoever has gone. */
const signOut = ({ appParams }: AppState): AppState => makeState({ appParams });

let posted: { readonly type: string }[] = [];
const takePosted = () => {
  const messages = posted;
  posted = [];
  // Values keep the order of the message's keys: raw 3, min 0 and max 30 become 'USER_POINTS', 3,
  // 0, 30.
  return messages.map(({ type, ...said }) => [type.replace('UPDATE_', ''), ...Object.values(said)]);
};
beforeEach(() => {
  posted = [];
  window.sessionStorage.clear();
  // The checks and delays of finishLmsSession run only when a test advances the time.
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
  // A new object with the same content runs the subscriber again, but must not repeat a message.
  become({ ...done });
  expect(takePosted()).toEqual([
    ['STATUS', 'passed'],
    ['COMPLETION_STATUS', 'completed'],
  ]);
  const { lessonsActive } = done;
  // Any entry in lessonsActiveTemp counts as an unsent answer, so the lesson's own record will do.
  become({ ...done, lessonsActive: { ...lessonsActive, lessonsActiveTemp: lessonsActive.lessonsActive } });
  dispatch(finishLmsSession());
  jest.advanceTimersByTime(5000);
  expect(takePosted()).toEqual([]);
  // A signed-out store has no unsent answers either. The check must not take that for their
  // arrival, so it goes on waiting while there is no learner.
  become(signOut(done));
  jest.advanceTimersByTime(5000);
  expect(takePosted()).toEqual([]);
  become(done);
  // Enough for the next check, at most 100 away, and the 50 between the final status and the
  // request to close.
  jest.advanceTimersByTime(200);
  expect(takePosted()).toEqual([['FINISH_LMS_SESSION']]);
  stop();
});

it('leaves the page open to whoever else has signed in meanwhile', () => {
  const waiting = makeHostedState('sco-lesson', [PASSED]);
  const { lessonsActive } = waiting;
  const unsent = { ...lessonsActive, lessonsActiveTemp: lessonsActive.lessonsActive };
  const { become, dispatch, stop } = follow({ ...waiting, lessonsActive: unsent });
  dispatch(finishLmsSession());
  // Nora has no unsent answers, so a check that looked at answers alone would now close the page
  // on her. Another learner ends the check without ending the session.
  become({ ...makeHostedState('sco-lesson'), userProfile: { ...waiting.userProfile, ...NORA } });
  takePosted();
  jest.advanceTimersByTime(5000);
  expect(takePosted()).toEqual([]);
  stop();
});

const NOT_BEGUN = [
  ['STATUS', 'incomplete'],
  ['COMPLETION_STATUS', 'incomplete'],
];
/**
 * An unfinished attempt with an attemptNumber gets neither status nor points from judge, as
 * earlier attempts may have reached more. Its own clientId gives it a separate entry in the times.
 */
const AGAIN = { clientId: 'second', attemptNumber: 1 };

it('keeps what was reached while the lesson is taken again, through a sign-out and a reload', () => {
  const page = follow(makeHostedState('sco-lesson', [{ score: 20, timeSpent: 60, ...PASSED }]));
  takePosted();
  page.become(makeHostedState('sco-lesson', [AGAIN]));
  page.become(signOut(makeHostedState('sco-lesson')));
  // Passed again, but with 10 points against the 20 known: at equal rank only more points count as
  // better.
  page.become(makeHostedState('sco-lesson', [{ ...AGAIN, score: 10, ...PASSED }]));
  expect(takePosted()).toEqual([]);
  // Now 30 beats 20, and the times of both attempts add up: 60 + 5 = 65.
  page.become(makeHostedState('sco-lesson', [{ ...AGAIN, score: 30, timeSpent: 5, ...PASSED }]));
  expect(takePosted()).toEqual([
    ['USER_POINTS', 30, 0, 30],
    ['SESSION_TIME', 65],
  ]);
  page.stop();
  const next = follow(makeHostedState('sco-lesson', [{ clientId: 'third', attemptNumber: 2 }]));
  next.stop();
  // These 5 points would be posted in place of the 30 if the progress stored by the first page
  // were not restored.
  const later = follow(
    makeHostedState('sco-lesson', [{ clientId: 'third', attemptNumber: 2, score: 5, ...PASSED }]),
  );
  expect(takePosted()).toEqual([]);
  later.stop();
});

it.each([
  ['a course runs on its own and begins anew', 'sco-lesson-standalone', []],
  ['an earlier attempt counts that this device has never seen', 'sco-lesson', [AGAIN]],
  ['a course runs on its own, which keeps nothing', 'sco-lesson-standalone', [{ score: 1, achieved: 20 }]],
])('takes nothing back where %s', (_name, type, records) => {
  follow(makeHostedState(type, records)).stop();
  expect(takePosted()).toEqual([]);
});

it('knows the time of a lesson whose record came first', () => {
  // Without the lesson there is neither a maximum nor a status to tell, but getHostedRecords finds
  // the record by the launched identifier.
  follow(makeHostedState('sco-lesson', [{ timeSpent: 180_000 }], [])).stop();
  expect(takePosted()).toEqual([['SESSION_TIME', 180_000]]);
});

it('adds up a track, with the questions of lessons that were not begun', () => {
  const ids = ['one', 'other'];
  const one = { _lessonId: 'one', clientId: 'one', score: 20, timeSpent: 30, ...PASSED };
  const other = { _lessonId: 'other', clientId: 'other', score: 10, timeSpent: 45, ...PASSED };
  // A track whose lessons haven't come has no status yet, not even incomplete.
  const { become, stop } = follow(makeHostedState('sco-track', [], []));
  expect(takePosted()).toEqual([]);
  become(makeHostedState('sco-track', [], ids));
  expect(takePosted()).toEqual(NOT_BEGUN);
  // The maximum counts both lessons, 30 + 30, though only one has a record. The status stays
  // incomplete and isn't repeated.
  become(makeHostedState('sco-track', [one], ids));
  expect(takePosted()).toEqual([
    ['USER_POINTS', 20, 0, 60],
    ['SESSION_TIME', 30],
  ]);
  // The first lesson keeps its 20 points and its success while it is taken again. With the other
  // one that makes 20 + 10 points and a time of 30 + 45.
  become(makeHostedState('sco-track', [{ ...AGAIN, _lessonId: 'one' }, other], ids));
  expect(takePosted()).toEqual([
    ['USER_POINTS', 30, 0, 60],
    ['SESSION_TIME', 75],
    ['STATUS', 'passed'],
    ['COMPLETION_STATUS', 'completed'],
  ]);
  stop();
});

it.each<readonly [string, string, (known: AppState) => Partial<AppState>]>([
  [
    'a lesson of the track has come by itself',
    'sco-track',
    ({ lessonsPrivate }) => ({ lessonsPrivate: { ...lessonsPrivate, hasFetchLessons: false } }),
  ],
  [
    'the rule of the track is not there',
    'sco-track',
    ({ tracks }) => ({ tracks: { ...tracks, tracks: Map() } }),
  ],
  ['other lists may hold lessons of the track', 'web-track-locked', () => ({})],
  [
    'the records are those that the device kept',
    'sco-lesson',
    ({ lessonsActive }) => ({ lessonsActive: { ...lessonsActive, hasFetchRecords: false } }),
  ],
])('says nothing while %s', (name, type, lack) => {
  const state = makeHostedState(type, [{ score: 30, ...PASSED }]);
  // The page remembers what it has told of Mia.
  const known = { ...state, userProfile: { ...state.userProfile, _id: name } };
  // Each row takes one thing away from a state that could otherwise be told.
  const { become, stop } = follow({ ...known, ...lack(known) });
  expect(takePosted()).toEqual([]);
  // The locked track's row takes nothing away, so there is nothing that could be given back.
  if (type !== 'web-track-locked') {
    become(known);
    expect(takePosted()).toContainEqual(['STATUS', 'passed']);
  }
  stop();
});

it('knows nothing of whoever ran a course on its own in this tab before', () => {
  const passed = makeHostedState('sco-lesson-standalone', [{ score: 30, ...PASSED }]);
  window.history.replaceState(null, '');
  follow(passed).stop();
  takePosted();
  // The page's own memory of what it told is gone as well.
  jest.isolateModules(() => {
    // A fresh copy of the module has told nothing yet, so it would post the stored 30 points if it
    // restored them. For a standalone course on a page just opened, it starts from NO_PROGRESS
    // instead.
    const { followForHostingPage: followAnew } = require('./lmsMessages') as typeof import('./lmsMessages');
    const store = configureStore()((state = makeHostedState('sco-lesson-standalone')) => state);
    followAnew(store)();
  });
  expect(takePosted()).toEqual([]);
});

it("tells nobody's results into somebody else's entry", () => {
  const passed = makeHostedState('sco-lesson', [{ score: 30, ...PASSED }]);
  const asNora = { ...makeHostedState('sco-lesson'), userProfile: { ...passed.userProfile, ...NORA } };
  // The page must not count as just opened here, or followForHostingPage would forget the person
  // noted on the next line.
  window.history.replaceState({}, '');
  noteHostedPerson(NORA._id);
  const asked = follow(passed);
  expect(takePosted()).toEqual([]);
  asked.become(asNora);
  expect(takePosted()).toEqual(NOT_BEGUN);
  asked.stop();

  // Without a link it is whoever signs in, and what the one before had reached stays with them.
  window.history.replaceState(null, '');
  const open = follow(passed);
  expect(takePosted()).toContainEqual(['STATUS', 'passed']);
  open.stop();
  // Mia's progress is restored from the tab, but with nobody signed in it isn't told.
  const next = follow(signOut(passed));
  expect(takePosted()).toEqual([]);
  // noteProgress drops progress that belongs to another userId, so Nora starts as incomplete and
  // without Mia's 30 points.
  next.become(asNora);
  expect(takePosted()).toEqual(NOT_BEGUN);
  next.stop();
});

/*
 * Runs the editing history end to end on a real store with the `memberLesson` reducer; only the
 * socket and the requests are mocked. An edit goes through `updateLocalLesson` to the
 * subscription, which sends it at once and records it when the fake clock has moved past the
 * pause. The subscription outlives the single tests while the store is new for each, so the tests
 * depend on `afterEach` to finish pending changes, and the one that breaks the subscription comes
 * last.
 */
import { applyMiddleware, combineReducers, legacy_createStore, type Reducer } from 'redux';
import { thunk } from 'redux-thunk';
import { of, throwError } from 'rxjs';
import { APPLY_LESSON_PATCHES } from '@/core/store/actions/generalActionTypes';
import * as requests from '@/core/store/request/requestHelper';
import { resolve } from '@/core/store/request/suffixes';
import * as sockets from '@/core/store/sockets/sockets';
import type { AppStore } from '@/core/store/store';
import type { AppAction, AppDispatch } from '@/core/store/types';
import { getLatestPatch, remainingSynchronizeOperations, selectAutoSaveHistory } from './autosave';
import { diffPatcher } from './diffPatcher';
import { getMemberLesson } from './editorState';
import { initLessonHistorySubscription } from './historySubscription';
import { applyIncomingLessonChanges, applyLessonHistoriesToLocalLesson } from './incomingChanges';
import { getOldVersion, storeLocalLesson, updateLocalLesson } from './lessonChanges';
import { memberLesson } from './memberLesson';
import { redoLastChange, undoLastChange } from './undoRedo';

jest.mock('@/core/store/sockets/sockets');
jest.mock('@/core/store/request/requestHelper');

const emit = jest.fn();
const lessonId = 'lesson';
const first = { _id: lessonId, title: 'First', summary: 'About' };
let store: AppStore;

const getLesson = () => getOldVersion({ getState: store.getState, lessonId });
/**
 * Fields are laid over the current lesson, so an edit changes only what it names.
 */
const edit = (fields: object) => store.dispatch(updateLocalLesson({ ...getLesson(), ...fields }));
/**
 * Exactly the length of the pause in the subscription: one call after an edit is enough to have it
 * recorded.
 */
const pause = () => jest.advanceTimersByTime(1000);
const countEntries = () => selectAutoSaveHistory(store.getState(), getLesson()).length;

// There is one stream of changes, and so one subscription.
beforeAll(() => {
  jest.useFakeTimers();
  // The store does not exist yet and is replaced before each test. The arrow looks it up at each
  // call, so actions reach the store of the running test.
  initLessonHistorySubscription(((action: never) => store.dispatch(action)) as AppDispatch);
});
// Without this, a change still waiting at the end of a test would be recorded during the next one.
afterEach(pause);

beforeEach(() => {
  emit.mockClear();
  jest.mocked(sockets.getLessonEditionSocketStatus).mockReturnValue('connected');
  jest.mocked(sockets.getLessonEditionSocket).mockReturnValue({ emit } as never);
  // The service accepts every entry.
  jest.mocked(requests.fsaRequest).mockImplementation((dispatch, _getState, _builder, type, originalData) => {
    // The success action goes out before the response is emitted, which is how the store learns
    // that the entries were taken.
    dispatch({ type: resolve(type), originalData });
    return of({ status: 200, body: undefined as never });
  });
  const reducer = combineReducers({ memberLesson }) as unknown as Reducer<never, AppAction>;
  store = legacy_createStore(reducer, applyMiddleware(thunk)) as unknown as AppStore;
  store.dispatch(storeLocalLesson(first));
});

// Each edit comes 300 ms after the one before, which restarts the wait of 1000 ms. After the last
// step only 300 ms have passed and nothing is recorded; the pause then makes one entry of all
// three.
it('sends every change at once and records a burst as one entry', () => {
  for (const title of ['F', 'Fi', 'Fire']) {
    edit({ title });
    jest.advanceTimersByTime(300);
  }
  expect(emit).toHaveBeenCalledTimes(3);
  // The diff starts at 'Fi' and not at 'First': the other editors get each step, compared with the
  // lesson as stored just before.
  expect(emit).toHaveBeenLastCalledWith('updated', {
    lessonId,
    diff: { title: ['Fi', 'Fire'] },
  });
  expect(countEntries()).toBe(0);
  pause();
  expect(countEntries()).toBe(1);
  const patch = getLatestPatch(store.getState(), getLesson())?.diffPatch;
  // Taking the one entry back leads from 'Fire' to 'First', so it spans the whole burst.
  expect(diffPatcher.unpatch(getLesson(), patch)).toEqual(first);
  expect(remainingSynchronizeOperations(store.getState(), lessonId)).toBe(0);

  // The same title again is still sent to the others, but it differs in nothing from the last
  // recorded version and makes no entry.
  edit({ title: 'Fire' });
  pause();
  expect(emit).toHaveBeenCalledTimes(4);
  expect(countEntries()).toBe(1);
});

it('undoes and redoes, until a new change closes the way back', () => {
  edit({ title: 'Fire' });
  pause();
  edit({ summary: 'Exits' });
  pause();

  store.dispatch(undoLastChange({ lessonId }));
  expect(getLesson()).toEqual({ ...first, title: 'Fire' });
  store.dispatch(undoLastChange({ lessonId }));
  expect(getLesson()).toEqual(first);
  store.dispatch(redoLastChange({ lessonId }));
  expect(getLesson()).toEqual({ ...first, title: 'Fire' });
  store.dispatch(redoLastChange({ lessonId }));
  expect(getLesson()).toEqual({ ...first, title: 'Fire', summary: 'Exits' });

  // The undo takes the summary back, then another field is edited. The redo comes before the pause
  // is over, so the new edit has to close the way back even while it is unrecorded.
  store.dispatch(undoLastChange({ lessonId }));
  edit({ level: 2 });
  store.dispatch(redoLastChange({ lessonId }));
  expect(getLesson()).toEqual({ ...first, title: 'Fire', level: 2 });
});

// Two undos with an edit between them: the second must take back the title alone and skip the
// entry that was already undone.
it('does not bring back what was undone when a later change is undone', () => {
  edit({ summary: 'Wrong' });
  pause();
  store.dispatch(undoLastChange({ lessonId }));
  edit({ title: 'Fire' });
  pause();
  store.dispatch(undoLastChange({ lessonId }));
  expect(getLesson()).toEqual(first);
});

it('applies the changes of others in their order, without those undone, and records none of them', () => {
  const change = (title: string, lastUpdate: number, archived?: boolean) => ({
    diffPatch: { title: ['', title] as [string, string] },
    lastUpdate,
    archived,
  });
  // The lesson has no `quizz` for this nested change to go into, so patching fails and the change
  // is left out.
  const misfit = { diffPatch: { quizz: { type: ['a', 'b'] as [string, string] } }, lastUpdate: 2 };
  // Given out of order on purpose. By `lastUpdate` the title becomes 'Early' at 1, the misfit at 2
  // is skipped, 'Last' follows at 3, and the archived change at 4 does not count.
  const changes = [change('Undone', 4, true), change('Last', 3), misfit, change('Early', 1)];
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(applyIncomingLessonChanges({ lessonHistory: { changes }, lessonId }));
  expect(getLesson()?.title).toBe('Last');

  edit({ summary: 'Mine' });
  pause();
  // The title came from others, so it must not show up in the entry of the local edit.
  expect(getLatestPatch(store.getState(), getLesson())?.diffPatch).toEqual({
    summary: ['About', 'Mine'],
  });
});

it('keeps local edits, recorded or not, when the changes of others come', () => {
  // Puts the lesson among the original ones; without that, the recorded entries are not replayed
  // when changes come in.
  store.dispatch({ type: APPLY_LESSON_PATCHES, originalLesson: first, lesson: first });
  edit({ title: 'Fire' });
  pause();
  // No pause follows, so at the time of the merge the title is recorded and the level is not. The
  // two reach the result by different ways.
  edit({ level: 2 });
  const others = { diffPatch: { summary: ['About', 'Theirs'] as [string, string] }, lastUpdate: 1 };
  store.dispatch(applyIncomingLessonChanges({ lessonHistory: { changes: [others] }, lessonId }));
  expect(getLesson()).toEqual({ ...first, title: 'Fire', summary: 'Theirs', level: 2 });
  pause();
  // The level is still waiting after the merge and is recorded alone: `[2]` is the form of a value
  // that was added.
  expect(getLatestPatch(store.getState(), getLesson())?.diffPatch).toEqual({ level: [2] });
});

it("replays the stored history onto the service's lesson", () => {
  const entry = (title: string, lastUpdate: number, archived?: boolean) => ({
    changes: { _id: title, diffPatch: { title: ['', title] as [string, string] }, lastUpdate, archived },
  });
  // The answers in the order of the requests: first the lesson, then its history. The chapters
  // `{}` and `null` are there to be dropped.
  const answers: readonly unknown[] = [
    { ...first, chapters: [{ _id: 'c' }, {}, null] },
    [entry('Undone', 3, true), entry('Last', 2), entry('Early', 1)],
  ];
  for (const body of answers) {
    jest.mocked(requests.fsaRequest).mockReturnValueOnce(of({ status: 200, body: body as never }));
  }
  const done = jest.fn();
  store.dispatch(applyLessonHistoriesToLocalLesson(lessonId)).subscribe(done);
  expect(done).toHaveBeenCalledTimes(1);
  expect(getLesson()).toEqual({ ...first, title: 'Last', chapters: [{ _id: 'c' }] });
});

it('keeps entries that the service did not take for the next time', () => {
  // The request fails once and no success action is dispatched, so the entry stays marked for
  // synchronizing. The next pause sends it along with the new one.
  jest.mocked(requests.fsaRequest).mockReturnValueOnce(throwError(() => new Error('offline')));
  edit({ title: 'Fire' });
  pause();
  expect(remainingSynchronizeOperations(store.getState(), lessonId)).toBe(1);
  edit({ title: 'Fire and smoke' });
  pause();
  expect(remainingSynchronizeOperations(store.getState(), lessonId)).toBe(0);
  expect(getMemberLesson(store.getState()).isAutoSaveInProgress).toBe(false);
});

// The last test: it ends the subscription.
it('stores a lesson that it cannot compare, and keeps no history until it is started again', () => {
  // The subscription finds no stored lesson to compare with and throws, which ends it. The lesson
  // is stored all the same.
  store.dispatch(updateLocalLesson({ _id: 'unknown', title: 'New' }));
  expect(getMemberLesson(store.getState()).lessons.get('unknown')?.title).toBe('New');
  edit({ title: 'Fire' });
  pause();
  expect(countEntries()).toBe(0);
  // Later edits are recorded again, now by a new subscription bound to this store.
  initLessonHistorySubscription(store.dispatch);
  edit({ title: 'Smoke' });
  pause();
  expect(countEntries()).toBe(1);
});

/** @jest-environment node */
import { lastValueFrom } from 'rxjs';
import { byId, makeLesson, makeState } from '@/core/model/testing/makers';
import { REMOVE_LESSONS_ACCESS } from '@/core/store/actions/generalActionTypes';
import { initRequest } from '@/core/store/request/requestHelper';
import { configureStore } from '@/core/store/store';
import type { AppAction } from '@/core/store/types';
import { fetchLessonsAccessAndHandleOffline } from './access';

/**
 * The store holds two private lessons, and the reducer below gives this same state back, so the
 * thunk finds both whenever it reads them.
 */
const state = makeState({
  lessonsPrivate: { lessonsPrivate: byId(makeLesson({ _id: 'open' }), makeLesson({ _id: 'withdrawn' })) },
});

// With 'open' as the answer, only 'withdrawn' is left over and becomes the payload.
it.each([
  [['open'], [{ type: REMOVE_LESSONS_ACCESS, payload: ['withdrawn'] }]],
  // The service may fail to say: nobody loses a lesson by that.
  [[], []],
])('with access to %j it takes away only the rest', async (accessible, changes) => {
  global.fetch = jest.fn(async () => new Response(JSON.stringify(accessible)));
  initRequest(
    () => 'https://service',
    () => ({}) as never,
  );
  const actions: AppAction[] = [];
  const store = configureStore()((_state, action) => {
    actions.push(action);
    return state;
  });
  await lastValueFrom(store.dispatch(fetchLessonsAccessAndHandleOffline()));
  // One turn of the timer queue lets pending work finish, so a late removal would still be
  // recorded.
  await new Promise((done) => setTimeout(done, 0));
  // Whatever else the request dispatches stays out of the comparison.
  expect(actions.filter(({ type }) => type.startsWith('REMOVE_'))).toEqual(changes);
});

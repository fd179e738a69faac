/** @jest-environment node */
import { Map } from 'immutable';
import { lastValueFrom, toArray } from 'rxjs';
import { makeState } from '@/core/model/testing/makers';
import { initRequest } from '@/core/store/request/requestHelper';
import { configureStore } from '@/core/store/store';
import {
  getConfigSkillLevels,
  getFilterFromInterfaceContext,
} from '../configuration/interfaceContextSelectors';
import { refreshUsersList, refreshUsersListBatch } from './users';

const start = (state = makeState({})) => {
  const calls: string[] = [];
  initRequest(
    () => 'https://service',
    () => ({ previewContext: 'page' }) as never,
  );
  const store = configureStore()(() => state);
  return { calls, store };
};

it('lists everybody in pages, and asks again only for another filter', async () => {
  const { calls, store } = start();
  const page = Array.from({ length: 100_000 }, (_, index) => ({ _id: `u${index}` }));
  global.fetch = jest.fn(async (url) => {
    calls.push(String(url));
    return new Response(JSON.stringify(calls.length === 1 ? page : []));
  });
  const batch = () =>
    lastValueFrom(store.dispatch(refreshUsersListBatch({ userGroupIds: ['g', 'h'] })).pipe(toArray()));
  expect((await batch()).map(({ body }) => body?.length)).toEqual([100_000, 0]);
  await batch();
  expect(calls).toEqual([
    'https://service/member/users/list?userGroupIds=g&userGroupIds=h&limit=100000',
    'https://service/member/users/list?userGroupIds=g&userGroupIds=h&fromId=u99999&limit=100000',
  ]);
  const search = () => lastValueFrom(store.dispatch(refreshUsersList({ searchFilter: 'ana' })));
  await Promise.all([search(), search()]);
  expect(calls.slice(2)).toEqual(['https://service/member/users/list?search=ana']);
});

it('reads what a page remembers', () => {
  const filters = [{ _id: 'f', period: 'last30Days', startDate: 'then', endDate: 'now' }];
  const levels = [{ value: 1, name: 'Beginner' }];
  const state = makeState({
    appContext: {
      interfaceState: Map<string, object>({
        statistics: { users: { _activeFilterId: 'f', filters } },
        configuration: { config: { skillsConfig: { levels } } },
      }),
    } as never,
  });
  expect(getFilterFromInterfaceContext(state, 'statistics', 'users')).toMatchObject({ startDate: 'then' });
  expect(getFilterFromInterfaceContext(state, 'statistics', 'other')).toBeUndefined();
  expect(getConfigSkillLevels(state)).toEqual(levels);
});

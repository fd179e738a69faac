/*
 * Runs useDecisions with a store and a faked fetch to check the timing of decisions: an unsaved
 * one must survive an answer that arrives after it, and one made after saving must neither be sent
 * nor be lost.
 */
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { lastValueFrom } from 'rxjs';
import { makeState } from '@/core/model/testing/makers';
import { initRequest } from '@/core/store/request/requestHelper';
import { manager } from '@/core/store/slices/manager';
import { configureStore } from '@/core/store/store';
import { passTurns } from '@/helpers/testing/passTurns';
import { useDecisions } from './useDecisions';

const SESSIONS = [{ _id: 's', _lessonId: 'l', registrations: [{ _userId: 'ana' }, { _userId: 'leo' }] }];

it('keeps what the manager decides while an older answer is under way', async () => {
  const sent: unknown[] = [];
  // Every request, the PUT included, is answered with the same sessions, which hold no decisions.
  // Any status read later therefore comes from what the hook still keeps. PUT bodies are collected
  // to see what was saved.
  global.fetch = jest.fn(async (_url, init) => {
    if (init?.method === 'PUT') sent.push(JSON.parse(String(init.body)));
    return { ok: true, status: 200, text: async () => JSON.stringify(SESSIONS) } as Response;
  });
  initRequest(
    () => 'https://service',
    () => ({}) as never,
  );
  // Just the manager part of the state reacts to actions; the rest stays as it was made.
  const store = configureStore()((state = makeState({ userProfile: { _id: 'sam' } as never }), action) => ({
    ...state,
    manager: manager(state.manager, action),
  }));
  const wrapper = ({ children }: { readonly children: ReactNode }) => (
    <Provider store={store as never}>{children}</Provider>
  );
  const { result } = renderHook(() => useDecisions('g'), { wrapper });
  const fetchSessions = () => lastValueFrom(store.dispatch(result.current.fetchSessions));
  // One entry per learner in the order of the session, ana before leo.
  const readDecisions = () =>
    result.current.sessions[0]?.registrations?.map(({ validations }) => validations?.managers?.[0]?.status);

  await act(fetchSessions);
  await act(async () => {
    // The request starts before the decision and is awaited after it, so its answer meets a
    // decision it knows nothing of.
    const answer = fetchSessions();
    result.current.decide('s', 'ana', 'confirmed');
    await answer;
  });
  expect(readDecisions()).toEqual(['confirmed', undefined]);

  await act(async () => {
    // The order matters: leo is decided on after save has been called, so the body holds ana
    // alone. The turns then let the answer arrive.
    result.current.save();
    result.current.decide('s', 'leo', 'rejected');
    await passTurns(20);
  });
  // Another device may have decided on Leo meanwhile.
  expect(sent).toMatchObject([[{ _id: 's', registrations: [{ _userId: 'ana' }] }]]);
  // What was saved is the service's to tell; what came later still waits.
  expect(readDecisions()).toEqual([undefined, 'rejected']);
});

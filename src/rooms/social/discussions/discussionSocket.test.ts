import { makeState } from '@/core/model/testing/makers';
import type { AppDispatch } from '@/core/store/types';
import { joinDiscussion, leaveDiscussion } from './discussionSocket';

const mockEmitted: string[] = [];
const mockManager = new Map<string, () => void>();
jest.mock('@/core/store/sockets/sockets', () => ({
  getDiscussionSocket: () => ({
    on: () => {},
    emit: (event: string) => mockEmitted.push(event),
    io: { on: (event: string, listener: () => void) => mockManager.set(event, listener) },
  }),
}));

const state = makeState();
const dispatch = ((action: unknown) =>
  typeof action === 'function' ? action(dispatch, () => state) : action) as AppDispatch;
const takeEmitted = () => mockEmitted.splice(0);

it('stays in a room until its last view is gone, and enters it again after a break in the line', () => {
  const joined = ['join-discussion', 'sync-discussions'];
  dispatch(joinDiscussion({ _lessonId: 'L' }));
  expect(takeEmitted()).toEqual(joined);
  dispatch(joinDiscussion({ _lessonId: 'L' }));
  dispatch(leaveDiscussion({ _lessonId: 'L' }));
  expect(takeEmitted()).toEqual([]);
  mockManager.get('reconnect')?.();
  expect(takeEmitted()).toEqual(joined);
  dispatch(leaveDiscussion({ _lessonId: 'L' }));
  mockManager.get('reconnect')?.();
  expect(takeEmitted()).toEqual(['leave-discussion']);
});

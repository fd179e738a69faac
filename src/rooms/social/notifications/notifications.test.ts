/*
 * Checks which page opens for a notification from the history and for a pressed push message. Both
 * go through the same helper, which runs the thunk against a small state and returns the arguments
 * of the first navigation. The navigation service is replaced, so no screen is needed.
 */
import { Map } from 'immutable';
import { navigate } from '@/common/navigation/navigationService';
import type { NotificationHistoryItem } from '@/core/model/records/social';
import { makeLesson, makeState } from '@/core/model/testing/makers';
import type { AppDispatch, Thunk } from '@/core/store/types';
import { openHistoryItem } from './openHistoryItem';
import { handleNotificationOpen } from './pushRouting';

// Jest lifts this call above the imports, so the replacement is in place before the openers load
// the service.
jest.mock('@/common/navigation/navigationService', () => {
  const mockNavigate = jest.fn();
  return {
    navigate: mockNavigate,
    // Reported through the same mock as navigate, in the shape of a nested route, so that one list
    // of calls holds both ways to navigate.
    navigateInside: (name: string, screen: string, params?: object) => mockNavigate(name, { screen, params }),
    // The leading 'on top' lets a case tell a pushed page from one that was navigated to.
    pushPage: (name: string, params: object) => mockNavigate('on top', name, params),
    drawerNavigate: jest.fn(),
  };
});

const openWith = (action: Thunk<unknown>): unknown => {
  jest.mocked(navigate).mockClear();
  // Lesson 'l' is already held, so the cases that need a lesson can open at once, within the
  // dispatch.
  const lessonsPrivate = Map({ l: makeLesson({ _id: 'l' }) });
  const getState = () => makeState({ lessonsPrivate: { lessonsPrivate } });
  // Runs thunks, nested ones too, and returns plain actions unchanged. No reducer is involved, so
  // the state stays the same throughout.
  const dispatch = ((action: unknown) =>
    typeof action === 'function' ? action(dispatch, getState) : action) as AppDispatch;
  dispatch(action);
  // Undefined when nothing was opened, which is what the cases with missing ids or unknown types
  // expect.
  return jest.mocked(navigate).mock.calls[0];
};
const open = (item: Partial<NotificationHistoryItem>): unknown =>
  openWith(openHistoryItem({ _id: 'item', ...item }));

// One deactivated user leads to that user's page, two lead to the team. A comment without its
// discussion opens nothing, and neither does 'constructor', a name that objects inherit.
it.each<[string, NotificationHistoryItem['data'], unknown]>([
  [
    'manager-user-deactivation',
    { userGroupId: 'g', userIds: ['a'] },
    ['TeamManagement', { screen: 'TeamManagementUserStats', params: { groupId: 'g', managedUserId: 'a' } }],
  ],
  [
    'manager-user-deactivation',
    { userGroupId: 'g', userIds: ['a', 'b'] },
    [
      'TeamManagement',
      { screen: 'TeamManagementHome', params: { groupId: 'g', toBeDeactivatedUserIds: ['a', 'b'] } },
    ],
  ],
  [
    'discussion-lesson-comment',
    { _discussionId: 'd', _lessonId: 'l' },
    ['DiscussionCommentsList', { type: 'lesson', contentId: 'l', discussionId: 'd' }],
  ],
  ['discussion-lesson-comment', { _lessonId: 'l' }, undefined],
  ['new-discussion-lesson', { _lessonId: 'l' }, ['DiscussionList', { type: 'lesson', contentId: 'l' }]],
  ['LESSON', {}, undefined],
  ['constructor', {}, undefined],
])('%s with %j opens its page', (type, data, expected) => {
  expect(open({ destination: { type }, data })).toEqual(expected);
});

// The parts are split by dots, with the type first. In 'new-discussion-timeline..a.b.c' the second
// part is empty, the third gives the content and the rest has no effect. Case matters: 'LESSON..l'
// opens the lesson, 'lesson..l' nothing.
it.each<[unknown, unknown]>([
  ['LESSON..l', ['on top', 'LessonStart', { lessonId: 'l' }]],
  [
    'discussion-lesson-comment.d.l',
    ['DiscussionCommentsList', { type: 'lesson', contentId: 'l', discussionId: 'd' }],
  ],
  ['discussion-lesson-comment.d', undefined],
  ['new-discussion-timeline..a.b.c', ['DiscussionList', { type: 'timeline', contentId: 'a' }]],
  [
    'new-discussion-lesson-content.d.l.n',
    ['DiscussionList', { type: 'lesson-content-page', contentId: 'l', subContentId: 'n' }],
  ],
  ['lesson..l', undefined],
  ['toString', undefined],
  ['', undefined],
  [undefined, undefined],
])('a push message that says %j opens its page', (extra, expected) => {
  expect(openWith(handleNotificationOpen({ data: { extra } }))).toEqual(expected);
});

/*
 * Checks how comments written here hold out against updates, answers and restarts, and that
 * streams and removal notes are cleared in time. Each case runs a list of actions through the real
 * reducer and looks at discussion 'd'.
 */
import type { Discussion } from '@/core/model/records/social';
import {
  CREATE_NEW_COMMENT,
  CREATE_NEW_DISCUSSION,
  FETCH_USER_DISCUSSIONS,
  RECEIVE_DISCUSSION_DATA,
  RECEIVE_STREAMED_DATA,
  REMOVE_COMMENT,
  SEND_CREATE_DISCUSSION,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { StoredComment } from '@/core/store/state/social';
import type { AppAction } from '@/core/store/types';
import { comment as reduce } from './comment';
import { REHYDRATE } from './restoreSlice';

const makeComment = (fields: Partial<StoredComment>): StoredComment => ({
  _id: 'c',
  type: 'comment',
  ...fields,
});
const makeDiscussion = (...comments: readonly StoredComment[]): Discussion => ({ _id: 'd', comments });
const run = (...actions: readonly AppAction[]) => actions.reduce(reduce, undefined as never);
/**
 * Gives undefined when the discussion is not stored, which is not the same as an empty list.
 */
const idsOf = (...actions: readonly AppAction[]) =>
  run(...actions)
    .discussions.get('d')
    ?.comments.map(({ _id }) => _id);

/**
 * The toCreate mark is what lets this comment outlive a list from the service that does not have
 * it.
 */
const own = makeComment({ _id: 'own', _userId: 'alex', toCreate: true });
const opened: AppAction = {
  type: CREATE_NEW_DISCUSSION,
  discussion: makeDiscussion(makeComment({ _id: 'first' })),
};
const written: AppAction = { type: CREATE_NEW_COMMENT, discussionId: 'd', comment: own };
const received = (incoming: StoredComment): AppAction => ({
  type: RECEIVE_DISCUSSION_DATA,
  data: makeDiscussion(incoming),
});

// Starting from first and own, an incoming id that is already there takes its place, and a new one
// goes to the end. The second row has the same author as the waiting comment and still must not
// replace it, as ids alone decide.
it.each([
  ['the own comment under its id', makeComment({ _id: 'own', _userId: 'alex' }), ['first', 'own']],
  ['what the user wrote elsewhere', makeComment({ _id: 'new', _userId: 'alex' }), ['first', 'own', 'new']],
  ["a colleague's comment", makeComment({ _id: 'new', _userId: 'mia' }), ['first', 'own', 'new']],
  ['a change of an older comment', makeComment({ _id: 'first', _userId: 'mia' }), ['first', 'own']],
])('an update with %s', (_case, incoming, ids) => {
  expect(idsOf(opened, written, received(incoming))).toEqual(ids);
});

it('keeps what was written while the discussion was created or joined', () => {
  const answer = makeDiscussion(makeComment({ _id: 'first' }));
  const joined = { type: resolve(FETCH_USER_DISCUSSIONS), payload: [answer] };
  const created = { type: resolve(SEND_CREATE_DISCUSSION), originalData: answer, payload: answer };
  expect(idsOf(opened, written, joined)).toEqual(['first', 'own']);
  expect(idsOf(opened, written, created)).toEqual(['first', 'own']);
  // A confirmation for a discussion that is not held must not bring it into being.
  expect(idsOf(created)).toBeUndefined();
});

it('forgets half an answer when the line or the app comes back', () => {
  const streamed = { type: RECEIVE_STREAMED_DATA, data: { roomId: 'room', isThinking: true } };
  // The discussion has no comments, yet the list of discussions has one entry, and that is enough
  // to clear the stream.
  const joined = { type: resolve(FETCH_USER_DISCUSSIONS), payload: [makeDiscussion()] };
  const restarted = { type: REHYDRATE, payload: { comment: { streamingData: { room: streamed.data } } } };
  expect(run(streamed).streamingData.size).toBe(1);
  expect([run(streamed, joined), run(restarted)].map(({ streamingData }) => streamingData.size)).toEqual([
    0, 0,
  ]);
});

it('removes at once, and forgets the note when the removal is confirmed', () => {
  const item = { commentId: 'first', discussionId: 'd' };
  // The outer fields tell the reducer what to take out; the inner item is what it keeps as the
  // note.
  const removed: AppAction = { type: REMOVE_COMMENT, originalData: { ...item, item } };
  expect(run(opened, removed).commentsToRemove.get('first')).toEqual(item);
  // The comment has already gone by now, so the confirmation has just the note left to remove.
  const confirmed = run(opened, removed, { type: resolve(REMOVE_COMMENT), data: item });
  expect([confirmed.commentsToRemove.size, confirmed.discussions.get('d')?.comments]).toEqual([0, []]);
});

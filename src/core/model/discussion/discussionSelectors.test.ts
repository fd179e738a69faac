/*
 * Runs the discussion selectors on a small state in which the reader is 'me' with the locale 'en'.
 * One fixed set of discussions covers finding by place and unread messages; the later tests bring
 * their own discussions to check hiding, stable references and translations. The tests by place
 * compare ids in order, so they cover sorting as well as filtering.
 */
import { Map } from 'immutable';
import { makeState as makeWholeState } from '@/core/model/testing/makers';
import type { AppState } from '@/core/store/state/AppState';
import type { CommentState, StoredDiscussion } from '@/core/store/state/social';
import { selectThreads, selectUnreadDiscussionIdsArrayInConversation } from './discussionSelectors';
import type { DiscussionPlace } from './places';

const context = (type: 'content' | 'coaching-session' | 'chatbot', _id: string) => ({ type, _id });

/**
 * Each entry differs from a neighbour in one respect that a place must tell apart, such as the
 * group 'H' instead of 'G', or 'others', where neither side is the reader.
 */
const DISCUSSIONS: readonly Omit<StoredDiscussion, 'comments'>[] = [
  { _id: 'lesson', _lessonId: 'L', _userId: 'mia' },
  { _id: 'page', _lessonId: 'L', _notionId: 'C', context: context('content', 'P') },
  { _id: 'chapter', _lessonId: 'L', _notionId: 'C', context: context('content', 'C') },
  { _id: 'tip', _tipsId: 'T' },
  { _id: 'sent', _userId: 'me', _receiverId: 'sam', context: context('coaching-session', 'G') },
  { _id: 'received', _userId: 'sam', _receiverId: 'me', context: context('coaching-session', 'G') },
  { _id: 'seen', _userId: 'sam', _receiverId: 'me', context: context('coaching-session', 'G') },
  { _id: 'other group', _userId: 'sam', _receiverId: 'me', context: context('coaching-session', 'H') },
  { _id: 'others', _userId: 'sam', _receiverId: 'mia', context: context('coaching-session', 'G') },
  { _id: 'chat', _userId: 'me', _receiverId: 'me', context: context('chatbot', 'K') },
];

/**
 * Dates rise with the index, so the expected ids can be written in the order of the list above.
 */
const kept = Map(
  DISCUSSIONS.map((discussion, index) => [
    discussion._id,
    { ...discussion, clientCreationDate: index * 1000, comments: [] },
  ]),
);

/**
 * A partial comment state replaces whole fields. Passing `discussions` therefore drops the ten
 * above, while the watcher for 'seen' stays unless it is overridden too.
 */
const makeState = (comment: Partial<CommentState> = {}): AppState =>
  makeWholeState({
    userProfile: { _id: 'me', locale: 'en' },
    comment: {
      discussions: kept,
      discussionWatchers: Map({ seen: { _discussionId: 'seen', mode: 'silent' as const } }),
      ...comment,
    },
  });

/**
 * Names just the other person; the reader's own id comes from the state, which is how messages in
 * both directions are found.
 */
const talk: DiscussionPlace = { _receiverId: 'sam', context: context('coaching-session', 'G') };

it.each<[string, DiscussionPlace, readonly string[]]>([
  ['a lesson', { _lessonId: 'L' }, ['lesson']],
  ['a page', { _lessonId: 'L', _notionId: 'C', context: context('content', 'P') }, ['page']],
  [
    'a whole chapter',
    { _lessonId: 'L', _notionId: 'C', context: context('content', 'C') },
    ['page', 'chapter'],
  ],
  ['a tip', { _tipsId: 'T' }, ['tip']],
  ['nothing', {}, []],
  ['a talk of two', talk, ['sent', 'received', 'seen']],
  ['a chat', { _receiverId: 'me', context: context('chatbot', 'K') }, ['chat']],
])('finds what is said about %s', (_case, place, ids) => {
  expect(selectThreads(makeState(), place).map(({ _id }) => _id)).toEqual(ids);
});

// 'sent' goes to sam and so is not the reader's to open, and 'seen' has a watcher; that leaves
// 'received'.
it('knows what the user has not read', () => {
  expect(selectUnreadDiscussionIdsArrayInConversation(makeState(), talk)).toEqual(['received']);
});

it('hides at once what is being removed or reported, and draws nothing else again', () => {
  const replies = ['one', 'two'].map((_id) => ({ _id, type: 'comment' as const, body: _id }));
  const discussions = Map<string, StoredDiscussion>({
    a: { _id: 'a', _tipsId: 'T', comments: replies },
    b: { _id: 'b', _tipsId: 'T', comments: [] },
  });
  // One object for all the calls, so that the place is not what makes a result differ.
  const place = { _tipsId: 'T' };
  const before = selectThreads(makeState({ discussions }), place);
  // The keys of both maps are what hides a message: 'one' is a reply inside a, 'b' a whole
  // discussion. Thread b disappears, and a keeps its reply 'two'.
  const removed = makeState({
    discussions,
    commentsToRemove: Map({ one: { commentId: 'one', discussionId: 'a' } }),
    commentsToReport: Map({ b: { discussionId: 'b' } }),
  });
  expect(selectThreads(removed, place).map(({ replies: [first] }) => first?._id)).toEqual(['two']);
  // Changes b alone; a remains the same object inside the new map.
  const liked = discussions.setIn(['b', 'comments'], [{ _id: 'like', type: 'upvote' }]);
  // Both states below share this profile and these maps. Calling makeState twice would create a
  // new profile, and a would rightly be decorated again.
  const { comment, userProfile } = makeState({ discussions });
  const state = { userProfile, comment } as AppState;
  // toBe compares references: equal contents in a new object would fail here.
  expect(selectThreads(state, place)[0]).toBe(
    selectThreads({ ...state, comment: { ...comment, discussions: liked } }, place)[0],
  );
  expect(before).toHaveLength(2);
});

it('shows a translation, and the own profile on what is not sent yet', () => {
  const discussions = Map<string, StoredDiscussion>({
    a: { _id: 'a', _tipsId: 'T', title: 'Bonjour', lang: 'fr', comments: [] },
    b: { _id: 'b', _tipsId: 'T', title: 'Salut', lang: 'fr', _userId: 'me', toCreate: true, comments: [] },
  });
  const [a, b] = selectThreads(makeState({ discussions, translations: Map({ a: 'Hello' }) }), {
    _tipsId: 'T',
  });
  // The translation goes into `body` and leaves the original title alone; once it is there, no
  // further one is offered.
  expect(a).toMatchObject({ body: 'Hello', title: 'Bonjour', translationEnabled: false });
  // Without a translation the body falls back to the title. 'fr' differs from the reader's 'en',
  // so a translation is offered, and `toCreate` puts the reader's profile in `user`.
  expect(b).toMatchObject({
    body: 'Salut',
    translationEnabled: true,
    isMyDiscussion: true,
    user: { _id: 'me' },
  });
});

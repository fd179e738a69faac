/*
 * Builds short lists of entries by hand and checks what the discussion helpers derive from them:
 * who likes, which replies show and in what order, how votes add up, how answers rank. The entries
 * come from one maker that numbers them through a counter shared by the whole file. Nothing is
 * stored or sent; each test passes plain objects straight to the helpers. Only the test about
 * clocks replaces the current time, and for a single call.
 */
import type { StoredComment, StoredDiscussion } from '@/core/store/state/social';
import {
  getDiscussionComments,
  getDiscussionVotesNb,
  getLikers,
  getNbDiscussions,
  getTimeAfter,
  getUserVoteCount,
  sortQuestionDiscussions,
} from './entries';

let count = 0;
const entry = (
  type: StoredComment['type'],
  _userId: string,
  more: Partial<StoredComment> = {},
): StoredComment => {
  // Never reset between tests, so no two entries share an _id, even with the same type and user.
  count += 1;
  return { _id: `${type}${count}`, type, _userId, ...more };
};

it.each([
  ['like, taken back, liked again', [['upvote'], ['upvote-cancel'], ['upvote']], 1],
  ['taken back', [['upvote'], ['upvote-cancel']], 0],
  ['taken back without a like', [['upvote-cancel']], 0],
  ['two devices', [['upvote'], ['upvote']], 1],
] as const)('likes: %s', (_case, types, likes) => {
  // List order is what counts here, as the entries carry no dates: a later cancel removes the like
  // before it, and a second like by alex replaces the first under the same user.
  const comments = types.map(([type]) => entry(type, 'alex'));
  expect(getLikers({ comments })).toHaveLength(likes);
});

it('names the latest liker first, and before all the like that is still to be sent', () => {
  // The entry of alex has no lastUpdate, so its time counts as infinite and it leads; sam follows
  // with the later of the two dates.
  const comments = [
    entry('upvote', 'mia', { lastUpdate: '2026-01-01T10:00:00.000Z' }),
    entry('upvote', 'alex', { toCreate: true }),
    entry('upvote', 'sam', { lastUpdate: '2026-01-02T10:00:00.000Z' }),
  ];
  expect(getLikers({ comments }).map(({ _userId }) => _userId)).toEqual(['alex', 'sam', 'mia']);
});

it('counts replies alone, in the order in which they were written', () => {
  // 5000 and 5900 fall within the same second, so the order needs the milliseconds. The two
  // entries at 1000 tie, and there the creationDate decides: alex at 10:00:01 comes before bot at
  // 10:00:02.
  const comments = [
    entry('comment', 'mia', { clientCreationDate: 5900 }),
    entry('comment', 'sam', { clientCreationDate: 5000 }),
    entry('upvote', 'sam'),
    entry('comment', 'bot', { clientCreationDate: 1000, creationDate: '2026-01-01T10:00:02.000Z' }),
    entry('comment', 'alex', { clientCreationDate: 1000, creationDate: '2026-01-01T10:00:01.000Z' }),
  ];
  const authors = getDiscussionComments({ comments }).map(({ _userId }) => _userId);
  expect(authors).toEqual(['alex', 'bot', 'sam', 'mia']);
  // The first discussion gives 1 + 4 replies, its upvote left out, and the empty one gives 1: 6 in
  // all.
  expect(getNbDiscussions([{ comments }, { comments: [] }])).toBe(6);
});

it('keeps an answer below its question, whatever the clocks of both say', () => {
  const hour = 3_600_000;
  const now = Date.now();
  // Its own clock runs a day ahead, but the service had it an hour ago; the earlier of the two
  // counts, so it was sent at now - 1 h.
  const question = entry('comment', 'fast clock', {
    clientCreationDate: now + 24 * hour,
    creationDate: new Date(now - hour).toISOString(),
  });
  // Lasts for one call, the one getTimeAfter makes on the next line; after that the real clock
  // answers again. The result is the larger of now - 24 h and now - 1 h + 1 ms, so the answer
  // lands one millisecond after its question.
  jest.spyOn(Date, 'now').mockReturnValueOnce(now - 24 * hour);
  const answer = entry('comment', 'slow clock', { clientCreationDate: getTimeAfter([question]) });
  expect(getDiscussionComments({ comments: [answer, question] })).toEqual([question, answer]);
  expect(getTimeAfter([question])).toBeGreaterThanOrEqual(now);
});

it('lets each voter count once', () => {
  // For alex that is 1 + 1 - 1 = 1. Over the whole discussion mia's downvote takes it back to 0,
  // and sam's comment adds nothing.
  const comments = ['upvote', 'upvote', 'downvote'].map((type) => entry(type as 'upvote', 'alex'));
  const others = [entry('downvote', 'mia'), entry('comment', 'sam')];
  expect(getUserVoteCount('alex', { comments })).toBe(1);
  expect(getDiscussionVotesNb({ comments: [...comments, ...others] })).toBe(0);
});

it('puts the chosen answer first, then the best rated, then the latest', () => {
  const answer = (_id: string, votes: readonly StoredComment[], more: Partial<StoredDiscussion>) => ({
    _id,
    comments: votes,
    ...more,
  });
  // Each answer would lose by the next rule: the chosen one is rated -1, and the liked one has the
  // earliest date given. The last two both have 0 votes, so only their dates part them.
  const answers = [
    answer('old', [], { clientCreationDate: 1000 }),
    answer('new', [], { clientCreationDate: 9000 }),
    answer('liked', [entry('upvote', 'a')], { clientCreationDate: 500 }),
    answer('chosen', [entry('downvote', 'a')], { isSelectedDiscussion: true }),
  ];
  expect(sortQuestionDiscussions(answers).map(({ _id }) => _id)).toEqual(['chosen', 'liked', 'new', 'old']);
});

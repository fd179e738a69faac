/*
 * Answers the calls around tips, discussions, moods, battles and revision. What people write goes
 * into records in call.data, mostly through the handlers that keep builds; many of the reads have
 * nothing behind them and return fixed empty answers. Changes to discussions are also sent out
 * through call.events, after the store has been updated. Code that edits a kept record in place
 * has to call data.changed() itself.
 */
import { newId } from '../content/ids';
import type { Stored } from '../data';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import { showPerson } from '../people';

const nothing = (): object => ({});
const noResults = (): object => ({ results: [] });
const none = (): readonly never[] => [];

/**
 * Builds a handler that stores the request body as a record of the given kind. getKey picks the
 * key from the call, and a null or undefined key is replaced by a new id. The more function adds
 * fields the server decides.
 */
const keep =
  (kind: string, getKey: (call: Call) => unknown, more: (call: Call) => object = nothing) =>
  (call: Call): Stored => {
    const key = String(getKey(call) ?? newId());
    const lastUpdate = new Date().toISOString();
    // Later spreads win: the body may replace lastUpdate, but fields from more replace those of
    // the body. That is why a mood's "from" is the caller, whatever the client sent.
    return call.data.keep(kind, key, { lastUpdate, ...call.body, ...more(call) }, newId);
  };

/**
 * The PUT route for battles stores under the clientId from its path, so a new battle has to be
 * keyed by the same value.
 */
const byClientId = ({ body }: Call): unknown => body.clientId;

/**
 * Author fields come from the signed-in person and not from the body. They are worked out at the
 * time of the call and stored with the text.
 */
const signed = ({ data, person, personId }: Call) => {
  const user = showPerson(data, person);
  return { user, userName: user.userName, _userId: personId, creationDate: new Date().toISOString() };
};

const saveDiscussion = (call: Call): Stored => {
  // keep returns a handler, which is run at once with this call, so the stored record is at hand
  // for the event.
  const discussion = keep(
    'discussion',
    ({ body }) => body._id,
    (from) => ({ comments: [], ...signed(from) }),
  )(call);
  call.events.sendDiscussion(discussion);
  return discussion;
};

/**
 * Adds a comment, or changes the one that already has the _id from the body. An unknown discussion
 * is refused with 404 before anything is written.
 */
const saveComment = (call: Call): object => {
  const { data, params, body } = call;
  const discussion = data.getKept('discussion').find(({ _id }) => _id === params.id);
  if (!discussion) throw new Refusal(404);
  const comments = discussion.comments as Stored[];
  const known = comments.find(({ _id }) => _id === body._id);
  // signed stands after the body so that a client can't name another author, and _id and
  // _discussionId come later still for the same reason.
  const comment = {
    ...body,
    ...signed(call),
    _id: String(body._id ?? newId()),
    _discussionId: discussion._id,
    lastUpdate: new Date().toISOString(),
  };
  // A known comment is updated in place and keeps its position in the list. Only a new one is
  // pushed and counted as created.
  if (known) Object.assign(known, comment);
  else {
    comments.push(comment);
    data.countCreated(`comment/${comment._id}`);
  }
  data.changed();
  // The event gets an object of its own, so putting this comment first there leaves the order of
  // the stored list alone.
  call.events.sendDiscussion({
    ...discussion,
    comments: [comment, ...comments.filter((item) => item !== comment)],
  });
  return comment;
};

/**
 * Serves two routes: with a commentId it takes one comment out of the discussion, without one it
 * deletes the whole discussion.
 */
const removeComment = ({ data, params, events }: Call): object => {
  const { commentId, id: discussionId = '' } = params;
  const discussion = data.getKept('discussion').find(({ _id }) => _id === discussionId);
  if (discussion && commentId)
    discussion.comments = (discussion.comments as Stored[]).filter(({ _id }) => _id !== commentId);
  if (!commentId) delete data.records.kept.discussion?.[discussionId];
  // The removal is noted and sent out even if the discussion was not found. An undefined commentId
  // in the note stands for the whole discussion.
  data.records.removedComments.push({ commentId, discussionId, date: Date.now() });
  data.changed();
  events.sendToAll('remove-comment', { commentId, discussionId });
  return {};
};

/**
 * Stores nothing: the answer only repeats the ids from the path, and commentId is undefined when a
 * whole discussion is reported.
 */
const report = ({ params }: Call): object => ({ commentId: params.commentId, discussionId: params.id });

/**
 * Gathers the caller's moods by tip. Two records for tip "t1" with the types "a" and "b" become {
 * t1: { a: 1, b: 1 } }. A mood that was taken back is absent, not 0.
 */
const moods = ({ data, personId }: Call): object => {
  const own: Record<string, Record<string, 0 | 1>> = {};
  for (const { tipsId, moodType, from } of data.getKept('mood')) {
    if (from === personId) own[String(tipsId)] = { ...own[String(tipsId)], [String(moodType)]: 1 };
  }
  return own;
};

/**
 * One record for each tip, person and mood type, such as "t1/p7/a", so rating twice doesn't add a
 * second one. The DELETE route builds its key here too and would miss the record if the two
 * differed. The query goes before the body.
 */
const moodKey = ({ params, query, body, personId }: Call): string =>
  `${params.id}/${personId}/${query.moodType ?? body.moodType}`;

/** Tips, feed, discussions, battles, sessions, memorize, notifications, team. */
export const socialCalls = [
  route('GET', '{seg}/tips', none),
  route('GET', '{seg}/tips/own', none),
  route('GET', '{seg}/tips/search', noResults),
  route('GET', '{seg}/tips/metrics', moods),
  route('GET', '{seg}/tips/metrics/{cid}', () => ({ likes: 0, usefulls: 0, shares: 0, views: 0 })),
  route('GET', '{seg}/tips/{id}/users', noResults),
  route('GET', '{seg}/tips/{id}/reactions', none),
  route(
    'POST',
    '{seg}/tips/{id}/rate',
    keep('mood', moodKey, ({ params, personId }) => ({ tipsId: params.id, from: personId })),
  ),
  route('DELETE', '{seg}/tips/{id}/rate', (call) => {
    // The optional chaining covers a store where no mood has been kept yet. Deleting goes past
    // data.keep, so the change is reported by hand.
    delete call.data.records.kept.mood?.[moodKey(call)];
    call.data.changed();
    return {};
  }),
  route(
    'POST',
    'user/tips/{id}/share/{userId}',
    keep('tip-share', ({ params }) => `${params.id}/${params.userId}`),
  ),
  route('GET', '{seg}/active-tips', ({ data }) => data.getKept('active-tip')),
  route(
    'POST',
    '{seg}/active-tips/{clientId}',
    keep('active-tip', ({ params }) => params.clientId),
  ),
  route('GET', '{seg}/product-sheets', none),
  route('GET', '{mem}/tips', ({ data, personId }) =>
    data.getKept('tip').filter(({ from }) => from === personId),
  ),
  route(
    'PUT',
    'member/tips/{cid}',
    keep(
      'tip',
      ({ params }) => params.cid,
      ({ personId }) => ({
        from: personId,
        updatedAt: new Date().toISOString(),
        validationStatus: 'validated',
      }),
    ),
  ),

  route('GET', '{seg}/timeline-actions', none),
  route('GET', '{seg}/timeline-actions/{feedId}', none),
  route('GET', '{seg}/timeline-actions/group-by-feeds', () => ({ mainFeed: [] })),
  route('GET', '{seg}/timeline-actions/pinned/group-by-feeds', () => ({ mainFeed: [] })),
  route('PUT', '{seg}/timeline-actions/{feedId}/most-recent-view/{actionId}', nothing),

  route('POST', '{segs}/comments/discussions', saveDiscussion),
  route('POST', '{segs}/comments/discussions/{id}/comment', saveComment),
  route('DELETE', 'users/comments/{commentId}/discussions/{id}/remove', removeComment),
  route('DELETE', 'users/comments/discussions/{id}/remove', removeComment),
  route('PUT', 'users/comments/{commentId}/discussions/{id}/report', report),
  route('PUT', 'users/comments/discussions/{id}/report', report),
  route('GET', '{segs}/comments/discussions/watchers', none),
  route('PUT', '{segs}/comments/discussions/{id}/watch', ({ params }) => ({
    _discussionId: params.id,
    mode: 'notify',
  })),
  route('PUT', '{segs}/comments/discussions/{id}/unwatch', ({ params }) => ({
    _discussionId: params.id,
    mode: 'silent',
  })),
  route('GET', '{segs}/user-search/{commonId}', noResults),

  route('GET', '{seg}/notification-history', none),
  route('POST', '{seg}/notification-history/read', nothing),

  route('GET', '{seg}/battles', ({ data }) => ({ results: data.getKept('battle') })),
  route('POST', '{seg}/battles', keep('battle', byClientId)),
  route('PUT', '{seg}/battles/{clientId}', ({ data, params, personId, body }) => {
    const battle = data.getKept('battle').find(({ clientId }) => clientId === params.clientId);
    if (!battle) throw new Refusal(404);
    // Only the caller's own entry gets the body as its lessonActive; the opponent's stays as it
    // was. A caller who isn't in the battle changes no entry.
    const users = (battle.users as readonly { _userId: string }[]).map((user) =>
      user._userId === personId ? { ...user, lessonActive: body } : user,
    );
    return data.keep(
      'battle',
      String(params.clientId),
      { users, lastUpdate: new Date().toISOString() },
      newId,
    );
  }),
  route('GET', 'user/revision/questions', none),
  route(
    'POST',
    'user/revision',
    keep('revision', ({ body }) => body.startTimeStamp),
  ),
  route('GET', 'user/user-groups/{groupId}/score', ({ params }) => ({
    groupId: params.groupId,
    scoreMap: [],
  })),

  route('GET', '{seg}/lesson-sessions/all', none),
  route('GET', '{seg}/lesson-sessions', none),
  route('GET', '{seg}/lesson-sessions/{lessonId}', none),

  route('GET', '{seg}/manager/users/global-stats', none),
  route('GET', '{seg}/manager/users/list', none),
  route('GET', '{seg}/coaching/coaching-groups', () => ({
    userData: {},
    coachesGroups: {},
    learnersGroups: {},
  })),
  route('GET', '{seg}/milestones', none),
  route('POST', 'member/utils/translate', ({ body }) => ({
    translations: [{ text: `[${body.target_lang}] ${body.text}` }],
  })),
];

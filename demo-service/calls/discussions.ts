/*
 * Serves discussions with their comments, and the watching, reporting and removing of them.
 * Comments live inside their discussion, so each change to one rewrites the discussion's list.
 * Writing follows a fixed order: sign with the session's person, check the right to write, store,
 * then send the event to those who listen. A new discussion also makes its author a watcher and
 * may set off an answer from the assistant or a colleague.
 */
import { answerChat, planReply } from '../colleagues';
import { id, newId } from '../content/ids';
import type { Person } from '../content/people';
import type { Fields, Stored } from '../data';
import { mayReadAbout, mayWriteIn } from '../discussions';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import { getAllLessons } from '../lessons';
import { searchPeople, showPerson } from '../people';

/**
 * New discussions of this person get a planned reply, unless they belong to the chatbot or a
 * coaching session.
 */
const ALEX = id('person', 1);

const find = ({ data, params }: Call): Stored => {
  const discussion = data.find('discussion', params.id ?? '');
  if (!discussion) throw new Refusal(404, { message: 'No such discussion' });
  return discussion;
};

/**
 * Two different refusals: 403 for a talk between others, and 404 when the person may not read what
 * it is about, as if that didn't exist.
 */
const checkWriter = ({ data, person }: Call, discussion: Fields): void => {
  if (!mayWriteIn(discussion, person._id)) throw new Refusal(403, { message: 'This talk is between others' });
  if (!mayReadAbout(data, person, discussion)) throw new Refusal(404, { message: 'No such tip' });
};

/**
 * Gives an empty list for a missing discussion too, so removing can look for a comment before it
 * knows whether the discussion exists.
 */
const getComments = (discussion: Fields | undefined): readonly Stored[] =>
  (discussion?.comments as readonly Stored[] | undefined) ?? [];

/** Who wrote it, and when: told by the session, whatever the request says. Only the service speaks as the assistant. */
const sign = ({ data, person, language }: Call, known: Fields | undefined) => {
  // With nothing known the item is new and anybody may sign it. A known one can be changed by its
  // author alone, and not at all once it carries a conversation role.
  if (known && (known._userId !== person._id || known.userConversationRole))
    throw new Refusal(403, { message: 'Somebody else wrote this' });
  const user = showPerson(data, person);
  // One time serves both dates of a new item. A changed one keeps its creation date and language,
  // and only lastUpdate moves. Callers spread the result after the body, so that even the
  // undefined role overrides one that was sent.
  const lastUpdate = data.now();
  return {
    _userId: person._id,
    userConversationRole: undefined,
    user,
    userName: user.userName,
    lang: known?.lang ?? language.slice(0, 2),
    creationDate: known?.creationDate ?? lastUpdate,
    lastUpdate,
  };
};

/**
 * One entry for each person and discussion. Unwatching writes 'silent' under the same key instead
 * of deleting it, so the list of watchers still tells the app about it.
 */
const watch = ({ data, person }: Call, discussionId: string, mode: 'notify' | 'silent') => {
  data.keep('watcher', `${person._id}/${discussionId}`, { _userId: person._id, discussionId, mode });
  return { _discussionId: discussionId, mode };
};

const saveDiscussion = (call: Call): Stored => {
  const { data, events, person } = call;
  // That it waits to be sent is the device's business.
  const { toCreate: _waiting, ...body } = call.body;
  const _id = String(body._id ?? newId());
  const known = data.find('discussion', _id);
  // Signing comes before the check, because the check must see the author from the session and not
  // the one in the body.
  const signature = sign(call, known);
  checkWriter(call, { ...body, ...signature });
  // Comments come from the stored discussion, never from the body: an app with an old copy would
  // otherwise wipe out newer ones.
  const comments = getComments(known);
  const discussion = data.receive('discussion', _id, { ...body, ...signature, comments, _id });
  events.sendDiscussion(discussion);
  // What follows is for new discussions. An edit must not turn watching on again or call for a
  // second answer.
  if (known) return discussion;
  watch(call, _id, 'notify');
  const { type } = (body.context ?? {}) as { readonly type?: string };
  if (type === 'chatbot')
    answerChat(
      call,
      discussion,
      getAllLessons(call).map((lesson) => lesson._id),
    );
  else if (person._id === ALEX && type !== 'coaching-session') planReply(call, _id);
  return discussion;
};

const saveComment = (call: Call): Stored => {
  const { data, events, body } = call;
  const discussion = find(call);
  checkWriter(call, discussion);
  const comments = getComments(discussion);
  const _id = String(body._id ?? newId());
  const known = comments.find((comment) => comment._id === _id);
  const comment = { ...body, ...sign(call, known), _id, _discussionId: discussion._id };
  // Compared by identity, since known comes from this very list. For a new comment known is
  // undefined and nothing is left out.
  const others = comments.filter((item) => item !== known);
  // A changed comment stays where it was.
  const kept = known ? comments.map((item) => (item === known ? comment : item)) : [...comments, comment];
  if (!known) data.countCreated(`comment/${_id}`);
  data.keep('discussion', discussion._id, { comments: kept, lastUpdate: comment.lastUpdate });
  // The event carries the written comment first, while the store keeps the order. When b changes
  // in a, b, c, the store holds a, b, c and the event b, a, c.
  events.sendDiscussion({ ...discussion, comments: [comment, ...others] });
  return comment;
};

const mayRemove = ({ _id, isAnimator }: Person, item: Fields): boolean =>
  isAnimator === true || item._userId === _id;

const remove = (call: Call): object => {
  const { data, events, params, person } = call;
  const { commentId, id: discussionId = '' } = params;
  const discussion = data.find('discussion', discussionId);
  const comment = getComments(discussion).find(({ _id }) => _id === commentId);
  // With a commentId the comment is meant, even if it isn't found; the discussion must not be
  // removed in its place.
  const item = commentId ? comment : discussion;
  // What is gone already is told again: the sender waits for it.
  if (discussion && item) {
    if (!mayRemove(person, item)) throw new Refusal(403, { message: 'Somebody else wrote this' });
    const comments = getComments(discussion).filter((other) => other !== comment);
    if (commentId) data.keep('discussion', discussionId, { comments, lastUpdate: data.now() });
    else data.forget('discussion', discussionId);
    // The removal is noted with the discussion it concerned, but without its comments. The list is
    // written to directly, hence the call of changed() after it.
    data.records.removals.push({
      commentId,
      discussionId,
      date: Date.now(),
      discussion: { ...discussion, comments: [] },
    });
    data.changed();
  }
  events.sendRemoval({ commentId, discussionId });
  return {};
};

/**
 * The key joins the person and the thing reported, so reporting the same thing again makes no
 * second entry.
 */
const report = ({ data, params, body, person }: Call): object => {
  const { commentId, id: discussionId } = params;
  const key = `${person._id}/${commentId ?? discussionId}`;
  data.keep('report', key, { commentId, discussionId, reason: body.reason, _userId: person._id });
  return { commentId, discussionId };
};

/**
 * Removing and reporting each have two paths to one handler; whether the path has a commentId
 * tells a comment from a whole discussion.
 */
export const discussionCalls = [
  route('GET', '{seg}/lessons/{id}/comments', ({ data, params }) =>
    data.getKept('discussion').filter(({ _lessonId }) => _lessonId === params.id),
  ),
  route('POST', '{segs}/comments/discussions', saveDiscussion),
  route('POST', '{segs}/comments/discussions/{id}/comment', saveComment),
  route('DELETE', 'users/comments/{commentId}/discussions/{id}/remove', remove),
  route('DELETE', 'users/comments/discussions/{id}/remove', remove),
  route('PUT', 'users/comments/{commentId}/discussions/{id}/report', report),
  route('PUT', 'users/comments/discussions/{id}/report', report),
  route('GET', '{segs}/comments/discussions/watchers', ({ data, person }) =>
    data
      .getKept('watcher')
      .filter(({ _userId }) => _userId === person._id)
      .map(({ discussionId, mode }) => ({ _discussionId: discussionId, mode })),
  ),
  route('PUT', '{segs}/comments/discussions/{id}/watch', (call) => watch(call, find(call)._id, 'notify')),
  route('PUT', '{segs}/comments/discussions/{id}/unwatch', (call) => watch(call, find(call)._id, 'silent')),
  route('GET', '{segs}/user-search/{commonId}', ({ data, person, query }) => ({
    results: searchPeople(data, person, query.searchText),
  })),
];

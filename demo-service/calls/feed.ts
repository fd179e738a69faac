/*
 * Serves the timeline feeds: reading them, remembering how far a person has read, and pinning
 * actions. What a person may reach is settled by the list of their feed ids: a single feed is
 * looked up in it, and grouped answers are built from it. Pinning asks for more, namely that the
 * person looks after that feed.
 */
import { id } from '../content/ids';
import type { Fields } from '../data';
import { getFeedIds, MAIN_FEED, pin, readFeeds, readPinned, unpin } from '../feed';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';

/**
 * Requests that name a feed pass through here. One outside the person's list gets 404, the same
 * answer as one that doesn't exist.
 */
const getFeedId = ({ data, person, params }: Call): string => {
  const { feedId = '' } = params;
  if (!getFeedIds(data, person).includes(feedId)) throw new Refusal(404, { message: 'No such feed' });
  return feedId;
};

/**
 * Reads feed by feed, so the query applies to each one separately and a feed with nothing to show
 * still has its key.
 */
const byFeed = ({ data, person }: Call, read: (feedId: string) => readonly object[]) =>
  Object.fromEntries(getFeedIds(data, person).map((feedId) => [feedId, read(feedId)]));

const markSeen = (call: Call): object => {
  const { data, person, params } = call;
  const profile = data.records.profiles[person._id] ?? {};
  const feedId = getFeedId(call);
  // A feed has one mark: the old one is taken out and the new one put at the end. Marks of other
  // feeds and the rest of the profile stay.
  const others = ((profile.feedData ?? []) as readonly Fields[]).filter((item) => item.feedId !== feedId);
  const feedData = [...others, { feedId, _lastSeenActionId: params.actionId }];
  data.records.profiles[person._id] = { ...profile, feedData };
  data.changed();
  return {};
};

/** Only whoever looks after a feed decides what stays on top. */
const changePin =
  (change: typeof pin) =>
  (call: Call): object => {
    const { data, person, params } = call;
    const feedId = getFeedId(call);
    // The main feed belongs to animators. Another feed belongs to whoever animates its group: with
    // animates 2, that is the feed id('group', 2) and no other.
    const isAllowed =
      feedId === MAIN_FEED
        ? person.isAnimator
        : person.animates !== undefined && id('group', person.animates) === feedId;
    if (!isAllowed) throw new Refusal(403, { message: 'You do not look after this feed' });
    change(data, feedId, params.commonId ?? '');
    return {};
  };

export const feedCalls = [
  route('GET', '{seg}/timeline-actions', ({ data, person, query }) =>
    readFeeds(data, getFeedIds(data, person), query),
  ),
  route('GET', '{seg}/timeline-actions/{feedId}', (call) =>
    readFeeds(call.data, [getFeedId(call)], call.query),
  ),
  route('GET', '{seg}/timeline-actions/group-by-feeds', (call) =>
    byFeed(call, (feedId) => readFeeds(call.data, [feedId], call.query)),
  ),
  route('GET', '{seg}/timeline-actions/pinned/group-by-feeds', (call) =>
    byFeed(call, (feedId) => readPinned(call.data, feedId)),
  ),
  route('PUT', '{seg}/timeline-actions/{feedId}/most-recent-view/{actionId}', markSeen),
  route('PUT', '{seg}/timeline-actions/{feedId}/pin/{commonId}', changePin(pin)),
  route('PUT', '{seg}/timeline-actions/{feedId}/unpin/{commonId}', changePin(unpin)),
];

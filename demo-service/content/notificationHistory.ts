/*
 * Makes the notification history of one person from a fixed list of lines, as records keyed by id.
 * The place of a line in the list decides its id, its age and whether it has been seen, so the
 * order of the list is what matters most. Times are counted back from the moment of the call.
 */
import type { NotificationHistoryItem } from '../../src/core/model/records/social';
import type { Stored } from '../data';
import { CHALLENGE } from './battles';
import { FEED_DISCUSSION, FIRE_DISCUSSION } from './discussionHistory';
import { NEWEST_ITEM } from './feedHistory';
import { id } from './ids';

const HOUR = 3_600_000;
/**
 * The first five lines, index 0 to 4, are unseen; those from index 5 on are seen.
 */
const UNREAD = 5;
const ALEX = id('person', 1);

/**
 * A line whose target is a destinationId but has no data must pass undefined in fourth place, to
 * keep the fifth in position.
 */
type Source = readonly [
  type: string,
  title: string,
  body: string,
  data?: NotificationHistoryItem['data'],
  destinationId?: string,
];

/** Newest first, one for each place that a notification can lead to. */
const sources: readonly Source[] = [
  [
    'discussion-timeline-comment',
    '[Ada](user-5eed03000000000000000010) answered in the feed',
    'I will put a sign on it.',
    { _discussionId: FEED_DISCUSSION, timelineActionCommonId: NEWEST_ITEM },
  ],
  [
    'new-discussion-timeline',
    'New comment on a post',
    'The door of hall 3 was open again.',
    { timelineActionCommonId: NEWEST_ITEM },
  ],
  ['lesson', 'A new capsule for you', 'Learn to lift without pain', undefined, id('lesson', 4)],
  ['tips', 'Ada shares a tip', 'Keep the fire door shut, also in summer', { tipsCid: 'note-1' }],
  [
    'discussion-lesson-comment',
    'Iris answered a question',
    'No: blue is powder. For oil take the yellow one.',
    { _discussionId: FIRE_DISCUSSION, _lessonId: id('lesson', 1) },
  ],
  [
    'new-discussion-lesson',
    'New comment on a capsule',
    'We tried the way out today.',
    { _lessonId: id('lesson', 1) },
  ],
  ['default', 'Mia challenges you', 'Who knows the warehouse? It is your turn.', { battleId: CHALLENGE }],
  ['track', 'Go on with your track', 'Safe at work', undefined, id('track', 1)],
  ['memorize', 'Five minutes for your memory', 'Practise what you learned last week.'],
  ['ranking', 'You moved up', 'You are among the ten best of your group.'],
  ['new-lessons', 'Three new capsules', 'See what is new in the catalogue.'],
  ['flux', 'News in the feed', 'Your colleagues have written something.'],
  ['default', 'Welcome', 'Everything you need to learn &amp; share is here.'],
];

/**
 * An undefined data turns into an empty object by the default, whether it was left out or passed
 * to reach destinationId.
 */
const write = ([type, title, body, data = {}, destinationId]: Source, index: number): Stored => {
  // Seven hours lie between neighbours. The half keeps even the first line in the past: index 0 is
  // 3.5 hours old, index 1 is 10.5 and index 12 is 87.5.
  const creationDate = new Date(Date.now() - (index + 0.5) * 7 * HOUR).toISOString();
  return {
    _id: id('other', 93_000_000 + index),
    _userId: ALEX,
    title,
    body,
    seen: index >= UNREAD,
    creationDate,
    lastUpdate: creationDate,
    destination: { type, destinationId },
    data,
  };
};

/**
 * The map hands write the index as its second argument, which it needs for id, age and seen.
 */
export const recallNotifications = (): Record<string, Stored> =>
  Object.fromEntries(sources.map(write).map((item) => [item._id, item]));

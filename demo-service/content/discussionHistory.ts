/*
 * Builds the discussions that the demo starts with. `sources` holds them in short form, `write`
 * gives one its id, its comments and its author, and `sign` adds who wrote something and when, for
 * discussions and comments alike. What a discussion belongs to, be it a lesson, a tip, a feed item
 * or a coaching talk, comes from the fields in `about`. `recallDiscussions` returns them by id,
 * with times counted back from the call.
 */
import type { Fields, Stored } from '../data';
import { NEWEST_ITEM } from './feedHistory';
import { id } from './ids';
import { portrait } from './media';
import { people } from './people';

const HOUR = 3_600_000;

const sign = (number: number, hoursAgo: number, lang = 'en'): Fields => {
  const _userId = id('person', number);
  const person = people.find(({ _id }) => _id === _userId);
  const userName = `${person?.firstName} ${person?.lastName}`;
  // Parts of an hour are allowed: 0.7 is 42 minutes ago. The date is used three times below, so
  // something just written also counts as last changed then.
  const date = new Date(Date.now() - hoursAgo * HOUR);
  return {
    _userId,
    userName,
    user: {
      _id: _userId,
      _userId,
      alias: person?.firstName,
      firstname: person?.firstName,
      lastname: person?.lastName,
      userName,
      isAuthor: person?.isAuthor,
      img: portrait(userName),
    },
    lang,
    clientCreationDate: date.getTime(),
    creationDate: date.toISOString(),
    lastUpdate: date.toISOString(),
  };
};

/**
 * The hours count back from now, not from the discussion, so a reply needs a smaller number than
 * the discussion it answers: 29 under one of 30 comes an hour later.
 */
type Reply = readonly [person: number, hoursAgo: number, text?: string];

interface Source {
  readonly about: Fields;
  readonly by: number;
  readonly hoursAgo: number;
  readonly title: string;
  readonly lang?: string;
  /** Without a text it is a like. */
  readonly replies: readonly Reply[];
}

const TIP_QUESTION = id('tip', 3);

const OWN_TIP_QUESTION = id('tip', 28);

/** The talks of Sam with the apprentices. */
const COACHING = { _id: id('group', 4), type: 'coaching-session' };

/**
 * The place in this list decides the id of a discussion. `FIRE_DISCUSSION` and `FEED_DISCUSSION`
 * name the first and the third, so a new entry belongs at the end, or those two point to something
 * else.
 */
const sources: readonly Source[] = [
  {
    about: { _lessonId: id('lesson', 1) },
    by: 7,
    hoursAgo: 30,
    title: 'Is the blue extinguisher for oil as well?',
    replies: [
      [4, 29, 'No: blue is powder. For oil take the yellow one in the kitchen.'],
      [6, 28],
      [3, 27],
      [7, 26, 'Thank you, I would have taken the wrong one.'],
    ],
  },
  {
    about: { _lessonId: id('lesson', 1) },
    by: 6,
    hoursAgo: 8,
    title: 'We tried the way out with the whole team today. Two minutes!',
    replies: [[4, 7]],
  },
  {
    about: { timelineActionCommonId: NEWEST_ITEM },
    by: 4,
    hoursAgo: 0.7,
    title: 'The door of hall 3 was open again this morning.',
    replies: [
      [10, 0.6, 'I will put a sign on it.'],
      [6, 0.5],
    ],
  },
  {
    about: { _tipsId: TIP_QUESTION },
    by: 6,
    hoursAgo: 18,
    title: 'The early shift, on the first Monday of the month.',
    replies: [[14, 17]],
  },
  {
    about: { _tipsId: TIP_QUESTION },
    by: 10,
    hoursAgo: 16,
    title: 'I have ordered a new bottle.',
    replies: [],
  },
  {
    about: { _tipsId: OWN_TIP_QUESTION },
    by: 11,
    hoursAgo: 70,
    title: 'Cut the tip off the right thumb: the scanner knows it, and the rest stays warm.',
    replies: [
      [9, 60],
      [12, 55],
      [14, 50, 'I do that too. Sew the edge, or it frays.'],
    ],
  },
  {
    about: { _tipsId: OWN_TIP_QUESTION },
    by: 12,
    hoursAgo: 40,
    title: 'Ask at the counter for the thin gloves with grey finger tips. They are made for screens.',
    replies: [[9, 38]],
  },
  {
    about: { _lessonId: id('lesson', 1) },
    by: 14,
    hoursAgo: 3,
    title: 'Où se trouve le point de rassemblement du hall 3 ?',
    lang: 'fr',
    replies: [],
  },
  {
    about: { _receiverId: id('person', 1), context: COACHING },
    by: 3,
    hoursAgo: 50,
    title: 'Hi Alex, how did it go at the counter yesterday?',
    replies: [],
  },
  {
    about: { _receiverId: id('person', 3), context: COACHING },
    by: 1,
    hoursAgo: 48,
    title: 'Better than last week. I waited before I answered, as we said.',
    replies: [],
  },
  {
    about: { _receiverId: id('person', 1), context: COACHING },
    by: 3,
    hoursAgo: 4,
    title: 'That is the hardest part! Shall we meet next week? I have planned a milestone.',
    replies: [],
  },
];

const write = ({ about, by, hoursAgo, title, lang, replies }: Source, index: number): Stored => {
  const _id = id('discussion', index + 1);
  // Comments take their ids from the same numbers as discussions, but from 1000 on: the third
  // reply to the first discussion is 1002. This stays unique with up to 1000 replies to a
  // discussion and fewer than 1000 discussions.
  const comments = replies.map(([person, at, body], place) => ({
    _id: id('discussion', (index + 1) * 1000 + place),
    _discussionId: _id,
    type: body ? 'comment' : 'upvote',
    body,
    ...sign(person, at),
  }));
  // Without a `lang` in the source, undefined is passed on and `sign` falls back to 'en'.
  return { _id, ...about, title, comments, ...sign(by, hoursAgo, lang) };
};

export const FIRE_DISCUSSION = id('discussion', 1);
export const FEED_DISCUSSION = id('discussion', 3);

/**
 * `map` hands the index to `write` as its second argument, and the ids rest on it, so the list
 * must not be filtered or sorted before.
 */
export const recallDiscussions = (): Record<string, Stored> =>
  Object.fromEntries(sources.map(write).map((discussion) => [discussion._id, discussion]));

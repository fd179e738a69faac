/*
 * Turns short notes into the tips, product sheets and reactions that the demo starts with. The
 * list joins the notes written here with those of two other modules, and a note's position in it
 * gives the tip's identifiers. recallTips and recallMoods walk the same list, which is how a
 * reaction finds its tip. Inserting or moving a note therefore renumbers those after it.
 */
import type { Tip } from '../../src/core/model/records/tips';
import type { Stored } from '../data';
import { filmNotes } from './filmTips';
import { id } from './ids';
import { picture, portrait } from './media';
import { moreNotes, type Note } from './notes';
import { people } from './people';

const DAY = 86_400_000;

/** What colleagues wrote for each other, in their own language. */
const notes: readonly Note[] = [
  {
    type: 'information',
    title: 'Keep the fire door shut, also in summer',
    text: 'A wedge under the door costs the room behind it a quarter of an hour.',
    sign: 'fire',
    colour: 'red',
    category: 2,
    author: 10,
    daysAgo: 3,
    likes: 5,
    usefulls: 2,
  },
  {
    type: 'information',
    title: 'The quiet minute before a delivery',
    text: 'Read the list once before the lorry is open. You will walk half as far.',
    sign: 'parcel',
    colour: 'yellow',
    category: 3,
    author: 12,
    daysAgo: 9,
    likes: 3,
    usefulls: 6,
  },
  {
    type: 'question',
    title: 'Who checks the eye wash in hall 2?',
    text: 'The date on the bottle is from last year.',
    sign: 'first-aid',
    colour: 'red',
    category: 4,
    author: 14,
    daysAgo: 1,
    likes: 1,
  },
  {
    type: 'information',
    title: 'Say the name twice on the phone',
    text: 'Once to be polite, once to remember it.',
    sign: 'phone',
    colour: 'purple',
    category: 6,
    author: 11,
    daysAgo: 20,
    usefulls: 4,
  },
  {
    type: 'question',
    title: 'What do you say when a parcel is lost?',
    text: 'I look for words that are honest and still help.',
    sign: 'headset',
    colour: 'purple',
    category: 5,
    author: 9,
    daysAgo: 14,
    likes: 2,
    usefulls: 1,
  },
  {
    type: 'information',
    title: 'Lock your screen with two keys',
    text: 'It takes less time than the way to the coffee machine.',
    sign: 'padlock',
    colour: 'teal',
    category: 7,
    author: 12,
    daysAgo: 33,
    likes: 7,
  },
  {
    type: 'product-sheet',
    title: 'Safety gloves, size 9',
    text: 'For cardboard, wood and sheet metal. Not for chemicals.',
    sign: 'hand',
    colour: 'blue',
    category: 1,
    author: 10,
    daysAgo: 60,
    reference: 'GLOVE9',
  },
  {
    type: 'product-sheet',
    title: 'First aid kit for vehicles',
    text: 'Holds what a cut and a burn need. Check the date twice a year.',
    sign: 'first-aid',
    colour: 'green',
    category: 4,
    author: 10,
    daysAgo: 48,
    reference: 'KIT-20',
  },
  ...moreNotes,
  ...filmNotes,
];

/**
 * Yields undefined when nobody has that number, and the tip then has no author although
 * `_creatorId` is still set.
 */
const writeAuthor = (number: number): Tip['author'] => {
  const author = people.find(({ _id }) => _id === id('person', number));
  return (
    author && {
      _id: author._id,
      _userId: author._id,
      alias: author.firstName,
      firstname: author.firstName,
      lastname: author.lastName,
      userImg: portrait(`${author.firstName} ${author.lastName}`),
    }
  );
};

/**
 * A draft has no validation status; any other note is completed and counts as validated unless its
 * stage says otherwise.
 */
const writeTip = (note: Note, index: number): Tip & Stored => {
  const writtenAt = new Date(Date.now() - note.daysAgo * DAY).toISOString();
  // Counts from one, while the inner `notion` counts from 1000 in the same series. The two would
  // meet if the list reached a thousand notes.
  const _id = id('tip', index + 1);
  // `note.page` is spread last inside `notion`, so it can replace the standard type, name, content
  // or icons.
  return {
    _id,
    cid: `note-${index + 1}`,
    tipsType: note.type,
    status: note.stage === 'draft' ? 'draft' : 'completed',
    validationStatus: note.stage === 'draft' ? undefined : (note.stage ?? 'validated'),
    createdAt: writtenAt,
    updatedAt: writtenAt,
    lang: 'en',
    langs: [],
    _accessingUserGroupIds: [],
    _categoryIds: note.category ? [id('category', note.category)] : [],
    author: writeAuthor(note.author),
    _creatorId: id('person', note.author),
    notion: {
      _id: id('tip', 1000 + index),
      type: 'standard',
      name: note.title,
      content: note.text,
      icons: picture(note.sign, note.colour),
      ...note.page,
    },
    ...(note.type === 'tips' && { videoGenerationStatus: 'generated' }),
    references: note.reference ? [{ type: 'text', value: note.reference }] : [],
  };
};

/** Reactions of colleagues; nobody has more than one to a tip. */
const writeMoods = (note: Note, index: number): readonly (readonly [string, Stored])[] => {
  // Likes come first, then the others. A missing count adds nothing, so a note with neither gives
  // an empty list.
  const types = [...Array(note.likes ?? 0).fill('like'), ...Array(note.usefulls ?? 0).fill('usefull')];
  return types.map((type, place) => {
    // `place` runs on across both kinds, which keeps to one reaction per person. With 5 likes and
    // 2 usefulls, persons 2 to 6 like the tip and 7 and 8 find it useful.
    const _userId = id('person', place + 2);
    const _tipsId = id('tip', index + 1);
    // Tip, person and kind together make the id unique, and it is the key of the record as well.
    const _id = `${_tipsId}/${_userId}/${type}`;
    return [_id, { _id, type, _tipsId, _userId }];
  });
};

/** Tips and product sheets that are there when the demo begins, by client identifier. */
export const recallTips = (): Record<string, Stored> =>
  Object.fromEntries(notes.map(writeTip).map((tip) => [tip.cid, tip]));

/**
 * flatMap passes the same index as the map in recallTips, so both arrive at the same tip ids. The
 * keys here are record ids, not client identifiers.
 */
export const recallMoods = (): Record<string, Stored> => Object.fromEntries(notes.flatMap(writeMoods));

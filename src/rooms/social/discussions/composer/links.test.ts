/*
 * Checks the text side of links in three steps: finding the search at the cursor, putting a chosen
 * link in its place, and turning the finished text into markup.
 */
import { createLink, findLinkSearch, insertLink, type LinkSearch, toMarkup } from './links';

const safety = createLink('lesson', 'L1', 'Safety first');
/**
 * The "#" inside this title must not begin a search of its own once the link stands in the text.
 */
const ladder = createLink('lesson', 'L3', 'Safe on a ladder #2');
const ann = createLink('user', 'U1', 'Ann');
/**
 * Begins with the whole name of the other person, so the longer name has to win when mentions are
 * matched.
 */
const annLee = createLink('user', 'U2', 'Ann Lee');

// Each row holds the text, the cursor, and the expected marker and search text. Only what lies
// before the cursor counts: "See #saf" at 6 searches for "s".
it.each([
  ['See #saf', 8, '#', 'saf'],
  ['See #saf', 6, '#', 's'],
  ['#a @bo', 6, '@', 'bo'],
  ['#', 1, '#', ''],
  ['#saf\nmore', 9, undefined, undefined],
  ['@Ann Lee is', 11, undefined, undefined],
  ['See [Safe on a ladder #2] ', 26, undefined, undefined],
  ['See [Safe on a ladder #2] #a', 28, '#', 'a'],
  ['mail ann@example.org', 20, undefined, undefined],
  ['no marker', 4, undefined, undefined],
])('"%s" at %i searches %s %s', (text, cursor, marker, searched) => {
  const search = findLinkSearch(text, cursor, [annLee, ladder]);
  expect([search?.marker, search?.text]).toEqual([marker, searched]);
});

// The search covers "#saf", from 4 to 8. The blank that was already there is not doubled, and the
// cursor lands behind it.
it('puts the chosen content where it was searched for', () => {
  const search = findLinkSearch('See #saf now', 8, []);
  const { text, cursor } = insertLink('See #saf now', search as LinkSearch, safety);
  expect(text).toBe('See [Safety first] now');
  expect(text.slice(cursor)).toBe('now');
});

// A lesson linked twice gets two links but a single line at the end. Names that match no known
// link stay as typed, and so do addresses already inside a link.
it.each([
  ['See [Safety first] ', 'See [Safety first](lesson-L1) \n\n@[tavolen-capsule](L1)\n'],
  [
    '[Safety first] [Safety first]',
    '[Safety first](lesson-L1) [Safety first](lesson-L1)\n\n@[tavolen-capsule](L1)\n',
  ],
  ['@Ann Lee and @Ann', '[Ann Lee](user-U2) and [Ann](user-U1)'],
  ['[Safety firs]', '[Safety firs]'],
  ['at https://x.org/a_b?c=1', 'at [https://x.org/a_b?c=1](https://x.org/a_b?c=1)'],
  [
    'Look at https://x.org/plan. (www.example.org/a), or HTTP://x.org/b_(c)?',
    'Look at [https://x.org/plan](https://x.org/plan). ([www.example.org/a](www.example.org/a)), ' +
      'or [HTTP://x.org/b_(c)](HTTP://x.org/b_%28c%29)?',
  ],
  ['[here](https://x.org) ann@www.x.org www.', '[here](https://x.org) ann@www.x.org www.'],
  [' as typed ', ' as typed '],
])('sends "%s" with its links', (text, sent) => {
  expect(toMarkup(text, [safety, ann, annLee])).toBe(sent);
});

// In the field the title's own brackets appear as blanks, which explains the two blanks before
// "new"; the match must still find the lesson.
it('keeps a title with brackets in one link', () => {
  const link = createLink('lesson', 'L2', 'Fire [new]');
  expect(toMarkup('[Fire  new]', [link])).toContain('[Fire  new](lesson-L2)');
});

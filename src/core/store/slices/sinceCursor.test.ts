/*
 * Runs moveCursor through a table of cases that share the same three records, so the cursor and
 * the action alone decide the outcome.
 */
import type { Cursor } from '@/core/store/state/common';
import type { AppAction } from '@/core/store/types';
import { moveCursor } from './sinceCursor';

const read: Cursor = { since: '10:00', locale: 'en' };
const untouched: Cursor = { since: null };
const answer = (since: string | null, locale: string): AppAction => ({
  type: 'ANSWER',
  originalData: { since },
  locale,
});

// The French rows show the difference: asked from the start, the cursor takes 'fr' and 10:20;
// asked since 10:00, it falls to null and keeps 'en'.
it.each<[string, Cursor, AppAction, Cursor]>([
  ['a first reading', untouched, answer(null, 'en'), { since: '10:20', locale: 'en' }],
  ['changes', read, answer('10:00', 'en'), { since: '10:20', locale: 'en' }],
  ['a part of the list', read, { type: 'ANSWER', originalData: { trackId: 't' }, locale: 'en' }, read],
  ['an answer that is kept and given again', read, { type: 'ANSWER' }, read],
  ['all of it in another language', read, answer(null, 'fr'), { since: '10:20', locale: 'fr' }],
  ['changes in another language', read, answer('10:00', 'fr'), { since: null, locale: 'en' }],
  [
    'changes that were asked for before the list was to be read anew',
    untouched,
    answer('10:00', 'en'),
    untouched,
  ],
])('after %s the list goes on from where nothing is passed over', (_case, cursor, action, next) => {
  // The newest date comes first, so neither the older date after it nor the missing one may pull
  // the cursor back.
  expect(moveCursor(cursor, action, [{ date: '10:20' }, { date: '09:00' }, {}], 'date')).toEqual(next);
});

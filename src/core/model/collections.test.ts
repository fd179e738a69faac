/*
 * Checks that filterItems keeps a Map's order; 8 and 9 entries lie on either side of IN_ORDER,
 * where filterMap changes its method.
 */
import { Map } from 'immutable';
import { filterItems } from './collections';

it.each([4, 8, 9, 100])('leaves records in their order when one is taken out of %s', (count) => {
  const items = Map(Array.from({ length: count }, (_none, place) => [`id-${place}`, place] as const));
  const expected = [...items.values()].filter((place) => place !== 1);
  expect([...filterItems(items, (place: number) => place !== 1).values()]).toEqual(expected);
});

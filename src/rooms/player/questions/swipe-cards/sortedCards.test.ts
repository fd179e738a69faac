/*
 * Checks that categories kept in the order of the deck survive being stored in the author's order
 * and read back, and that the seed decides how the deck lies.
 */
import { makeQuestion } from '@/core/model/testing/makers';
import { getSortedCategories, getSwipeDeckCards, getSwipeResults } from './sortedCards';

const question = makeQuestion({
  type: 'swipecards',
  swipeCards: { cards: ['A', 'B', 'C'].map((name) => ({ _id: name, name })) },
});
const [a, b, c] = question.swipeCards?.cards ?? [];
/**
 * Holds the question's own card objects, because indexOf finds their places by identity.
 */
const deck = [b, c, a].flatMap((card) => card ?? []);

it('stores the categories in the order of the author, and finds them again', () => {
  // B and C lie on top and get 0 and 1; A is third in the deck, has no category yet and is stored
  // as -1.
  const results = getSwipeResults(question, deck, [0, 1]);
  expect(results.map(({ value }) => value)).toEqual([-1, 0, 1]);
  expect(getSortedCategories(question, deck, results)).toEqual([0, 1]);
  expect(getSortedCategories(question, deck, [])).toEqual([]);
  expect(getSortedCategories(question, deck, getSwipeResults(question, deck, [1, 0, 1]))).toEqual([1, 0, 1]);
});

it('shuffles the deck by the seed alone, unless its order is meant', () => {
  const names = (seed?: number, fields = {}): string =>
    getSwipeDeckCards({ ...question, ...fields }, seed)
      .map(({ name }) => name)
      .join('');
  expect(new Set([1, 2, 3, 4, 5, 6].map((seed) => names(seed))).size).toBeGreaterThan(1);
  expect(names(3)).toBe(names(3));
  expect([names(), names(3, { choicesOrderType: 'ordered' })]).toEqual(['ABC', 'ABC']);
});

/*
 * Runs a table of texts through getCardLetters on a card of 160 by 130 and checks that the size
 * found lies between two bounds.
 */
import { getCardLetters } from './cardLetters';

const SENTENCE = 'A greasy pizza box that still holds a slice from yesterday belongs here, doesn’t it?';
const CARD = { width: 160, height: 130 };

test.each([
  ['a word keeps the size that was wanted', 'Newspaper', 18, 18, 18],
  ['a sentence shrinks until it fits', SENTENCE, 18, 13, 16],
  ['so does it with large letters', SENTENCE, 36, 13, 16],
  ['a long word is not broken', 'Wasserstraßenreinigung', 18, 11, 12],
  [
    'Japanese has no words',
    '黄色いごみ箱に入れるものは空でなければなりませんが、洗う必要はありません。',
    18,
    14,
    18,
  ],
  ['a whole story stays readable as far as it can', SENTENCE.repeat(5), 18, 11, 11],
  ['nothing', '', 18, 18, 18],
])('%s', (_name, text, wanted, least, most) => {
  // The 22 letters of the German word make 22 * 0.58 = 12.76 sizes, and 12 is the largest whole
  // size at which that stays within 160.
  const { fontSize } = getCardLetters(text, wanted, CARD);
  expect(fontSize).toBeGreaterThanOrEqual(least);
  expect(fontSize).toBeLessThanOrEqual(most);
});

/** @jest-environment node */
import { t } from '../content/authored';
import { id } from '../content/ids';
import * as q from '../content/lessons/questions';
import { isRight } from './scoring';

/**
 * The label's row below calls this again to name the label's value, so it must return the same id
 * each time.
 */
const next = () => id('other', 1);
const title = t('?', '?');
const exit = t('Exit', 'Sortie');
const place = [0, 0, 100, 100] as const;
const label = q.labelMatching(title, 'storeroom', [[exit, place, title]]);
/**
 * The number in the card's entry is the index of its side: 0 is the first, "On".
 */
const card = q.swipeCards(title, [t('On', 'Allumé'), t('Off', 'Éteint')], [[exit, 0, 'exit']]);

it.each([
  ['a text in another language and other letters', q.freeText(title, [t('lock', 'clé')]), [' CLÉ '], true],
  ['a label on its place', label, [next()], true],
  ['a label nowhere', label, [''], false],
  [
    'a place that was not touched',
    q.imageMap({ title, scene: 'storeroom', places: [[exit, true, place]] }),
    [0],
    false,
  ],
  ['a card on its side', card, [0], true],
  ['a card on the other side', card, [1], false],
  ['a wrong word in a gap', q.gapFill(title, t('{a}', '{a}'), { a: exit }), ['Roof'], false],
  ['nothing at all', q.trueFalse(title, true), [], false],
])('%s', (_, build, values, expected) => {
  // The last row has no values and so no results, which `isRight` refuses before it looks at the
  // question.
  const results = values.map((value) => ({ value }));
  expect(isRight(build(next), results)).toBe(expected);
});

/** @jest-environment node */
import { t } from '../content/authored';
import { id } from '../content/ids';
import * as q from '../content/lessons/questions';
import { isRight } from './scoring';

const next = () => id('other', 1);
const answers = [[t('Yes', 'Oui'), true], [t('No', 'Non')], [t('Both', 'Les deux'), true]] as const;
const steps = [t('One', 'Un'), t('Two', 'Deux')];

it.each([
  ['all good answers, in any order', q.multiple(t('?', '?'), answers), [3, 1], true],
  ['one of two good answers', q.multiple(t('?', '?'), answers), [1], false],
  ['a wrong one too many', q.multiple(t('?', '?'), answers), [1, 2, 3], false],
  ['the right order', q.order(t('?', '?'), steps), [1, 2], true],
  ['half of the right order', q.order(t('?', '?'), steps), [1], false],
  ['a number at the edge of its range', q.freeNumber(t('?', '?'), 5, 1), [6], true],
  ['a number beyond it', q.freeNumber(t('?', '?'), 5, 1), [6.5], false],
  [
    'a text in another language and other letters',
    q.freeText(t('?', '?'), [t('lock', 'clé')]),
    [' CLÉ '],
    true,
  ],
  ['an opinion', q.satisfaction(t('?', '?')), [2], true],
  ['an opinion that came too late', q.satisfaction(t('?', '?')), [-1], false],
  ['nothing at all', q.simple(t('?', '?'), answers), [], false],
])('%s', (_, build, values, expected) => {
  expect(
    isRight(
      build(next),
      values.map((value) => ({ value })),
    ),
  ).toBe(expected);
});

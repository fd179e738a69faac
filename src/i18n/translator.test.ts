/*
 * Checks which text a key ends up with once language, count, placeholders and fallback have all
 * played their part. The bundles are loaded once into the translator's module-wide store. Each
 * test then sets its own language, because the one set before it stays in force.
 */
import { addBundle, setLanguage, translate, translateTable } from './translator';

beforeAll(() => {
  addBundle('en', 'global-user', {
    answer: '{{count}} answer',
    answer_plural: '{{count}} answers',
    only: 'Only in English',
    empty: '',
    reaction_one: 'one named reaction',
    welcome: 'Hello {{ name }}, {{- date}}{{missing}}',
    units: { h: 'hour' },
  });
  addBundle('fr', 'global-user', {
    answer: '{{count}} réponse',
    answer_plural: '{{count}} réponses',
    empty: '',
  });
  // The `pt-br` case reaches this text by the chain `pt-br`, `pt`, `en`: no bundle is loaded for
  // the first, and the second has the key before English is asked.
  addBundle('pt', 'global-user', { only: 'Só aqui' });
  addBundle('pl', 'global-user', {
    answer: '{{count}} kapsułka',
    answer_few: '{{count}} kapsułki',
    answer_plural: '{{count}} kapsułek',
  });
  // 21 is not 1, so it takes the plural path and finds its text under the form `single`; 11 finds
  // its text under `plural`.
  addBundle('ru', 'global-user', {
    answer_plural: '{{count}} ответов',
    answer_few: '{{count}} ответа',
    answer_single: '{{count}} ответ',
  });
  addBundle('ro', 'global-user', { answer_plural: '{{count}} capsule', answer_many: '{{count}} de capsule' });
});

// French takes 0 as singular because 0 is below 2, while English takes the singular for 1 alone.
// With a count of 3, French is asked for `only_plural` and then `only` before English is tried.
it.each([
  ['en', 'answer', { count: 1 }, '1 answer'],
  ['en', 'global-user:answer', { count: 0 }, '0 answers'],
  ['fr', 'answer', { count: 0 }, '0 réponse'],
  ['fr', 'answer', { count: 2 }, '2 réponses'],
  ['pl', 'answer', { count: 1 }, '1 kapsułka'],
  ['pl', 'answer', { count: 3 }, '3 kapsułki'],
  ['pl', 'answer', { count: 5 }, '5 kapsułek'],
  ['pl', 'answer', { count: 12 }, '12 kapsułek'],
  ['pl', 'answer', { count: 22 }, '22 kapsułki'],
  ['ru', 'answer', { count: 11 }, '11 ответов'],
  ['ru', 'answer', { count: 21 }, '21 ответ'],
  ['ru', 'answer', { count: 24 }, '24 ответа'],
  ['ro', 'answer', { count: 19 }, '19 capsule'],
  ['ro', 'answer', { count: 48 }, '48 de capsule'],
  ['fr', 'only', { count: 3 }, 'Only in English'],
  ['fr', 'empty', {}, ''],
  ['en', 'reaction_one', { count: 5 }, 'one named reaction'],
  ['pt-br', 'only', {}, 'Só aqui'],
  ['en', 'welcome', { name: "O'Brien", date: '1/2' }, "Hello O'Brien, 1/2"],
  ['en', ['errors.418', 'only'], {}, 'Only in English'],
  ['en', 'common-components:toast.error', {}, 'toast.error'],
  ['en', 'support.subject', { defaultValue: 'Help' }, 'Help'],
  ['en', 'constructor.name', {}, 'constructor.name'],
  ['en', 'units', {}, 'units'],
])('in %s, %j with %j is %j', (language, key, options, text) => {
  setLanguage(language);
  expect(translate(key as 'next', options)).toBe(text);
});

it('gives a whole table, and nothing for a text', () => {
  setLanguage('fr');
  expect(translateTable('units')).toEqual({ h: 'hour' });
  expect(translateTable('only')).toBeUndefined();
});

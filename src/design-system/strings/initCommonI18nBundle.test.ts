/*
 * Checks which texts the translator finds after some languages are registered, and then after all
 * of them are.
 */
import { setLanguage, translate } from '@/i18n/translator';
import { initCommonI18nBundle } from './initCommonI18nBundle';

// The language is shared state, so it is put back.
afterAll(() => setLanguage('en'));

it("registers the controls' texts, in English where a language has none", () => {
  // 'PT-BR' matches no table's key exactly and is skipped without an error. French is not
  // registered yet.
  initCommonI18nBundle({ onlyLocales: ['en', 'PT-BR'] });
  setLanguage('fr');
  expect(translate('design-system:confirm')).toBe('Confirm');

  initCommonI18nBundle({});
  expect(translate('design-system:confirm')).toBe('Confirmer');
  expect(translate('design-system:am')).toBe('AM');

  const summaries: Readonly<Record<string, string>> = {
    nn: '2 elementer valgt',
    'zh-HK': '已選擇2項',
    ja: '2 件選択中',
    sk: '2 selected items',
  };
  for (const [code, text] of Object.entries(summaries)) {
    setLanguage(code);
    expect(translate('design-system:selectedItems', { count: 2 })).toBe(text);
  }
});

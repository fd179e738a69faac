/*
 * Pins down how a text is picked for a language and how its list of translations changes. One
 * helper builds records that hold an own text with a list beside it. The lenient lookup may settle
 * for a related language, while the strict one takes exact codes only.
 */
import { getI18nValueForCurrentLang, translateField, updateFromMapByI18nKey } from './i18nText';

const translated = (lang: string, translations: Readonly<Record<string, string>>) => ({
  lang,
  title: 'own text',
  title_i18n: Object.entries(translations).map(([code, value]) => ({ lang: code, value })),
});

// With `fr` empty, the search by prefix meets that same entry before `fr-ca` and stops there, so
// the own text wins. For `zh-tw` the code `zh-cn` is tried by name, while `zh-cn` finds `zh-tw`
// only through their common start `zh`.
it.each([
  ['fr', { fr: 'other' }, 'fr', 'own text'],
  ['en', { 'zh-cn': '简体', en: 'x' }, 'zh-tw', '简体'],
  ['en', { 'zh-tw': '繁體' }, 'zh-cn', '繁體'],
  ['en', { pt: 'europeu' }, 'pt_BR', 'europeu'],
  ['en', { 'pt-br': 'brasileiro' }, 'pt', 'brasileiro'],
  ['en', { fr: '', 'fr-ca': 'canadien' }, 'fr', 'own text'],
  ['en', { de: 'deutsch' }, 'fr', 'own text'],
  ['en', {}, 'fr', 'own text'],
])('a text in %s with %j read in %s is %s', (lang, translations, wanted, text) => {
  expect(
    getI18nValueForCurrentLang({ source: translated(lang, translations), keyName: 'title', lang: wanted }),
  ).toBe(text);
});

it('reads another field only when the first one is missing altogether', () => {
  const lookup = { keyName: 'title', alternativeKeyName: 'name', lang: 'en' };
  expect(getI18nValueForCurrentLang({ ...lookup, source: { title: '', name: 'Name' } })).toBe('');
  expect(getI18nValueForCurrentLang({ ...lookup, source: { name: 'Name' } })).toBe('Name');
});

it('translates strictly, and falls back to the record itself only when asked', () => {
  const record = translated('en', { fr: 'français' });
  expect(translateField(record, 'title', 'FR')).toBe('français');
  expect(translateField(record, 'title', 'de', 'fr')).toBe('français');
  expect(translateField(record, 'title', 'de')).toBeUndefined();
  expect(translateField(record, 'title', 'de', undefined, true)).toBe('own text');
  // Without a list the answer is null before `isRaw` is looked at.
  expect(translateField({ title: 'plain' }, 'title', 'de', undefined, true)).toBeNull();
});

it('changes the entry of a language or adds one', () => {
  const record = updateFromMapByI18nKey({
    source: translated('en', { fr: 'a' }),
    keyName: 'title',
    lang: 'fr',
    value: 'b',
  });
  // The entry is replaced in its place, so no second `fr` appears.
  expect(record?.title_i18n).toEqual([{ lang: 'fr', value: 'b' }]);
  expect(
    updateFromMapByI18nKey({ source: { title: 'x' }, keyName: 'title', lang: 'de', value: 'c' }),
  ).toEqual({
    title: 'x',
    title_i18n: [{ lang: 'de', value: 'c' }],
  });
});

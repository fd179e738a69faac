/*
 * Checks how the interface picks, loads and changes its language, with a real store and the real
 * texts. Each test gets a new store, but the language modules live on from test to test.
 * `initI18n` sets the organisation's texts anew, while the wish for all texts stays once
 * `loadOtherTexts` has been called. The tests under "start" therefore work with the sign-in texts
 * alone until one of them asks for the rest.
 */
import { firstValueFrom, lastValueFrom } from 'rxjs';
import { FETCH_USER_PROFILE, LOGOUT } from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { resolve } from '@/core/store/request/suffixes';
import { REHYDRATE } from '@/core/store/slices/restoreSlice';
import { type AppStore, configureStore, setStore } from '@/core/store/store';
import { loadSignInTexts } from '@/i18n/bundleTable';
import dayjs from '@/i18n/dates';
import { getAllowedLocale, getTextsLocale } from '@/i18n/i18nSetup';
import { getLanguage, translate } from '@/i18n/translator';
import { followProfileLocale } from './followProfileLocale';
import { initI18n, loadChosenLocale, loadLocale, loadOtherTexts } from './initI18n';
import { changeInterfaceLocale, changePreferedLocale, changePreferedLocaleLocally } from './localeActions';
import { getInterfaceLocale, isUsingFallbackLocale } from './localeSelectors';

// The real loader stays underneath: a test can make single calls fail or wait, and the calls after
// them fetch real texts again.
jest.mock('@/i18n/bundleTable', () => {
  const table = jest.requireActual('@/i18n/bundleTable');
  return { ...table, loadSignInTexts: jest.fn(table.loadSignInTexts) };
});

const deviceLanguages = jest.spyOn(navigator, 'languages', 'get');

let store: AppStore;
beforeEach(() => {
  deviceLanguages.mockReturnValue(['en-GB']);
  store = configureStore()(buildReducers());
  // `initI18n` is handed no store: it reads and dispatches through the one that is set here.
  setStore(store);
});

const getLocales = () => {
  const { locale, preferredLocale } = store.getState().appContextNatif;
  return { locale, preferredLocale };
};

// The allowed code and the language of the texts may differ: "nn-NO" is allowed as "nn" and takes
// the texts of "nb". "constructor" is tried because plain objects inherit a property of that name,
// which must not pass for a language.
it.each([
  ['pt_BR', 'pt-br', 'pt-br'],
  ['zh-HK', 'zh-hk', 'zh-hk'],
  ['zh-Hant-TW', 'zh', 'zh-cn'],
  ['es-419', 'es', 'es'],
  ['nn-NO', 'nn', 'nb'],
  ['la', undefined, 'en'],
  ['constructor', undefined, 'en'],
  ['', undefined, 'en'],
  [undefined, undefined, 'en'],
])('%s is spoken as %s, with the texts of %s', (code, allowed, texts) => {
  expect(getAllowedLocale(code, { noDefault: true })).toBe(allowed);
  expect(getAllowedLocale(code)).toBe(allowed ?? 'en');
  expect(getTextsLocale(code)).toBe(texts);
});

describe('start', () => {
  // Only the first device language counts: "la-VA" gives English although "fr" follows. A launch
  // language beats the device's and is stored as it came: "fr-BE" stays the preferred one while
  // the texts are those of "fr".
  it.each([
    [['fr-CA'], undefined, 'fr', 'fr'],
    [['la-VA', 'fr'], undefined, 'en', 'en'],
    [[], undefined, 'en', 'en'],
    [['en'], 'fr-BE', 'fr-BE', 'fr'],
  ])('on a device with %j and the launch language %s', async (languages, locale, preferred, spoken) => {
    deviceLanguages.mockReturnValue(languages);
    await firstValueFrom(initI18n({ locale }));
    expect(getLocales().preferredLocale).toBe(preferred);
    expect(getLanguage()).toBe(spoken);
    expect(translate('next')).toBe(spoken === 'fr' ? 'Suivant' : 'Next');
  });

  it('waits for the line where no texts can be fetched', async () => {
    // The first failure hits French, the second the first try for English, so English comes only
    // because `insist` tries again.
    for (let attempt = 0; attempt < 2; attempt += 1)
      jest.mocked(loadSignInTexts).mockRejectedValueOnce(new Error('No line'));
    await firstValueFrom(initI18n({ locale: 'fr' }));
    expect(getLanguage()).toBe('en');

    store.dispatch({ type: REHYDRATE, payload: { appContextNatif: { preferredLocale: 'fr' } } });
    await firstValueFrom(loadChosenLocale());
    expect(getLanguage()).toBe('fr');
  });

  it('speaks the language of the run before, which is restored after the start', async () => {
    await firstValueFrom(initI18n());
    store.dispatch({ type: REHYDRATE, payload: { appContextNatif: { preferredLocale: 'fr' } } });
    expect(getLanguage()).toBe('en');

    await firstValueFrom(loadChosenLocale());
    expect(getLanguage()).toBe('fr');
  });

  it("lays the organisation's texts over the language shown, and takes its English ones for what it alone names", async () => {
    // Parsed from JSON, since "__proto__" in an object literal would set the prototype instead of
    // making a key. Neither that key nor the number under "no" may change the texts.
    const translationsOverride = {
      fr: JSON.parse(
        '{"next":"En avant","lesson":{"close":{"yes":"Ouais","no":3}},"__proto__":{"back":"?"}}',
      ),
      en: { chatBot: { newChat: 'Hi', ownDoor: 'By the garden' } },
    };
    await firstValueFrom(initI18n({ translationsOverride, locale: 'en' }));
    expect(translate('chatBot.newChat')).toBe('Hi');

    await loadOtherTexts();
    expect([translate('chatBot.newChat'), translate('chatBot.chatHistory')]).toEqual(['Hi', 'Chat history']);

    await firstValueFrom(loadLocale('fr'));
    const keys = [
      'next',
      'lesson.close.yes',
      'lesson.close.no',
      'back',
      'chatBot.newChat',
      'chatBot.ownDoor',
    ];
    // French has its own text for "chatBot.newChat", which beats the organisation's English "Hi";
    // "chatBot.ownDoor" is named in English alone and is taken from there.
    expect(keys.map((key) => translate([key]))).toEqual([
      'En avant',
      'Ouais',
      'Non',
      'Retour',
      'Nouvelle conversation',
      'By the garden',
    ]);
  });

  it('keeps English whole, with its own texts of the organisation, when another language arrives too late', async () => {
    const translationsOverride = { en: { login: { ownDoor: 'By the garden' } } };
    await firstValueFrom(initI18n({ translationsOverride, locale: 'en' }));
    let arrive = (): void => {};
    jest.mocked(loadSignInTexts).mockReturnValueOnce(
      new Promise((done) => {
        arrive = () => done({});
      }),
    );
    // This load takes the stalled promise, so it must begin before the English one. Once overtaken
    // it completes without a value, which `lastValueFrom` would reject if it had no default. If it
    // still laid down its English table, which is built without the sign-in texts, "login.invalid"
    // would be lost.
    const overtaken = lastValueFrom(loadLocale('fr'), { defaultValue: null });
    await firstValueFrom(loadLocale('en'));
    arrive();
    await overtaken;
    expect(translate('login.invalid')).toBe('Invalid password / email');
  });
});

describe('change', () => {
  beforeEach(async () => {
    await firstValueFrom(initI18n());
    await loadOtherTexts();
  });

  it('switches texts and dates, and English stands in for a language without texts', async () => {
    await lastValueFrom(store.dispatch(changePreferedLocaleLocally('fr')));
    expect(getLocales()).toEqual({ locale: 'fr', preferredLocale: 'fr' });
    expect(dayjs('2026-08-01').format('MMMM')).toBe('août');
    expect(dayjs().subtract(3, 'hour').fromNow()).toBe('il y a 3 h');
    expect(dayjs().subtract(1, 'day').calendar()).toMatch(/^Hier \d\d:\d\d$/);
    expect(isUsingFallbackLocale(store.getState())).toBe(false);

    // "la" is stored as wanted, but `locale` becomes "en", the nearest that is allowed.
    // `isUsingFallbackLocale` reports that difference.
    await lastValueFrom(store.dispatch(changePreferedLocaleLocally('la')));
    expect(getLocales()).toEqual({ locale: 'en', preferredLocale: 'la' });
    expect(getInterfaceLocale(store.getState())).toBe('en');
    expect(isUsingFallbackLocale(store.getState())).toBe(true);
    expect(dayjs().subtract(3, 'hour').fromNow()).toBe('3 h ago');
  });

  it('ends in the language that was chosen last, whichever arrives first', async () => {
    const first = lastValueFrom(store.dispatch(changeInterfaceLocale('fr')), { defaultValue: 'overtaken' });
    const second = lastValueFrom(store.dispatch(changeInterfaceLocale('en')));
    expect(await Promise.all([first, second])).toEqual(['overtaken', null]);
    expect(getLocales().locale).toBe('en');
    expect(getLanguage()).toBe('en');
  });

  it('follows a language that arrives with the profile', async () => {
    followProfileLocale(store);
    store.dispatch({ type: resolve(FETCH_USER_PROFILE), payload: { locale: 'fr' } });
    expect(getLocales().preferredLocale).toBe('fr');

    await lastValueFrom(store.dispatch(changePreferedLocale('es')));
    // With no token in the profile, "es" was kept as chosen before the sign-in: it wins over "de"
    // and is sent to the profile.
    store.dispatch({ type: resolve(FETCH_USER_PROFILE), payload: { locale: 'de' } });
    expect(getLocales().preferredLocale).toBe('es');

    await lastValueFrom(store.dispatch(changePreferedLocale('it')));
    // The first profile uses up the choice of "it", though both agree. Were it kept, it would win
    // over "de" in the second round.
    for (const locale of ['it', 'de']) {
      store.dispatch({ type: LOGOUT });
      store.dispatch({ type: resolve(FETCH_USER_PROFILE), payload: { locale } });
      expect(getLocales().preferredLocale).toBe(locale);
    }
  });
});

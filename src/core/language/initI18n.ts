import { catchError, defer, filter, from, map, type Observable, of, switchMap } from 'rxjs';
import { CHANGE_PREFERRED_LOCALE } from '@/core/store/actions/appActionTypes';
import { getCurrentState, getDispatch } from '@/core/store/store';
import { insist } from '@/helpers/insist';
import { loadMomentLocale, loadSignInTexts, loadTranslationBundle } from '@/i18n/bundleTable';
import { DEFAULT_LOCALE, getAllowedLocale, getTextsLocale } from '@/i18n/i18nSetup';
import { getOverride, overrideTexts, type TextOverrides } from '@/i18n/textOverrides';
import { addBundle, DEFAULT_NAMESPACE, getLanguage, setLanguage } from '@/i18n/translator';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { getDeviceLanguages, setPageLanguage } from '@/platform/languages/languages';
import { getInterfaceLocale, getPreferedLocale } from './localeSelectors';

let keptOverrides: TextOverrides = {};
let latestLoad = 0;

/** The allowed code of the language that the user likes best on this device. */
export const getUserPhonePreferedLocale = (): string => getAllowedLocale(getDeviceLanguages()[0]);

/** The first screen waits for the texts of the sign-in alone. */
let areAllWanted = false;

type SpeakDates = (code: string) => void;

/**
 * Adds the texts of a language, with the organisation's own over them and English beneath. With all texts come the
 * dates: it gives what makes them speak the language too.
 */
const addTexts = async (code: string, overrides: TextOverrides): Promise<SpeakDates | undefined> => {
  const isWhole = areAllWanted;
  const load = latestLoad;
  const [signInTexts, texts, english, dates] = await Promise.all([
    loadSignInTexts(code),
    isWhole ? loadTranslationBundle(code) : undefined,
    isWhole ? loadTranslationBundle(DEFAULT_LOCALE) : undefined,
    isWhole ? import('./spokenDates') : undefined,
    isWhole && loadMomentLocale(code),
  ]);
  // What an organisation has named in English alone, like the buttons of its sign-in, would show its key elsewhere. Whoever
  // went back to English meanwhile has it whole: these tables would replace theirs.
  if (code !== DEFAULT_LOCALE && load === latestLoad)
    addBundle(
      DEFAULT_LOCALE,
      DEFAULT_NAMESPACE,
      overrideTexts(english ?? {}, getOverride(overrides, DEFAULT_LOCALE)),
    );
  addBundle(
    code,
    DEFAULT_NAMESPACE,
    overrideTexts({ ...signInTexts, ...texts }, getOverride(overrides, code)),
  );
  // Somebody has gone on meanwhile.
  return isWhole === areAllWanted ? dates?.speakDates : addTexts(code, overrides);
};

/**
 * Loads a language and switches to it; a code without texts gives the nearest language, or English. It fails when the
 * texts cannot be downloaded, and the interface stays as it is. A load that a later one overtakes ends without a value.
 */
export const loadLocale = (code: unknown, overrides: TextOverrides = keptOverrides): Observable<null> =>
  defer(() => {
    latestLoad += 1;
    const load = latestLoad;
    const target = getTextsLocale(code);
    return from(addTexts(target, overrides)).pipe(
      filter(() => load === latestLoad),
      map((speakDates) => {
        setLanguage(target);
        setPageLanguage(target);
        speakDates?.(target);
        return null;
      }),
    );
  });

const addOtherTexts = async (): Promise<void> => {
  areAllWanted = true;
  const code = getLanguage();
  const speakDates = await addTexts(code, keptOverrides);
  if (code === getLanguage()) speakDates?.(code);
};

let otherTexts: Promise<void> | undefined;

/** Brings what the app says after the sign-in, now and in each later language. Without a line it fails, and may be tried again. */
export const loadOtherTexts = (): Promise<void> => {
  otherTexts ??= addOtherTexts().catch((error: unknown) => {
    otherTexts = undefined;
    throw error;
  });
  return otherTexts;
};

interface StartOptions {
  readonly translationsOverride?: TextOverrides;
  /** A language that the launch prescribes. */
  readonly locale?: string;
}

/** Loads the first language. What the device kept is not restored yet: `loadChosenLocale` looks again afterwards. */
export const initI18n = ({ translationsOverride = {}, locale }: StartOptions = {}): Observable<null> =>
  defer(() => {
    keptOverrides = translationsOverride;
    const preferred = getPreferedLocale(getCurrentState());
    const first = locale ?? preferred ?? getUserPhonePreferedLocale();
    // At once: the restore comes later and puts what the user chose over it.
    if (!preferred) getDispatch()({ type: CHANGE_PREFERRED_LOCALE, locale: first });
    return loadLocale(first).pipe(
      catchError((error: unknown) => {
        captureException(error);
        // Without any texts there is nothing to show: the line may be back in a moment.
        return from(insist(() => loadSignInTexts(DEFAULT_LOCALE))).pipe(
          switchMap(() => loadLocale(DEFAULT_LOCALE)),
        );
      }),
    );
  });

/** Switches to the language that was chosen in an earlier run. It never fails: the app can speak already. */
export const loadChosenLocale = (): Observable<null> =>
  defer(() => {
    const chosen = getInterfaceLocale(getCurrentState());
    if (!chosen || getTextsLocale(chosen) === getLanguage()) return of(null);
    return loadLocale(chosen);
  }).pipe(
    catchError((error: unknown) => {
      captureException(error);
      return of(null);
    }),
  );

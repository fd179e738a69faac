import { type Observable, tap } from 'rxjs';
import { updateRefreshKey } from '@/core/context/appContextActions';
import { CHANGE_LOCALE, CHANGE_PREFERRED_LOCALE } from '@/core/store/actions/appActionTypes';
import { CHANGE_PREFERED_LOCALE } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { put } from '@/core/store/request/urlBuilder';
import type { AppStore } from '@/core/store/store';
import type { Thunk } from '@/core/store/types';
import { getAllowedLocale } from '@/i18n/i18nSetup';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { hearOtherTabs, tellOtherTabs } from '@/platform/tabs/tabs';
import { loadLocale } from './initI18n';

interface ProfileLocales {
  readonly preferedLocale: string;
  readonly interfaceLocale?: string;
}

export const changePreferedLocaleInProfile = (locales: ProfileLocales): RequestThunk<unknown> =>
  requestAction(
    put(({ segment }) => [segment, 'profile', 'locale'], { body: locales }),
    CHANGE_PREFERED_LOCALE,
    locales,
  );

const speak =
  (code: string): Thunk<Observable<null>> =>
  (dispatch) => {
    const locale = getAllowedLocale(code);
    return loadLocale(locale).pipe(
      tap(() => {
        dispatch({ type: CHANGE_LOCALE, locale });
        dispatch(updateRefreshKey());
      }),
    );
  };

const prefer =
  (code: string): Thunk<Observable<null>> =>
  (dispatch) => {
    dispatch({ type: CHANGE_PREFERRED_LOCALE, locale: code });
    return dispatch(speak(code));
  };

let isShared = false;

const tellOthers = (code: string, isForInterfaceAlone = false): void => {
  if (isShared) tellOtherTabs({ about: 'language', code, isForInterfaceAlone });
};

/**
 * The pages of one browser keep one language: from now on each speaks what was chosen in another. Whatever one of them
 * saves would else bring back the former one.
 */
export const shareLanguage = ({ dispatch }: Pick<AppStore, 'dispatch'>): void => {
  isShared = true;
  hearOtherTabs((message) => {
    if (message.about !== 'language') return;
    const change = message.isForInterfaceAlone ? speak : prefer;
    dispatch(change(message.code)).subscribe({ error: captureException });
  });
};

/** Switches the interface to the nearest language that it speaks. Gives one value once the new texts are there. */
export const changeInterfaceLocale =
  (code: string): Thunk<Observable<null>> =>
  (dispatch) => {
    tellOthers(code, true);
    return dispatch(speak(code));
  };

/** Also asks the service for content in that language from now on. The profile does not hear of it. */
export const changePreferedLocaleLocally =
  (code: string): Thunk<Observable<null>> =>
  (dispatch) => {
    tellOthers(code);
    return dispatch(prefer(code));
  };

let chosenBeforeSignIn: string | undefined;

/** Gives, once, the language that somebody chose while nobody was signed in. */
export const takeLocaleChosenBeforeSignIn = (): string | undefined => {
  const chosen = chosenBeforeSignIn;
  chosenBeforeSignIn = undefined;
  return chosen;
};

/** Also tells the profile, without waiting: a dead line keeps nobody from their language. */
export const changePreferedLocale =
  (code: string): Thunk<Observable<null>> =>
  (dispatch, getState) => {
    if (getState().userProfile.token) {
      dispatch(changePreferedLocaleInProfile({ preferedLocale: code })).subscribe({ error: () => {} });
    } else {
      // The profile is told when it is there.
      chosenBeforeSignIn = code;
    }
    return dispatch(changePreferedLocaleLocally(code));
  };

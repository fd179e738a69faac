import { type Observable, tap } from 'rxjs';
import { updateRefreshKey } from '@/core/context/appContextActions';
import { CHANGE_LOCALE, CHANGE_PREFERRED_LOCALE } from '@/core/store/actions/appActionTypes';
import { CHANGE_PREFERED_LOCALE } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { put } from '@/core/store/request/urlBuilder';
import type { Thunk } from '@/core/store/types';
import { getAllowedLocale } from '@/i18n/i18nSetup';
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

/** Switches the interface to the nearest language that it speaks. Gives one value once the new texts are there. */
export const changeInterfaceLocale =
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

/** Also asks the service for content in that language from now on. The profile does not hear of it. */
export const changePreferedLocaleLocally =
  (code: string): Thunk<Observable<null>> =>
  (dispatch) => {
    dispatch({ type: CHANGE_PREFERRED_LOCALE, locale: code });
    return dispatch(changeInterfaceLocale(code));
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

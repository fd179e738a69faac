import type { AppStore } from '@/core/store/store';
import {
  changePreferedLocaleInProfile,
  changePreferedLocaleLocally,
  takeLocaleChosenBeforeSignIn,
} from './localeActions';
import { getPreferedLocale } from './localeSelectors';

/**
 * A language that arrives with the user's profile, chosen on another device maybe, is the preferred one here too. One that
 * was chosen on the way in is newer than the profile's.
 */
export const followProfileLocale = (store: AppStore): void => {
  let known = store.getState().userProfile.locale;
  store.subscribe(() => {
    const state = store.getState();
    const { locale } = state.userProfile;
    const isNew = locale !== known && locale !== getPreferedLocale(state);
    known = locale;
    if (!locale || !isNew) return;
    const preferedLocale = takeLocaleChosenBeforeSignIn();
    if (preferedLocale)
      store.dispatch(changePreferedLocaleInProfile({ preferedLocale })).subscribe({ error: () => {} });
    else store.dispatch(changePreferedLocaleLocally(locale)).subscribe({ error: () => {} });
  });
};

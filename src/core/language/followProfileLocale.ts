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
    const isNew = locale !== known;
    known = locale;
    if (!locale || !isNew) return;
    // Taken even when both say the same: the next profile on this device may be somebody else's.
    const preferedLocale = takeLocaleChosenBeforeSignIn();
    if (locale === getPreferedLocale(state)) return;
    if (preferedLocale)
      store.dispatch(changePreferedLocaleInProfile({ preferedLocale })).subscribe({ error: () => {} });
    else store.dispatch(changePreferedLocaleLocally(locale)).subscribe({ error: () => {} });
  });
};

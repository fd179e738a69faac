import type { AppStore } from '@/core/store/store';
import { changePreferedLocaleLocally } from './localeActions';
import { getPreferedLocale } from './localeSelectors';

/** A language that arrives with the user's profile, chosen on another device maybe, is the preferred one here too. */
export const followProfileLocale = (store: AppStore): void => {
  let known = store.getState().userProfile.locale;
  store.subscribe(() => {
    const state = store.getState();
    const { locale } = state.userProfile;
    const isNew = locale !== known && locale !== getPreferedLocale(state);
    known = locale;
    if (locale && isNew) store.dispatch(changePreferedLocaleLocally(locale)).subscribe({ error: () => {} });
  });
};

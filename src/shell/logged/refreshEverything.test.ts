/*
 * Checks when a change of language leads to a fetch, by running the thunk on a made state with a
 * mocked dispatch: only if the tracks are in another language and the last full fetch, at 999,
 * precedes the change at 1000.
 */
import { makeState } from '@/core/model/testing/makers';
import { refreshInNewLanguage } from './refreshEverything';

const CHANGED = 1000;

it.each([
  ['lists that are still in the former language', 'en', CHANGED - 1, true],
  ['lists of which one failed when the others came', 'en', CHANGED + 1, false],
  ['lists in the present language', 'fr', CHANGED - 1, false],
])(
  'after a change of language %s are fetched anew: %s, %i, %s',
  (_lists, locale, lastFetchAll, isFetched) => {
    const state = makeState({
      appContextNatif: { preferredLocale: 'fr', forceRefreshKey: CHANGED, lastFetchAll },
      tracks: { hasFetchTracks: true, locale },
    });
    const dispatch = jest.fn();
    refreshInNewLanguage()(dispatch, () => state);
    expect(dispatch).toHaveBeenCalledTimes(isFetched ? 1 : 0);
  },
);

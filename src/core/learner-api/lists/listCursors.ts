import { getPreferedLocale } from '@/core/language/localeSelectors';
import type { Iso } from '@/core/model/records/common';
import { isOlderThan } from '@/core/store/lists/keeper';
import type { AppState } from '@/core/store/state/AppState';

/** Lists of texts that are fetched on from where they stand. */
type ListKey =
  | 'avatars'
  | 'categories'
  | 'lessonsCatalog'
  | 'lessonsPrivate'
  | 'productSheets'
  | 'skills'
  | 'tips'
  | 'tracks'
  | 'tracksPlaylist'
  | 'userGroups';

const DAY = 24 * 60 * 60_000;

/**
 * The date from which on a list lacks what has changed; nothing when it was read in another language, and once a day for
 * those whose changes don't tell what was deleted.
 */
export const getSince = (state: AppState, key: ListKey): Iso | null => {
  const { since, locale } = state[key];
  const isWholeDue =
    (key === 'tips' || key === 'productSheets' || key === 'lessonsCatalog') &&
    isOlderThan(state[key].wholeAt ?? 0, DAY);
  return locale === getPreferedLocale(state) && !isWholeDue ? since : null;
};

/** The language has changed since: here, in another tab, on another device. */
export const isReadInOtherLanguage = (state: AppState): boolean => {
  const { tracks, lessonsPrivate } = state;
  const readIn = [
    tracks.hasFetchTracks && tracks.locale,
    // Some launches fetch a single lesson: what the device holds of the others concerns nobody then.
    lessonsPrivate.hasFetchLessons && lessonsPrivate.locale,
  ];
  return readIn.some((locale) => locale && locale !== getPreferedLocale(state));
};

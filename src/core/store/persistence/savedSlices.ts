import type { AppState } from '@/core/store/state/AppState';

/** Never written: what each start brings anew, and what would be out of date at the next one. */
const NEVER_SAVED: readonly (keyof AppState)[] = [
  'lessonsChapters',
  'loadingStatus',
  'portalSystem',
  'notificationSystem',
  'offlineFiles',
  'appParams',
  'appEvents',
  'lessonsCatalog',
  'lessonsExternal',
  'semanticSearch',
];

const savedOnPhonesOnly: readonly (keyof AppState)[] = ['manager'];

export const getSavedSlices = (
  sliceKeys: readonly (keyof AppState)[],
  isBrowser: boolean,
): ReadonlySet<keyof AppState> => {
  const denied = new Set([...NEVER_SAVED, ...(isBrowser ? savedOnPhonesOnly : [])]);
  return new Set(sliceKeys.filter((key) => !denied.has(key)));
};

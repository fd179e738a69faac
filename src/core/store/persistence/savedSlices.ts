import type { AppState } from '@/core/store/state/AppState';

/** Under which name the device keeps a slice. */
export const getSliceKey = (slice: keyof AppState): string => `persist-root__${slice}`;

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

/** What goes with the tab: who is signed in, for whom and in which language. */
export const TAB_FIELDS = {
  userProfile: undefined,
  appContextNatif: ['_ownerMemberId', 'isSharedDevice', 'locale', 'preferredLocale'],
} as const satisfies { readonly [Slice in keyof AppState]?: readonly (keyof AppState[Slice])[] | undefined };

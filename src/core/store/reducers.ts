/*
 * Builds the root reducer of the store from one reducer for each slice. An action passes the
 * wrappers that see the whole state first, then combineReducers hands it to the slices, each
 * behind two wrappers of its own. One of these empties the slice at a sign-out or a change of
 * organisation, unless a list names the slice as staying. A new slice is therefore emptied in both
 * cases until somebody adds it to a list.
 */
import { combineReducers } from 'redux';
import { CHANGE_OWNER_MEMBER_ID, LOGOUT } from './actions/generalActionTypes';
import { followOrganisation } from './organisationInForce';
import { withPendingRestored } from './persistence/restorePending';
import { keepNewerCopies } from './request/keepNewerCopies';
import { appContext } from './slices/appContext';
import { appContextNatif } from './slices/appContextNatif';
import { appEvents } from './slices/appEvents';
import { appParams } from './slices/appParams';
import { authors } from './slices/authors';
import { avatars } from './slices/avatars';
import { badgeRules } from './slices/badgeRules';
import { battles } from './slices/battles';
import { categories } from './slices/categories';
import { coaching } from './slices/coaching';
import { comment } from './slices/comment';
import { distributedContents } from './slices/distributedContents';
import { files } from './slices/files';
import { imagesDescriptions } from './slices/imagesDescriptions';
import { lessonRecommandations } from './slices/lessonRecommandations';
import { lessonSession } from './slices/lessonSession';
import { lessonsActive } from './slices/lessonsActive';
import { lessonsActivity } from './slices/lessonsActivity';
import { lessonsCatalog } from './slices/lessonsCatalog';
import { lessonsChapters } from './slices/lessonsChapters';
import { lessonsExternal } from './slices/lessonsExternal';
import { lessonsPrivate } from './slices/lessonsPrivate';
import { lessonsSuggestion } from './slices/lessonsSuggestion';
import { loadingStatus } from './slices/loadingStatus';
import { manager } from './slices/manager';
import { memberDesign } from './slices/memberDesign';
import { memberTips } from './slices/memberTips';
import { milestones } from './slices/milestones';
import { notificationSystem } from './slices/notificationSystem';
import { offlineFiles } from './slices/offlineFiles';
import { portalSystem } from './slices/portalSystem';
import { productSheets } from './slices/productSheets';
import { profiles } from './slices/profiles';
import { revision } from './slices/revision';
import { revisions } from './slices/revisions';
import { score } from './slices/score';
import { semanticSearch } from './slices/semanticSearch';
import { share } from './slices/share';
import { skills } from './slices/skills';
import { timelineActions } from './slices/timelineActions';
import { tips } from './slices/tips';
import { tipsActive } from './slices/tipsActive';
import { tipsMetrics } from './slices/tipsMetrics';
import { tracks } from './slices/tracks';
import { tracksPlaylist } from './slices/tracksPlaylist';
import { userActivity } from './slices/userActivity';
import { userGroups } from './slices/userGroups';
import { userNotifications } from './slices/userNotifications';
import { userProfile } from './slices/userProfile';
import { widgets } from './slices/widgets';
import type { AppState } from './state/AppState';
import type { AppAction, Reducer } from './types';

/**
 * Mapped over the keys of AppState: a slice without a reducer, or with one for another kind of
 * state, does not compile.
 */
type ReducersMap = { readonly [Key in keyof AppState]: Reducer<AppState[Key]> };

/** One reducer a slice. */
export const reducersMap: ReducersMap = {
  appEvents,
  appContextNatif,
  notificationSystem,
  portalSystem,
  appParams,
  files,
  offlineFiles,
  profiles,
  appContext,
  avatars,
  categories,
  skills,
  lessonsActive,
  lessonRecommandations,
  share,
  widgets,
  userProfile,
  lessonSession,
  lessonsPrivate,
  lessonsCatalog,
  lessonsExternal,
  lessonsActivity,
  distributedContents,
  manager,
  userGroups,
  coaching,
  milestones,
  memberTips,
  tips,
  tipsActive,
  tipsMetrics,
  productSheets,
  imagesDescriptions,
  battles,
  revision,
  revisions,
  userNotifications,
  memberDesign,
  badgeRules,
  userActivity,
  lessonsChapters,
  comment,
  score,
  tracks,
  tracksPlaylist,
  authors,
  loadingStatus,
  lessonsSuggestion,
  timelineActions,
  semanticSearch,
};

/** What a sign-out leaves, or empties in a way of its own: how the app was started, what the phone has, and its look. */
const STAYS_AT_SIGN_OUT: ReadonlySet<keyof AppState> = new Set([
  'appContext',
  'appContextNatif',
  'appEvents',
  'appParams',
  'files',
  'loadingStatus',
  'memberDesign',
  'offlineFiles',
  'revision',
]);

/**
 * What goes along into another organisation: the person, the device, and what is on the screen. Work that waits goes into the
 * journal, which gives it back where it was made.
 */
const STAYS_IN_OTHER_ORGANISATION: ReadonlySet<keyof AppState> = new Set([
  ...STAYS_AT_SIGN_OUT,
  'notificationSystem',
  'portalSystem',
  'userProfile',
]);

/**
 * An action type that is not listed here gives undefined, and a slice is emptied only on a plain
 * false. At LOGOUT, 'comment' gives false and starts again, 'files' gives true and stays; with any
 * other action both stay. 'userProfile' shows the difference between the lists: it goes at LOGOUT,
 * and stays at CHANGE_OWNER_MEMBER_ID.
 */
const STAYS: Readonly<Record<string, ReadonlySet<keyof AppState>>> = {
  [LOGOUT]: STAYS_AT_SIGN_OUT,
  [CHANGE_OWNER_MEMBER_ID]: STAYS_IN_OTHER_ORGANISATION,
};

/** Nobody finds the records of the person or the organisation before, however new the slice is. */
const emptied =
  <SliceState>(key: keyof AppState, reducer: Reducer<SliceState>): Reducer<SliceState> =>
  (state, action) =>
    reducer(STAYS[action.type]?.has(key) === false ? undefined : state, action);

/**
 * Each call puts together a new root reducer. Called with an undefined state, it lets every slice
 * begin with its own initial state; emptying a slice uses the same path, so a slice reducer must
 * always have a default for its state.
 */
export const buildReducers = (): ((state: AppState | undefined, action: AppAction) => AppState) => {
  // Object.entries knows the keys only as strings, and the slices have different types. The cast
  // gives the key names back and lets one loop wrap them all.
  const entries = Object.entries(reducersMap) as [keyof AppState, Reducer<unknown>][];
  // The emptying sits innermost: the slice reducer gets undefined and handles the same action in
  // one go, and withPendingRestored works with a result that no longer holds the former records.
  // The other way round, whatever it puts back before calling the reducer would be emptied again.
  // The key goes to both wrappers, since a slice reducer does not know its own name.
  const reducers = Object.fromEntries(
    entries.map(([key, reducer]) => [key, withPendingRestored(key, emptied(key, reducer))]),
  );
  // combineReducers shows a slice nothing but itself, so what needs several slices at once has to
  // stand around it. keepNewerCopies is outermost and therefore gets the state as
  // followOrganisation leaves it. The cast goes through unknown because Object.fromEntries has
  // lost the type of each slice; the compiler no longer checks this step, only the map above.
  return keepNewerCopies(
    followOrganisation(
      combineReducers(reducers) as unknown as (state: AppState | undefined, action: AppAction) => AppState,
    ),
  );
};

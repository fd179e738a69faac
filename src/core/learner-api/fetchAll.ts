import { catchError, concat, defer, EMPTY, finalize, merge, type Observable, tap } from 'rxjs';
import { getLastTimeFetchAll } from '@/core/context/appContextSelectors';
import {
  getIntegrationId,
  getIntegrationType,
  isPreviewEnvironment,
} from '@/core/context/appParamsSelectors';
import { isCatalogModuleEnabled } from '@/core/context/configuration/memberConfig';
import { canDistributeContent, coachingEnabled } from '@/core/context/design/designSelectors';
import { getPreferedLocale } from '@/core/language/localeSelectors';
import { fetchAllCoachingGroups } from '@/core/learner-api/coaching/requests';
import { fetchUserNotifications } from '@/core/learner-api/notifications/requests';
import * as profile from '@/core/learner-api/profile/requests';
import { fetchRevisionQuestions } from '@/core/learner-api/revision/requests';
import { fetchEditTips } from '@/core/learner-api/tips-writing/requests';
import {
  LESSON_LOCKED_INTEGRATION_TYPE,
  PREVIEW_INTEGRATION_TYPE,
  STANDALONE_INTEGRATION_TYPE,
} from '@/core/model/integrationTypes';
import { sessionChanges } from '@/core/session/session';
import { GLOBAL_LOADING } from '@/core/store/actions/appActionTypes';
import { noteLoss } from '@/core/store/lists/keeper';
import { MaxRefresh } from '@/core/store/request/refreshThrottles';
import { isLost, retryLost } from '@/core/store/request/retryLost';
import { rejectGlobalLoading, resolve } from '@/core/store/request/suffixes';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import type { RequestFailure } from '@/platform/network/types';
import { onNextFrame } from '@/platform/scheduler/scheduler';
import { fetchBadgesRules } from './badges/requests';
import { fetchBattles } from './battles/requests';
import { fetchDistributedContents } from './distribution/requests';
import { fetchPinnedTimelineActionsGroupByFeeds, fetchTimelineActionsGroupByFeeds } from './feed/requests';
import { fetchLessonsAccessAndHandleOffline } from './lessons/access';
import * as lessons from './lessons/requests';
import { getSince } from './lists/listCursors';
import * as organisation from './organisation/requests';
import { fetchProductSheets } from './product-sheets/requests';
import * as progress from './progress/requests';
import { refreshLessonSessions } from './sessions/requests';
import { fetchUserSkills } from './skills/requests';
import { fetchUserTipsMetrics } from './tips/metrics';
import { fetchActiveTips, fetchTipsSinceLastUpdate } from './tips/requests';
import * as tracks from './tracks/requests';

/** One lost answer on a bad line must not leave a part of the app empty until the next refresh. */
const RETRIES = 2;

type Fetch = Thunk<Observable<unknown>>;

const ME = { profileId: 'me' };

const organisationFetches = (state: AppState): readonly Fetch[] => [
  organisation.fetchAllDesigns(),
  tracks.fetchUserTracksSinceLastUpdate(),
  organisation.fetchUserGroups(getSince(state, 'userGroups')),
];

const learnerFetches = (): readonly Fetch[] => [
  organisation.fetchConfig(),
  profile.fetchUser(),
  progress.fetchLessonsActive(),
];

const profileFetches = (): readonly Fetch[] => [
  progress.fetchExternalTrackingUpdate(),
  lessons.fetchLessonsActivity(),
  profile.fetchUserProfileCategoryProgression(ME),
  profile.fetchUserProfileBadges(ME),
  profile.fetchUserProfileSkills(ME),
  fetchBattles(),
];

/** A first sign-in begins before anybody knows what the organisation offers: better ask once too often. */
const isOffered = (state: AppState, check: (state: AppState) => boolean | undefined) =>
  !getLastTimeFetchAll(state) || check(state);

/** What home draws. */
const homeFetches = (state: AppState): readonly Fetch[] => [
  fetchLessonsAccessAndHandleOffline(),
  lessons.fetchAllPrivateLessonsSinceLastUpdate(),
  ...(isCatalogModuleEnabled(state) ? [lessons.fetchCatalogSinceLastUpdate()] : []),
  refreshLessonSessions(),
  ...(isOffered(state, canDistributeContent) ? [fetchDistributedContents()] : []),
  tracks.fetchUserCategories(getSince(state, 'categories')),
  fetchTipsSinceLastUpdate(),
  tracks.fetchUserPlaylistTracksSinceLastTime(),
  lessons.fetchLatestAccessibleLessons(),
];

/** The end of each lesson says which one was reached. */
const fetchLevels = (state: AppState): Fetch => tracks.fetchProAvatars(getSince(state, 'avatars'));

const contentFetches = (state: AppState): readonly Fetch[] => [
  progress.fetchSessionsLessonsActive(),
  fetchLevels(state),
  lessons.fetchExternalPrivateLessons(lessons.getEnabledTrackIds(state)),
  fetchUserNotifications(),
  fetchBadgesRules(),
  fetchEditTips(),
  fetchUserTipsMetrics(),
  fetchActiveTips(),
  organisation.fetchManagedUserGroups(),
  fetchTimelineActionsGroupByFeeds(),
  fetchPinnedTimelineActionsGroupByFeeds(),
  fetchUserSkills(getSince(state, 'skills')),
  fetchRevisionQuestions(),
  fetchProductSheets(),
  ...(isOffered(state, coachingEnabled) ? [fetchAllCoachingGroups()] : []),
];

/**
 * What a start needs depends on how the app was launched: a single lesson needs no feed. Requests are sent in turn, so
 * what is drawn first stands first.
 */
const chooseFetches = (state: AppState): readonly Fetch[] => {
  const type = getIntegrationType(state) ?? '';
  const isLessonLocked = LESSON_LOCKED_INTEGRATION_TYPE.has(type) && !STANDALONE_INTEGRATION_TYPE.has(type);
  const isTrackLaunch = type === 'sco-track';
  const hasHome = !isLessonLocked && !isTrackLaunch;
  const isPreview = isPreviewEnvironment(state);
  return [
    ...organisationFetches(state),
    ...(isPreview ? [] : learnerFetches()),
    ...(isTrackLaunch ? [lessons.fetchLessonsByTrack(getIntegrationId(state) ?? '')] : []),
    ...(hasHome ? homeFetches(state) : []),
    ...(isPreview ? [] : profileFetches()),
    ...(hasHome ? contentFetches(state) : []),
    ...(hasHome || PREVIEW_INTEGRATION_TYPE.has(type) ? [] : [fetchLevels(state)]),
  ];
};

/** What the last refresh lacks. */
let missing: readonly Fetch[] = [];
let mayMissingCome = (): boolean => true;
let isFetchingMissing = false;

sessionChanges.subscribe(() => {
  missing = [];
  isFetchingMissing = false;
});

const noteMissing = (fetch: Fetch, failure: RequestFailure): void => {
  // What the service refuses, it refuses again.
  if (!isLost(failure)) return;
  missing = [...missing, fetch];
  mayMissingCome = noteLoss(failure, isFetchingMissing);
};

/** Sends them side by side. One that fails does not keep the others back, and is asked for again. */
const send =
  (fetches: readonly Fetch[], retries: number, onSuccess?: () => void): Thunk<Observable<unknown>> =>
  (dispatch) =>
    merge(
      ...fetches.map((fetch) =>
        dispatch(fetch).pipe(
          retryLost({ count: retries, pause: 1000, isByItself: true }),
          tap({ complete: onSuccess }),
          catchError((failure) => {
            noteMissing(fetch, failure);
            return EMPTY;
          }),
        ),
      ),
    );

/** Asks again for the lists that the last refresh lost. */
export const fetchMissing = (): Thunk => (dispatch, getState) => {
  if (!missing.length || isFetchingMissing || getState().appContextNatif['global-loading']) return;
  if (!mayMissingCome()) return;
  const fetches = missing;
  missing = [];
  isFetchingMissing = true;
  dispatch(send(fetches, 0))
    .pipe(
      finalize(() => {
        isFetchingMissing = false;
      }),
    )
    .subscribe();
};

/** Brings everything that the learner's screens need. */
export const fetchAll = (): Thunk<Observable<unknown>> => (dispatch, getState) => {
  dispatch({ type: GLOBAL_LOADING });

  missing = [];
  const language = getPreferedLocale(getState());
  let hasSucceeded = false;
  const noteSuccess = (): void => {
    hasSucceeded = true;
  };
  const fetches = dispatch(send(chooseFetches(getState()), RETRIES, noteSuccess));
  const finish = defer(() => {
    // The profile may bring another language in the middle: what came before it is in the former one.
    if (getPreferedLocale(getState()) !== language) return dispatch(fetchAll());
    // A refresh without a line must not count as done: the next one would be an hour away.
    const type = hasSucceeded ? resolve(GLOBAL_LOADING) : rejectGlobalLoading(GLOBAL_LOADING);
    onNextFrame(() => dispatch({ type }));
    return EMPTY;
  });
  return concat(fetches, finish);
};

const throttleAll = MaxRefresh(300);

/** The same, at most every few minutes for the same key. A call without a key always runs. */
export const refreshAll =
  ({ cacheKey }: { readonly cacheKey?: unknown } = {}): Thunk<Observable<unknown>> =>
  (dispatch) =>
    throttleAll(() => dispatch(fetchAll()), cacheKey);

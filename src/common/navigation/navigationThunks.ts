/*
 * Each export here makes a thunk, and nothing moves until that thunk is dispatched. Most hold only
 * a route and its params, and hand them to one of four calls of the navigation service:
 * `navigate`, `pushPage`, `drawerNavigate` or `navigateInside`. A few read the store first: those
 * that lead home ask for a launch home, and the practice ones check that there is something to
 * practise with and otherwise show a notification. The lesson list also sets its filters before it
 * opens. Thunks for the tips editor and for lessons are passed on from their own modules, so that
 * callers can import them from here.
 */
import { addNotification } from '@/core/context/bannerThunks';
import { getHomePageDefaultTab } from '@/core/context/configuration/homeConfig';
import { resetFilters, updateFilter } from '@/core/context/filterActions';
import { FILTER_KEYS, MAIN_FILTERS } from '@/core/learner-api/lists/filterKeys';
import { DISCUSSION_LIST_TYPE } from '@/core/model/discussion/listTypes';
import { getFirstChallengeLesson } from '@/core/model/lesson/challengeLessons';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import type { Thunk } from '@/core/store/types';
import { Look } from '@/design-system/tokens/look';
import { translate } from '@/i18n/translator';
import { getLaunchHome } from './launchHome';
import { drawerNavigate, navigate, navigateInside, pushPage } from './navigationService';
import {
  DRAWER_ROUTES,
  type DrawerRoute,
  HOME_TABS_ROUTES,
  type HomeTab,
  MAIN_STACK_ROUTES as MAIN,
  NOT_LOGGED_STACK_ROUTES as NOT_LOGGED,
  type RouteName,
  TEAM_MANAGEMENT_STACK_ROUTES as TEAM,
} from './routes';
import type { ParamsOf } from './screenParams';

/**
 * The creator it returns takes no arguments and `navigate` gets the route alone, so a route that
 * needs params belongs with `opensWith`.
 */
const opens = (route: RouteName) => (): Thunk => () => navigate(route);
/**
 * `Route` is inferred from the argument and ties the params to that one route:
 * `opensWith(MAIN.SessionList)` accepts only what `ParamsOf` gives for it. Params stay optional
 * for every route, so a call without them compiles and passes `undefined` on.
 */
const opensWith =
  <Route extends RouteName>(route: Route) =>
  (params?: ParamsOf<Route>): Thunk =>
  () =>
    navigate(route, params);
/**
 * Takes a `DrawerRoute` only, and goes by `drawerNavigate` instead of `navigate`.
 */
const opensDrawer = (route: DrawerRoute) => (): Thunk => () => drawerNavigate(route);

// Side menu and home

/** A start that is locked on one lesson or track has that for its home. */
const leadsHome =
  (openOwnHome: () => void): Thunk =>
  (_dispatch, getState) => {
    // Read when the thunk is dispatched, not when it is created, so the state of that moment
    // decides.
    const home = getLaunchHome(getState());
    // The launch home replaces what was asked for: `openOwnHome` is not called, and a tab it would
    // have chosen is dropped. With a launch home set, `goToFlux` opens that home and not the Flux
    // tab.
    if (home) navigateInside(DRAWER_ROUTES.Home, home.name, home.params);
    else openOwnHome();
  };

/**
 * Without a launch home this only names the drawer entry and leaves the tab open; `goToMainRoute`
 * is the one that picks a tab.
 */
export const goToHome = (): Thunk => leadsHome(() => drawerNavigate(DRAWER_ROUTES.Home));
export const goToDrawerRankings = opensDrawer(DRAWER_ROUTES.Rankings);
export const goToDrawerOwnProfile = opensDrawer(DRAWER_ROUTES.UserProfile);
export const goToDrawerTipsEditListPage = opensDrawer(DRAWER_ROUTES.TipsEditList);
export const goToScanner = opensDrawer(DRAWER_ROUTES.Scanner);

/**
 * The target lies three levels deep: the drawer's Home entry, the Home page of the main stack in
 * it, then the tab, which travels as the `screen` param of that page. `goToFlux` thus gives `{
 * screen: HOME_TABS_ROUTES.Flux }`.
 */
export const goToMainRoute = (tabName: HomeTab): Thunk =>
  leadsHome(() => navigateInside(DRAWER_ROUTES.Home, MAIN.Home, { screen: tabName }));

export const goToFlux = (): Thunk => goToMainRoute(HOME_TABS_ROUTES.Flux);

/**
 * Only a falsy default falls back on Content; another value is handed on as it stands, since the
 * cast checks nothing at run time. The launch home still comes first, because the work is left to
 * `goToMainRoute`.
 */
export const goToDefaultHomeRoute = (): Thunk => (dispatch, getState) => {
  dispatch(goToMainRoute((getHomePageDefaultTab(getState()) as HomeTab) || HOME_TABS_ROUTES.Content));
};

/**
 * Goes by `navigate` directly, so no launch home is consulted here, unlike in `goToFlux`.
 */
export const goToExplore = opens(HOME_TABS_ROUTES.Explore);

// Pages of the main stack

export const suggestContent = opens(MAIN.SuggestContent);
export const goToNotificationList = opens(MAIN.NotificationsList);
export const goToSessionCreationList = opens(MAIN.LessonSessionCreationList);
export const goToSessionsList = opensWith(MAIN.SessionList);
export const goToAuthorListPage = opens(MAIN.AuthorList);
export const goToTrackRecommendedList = opens(MAIN.TrackRecommendedList);
export const goToViewTipsPage = opens(MAIN.ViewTipsPage);
export const goToAiAssistant = opens(MAIN.ChatBot);
export const goToProductSheetList = opens(MAIN.ProductSheetList);

export const goToUserProfilePage = opensWith(MAIN.UserProfile);
export const goToUserProfileLessonsPage = opensWith(MAIN.UserProfileLessons);
export const goToUserUserProfileBadgesPage = opensWith(MAIN.UserProfileBadges);
export const goToUserUserProfileCertificatesPage = opensWith(MAIN.UserProfileCertificates);
export const goToUserUserProfileTipsPage = opensWith(MAIN.UserProfileTips);
export const goToUserProfileCategoriesProgressionPage = opensWith(MAIN.UserProfileCategoriesProgression);
export const goToUserProfileSkillsPage = opensWith(MAIN.UserProfileSkills);

/**
 * Takes the same params as `goToUserProfilePage` but goes by `pushPage`, so a caller chooses
 * between the two by how the page should be added.
 */
export const pushUserProfilePage =
  (params?: ParamsOf<'UserProfile'>): Thunk =>
  () =>
    pushPage(MAIN.UserProfile, params);

/**
 * The default `{}` lets callers leave out the argument altogether, which opens the list with no
 * social filter.
 */
export const goToLessonList =
  ({ social }: { readonly social?: string } = {}): Thunk =>
  (dispatch) => {
    // What narrowed the last selection says nothing about this one.
    dispatch(resetFilters({ filterKey: FILTER_KEYS.LESSON_LIST }));
    // This has to follow the reset, which concerns the same `LESSON_LIST` key and would otherwise
    // undo it. An empty string counts as no filter here, though it still travels in the params
    // below.
    if (social)
      dispatch(
        updateFilter({ filterKey: FILTER_KEYS.LESSON_LIST, filter: MAIN_FILTERS.SOCIAL, value: social }),
      );
    // Comes last, so that both filter actions are dispatched before the list is asked for.
    navigate(MAIN.LessonList, { social });
  };

export const goToStartLesson =
  (lessonId: Id): Thunk =>
  () =>
    navigate(MAIN.LessonStart, { lessonId });
export const pushStartLessonPage =
  (lessonId: Id): Thunk =>
  () =>
    pushPage(MAIN.LessonStart, { lessonId });
export const goToCreateLessonSession =
  (lessonId: Id): Thunk =>
  () =>
    navigate(MAIN.LessonSessionCreation, { lessonId });
export const goToTrack =
  (trackId: Id): Thunk =>
  () =>
    navigate(MAIN.TrackPage, { trackId });
export const goToViewTip =
  (tipsIdOrCid: string): Thunk =>
  () =>
    navigate(MAIN.ViewTipPage, { tipsIdOrCid });
export const goToViewTipsCategory =
  (categoryId: Id): Thunk =>
  () =>
    navigate(MAIN.ViewTipsCategory, { categoryId });
export const goToLessonSearch =
  (search?: string): Thunk =>
  () =>
    navigate(MAIN.LessonSearch, { search });
export const goToViewProductSheet =
  (productSheetCid: string): Thunk =>
  () =>
    navigate(MAIN.ViewProductSheet, { productSheetCid });
/**
 * Only the group is required. What is left out still appears in the params as a key holding
 * `undefined`.
 */
export const goToCoachingContentPage =
  (userGroupId: Id, targetUserId?: Id, activeTab?: string, side?: string): Thunk =>
  () =>
    navigate(MAIN.CoachingContent, { userGroupId, targetUserId, activeTab, side });

// Discussions

export const goToDiscussionList = opensWith(MAIN.DiscussionList);
export const goToDiscussionCommentsList = opensWith(MAIN.DiscussionCommentsList);

/**
 * What `contentId` refers to depends on `type`, so the two must be changed together: here it is a
 * timeline action, in the creators below a lesson or a lesson session.
 */
export const goToDiscussionListTimeline = (timelineActionCommonId: string): Thunk =>
  goToDiscussionList({ type: DISCUSSION_LIST_TYPE.TIMELINE, contentId: timelineActionCommonId });
export const goToDiscussionListLesson = (_lessonId: Id): Thunk =>
  goToDiscussionList({ type: DISCUSSION_LIST_TYPE.LESSON, contentId: _lessonId });
/**
 * The one list that needs two ids: lesson `a` and notion `b` become `contentId: 'a'` and
 * `subContentId: 'b'`.
 */
export const goToDiscussionListLessonContent = (_lessonId: Id, _notionId: Id): Thunk =>
  goToDiscussionList({
    type: DISCUSSION_LIST_TYPE.LESSON_CONTENT_PAGE,
    contentId: _lessonId,
    subContentId: _notionId,
  });
export const goToDiscussionListLessonSession = (_lessonSessionId: Id): Thunk =>
  goToDiscussionList({ type: DISCUSSION_LIST_TYPE.LESSON_SESSION, contentId: _lessonSessionId });
/**
 * The same `type` and `contentId` as in `goToDiscussionListTimeline`, with `discussionId` added to
 * single out one discussion.
 */
export const goToDiscussionCommentsListTimeline = (timelineActionCommonId: string, discussionId: Id): Thunk =>
  goToDiscussionCommentsList({
    type: DISCUSSION_LIST_TYPE.TIMELINE,
    contentId: timelineActionCommonId,
    discussionId,
  });

// Practice: it needs something to practise with

const tellWhatIsMissing =
  (key: string): Thunk =>
  (dispatch) => {
    // The key selects both texts: `memorize` reads `global-user:memorize.errorTitle` and
    // `global-user:memorize.errorText`, so a new key needs both entries. They are translated on
    // dispatch, in the language of that moment.
    dispatch(
      addNotification({
        title: translate(`global-user:${key}.errorTitle`),
        text: translate(`global-user:${key}.errorText`),
        duration: 5000,
        backgroundColor: Look.color.surface,
        textColor: Look.kind.blue,
        // Near what was pressed, clear of the buttons at the foot of a page.
        style: { top: '20%', bottom: 'auto' },
      }),
    );
  };

export const tellThatNoLessonIsLeft = (): Thunk => tellWhatIsMissing('objective');

/**
 * With no revision questions in the store the learner stays where they are and gets the
 * notification instead.
 */
export const goToMemorize = (): Thunk => (dispatch, getState) => {
  if (getState().revisions.questions.size) navigate(MAIN.Memorize);
  else dispatch(tellWhatIsMissing('memorize'));
};

/**
 * The lesson found serves only as proof that one exists; it is not passed on, and the Challenge
 * page opens without params.
 */
export const goToObjective = (): Thunk => (dispatch, getState) => {
  if (getFirstChallengeLesson(getAllAvailableLessons(getState()))) navigate(MAIN.Challenge);
  else dispatch(tellThatNoLessonIsLeft());
};

// Before signing in

export const goToLogin = opens(NOT_LOGGED.Login);
export const goToCgus = opens(NOT_LOGGED.Cgus);
export const goToUserNotActivated = opens(NOT_LOGGED.UserNotActivated);

// Team management: the last ones are dispatched from inside its own stack

export const goToTeamManagement =
  (params?: ParamsOf<'TeamManagementHome'>): Thunk =>
  () =>
    navigateInside(MAIN.TeamManagement, TEAM.Home, params);
/**
 * Reaches the same screen as `goToTeamUserStats`, but by way of the `TeamManagement` page of the
 * main stack, so it does not count on that stack being open already.
 */
export const goToTeamManagementUserStats =
  (params?: ParamsOf<'TeamManagementUserStats'>): Thunk =>
  () =>
    navigateInside(MAIN.TeamManagement, TEAM.UserStats, params);

export const goToTeamUserStats = (groupId: Id, managedUserId: Id): Thunk =>
  opensWith(TEAM.UserStats)({ groupId, managedUserId });
export const goToManagedUsersRegistrationsRequests = (groupId: Id): Thunk =>
  opensWith(TEAM.Registrations)({ groupId });
export const goToTeamDistributedLessonStats = (groupId: Id, lessonId: Id): Thunk =>
  opensWith(TEAM.DistributedLessonStats)({ groupId, lessonId });
/**
 * All three arguments are of type `Id`, so the compiler does not notice when two are swapped. Mind
 * the order: the group comes last here, but first in `goToTeamUserStats` and
 * `goToTeamDistributedLessonStats`.
 */
export const goToManagedUserLessonStats = (lessonId: Id, managedUserId: Id, groupId: Id): Thunk =>
  opensWith(TEAM.UserLessonStats)({ lessonId, managedUserId, groupId });
export const goToTeamManagementLessonRanking = (lessonId: Id, managedUserId: Id, groupId: Id): Thunk =>
  opensWith(TEAM.RankingLesson)({ lessonId, managedUserId, groupId });
export const goToTeamManagementCapsuleList = (trackId: Id, managedUserId: Id, groupId: Id): Thunk =>
  opensWith(TEAM.LessonList)({ trackId, managedUserId, groupId });
export const goToTeamManagementTrackList = (trackId: Id, groupId: Id): Thunk =>
  opensWith(TEAM.TrackList)({ trackId, groupId });

// The tips editor

export {
  closeTipsEdition,
  goToEditTips,
  goToEditTipsHome,
  pushEditTipsAddTimelinePage,
  pushEditTipsInsertPage,
  pushEditTipsOverlayPage,
  pushEditVideoTimelinePage,
} from './tipsEditorThunks';

// Inside a lesson

export { closeLesson } from '@/common/navigation/lesson/closeLesson';
export {
  exitReviewLessonQuiz,
  goToFirstAvailableLessonContent,
  goToLesson,
  goToNextContent,
} from '@/common/navigation/lesson/lessonNavigation';
export {
  finishChallenge,
  goToBattleStart,
  goToLessonActivity,
  goToLessonActivitySimple,
  goToLessonChapterDiagnostic,
  goToLessonChapterDiagnosticSimple,
  goToLessonChapterLoading,
  goToLessonChapterStartPage,
  goToLessonChapterStartPageSimple,
  goToLessonContentPage,
  goToLessonContentPageSimple,
  goToLessonDiagnostic,
  goToLessonEndPage,
  goToLessonEndPageSimple,
  goToLessonQuizz,
  goToLessonQuizzSimple,
  goToLessonSession,
  goToReviewLessonQuiz,
} from '@/common/navigation/lesson/routeActions';

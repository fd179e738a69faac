/*
 * Pairs the route names of a main stack with screens that load lazily, and gives the pairs as a
 * list. Each import sits in a function, so loading this module does not yet ask for the screens'
 * own modules. A separate function fetches some of them ahead of their opening.
 */
import { lazyScreen } from '@/app/navigation/lazyScreen';
import { MAIN_STACK_ROUTES, type MainStackRoute } from '@/app/navigation/routes';

/**
 * Taken from what lazyScreen returns, so that preload stays known to the compiler.
 */
type Screen = ReturnType<typeof lazyScreen>;
/**
 * Mapped over the route names: a route added to MainStackRoute does not compile until it has a
 * screen below. TestPage alone may be missing, because it is added in development only; otherwise
 * the spread below is of false and adds nothing.
 */
type MainStackScreens = { readonly [Route in Exclude<MainStackRoute, 'TestPage'>]: Screen } & {
  readonly TestPage?: Screen;
};

/** The screens of a main stack, each a download of its own. */
const screens: MainStackScreens = {
  Home: lazyScreen(() => import('@/home/HomeTabNavigator')),
  Settings: lazyScreen(() => import('@/profile/settings/Settings')),
  UserProfile: lazyScreen(() => import('@/profile/page/UserProfileRoot')),
  UserProfileLessons: lazyScreen(() => import('@/profile/lists/UserProfileLessons')),
  UserProfileBadges: lazyScreen(() => import('@/profile/lists/UserProfileBadges')),
  UserProfileCertificates: lazyScreen(() => import('@/profile/lists/UserProfileCertificates')),
  UserProfileTips: lazyScreen(() => import('@/profile/lists/UserProfileTips')),
  UserProfileCategoriesProgression: lazyScreen(
    () => import('@/profile/lists/UserProfileCategoriesProgression'),
  ),
  UserProfileSkills: lazyScreen(() => import('@/profile/lists/UserProfileSkills')),
  AuthorList: lazyScreen(() => import('@/profile/authors/AuthorList')),
  LessonStart: lazyScreen(() => import('@/catalog/start/LessonStart')),
  LessonSearch: lazyScreen(() => import('@/catalog/search/SearchRoot')),
  LessonList: lazyScreen(() => import('@/catalog/lists/LessonList')),
  Rankings: lazyScreen(() => import('@/practice/rankings/RankingTabNavigator')),
  Memorize: lazyScreen(() => import('@/practice/memorize/MemorizeStackNavigator')),
  BattleList: lazyScreen(() => import('@/practice/battle/lists/BattleTabNavigator')),
  Challenge: lazyScreen(() => import('@/practice/challenge/Challenge')),
  Scanner: lazyScreen(() => import('@/catalog/search/code/Scanner')),
  TrackPage: lazyScreen(() => import('@/tracks/TrackPage')),
  TrackRecommendedList: lazyScreen(() => import('@/tracks/recommended/TrackRecommendedList')),
  ChatBot: lazyScreen(() => import('@/social/chatbot/ChatRoot')),
  DiscussionList: lazyScreen(() => import('@/social/discussions/pages/DiscussionListRoot')),
  DiscussionCommentsList: lazyScreen(() => import('@/social/discussions/pages/DiscussionCommentsList')),
  NotificationsList: lazyScreen(() => import('@/social/notifications/NotificationsList')),
  ViewProductSheet: lazyScreen(() => import('@/product-sheets/ViewProductSheet')),
  ProductSheetList: lazyScreen(() => import('@/product-sheets/ProductSheetList')),
  TipsEdit: lazyScreen(() => import('@/tips-editor/stack/TipsEditionStackNavigator')),
  TipsEditList: lazyScreen(() => import('@/tips-editor/own-tips/TipsEditList')),
  SuggestContent: lazyScreen(() => import('@/content-suggestion/SuggestContent')),
  ViewTipPage: lazyScreen(() => import('@/tips/view/ViewTipPage')),
  SessionList: lazyScreen(() => import('@/sessions/lists/SessionTabNavigator')),
  ViewTipsPage: lazyScreen(() => import('@/tips/browse/ViewTipsPage')),
  ViewTipsCategory: lazyScreen(() => import('@/tips/browse/ViewTipsCategory')),
  LessonSessionCreation: lazyScreen(() => import('@/sessions/creation/LessonCreateSessionRoot')),
  LessonSessionCreationList: lazyScreen(() => import('@/sessions/creation/SessionCreationScreen')),
  Coaching: lazyScreen(() => import('@/coaching/CoachingRoot')),
  CoachingContent: lazyScreen(() => import('@/coaching/CoachingContentPage')),
  TeamManagement: lazyScreen(() => import('@/team/TeamManagerStackNavigator')),
  Lesson: lazyScreen(() => import('@/player/stack/LessonStackNavigator')),
  ...(process.env.NODE_ENV === 'development' && {
    TestPage: lazyScreen(() => import('@/app/navigators/TestPage')),
  }),
};

/**
 * Object.keys gives plain strings, hence the cast. The order of MAIN_STACK_ROUTES becomes the
 * order of the exported list; the order of the object above has no influence.
 */
const routes = Object.keys(MAIN_STACK_ROUTES) as MainStackRoute[];

/**
 * flatMap maps and filters in one step: Home gives one pair of name and screen, while a route
 * without a screen, as TestPage is outside development, gives an empty list and drops out. The
 * const assertion keeps each pair a tuple instead of an array of mixed values.
 */
export const mainStackScreens = routes.flatMap((route) => {
  const screen = screens[route];
  return screen ? [[route, screen] as const] : [];
});

/** The screens on the road from the home screen through a lesson: fetched ahead, they open without a line. */
export const preloadMainRoad = async (): Promise<void> => {
  // Starts the six downloads together and waits until all have ended. With allSettled a failed
  // download neither rejects the promise nor keeps the caller from waiting for the others, so a
  // caller does not learn of it here. The const assertion lets the compiler check the names
  // against the screens.
  await Promise.allSettled(
    (['Home', 'LessonStart', 'Lesson', 'TrackPage', 'LessonSearch', 'ViewTipPage'] as const).map((route) =>
      screens[route]?.preload(),
    ),
  );
};

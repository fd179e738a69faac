/*
 * Ties each route of the main stack to the component that draws it. The typed record makes sure no
 * route is forgotten, and the list made from it is what createMainStackNavigator turns into stack
 * screens. All stacks of the side menu share this one list, and so the same lazy components.
 * preloadMainRoad works on the same record, so what it fetches is what those stacks later open.
 */
import type { ReactElement } from 'react';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { MAIN_STACK_ROUTES, type MainStackRoute } from '@/common/navigation/routes';
import { HomeTabNavigator } from '@/rooms/home/HomeTabNavigator';

/**
 * Taken from lazyScreen itself, so the preload method that preloadMainRoad calls is part of the
 * type.
 */
type Screen = ReturnType<typeof lazyScreen>;
/**
 * A mapped type over the route names: a route added to MainStackRoute without a screen here fails
 * to compile. Home and TestPage are left out because they follow rules of their own.
 */
type MainStackScreens = { readonly [Route in Exclude<MainStackRoute, 'Home' | 'TestPage'>]: Screen } & {
  /**
   * A plain component without preload, since it is imported directly and comes with this module.
   */
  readonly Home: () => ReactElement;
  /**
   * Optional because the entry exists only in development. Elsewhere the condition below gives
   * false, and spreading false adds nothing.
   */
  readonly TestPage?: Screen;
};

/** The screens of a main stack, each a download of its own; but home, which nearly every start begins with. */
const screens: MainStackScreens = {
  Home: HomeTabNavigator,
  Settings: lazyScreen(() => import('@/rooms/profile/settings/Settings')),
  UserProfile: lazyScreen(() => import('@/rooms/profile/page/UserProfileRoot')),
  UserProfileLessons: lazyScreen(() => import('@/rooms/profile/lists/UserProfileLessons')),
  UserProfileBadges: lazyScreen(() => import('@/rooms/profile/lists/UserProfileBadges')),
  UserProfileCertificates: lazyScreen(() => import('@/rooms/profile/lists/UserProfileCertificates')),
  UserProfileTips: lazyScreen(() => import('@/rooms/profile/lists/UserProfileTips')),
  UserProfileCategoriesProgression: lazyScreen(
    () => import('@/rooms/profile/lists/UserProfileCategoriesProgression'),
  ),
  UserProfileSkills: lazyScreen(() => import('@/rooms/profile/lists/UserProfileSkills')),
  AuthorList: lazyScreen(() => import('@/rooms/profile/authors/AuthorList')),
  LessonStart: lazyScreen(() => import('@/rooms/catalog/start/LessonStart')),
  LessonSearch: lazyScreen(() => import('@/rooms/catalog/search/SearchRoot')),
  LessonList: lazyScreen(() => import('@/rooms/catalog/lists/LessonList')),
  Rankings: lazyScreen(() => import('@/rooms/practice/rankings/RankingTabNavigator')),
  Memorize: lazyScreen(() => import('@/rooms/practice/memorize/MemorizeStackNavigator')),
  BattleList: lazyScreen(() => import('@/rooms/practice/battle/lists/BattleTabNavigator')),
  Challenge: lazyScreen(() => import('@/rooms/practice/challenge/Challenge')),
  Scanner: lazyScreen(() => import('@/rooms/catalog/search/code/Scanner')),
  TrackPage: lazyScreen(() => import('@/rooms/tracks/TrackPage')),
  TrackRecommendedList: lazyScreen(() => import('@/rooms/tracks/recommended/TrackRecommendedList')),
  ChatBot: lazyScreen(() => import('@/rooms/social/chatbot/ChatRoot')),
  DiscussionList: lazyScreen(() => import('@/rooms/social/discussions/pages/DiscussionListRoot')),
  DiscussionCommentsList: lazyScreen(() => import('@/rooms/social/discussions/pages/DiscussionCommentsList')),
  NotificationsList: lazyScreen(() => import('@/rooms/social/notifications/NotificationsList')),
  ViewProductSheet: lazyScreen(() => import('@/rooms/product-sheets/ViewProductSheet')),
  ProductSheetList: lazyScreen(() => import('@/rooms/product-sheets/ProductSheetList')),
  TipsEdit: lazyScreen(() => import('@/rooms/tips-editor/stack/TipsEditionStackNavigator')),
  TipsEditList: lazyScreen(() => import('@/rooms/tips-editor/own-tips/TipsEditList')),
  SuggestContent: lazyScreen(() => import('@/rooms/content-suggestion/SuggestContent')),
  ViewTipPage: lazyScreen(() => import('@/rooms/tips/view/ViewTipPage')),
  SessionList: lazyScreen(() => import('@/rooms/sessions/lists/SessionTabNavigator')),
  ViewTipsPage: lazyScreen(() => import('@/rooms/tips/browse/ViewTipsPage')),
  ViewTipsCategory: lazyScreen(() => import('@/rooms/tips/browse/ViewTipsCategory')),
  LessonSessionCreation: lazyScreen(() => import('@/rooms/sessions/creation/LessonCreateSessionRoot')),
  LessonSessionCreationList: lazyScreen(() => import('@/rooms/sessions/creation/SessionCreationScreen')),
  Coaching: lazyScreen(() => import('@/rooms/coaching/CoachingRoot')),
  CoachingContent: lazyScreen(() => import('@/rooms/coaching/CoachingContentPage')),
  TeamManagement: lazyScreen(() => import('@/rooms/team/TeamManagerStackNavigator')),
  Lesson: lazyScreen(() => import('@/rooms/player/stack/LessonStackNavigator')),
  ...(process.env.NODE_ENV === 'development' && {
    TestPage: lazyScreen(() => import('@/shell/navigators/TestPage')),
  }),
};

/**
 * Object.keys returns plain strings, hence the cast. The keys of MAIN_STACK_ROUTES are used, not
 * its values, and their order becomes the order of the screens in the stack.
 */
const routes = Object.keys(MAIN_STACK_ROUTES) as MainStackRoute[];

/**
 * Worked out once, when the module loads. flatMap removes one level of nesting, so a route with a
 * screen adds one pair and a route without one adds nothing.
 */
export const mainStackScreens = routes.flatMap((route) => {
  const screen = screens[route];
  // By its type only TestPage can be missing here. Dropping it also narrows the pair, so users of
  // the list get a screen that is certain to be there.
  return screen ? [[route, screen] as const] : [];
});

/** The screens on the road from the home screen through a lesson: fetched ahead, they open without a line. */
export const preloadMainRoad = async (): Promise<void> => {
  // allSettled waits for all the downloads and does not reject, so one that fails neither stops
  // the others nor needs a catch from the caller. "as const" keeps the exact route names; with
  // Home among them the call would not compile, because its type has no preload.
  await Promise.allSettled(
    (['LessonStart', 'Lesson', 'TrackPage', 'LessonSearch', 'ViewTipPage'] as const).map((route) =>
      screens[route]?.preload(),
    ),
  );
};

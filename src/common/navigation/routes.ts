/** Names that the navigators carry. */
export const ROUTER_ID = {
  DRAWER: 'drawer',
  MAIN_STACK: 'main-stack',
  LESSON_STACK: 'lesson-stack',
} as const;

/** Tables in which each name stands for itself. */
const named = <Name extends string>(...names: readonly Name[]) =>
  Object.freeze(Object.fromEntries(names.map((name) => [name, name]))) as { readonly [Key in Name]: Key };

/**
 * A name added here widens MainStackRoute, and the path table in screenConfig.ts, a Record over
 * that type, stops compiling until the new screen has a path. The name also counts in
 * MAIN_STACK_SIZE.
 */
export const MAIN_STACK_ROUTES = named(
  'Home',
  'Settings',
  'Rankings',
  'BattleList',
  'ChatBot',
  'TeamManagement',
  'AuthorList',
  'Scanner',
  'UserProfile',
  'SuggestContent',
  'SessionList',
  'TipsEditList',
  'NotificationsList',
  'LessonSearch',
  'LessonList',
  'Lesson',
  'LessonSessionCreation',
  'LessonSessionCreationList',
  'TrackRecommendedList',
  'ViewTipPage',
  'ViewTipsPage',
  'ViewTipsCategory',
  'TrackPage',
  'LessonStart',
  'DiscussionCommentsList',
  'DiscussionList',
  'Memorize',
  'Challenge',
  'UserProfileLessons',
  'UserProfileBadges',
  'UserProfileCertificates',
  'UserProfileTips',
  'UserProfileCategoriesProgression',
  'UserProfileSkills',
  'TipsEdit',
  'Coaching',
  'CoachingContent',
  'ViewProductSheet',
  'ProductSheetList',
  'TestPage',
);
export type MainStackRoute = keyof typeof MAIN_STACK_ROUTES;

/** The main-stack routes on which an entry of the side menu can start, in its order. */
const DRAWER_STARTS = [
  'Home',
  'Settings',
  'Rankings',
  'ChatBot',
  'BattleList',
  'TeamManagement',
  'AuthorList',
  'Scanner',
  'UserProfile',
  'SuggestContent',
  'SessionList',
  'TipsEditList',
  'NotificationsList',
  'Coaching',
  'TestPage',
] as const satisfies readonly MainStackRoute[];

type DrawerStart = (typeof DRAWER_STARTS)[number];
export type DrawerRoute = `Drawer${DrawerStart}`;

/**
 * The template types around it spell the same prefix out, so a change here has to be made there
 * too. getDrawerStart takes it off again: 'DrawerHome' becomes 'Home', and a name without it comes
 * back unchanged.
 */
const DRAWER_PREFIX = 'Drawer';

/**
 * Maps each start to its prefixed name, so Home gives 'DrawerHome'. Object.fromEntries loses the
 * literal keys and values, and the cast states them again without the compiler checking them.
 */
export const DRAWER_ROUTES = Object.freeze(
  Object.fromEntries(DRAWER_STARTS.map((name) => [name, `${DRAWER_PREFIX}${name}`])),
) as { readonly [Start in DrawerStart]: `Drawer${Start}` };

export const DRAWER_INITIAL_ROUTE = DRAWER_ROUTES.Home;
/**
 * Typed as a set of plain strings, so that a route name of unknown origin can be tested without a
 * cast.
 */
export const DRAWER_ROUTES_VALUES: ReadonlySet<string> = new Set(Object.values(DRAWER_ROUTES));

/** The main-stack route on which a side-menu entry's stack starts. */
export const getDrawerStart = (drawerRoute: string): string => drawerRoute.replace(DRAWER_PREFIX, '');

/**
 * In screenConfig.ts these lie at the top level, with paths that lack the 'logged/' segment of the
 * side-menu entries.
 */
export const NOT_LOGGED_STACK_ROUTES = named(
  'Login',
  'Cgus',
  'Mfa',
  'RecoverIdentifier',
  'LoginExternal',
  'UserNotActivated',
);

/**
 * Code uses the short keys; the values are the names that screenConfig.ts gives to the navigation
 * library.
 */
export const MEMORIZE_STACK_ROUTES = {
  Start: 'MemorizeStart',
  Follow: 'MemorizeFollow',
  Finish: 'MemorizeFinish',
} as const;

export const LESSON_STACK_ROUTES = {
  Chapter: 'LessonChapter',
  BattleStart: 'LessonBattleStart',
  Session: 'LessonSession',
  Finish: 'LessonFinish',
  DiagnosticSummary: 'LessonDiagnosticSummary',
} as const;

/**
 * DiagnosticSummary is a key of the lesson table as well, but the values differ, so each name
 * still points to one screen.
 */
export const LESSON_CHAPTER_STACK_ROUTES = {
  EntryQuizz: 'LessonEntryQuizz',
  Loading: 'LessonLoadingChapter',
  ContentPage: 'LessonContentPage',
  EndQuizz: 'LessonEndQuizz',
  ChapterStart: 'LessonChapterStart',
  DiagnosticSummary: 'LessonChapterDiagnosticSummary',
} as const;

/**
 * The parameter table in screenParams.ts is keyed by the values, and these don't always mirror the
 * key: RankingLesson stands for 'TeamManagementLessonRanking'.
 */
export const TEAM_MANAGEMENT_STACK_ROUTES = {
  Home: 'TeamManagementHome',
  UserStats: 'TeamManagementUserStats',
  Registrations: 'TeamManagementRegistrations',
  DistributedLessonStats: 'TeamManagementDistributedLessonStats',
  UserLessonStats: 'TeamManagementUserLessonStats',
  RankingLesson: 'TeamManagementLessonRanking',
  LessonList: 'TeamManagementLessonList',
  TrackList: 'TeamManagementTrackList',
} as const;

/**
 * screenConfig.ts writes these names out as literal keys instead of reading them from here, so a
 * renamed screen has to be renamed there as well.
 */
export const TIPS_EDITION_STACK_ROUTES = named(
  'EditTipsVideo',
  'EditTipsQuestion',
  'EditTipsInformation',
  'EditVideoOverlay',
  'EditVideoInsert',
  'EditVideoTimeline',
  'AddVideoTimeline',
  'AddVideoTimelineWeb',
);

export const HOME_TABS_ROUTES = named('Content', 'Flux', 'Explore');
export type HomeTab = keyof typeof HOME_TABS_ROUTES;

export const SESSION_LIST_TABS_ROUTES = {
  Ongoing: 'OngoingSessions',
  Upcoming: 'UpcomingSessions',
  Finished: 'FinishedSessions',
} as const;

export const BATTLE_LIST_TABS_ROUTES = {
  InProgress: 'BattleListInProgress',
  Achieved: 'BattleListAchieved',
  Waiting: 'BattleListWaiting',
} as const;

export const RANKINGS_TABS_ROUTES = { ByGroup: 'RankingByGroup', ByCapsule: 'RankingByCapsule' } as const;

export const TIPS_VIEW_TABS_ROUTES = { GroupByCategory: 'TipsGroupByCategory', AllTips: 'AllTips' } as const;

/**
 * The steps helper in screenConfig.ts builds the same names from a number, 'step1' for the first,
 * so these values have to keep that form.
 */
export const TIPS_EDIT_TABS_ROUTES = { Step1: 'step1', Step2: 'step2', Step3: 'step3' } as const;

/**
 * The condition is true for every type; it is there to make TypeScript take a union of tables one
 * by one. Without it, keyof would see only the keys that all the tables share, and RouteName would
 * lose its names.
 */
type NameIn<Table> = Table extends unknown ? Table[keyof Table] : never;

/** Every screen that can be opened by its name. */
export type RouteName =
  | DrawerRoute
  | NameIn<
      | typeof MAIN_STACK_ROUTES
      | typeof NOT_LOGGED_STACK_ROUTES
      | typeof MEMORIZE_STACK_ROUTES
      | typeof LESSON_STACK_ROUTES
      | typeof LESSON_CHAPTER_STACK_ROUTES
      | typeof TEAM_MANAGEMENT_STACK_ROUTES
      | typeof TIPS_EDITION_STACK_ROUTES
      | typeof HOME_TABS_ROUTES
      | typeof SESSION_LIST_TABS_ROUTES
      | typeof BATTLE_LIST_TABS_ROUTES
      | typeof RANKINGS_TABS_ROUTES
      | typeof TIPS_VIEW_TABS_ROUTES
      | typeof TIPS_EDIT_TABS_ROUTES
    >;

/** The sandbox page is registered in development builds alone. */
export const isTestPageRegistered = process.env.NODE_ENV === 'development';

/**
 * TestPage stays in the table in every build, so it is taken off where it isn't registered: 40
 * names give 40 in development and 39 elsewhere.
 */
export const MAIN_STACK_SIZE = Object.keys(MAIN_STACK_ROUTES).length - (isTestPageRegistered ? 0 : 1);

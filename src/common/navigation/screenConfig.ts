/*
 * Ties addresses to screens for React Navigation, as a tree in which the path of a screen is
 * appended to that of its parent. The screens of a main stack are described once, and drawerEntry
 * spreads that table into each side-menu entry under a path of its own. The same page therefore
 * lies below several entries: 'logged/home/tracks/42' and 'logged/rankings/tracks/42' both open
 * TrackPage. The keys have to be the names under which the navigators register their screens.
 * Everything is built once, when the module loads, and readAddress picks single entries out of the
 * result.
 */
import type { PathConfigMap } from '@react-navigation/native';
import {
  BATTLE_LIST_TABS_ROUTES,
  DRAWER_ROUTES,
  HOME_TABS_ROUTES,
  isTestPageRegistered,
  LESSON_CHAPTER_STACK_ROUTES,
  LESSON_STACK_ROUTES,
  type MainStackRoute,
  MEMORIZE_STACK_ROUTES,
  RANKINGS_TABS_ROUTES,
  SESSION_LIST_TABS_ROUTES,
  TEAM_MANAGEMENT_STACK_ROUTES,
  TIPS_VIEW_TABS_ROUTES,
} from './routes';

type Screens = Readonly<Record<string, ScreenPath>>;
interface ScreenAtPath {
  readonly path: string;
  /**
   * The library puts this screen beneath the one that an address opens, so that there is something
   * to go back to. It has to be a key of screens.
   */
  readonly initialRouteName?: string;
  readonly screens?: Screens;
  /**
   * By the name of the param, whether it comes from a segment or from the query. A param without
   * an entry stays a string: the trackId of 'tracks/42' is '42'.
   */
  readonly parse?: Readonly<Record<string, (value: string) => unknown>>;
}
/**
 * A bare string is the short form for a screen with a path and nothing else.
 */
type ScreenPath = string | ScreenAtPath;

/** In a film, in milliseconds. */
const parse = { markerPosition: (text: string) => Number(text) || 0 };

/**
 * A count of 2 gives step1 at 'step-1' and step2 at 'step-2'; the index starts at 0, hence the +
 * 1. The keys have to match TIPS_EDIT_TABS_ROUTES. All steps share one parse, which turns
 * '?markerPosition=1500' into the number 1500 and text that is no number into 0.
 */
const steps = (count: number): Screens =>
  Object.fromEntries(
    Array.from({ length: count }, (_, index) => [`step${index + 1}`, { path: `step-${index + 1}`, parse }]),
  );

/**
 * For 'video' and 3, the second step lies at 'video/step-2' below the editor's own path. An
 * address that opens it directly gets step1 beneath it. The count has to be at least 1, or the
 * initial route would name a screen that isn't there.
 */
const withSteps = (path: string, count: number): ScreenPath => ({
  path,
  initialRouteName: 'step1',
  screens: steps(count),
});

/**
 * Called with 'end-quizz', it gives 'end-quizz/questions/:questionIndex', which follows the
 * chapter's own segments. Number makes the index 3 out of '3', where the library alone would hand
 * on the text.
 */
const questions = (path: string): ScreenPath => ({
  path: `${path}/questions/:questionIndex`,
  parse: { questionIndex: Number },
});

/** Where each screen of a main stack lies. Segments with a colon become the screen's params. */
const mainStackScreens: Readonly<Record<MainStackRoute, ScreenPath>> = {
  Settings: 'Settings',
  AuthorList: 'authors',
  Scanner: 'scanner',
  UserProfile: 'profile',
  SuggestContent: 'suggest-content',
  TipsEditList: 'edit-tips',
  NotificationsList: 'notifications',
  LessonSearch: 'search',
  LessonList: 'lesson/list',
  TrackPage: 'tracks/:trackId',
  LessonStart: 'start',
  ViewTipPage: 'tips/:tipsIdOrCid',
  ViewTipsCategory: 'tips/category/:categoryId',
  LessonSessionCreationList: 'lesson-session/creation/list',
  Challenge: 'challenge',
  TrackRecommendedList: 'recommanded-tracks',
  LessonSessionCreation: 'lesson/:lessonId/create-session',
  DiscussionCommentsList: 'discussions/:type/discussion/:discussionId',
  DiscussionList: 'discussions/:type',
  UserProfileLessons: 'user-profile/:profileId/lessons',
  ChatBot: 'chatbot',
  UserProfileBadges: 'user-profile/:profileId/badges',
  UserProfileCertificates: 'user-profile/:profileId/certificates',
  UserProfileTips: 'user-profile/:profileId/tips',
  UserProfileCategoriesProgression: 'user-profile/:profileId/categories-progression',
  UserProfileSkills: 'user-profile/:profileId/skills',
  Memorize: {
    path: 'memorize',
    initialRouteName: MEMORIZE_STACK_ROUTES.Start,
    screens: {
      [MEMORIZE_STACK_ROUTES.Start]: 'start',
      [MEMORIZE_STACK_ROUTES.Follow]: 'follow',
      [MEMORIZE_STACK_ROUTES.Finish]: 'finish',
    },
  },
  Home: {
    path: 'home',
    screens: {
      [HOME_TABS_ROUTES.Content]: 'content',
      [HOME_TABS_ROUTES.Flux]: 'flux',
      [HOME_TABS_ROUTES.Explore]: 'explore',
    },
  },
  SessionList: {
    path: 'sessions',
    initialRouteName: SESSION_LIST_TABS_ROUTES.Ongoing,
    screens: {
      [SESSION_LIST_TABS_ROUTES.Ongoing]: 'ongoing',
      [SESSION_LIST_TABS_ROUTES.Upcoming]: 'upcoming',
      [SESSION_LIST_TABS_ROUTES.Finished]: 'finished',
    },
  },
  BattleList: {
    path: 'battle-list',
    initialRouteName: BATTLE_LIST_TABS_ROUTES.InProgress,
    screens: {
      [BATTLE_LIST_TABS_ROUTES.InProgress]: 'in-progress',
      [BATTLE_LIST_TABS_ROUTES.Achieved]: 'achieved',
      [BATTLE_LIST_TABS_ROUTES.Waiting]: 'waiting',
    },
  },
  Rankings: {
    path: 'rankings',
    initialRouteName: RANKINGS_TABS_ROUTES.ByGroup,
    screens: { [RANKINGS_TABS_ROUTES.ByCapsule]: 'capsule', [RANKINGS_TABS_ROUTES.ByGroup]: 'group' },
  },
  ViewTipsPage: {
    path: 'tips/list',
    initialRouteName: TIPS_VIEW_TABS_ROUTES.GroupByCategory,
    screens: {
      [TIPS_VIEW_TABS_ROUTES.GroupByCategory]: 'by-category',
      [TIPS_VIEW_TABS_ROUTES.AllTips]: 'all',
    },
  },
  TeamManagement: {
    path: 'team-management',
    initialRouteName: TEAM_MANAGEMENT_STACK_ROUTES.Home,
    screens: {
      [TEAM_MANAGEMENT_STACK_ROUTES.Home]: '',
      [TEAM_MANAGEMENT_STACK_ROUTES.Registrations]: 'registrations',
      [TEAM_MANAGEMENT_STACK_ROUTES.UserStats]: 'group/:groupId/user/:managedUserId/stats',
      [TEAM_MANAGEMENT_STACK_ROUTES.DistributedLessonStats]: 'group/:groupId/lesson/:lessonId',
      [TEAM_MANAGEMENT_STACK_ROUTES.UserLessonStats]:
        'group/:groupId/lesson/:lessonId/user/:managedUserId/stats',
      [TEAM_MANAGEMENT_STACK_ROUTES.RankingLesson]:
        'group/:groupId/lesson/:lessonId/user/:managedUserId/ranking',
      [TEAM_MANAGEMENT_STACK_ROUTES.LessonList]: 'group/:groupId/track/:trackId/user/:managedUserId/lessons',
      [TEAM_MANAGEMENT_STACK_ROUTES.TrackList]: 'group/:groupId/track/:trackId',
    },
  },
  Coaching: 'coaching',
  CoachingContent: 'coaching-content',
  TipsEdit: {
    path: 'edit-tips/:tipsCid',
    screens: {
      EditTipsInformation: withSteps('information', 2),
      EditTipsQuestion: withSteps('question', 2),
      EditTipsVideo: withSteps('video', 3),
      EditVideoInsert: { path: 'insert/:insertId', parse },
      EditVideoOverlay: { path: 'overlay/:overlayId', parse },
      EditVideoTimeline: 'timeline/:timelinePartId',
      AddVideoTimeline: { path: 'timeline/add', parse },
      AddVideoTimelineWeb: withSteps('timeline-web', 2),
    },
  },
  Lesson: {
    path: 'capsule/:lessonId',
    screens: {
      [LESSON_STACK_ROUTES.Finish]: 'finish',
      [LESSON_STACK_ROUTES.DiagnosticSummary]: 'diagnosticSummary',
      // Any text counts as yes: the app's own links say "true".
      [LESSON_STACK_ROUTES.Session]: { path: 'session/:sessionId', parse: { forceRegister: Boolean } },
      [LESSON_STACK_ROUTES.BattleStart]: 'battle',
      [LESSON_STACK_ROUTES.Chapter]: {
        path: 'chapters/:chapterIndex',
        parse: { chapterIndex: Number },
        screens: {
          [LESSON_CHAPTER_STACK_ROUTES.Loading]: { path: 'loading', parse: { chapterIndex: Number } },
          [LESSON_CHAPTER_STACK_ROUTES.ChapterStart]: { path: 'start', parse: { chapterIndex: Number } },
          [LESSON_CHAPTER_STACK_ROUTES.EntryQuizz]: questions('entry-quizz'),
          [LESSON_CHAPTER_STACK_ROUTES.EndQuizz]: questions('end-quizz'),
          [LESSON_CHAPTER_STACK_ROUTES.ContentPage]: {
            path: 'content/cards/:contentPageIndex',
            parse: { contentPageIndex: Number },
          },
          [LESSON_CHAPTER_STACK_ROUTES.DiagnosticSummary]: ':quizzName/diagnosticSummary',
        },
      },
    },
  },
  ProductSheetList: 'product-sheet/list',
  ViewProductSheet: { path: 'product-sheet/:productSheetCid', parse: { productSheetCid: String } },
  TestPage: 'test-page',
};

/**
 * Takes away the path alone: nested screens, initial route and parse stay. The side-menu entry
 * already carries the address, so without this the group ranking would lie at
 * 'logged/rankings/rankings/group' instead of 'logged/rankings/group'. It returns a copy, because
 * the other entries still need the screen at its usual path.
 */
const withoutPath = (screen: ScreenPath): ScreenPath =>
  typeof screen === 'object' ? { ...screen, path: '' } : '';

/** One entry of the side menu: it holds every screen of a main stack, its own one at its very address. */
const drawerEntry = (path: string, start: keyof typeof DRAWER_ROUTES): ScreenPath => ({
  path: `logged/${path}`,
  initialRouteName: start,
  screens: { ...mainStackScreens, [start]: withoutPath(mainStackScreens[start]) },
});

/**
 * The key and the second argument of drawerEntry belong together: DRAWER_ROUTES.Home goes with
 * 'Home'. readAddress takes the first entry whose segments all begin the address, and compares
 * whole segments, so 'login' doesn't catch 'login-external'. The paths here have to stay distinct,
 * or the later of two equal ones would never be reached. Where the test page isn't registered,
 * false is spread, which adds nothing, and its address has no entry of its own.
 */
export const screenConfig = {
  screens: {
    Login: 'login',
    LoginExternal: 'login-external',
    Cgus: 'cgus',
    Mfa: 'mfa',
    RecoverIdentifier: 'recover-login',
    UserNotActivated: 'user-not-activated',
    [DRAWER_ROUTES.Home]: drawerEntry('home', 'Home'),
    [DRAWER_ROUTES.Settings]: drawerEntry('settings', 'Settings'),
    [DRAWER_ROUTES.ChatBot]: drawerEntry('chatbot', 'ChatBot'),
    [DRAWER_ROUTES.Rankings]: drawerEntry('rankings', 'Rankings'),
    [DRAWER_ROUTES.BattleList]: drawerEntry('battle-list', 'BattleList'),
    [DRAWER_ROUTES.TeamManagement]: drawerEntry('team-management', 'TeamManagement'),
    [DRAWER_ROUTES.Coaching]: drawerEntry('coaching', 'Coaching'),
    [DRAWER_ROUTES.AuthorList]: drawerEntry('authors', 'AuthorList'),
    [DRAWER_ROUTES.Scanner]: drawerEntry('scanner', 'Scanner'),
    [DRAWER_ROUTES.UserProfile]: drawerEntry('profile', 'UserProfile'),
    [DRAWER_ROUTES.SuggestContent]: drawerEntry('suggest-content', 'SuggestContent'),
    [DRAWER_ROUTES.SessionList]: drawerEntry('sessions', 'SessionList'),
    [DRAWER_ROUTES.TipsEditList]: drawerEntry('edit-tips', 'TipsEditList'),
    [DRAWER_ROUTES.NotificationsList]: drawerEntry('notifications', 'NotificationsList'),
    ...(isTestPageRegistered && { [DRAWER_ROUTES.TestPage]: drawerEntry('test-page', 'TestPage') }),
  },
} as { readonly screens: PathConfigMap<Record<string, object | undefined>> };

/*
 * Joins the slice types of the neighbouring state files into one shape. It holds types alone, so
 * nothing of it is left at run time. Slices refer to one another by id instead of nesting records:
 * a lesson in `lessonsPrivate` has its chapters in `lessonsChapters`, and a suggestion names its
 * lesson by `_lessonId`. The fields are readonly, so a change to a slice means a new state object.
 */
import type {
  AvatarsState,
  BadgeRulesState,
  LessonSessionState,
  LessonsActivityState,
  RevisionState,
  RevisionsState,
  ScoreState,
  ShareState,
  UserActivityState,
} from './activity';
import type {
  AppContextNatifState,
  AppContextState,
  AppEventsState,
  AppParamsState,
  LoadingStatusState,
  NotificationSystemState,
  PortalSystemState,
} from './appContext';
import type {
  AuthorsState,
  CategoriesState,
  ImagesDescriptionsState,
  LessonRecommandationsState,
  LessonsCatalogState,
  LessonsChaptersState,
  LessonsExternalState,
  LessonsPrivateState,
  LessonsSuggestionState,
  SemanticSearchState,
  SkillsState,
  TracksPlaylistState,
  TracksState,
} from './lessons';
import type { FilesState, OfflineFilesState } from './offline';
import type { BattlesState, LessonsActiveState } from './progress';
import type { CommentState, TimelineActionsState } from './social';
import type { CoachingState, DistributedContentsState, ManagerState, MilestonesState } from './team';
import type {
  MemberTipsState,
  ProductSheetsState,
  TipsActiveState,
  TipsMetricsState,
  TipsState,
} from './tips';
import type {
  MemberDesignState,
  ProfilesState,
  UserGroupsState,
  UserNotificationsState,
  UserProfileState,
  WidgetsState,
} from './users';

/** The whole state: one slice a key, each owned by one reducer. */
export interface AppState {
  readonly appEvents: AppEventsState;
  readonly appContextNatif: AppContextNatifState;
  readonly notificationSystem: NotificationSystemState;
  readonly portalSystem: PortalSystemState;
  readonly appParams: AppParamsState;
  readonly files: FilesState;
  /**
   * Holds the download queues and the stored files; `files` has only the cache limit and the
   * directories of unpacked courses.
   */
  readonly offlineFiles: OfflineFilesState;
  readonly profiles: ProfilesState;
  readonly appContext: AppContextState;
  readonly avatars: AvatarsState;
  readonly categories: CategoriesState;
  readonly skills: SkillsState;
  /**
   * Confirmed progress and changes still to be confirmed lie in separate maps here, so whoever
   * wants the learner's latest state has to look at both.
   */
  readonly lessonsActive: LessonsActiveState;
  readonly lessonRecommandations: LessonRecommandationsState;
  readonly share: ShareState;
  readonly widgets: WidgetsState;
  readonly userProfile: UserProfileState;
  readonly lessonSession: LessonSessionState;
  readonly lessonsPrivate: LessonsPrivateState;
  readonly lessonsCatalog: LessonsCatalogState;
  readonly lessonsExternal: LessonsExternalState;
  readonly lessonsActivity: LessonsActivityState;
  readonly distributedContents: DistributedContentsState;
  readonly manager: ManagerState;
  readonly userGroups: UserGroupsState;
  readonly coaching: CoachingState;
  readonly milestones: MilestonesState;
  readonly memberTips: MemberTipsState;
  readonly tips: TipsState;
  readonly tipsActive: TipsActiveState;
  readonly tipsMetrics: TipsMetricsState;
  readonly productSheets: ProductSheetsState;
  readonly imagesDescriptions: ImagesDescriptionsState;
  readonly battles: BattlesState;
  /**
   * The session being played, with its questions as they were at the start; `revisions` holds
   * sessions in the form in which they are sent.
   */
  readonly revision: RevisionState;
  readonly revisions: RevisionsState;
  readonly userNotifications: UserNotificationsState;
  readonly memberDesign: MemberDesignState;
  readonly badgeRules: BadgeRulesState;
  readonly userActivity: UserActivityState;
  readonly lessonsChapters: LessonsChaptersState;
  readonly comment: CommentState;
  readonly score: ScoreState;
  readonly tracks: TracksState;
  /**
   * The same kind of records as `tracks`, with a cursor of its own: one list can be read afresh
   * without moving the other.
   */
  readonly tracksPlaylist: TracksPlaylistState;
  readonly authors: AuthorsState;
  /**
   * Knows about lessons alone. `lessonsCatalog` and `lessonsPrivate` carry a plain `loading` flag,
   * which by itself can't tell a failure from a request that was never made.
   */
  readonly loadingStatus: LoadingStatusState;
  readonly lessonsSuggestion: LessonsSuggestionState;
  readonly timelineActions: TimelineActionsState;
  /**
   * Results stay apart from the catalogue slices; its `texts` tell which search they belong to, so
   * those of an earlier text can be recognised.
   */
  readonly semanticSearch: SemanticSearchState;
}

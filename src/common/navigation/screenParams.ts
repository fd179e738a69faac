import type { Id, Ms } from '@/core/model/records/common';
import type { TipType } from '@/core/model/records/tips';
import type { LessonParams } from './lesson/lessonParams';
import type { DrawerRoute, RouteName } from './routes';

interface OfProfile {
  readonly profileId?: Id;
}
interface OfLearner {
  readonly groupId: Id;
  readonly managedUserId: Id;
}
interface OfDiscussions {
  readonly type?: string;
  readonly contentId?: Id;
  readonly subContentId?: Id;
}
interface OfMoment {
  readonly markerPosition?: Ms;
}
/** A screen with others inside it, one of which is opened. */
interface OfStack {
  readonly screen?: RouteName;
  readonly params?: object;
  readonly pop?: boolean;
}

/** What a screen is opened with, by its route. Those that take nothing are missing; an address may leave out anything. */
export interface ScreenParams extends Readonly<Record<DrawerRoute, OfStack>> {
  readonly CoachingContent: {
    readonly userGroupId?: Id;
    readonly targetUserId?: Id;
    readonly activeTab?: string;
    readonly side?: string;
  };
  readonly DiscussionCommentsList: OfDiscussions & { readonly discussionId?: Id };
  readonly DiscussionList: OfDiscussions;
  readonly Home: OfStack;
  readonly Lesson: LessonParams & OfStack;
  readonly LessonChapter: OfStack & { readonly chapterIndex?: number };
  readonly LessonContentPage: { readonly contentPageIndex?: number };
  readonly LessonEndQuizz: { readonly questionIndex?: number };
  readonly LessonEntryQuizz: { readonly questionIndex?: number };
  readonly LessonFinish: { readonly lessonId?: Id; readonly [addressPart: string]: string | undefined };
  /** What the list is narrowed to. Several types stand behind each other, with commas. */
  readonly LessonList: {
    readonly social?: string;
    readonly types?: string;
    readonly categoryId?: Id;
    readonly subCategoryId?: Id;
  };
  readonly LessonSearch: { readonly search?: string };
  readonly LessonSession: { readonly sessionId?: Id; readonly forceRegister?: boolean };
  readonly LessonSessionCreation: { readonly lessonId?: Id };
  readonly LessonStart: { readonly lessonId?: Id };
  readonly SessionList: OfStack;
  readonly TipsEdit: OfStack & { readonly tipsCid?: string; readonly tipsType?: TipType };
  readonly TrackPage: { readonly trackId?: Id };
  readonly UserProfile: OfProfile & { readonly initialTab?: 'progress' | 'content' };
  readonly UserProfileBadges: OfProfile;
  readonly UserProfileCategoriesProgression: OfProfile;
  readonly UserProfileCertificates: OfProfile;
  readonly UserProfileLessons: OfProfile;
  readonly UserProfileSkills: OfProfile;
  readonly UserProfileTips: OfProfile;
  readonly ViewProductSheet: { readonly productSheetCid?: string };
  readonly ViewTipPage: {
    readonly tipsIdOrCid?: string;
    /** Shows an author the own tip, and keeps nothing of it. */
    readonly isPreview?: boolean;
  };
  readonly ViewTipsCategory: { readonly categoryId?: Id };

  readonly TeamManagementDistributedLessonStats: { readonly groupId: Id; readonly lessonId: Id };
  readonly TeamManagementHome: {
    readonly groupId?: Id;
    readonly toBeDeactivatedUserIds?: Id | readonly Id[];
  };
  readonly TeamManagementLessonList: OfLearner & { readonly trackId: Id };
  readonly TeamManagementLessonRanking: OfLearner & { readonly lessonId: Id };
  readonly TeamManagementRegistrations: { readonly groupId?: Id };
  readonly TeamManagementTrackList: { readonly groupId: Id; readonly trackId: Id };
  readonly TeamManagementUserLessonStats: OfLearner & { readonly lessonId: Id };
  readonly TeamManagementUserStats: OfLearner;

  readonly AddVideoTimeline: OfMoment;
  readonly EditVideoInsert: OfMoment & { readonly insertId?: string };
  readonly EditVideoOverlay: OfMoment & { readonly overlayId?: string };
  readonly EditVideoTimeline: OfMoment & { readonly timelinePartId?: string };
}

/** What a route takes: nothing, where the table doesn't name it. */
export type ParamsOf<Route extends RouteName> = Route extends keyof ScreenParams
  ? ScreenParams[Route]
  : Readonly<Record<string, never>>;

/** What a navigator gives to a screen. */
export interface ScreenProps<Route extends keyof ScreenParams> {
  readonly route: { readonly params?: ScreenParams[Route] };
}

/** The same where a screen can't be without them. */
export interface GivenScreenProps<Route extends keyof ScreenParams> {
  readonly route: { readonly params: ScreenParams[Route] };
}

/*
 * Gives types to a lesson, its chapters, pages and questions while their fields may still be
 * missing; nothing here runs. Draft makes the fields of a model record optional at every depth,
 * and the interfaces then take out those that need another shape and declare them anew. A lesson
 * holds chapters, a chapter holds further pages, and a page holds quizzes with their questions.
 * The fields are readonly, so a change means building new objects along the path to the changed
 * value.
 */
import type { Id, Iso } from '@/core/model/records/common';
import type { ContentPage, Lesson } from '@/core/model/records/lessons';
import type { Choice, Gap, Quizz, QuizzQuestion } from '@/core/model/records/questions';
import type { AuthoredAudio, AuthoredScorm, AuthoredVideo, Translations } from './mediaRecords';

// The records of a lesson while somebody writes it. Whatever the service has stored fits them.

/** Any field may still be missing, at any depth. */
type Draft<Value> = Value extends string | number | boolean | null | undefined
  ? Value
  : Value extends readonly (infer Item)[]
    ? readonly Draft<Item>[]
    : Value extends object
      ? { readonly [Key in keyof Value]?: Draft<Value[Key]> }
      : Value;

/**
 * Takes the element type out of a list type and gives never for what is not a list. Optional
 * fields go through NonNullable before they get here, because Draft leaves undefined in their
 * type.
 */
type Item<List> = List extends readonly (infer One)[] ? One : never;

/** A text as the editor's text field structures it: kept and handed back, never read. */
type DraftRawContent = Readonly<Record<string, unknown>> | readonly unknown[];

export interface AuthoredImage {
  readonly type?: string;
  readonly url?: string;
  readonly ratio?: number;
  readonly integration?: string;
  readonly _mediaId?: Id;
  readonly filename?: string;
  readonly mimetype?: string;
  readonly size?: number;
}
export type AuthoredImages = readonly AuthoredImage[];

// Questions

export interface AuthoredChoice extends Omit<Draft<Choice>, 'icons'> {
  /**
   * The inherited icons are omitted first, since an interface may not redeclare a field with a
   * type that does not fit the inherited one.
   */
  readonly icons?: AuthoredImages;
}

export type AuthoredAcceptedAnswer = Item<NonNullable<AuthoredFreeText['acceptedAnswers']>>;
export interface AuthoredFreeText extends Draft<NonNullable<QuizzQuestion['freeText']>> {
  readonly nbAnswersRequired?: number;
}
export type AuthoredFreeNumber = Draft<NonNullable<QuizzQuestion['freeNumber']>>;

/**
 * Choices and free text are swapped for their authored forms, so a gap takes the same ones as a
 * question does.
 */
export interface AuthoredGap extends Omit<Draft<Gap>, 'choices' | 'freeText'> {
  readonly choices?: readonly AuthoredChoice[];
  readonly freeText?: AuthoredFreeText;
}
export interface AuthoredGapFill {
  readonly text?: string;
  readonly tolerateErrors?: boolean;
  readonly gaps?: readonly AuthoredGap[];
}

export type AuthoredSwipeCardChoice = Pick<AuthoredChoice, '_id' | 'value' | 'label'>;
export interface AuthoredSwipeCard {
  readonly _id?: Id;
  readonly name?: string;
  readonly icons?: AuthoredImages;
  readonly contentType?: string;
  readonly choice?: number;
}
export interface AuthoredSwipeCards {
  readonly choices?: readonly AuthoredSwipeCardChoice[];
  readonly cards?: readonly AuthoredSwipeCard[];
}

export type AuthoredZone = Item<NonNullable<Draft<QuizzQuestion>['zones']>>;
export type AuthoredLabel = Item<NonNullable<Draft<QuizzQuestion>['labels']>>;

/**
 * The seven omitted fields are declared anew below; the others come from the model, each optional.
 * A field added to the model's question therefore turns up here by itself.
 */
export interface AuthoredQuestion
  extends Omit<
    Draft<QuizzQuestion>,
    'type' | 'contentType' | 'icons' | 'choices' | 'freeText' | 'gapFill' | 'swipeCards'
  > {
  /**
   * Code that handles the model's types alone does not cover 'no-question'.
   */
  readonly type?: QuizzQuestion['type'] | 'no-question';
  readonly contentType?: string;
  readonly icons?: AuthoredImages;
  readonly choices?: readonly AuthoredChoice[];
  readonly freeText?: AuthoredFreeText;
  readonly gapFill?: AuthoredGapFill;
  readonly swipeCards?: AuthoredSwipeCards;
  readonly titleDraftRawContent?: DraftRawContent;
  readonly titleAlignement?: string;
  readonly explanationDraftRawContent?: DraftRawContent;
  readonly explanationIsCompulsory?: boolean;
}

export type AuthoredDiagnostic = NonNullable<Draft<Quizz>['diagnostic']>;
export type AuthoredTheme = Item<NonNullable<AuthoredDiagnostic['themes']>>;
export type AuthoredAxis = Item<NonNullable<AuthoredDiagnostic['axes']>>;

/**
 * Replacing the questions carries the authored shape down; a plain draft of the quiz would hold
 * drafts of the model's questions instead.
 */
export interface AuthoredQuizz extends Omit<Draft<Quizz>, 'questions'> {
  readonly questions?: readonly AuthoredQuestion[];
  readonly shouldReviewEach?: boolean;
  readonly shouldReviewLast?: boolean;
}

// Pages

export interface AuthoredCardSide {
  readonly text?: string;
  readonly images?: AuthoredImages;
  readonly contentDraftRawContent?: DraftRawContent;
  readonly contentDraftRawContent_i18n?: Translations;
}
export interface AuthoredFlashCard {
  readonly _id?: Id;
  readonly frontContent?: AuthoredCardSide;
  readonly backContent?: AuthoredCardSide;
}
export interface AuthoredSlide {
  readonly _id?: Id;
  readonly value?: string;
  readonly icons?: AuthoredImages;
}

/**
 * The compiler does not tie the content fields to `type`: a page may carry video and flash cards
 * at once, or name a kind whose content is still absent. Check both before reading.
 */
export interface AuthoredPage
  extends Omit<
    Draft<ContentPage>,
    'type' | 'icons' | 'flashCards' | 'slideshow' | 'video' | 'audio' | 'scormContent'
  > {
  /** Null until a kind of page is chosen. */
  readonly type?: string | null;
  readonly icons?: AuthoredImages;
  /** Where the content comes from. */
  readonly source?: string;
  readonly contentDraftRawContent?: DraftRawContent | null;
  readonly hasContent?: boolean;
  readonly flashCards?: readonly AuthoredFlashCard[];
  readonly slideshow?: readonly AuthoredSlide[];
  readonly video?: readonly AuthoredVideo[];
  readonly audio?: readonly AuthoredAudio[];
  readonly scormContent?: AuthoredScorm;
  readonly scormContent_i18n?: Translations<AuthoredScorm>;
  readonly h5pData_i18n?: Translations;
  readonly externalContentConfig?: object;
  readonly iconsPreview?: AuthoredImages;
  readonly entryQuizz?: AuthoredQuizz;
  readonly quizz?: AuthoredQuizz;
}

/** A chapter is its own first page; `contentPages` are the pages after it. */
export interface AuthoredChapter extends AuthoredPage {
  readonly templateNotionId?: Id | null;
  readonly mainTitle?: string;
  readonly description?: string;
  readonly points?: number;
  readonly validationThreshold?: number;
  readonly overrideDuration?: number;
  readonly backgroundSound?: { readonly value?: string };
  /**
   * In a report line, contentPageIndex 0 means the chapter, so the first entry of this list has
   * index 1 there and is spoken of as page 2.
   */
  readonly contentPages?: readonly AuthoredPage[];
}

/**
 * The subtrack and the rank may be null as well as absent, so test for both.
 */
export interface TrackOrganization {
  readonly _trackId?: Id;
  readonly _subTrackId?: Id | null;
  readonly rank?: number | null;
}

/**
 * The identifier comes from the model and is optional here. updateLessonUrl relies on that: it
 * creates a lesson without one and updates a lesson with one. Code that needs a stored lesson
 * intersects this type with a required `_id`.
 */
export interface AuthoredLesson
  extends Omit<Draft<Lesson>, 'status' | 'images' | 'authors' | 'chapters' | '_trackOrganization'> {
  /**
   * A plain string, so the compiler does not catch a misspelt value in a comparison.
   */
  readonly status?: string;
  /** Who helps the creator to write it. */
  readonly authors?: readonly Id[];
  readonly images?: AuthoredImages;
  readonly chapters?: readonly AuthoredChapter[];
  readonly _trackOrganization?: readonly TrackOrganization[];
  readonly _externalId?: string | null;
  readonly _creatorGroupId?: Id;
  readonly _accessingUserGroupIds?: readonly Id[];
  readonly category?: Id | null;
  readonly level?: string | number;
  readonly visibility?: string;
  readonly creationDate?: Iso;
  readonly requireOwnerValidation?: boolean;
  readonly editionMode?: string;
  /** It can be read and not changed. */
  readonly locked?: boolean;
  readonly bookmarked?: boolean;
  readonly department?: string;
  /** Where its contents come from. */
  readonly source?: readonly string[];
  readonly mediaTags?: readonly string[];
  readonly sharedAccess?: unknown;
  readonly url?: string;
  readonly lmsBaseUrl?: string;
  readonly _externalCourseId?: string;
  readonly _externalSessionLmsId?: string;
  readonly _externalSessionTmsId?: string;
  readonly _externalActionTmsId?: string;
  readonly _externalActionScoId?: string;
  readonly centralReference?: string;
}

/*
 * Describes lessons, chapters, pages, questions and media as they are while being edited, derived
 * from the finished records so that the two stay in step. Unfinished makes a record optional at
 * every depth, and With then swaps in or adds the fields that the editor treats differently. The
 * larger types are built from the smaller ones: pages go into chapters, and questions into
 * quizzes. These are types alone and leave nothing behind at run time.
 */
import type { Id, Images } from '@/model/records/common';
import type { CardSide, Chapter, ContentPage, Lesson } from '@/model/records/lessons';
import type { Choice, Gap, Quizz, QuizzQuestion } from '@/model/records/questions';

// The pieces of a lesson while somebody writes them: every field may still be missing, and there are fields that
// learners never see. Finished pieces are pieces too.

type Unfinished<Piece> = Piece extends readonly (infer Item)[]
  ? readonly Unfinished<Item>[]
  : Piece extends object
    ? { readonly [Field in keyof Piece]?: Unfinished<Piece[Field]> }
    : Piece;

/**
 * The fields named in Fields are removed before they are added again, so they replace the record's
 * own. A plain intersection would demand both types at once: questions would have to satisfy the
 * derived question type as well as EditedQuestion.
 */
type With<Piece, Fields> = Omit<Unfinished<Piece>, keyof Fields> & Fields;

/** The rich-text editor's own form of a text. */
type RawText = unknown;

/**
 * One entry for each language. The value is unknown unless a type is given, so readers of the
 * untyped lists must narrow it first.
 */
type Translations<Value = unknown> = readonly { readonly lang: string; readonly value: Value }[];

/**
 * Shared by video and audio metadata, so that both carry subtitles under the same field names.
 */
interface Subtitles {
  readonly subtitles?: string;
  readonly subtitleEnabled?: boolean;
  readonly subtitleGenerationStatus?: string;
}

export interface VideoMetaData extends Subtitles {
  readonly duration?: number;
  readonly subType?: 'audio-description';
  /**
   * The object as a whole is optional, but once it is there it must hold videoUrl and isPlayerUrl.
   */
  readonly vimeoMetaData?: {
    readonly videoUrl: string;
    readonly channelId?: string;
    readonly isPlayerUrl: boolean;
  };
}

export interface EditedVideo {
  readonly type?: string;
  readonly value?: string;
  /**
   * May be null as well as absent, so test for both before using it.
   */
  readonly coverImageUrl?: string | null;
  readonly _mediaId?: Id;
  readonly videoMetaData?: VideoMetaData;
}

export interface EditedAudio {
  readonly value?: string;
  readonly duration?: number;
  readonly _mediaId?: Id;
  readonly coverImages?: Images;
  readonly audioMetaData?: Subtitles;
}

/**
 * The finished side of a card plus the editor's raw text, once for the main language and once as a
 * list by language.
 */
export type EditedCardSide = With<
  CardSide,
  { readonly contentDraftRawContent?: RawText; readonly contentDraftRawContent_i18n?: Translations }
>;

export interface EditedFlashCard {
  readonly frontContent?: EditedCardSide;
  readonly backContent?: EditedCardSide;
}

/**
 * A slide may still lack its _id, so that field cannot be relied on as a key.
 */
export interface EditedSlide {
  readonly _id?: Id;
  readonly value?: string;
  readonly icons?: Images;
}

export interface EditedScorm {
  readonly type?: string;
  readonly file?: object;
  readonly indexName?: string;
  readonly url?: string;
  readonly launchUrl?: string;
  readonly scormMaxScore?: number;
  readonly validationThreshold?: number;
  readonly closeButtonPosition?: string;
  readonly showControls?: boolean;
  readonly useragents?: Readonly<Record<string, string>>;
  readonly devicePermissionsToAsk?: readonly string[];
}

/**
 * What editing adds to a page or types differently. Kept apart from EditedPage so that the fields
 * can replace those of ContentPage through With.
 */
interface PageFields {
  /**
   * null is allowed beside a missing type, so a check against undefined alone is not enough.
   */
  readonly type?: string | null;
  readonly contentDraftRawContent?: RawText;
  readonly video?: readonly EditedVideo[];
  readonly audio?: readonly EditedAudio[];
  readonly flashCards?: readonly EditedFlashCard[];
  readonly slideshow?: readonly EditedSlide[];
  readonly scormContent?: EditedScorm;
  /**
   * Holds a whole package description for each language, not just translated texts.
   */
  readonly scormContent_i18n?: Translations<EditedScorm>;
  readonly webContentMetadata?: object;
  readonly h5pData?: object;
  readonly h5pData_i18n?: Translations;
  readonly model3dConfig?: object;
  readonly externalContentConfig?: object;
  readonly externalContent?: object;
}

/**
 * Also part of EditedChapter below, so a field added to PageFields turns up on chapters too.
 */
export type EditedPage = With<ContentPage, PageFields>;

export type EditedChoice = Unfinished<Choice>;
export type EditedGap = Unfinished<Gap>;
/**
 * The record's field may be empty, and NonNullable removes that case so the type stands for the
 * cards themselves.
 */
export type EditedSwipeCards = Unfinished<NonNullable<QuizzQuestion['swipeCards']>>;
/**
 * Indexing with number takes the type of a single card out of the list, which keeps it tied to the
 * record.
 */
export type EditedCard = NonNullable<EditedSwipeCards['cards']>[number];

/**
 * type and contentType are widened to plain strings here, so the compiler does not check their
 * values.
 */
export type EditedQuestion = With<
  QuizzQuestion,
  {
    readonly type?: string;
    readonly contentType?: string;
    readonly titleDraftRawContent?: RawText;
    readonly titleAlignement?: string;
    readonly explanationDraftRawContent?: RawText;
    readonly explanationIsCompulsory?: boolean;
  }
>;

export type EditedQuizz = With<
  Quizz,
  {
    readonly type?: string;
    /**
     * Replaces the derived list, so that questions within a quiz keep their draft fields.
     */
    readonly questions?: readonly EditedQuestion[];
    readonly shouldReviewEach?: boolean;
    readonly shouldReviewLast?: boolean;
  }
>;
/**
 * Derived from EditedQuizz, not from the record, so it is already optional in depth.
 */
export type EditedDiagnostic = NonNullable<EditedQuizz['diagnostic']>;

/**
 * A chapter can hold content of its own as a page does. The page's keys are taken out of Chapter
 * first and come back through EditedPage; left in, each would be an intersection of its finished
 * and its edited form.
 */
export type EditedChapter = With<
  Omit<Chapter, keyof ContentPage>,
  {
    readonly contentPages?: readonly EditedPage[];
    readonly quizz?: EditedQuizz;
    readonly entryQuizz?: EditedQuizz;
    /**
     * null is a value of its own here, distinct from a field that is absent.
     */
    readonly templateNotionId?: Id | null;
  }
> &
  EditedPage;

/** The settings of a lesson that its learners' app has no use for. */
export interface AuthoringSettings {
  readonly visibility?: string;
  readonly source?: unknown;
  readonly level?: string | number;
  readonly category?: Id | null;
  readonly sharedAccess?: unknown;
  readonly _creatorGroupId?: Id;
  readonly _accessingUserGroupIds?: readonly Id[];
  readonly url?: string;
  readonly lmsBaseUrl?: string;
  readonly _externalId?: string;
  readonly _externalCourseId?: string;
  readonly _externalSessionLmsId?: string;
  readonly _externalSessionTmsId?: string;
  readonly _externalActionTmsId?: string;
  readonly _externalActionScoId?: string;
  readonly centralReference?: string;
  readonly mediaTags?: readonly string[];
}

/**
 * Leaves out the lesson's identity and its chapters. Keys found in both types take the authoring
 * form, and the remaining ones keep Lesson's own rules on what is required, as Unfinished is not
 * applied.
 */
export type LessonSettings = Omit<Lesson, '_id' | 'chapters' | keyof AuthoringSettings> & AuthoringSettings;

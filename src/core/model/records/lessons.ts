/*
 * Describes a lesson and what it is made of: a lesson holds chapters, a chapter holds pages and up
 * to two quizzes, and a page holds the content of its kind. These are types only, so nothing
 * checks a record against them at run time. Nearly everything but the ids is optional, and readers
 * must cope with a missing field. Units differ from field to field, durations above all.
 */
import type { Id, Images, Iso, Ms, Txt } from './common';
import type { Person } from './people';
import type { Quizz } from './questions';

/**
 * Serves both visibility and activation, which are set apart from each other: a lesson can be
 * listed and still not be startable.
 */
interface Condition {
  readonly startDate?: Iso;
  readonly completion?: {
    readonly capsules?: readonly {
      readonly _id: Id;
    }[];
  };
}

/**
 * One vocabulary for seeing and for starting; the mode stands beside its condition and is not tied
 * to it by the types, so a mode of "date" may come without a `startDate`.
 */
type AccessMode = 'always' | 'code' | 'lms' | 'live' | 'completion' | 'success' | 'date';

export interface Lesson {
  readonly _id: Id;
  readonly title?: Txt;
  readonly summary?: Txt;
  /**
   * The sole value known here is "online"; absence is the other state.
   */
  readonly status?: 'online';
  readonly version?: number;
  readonly lastUpdate?: Iso;
  readonly lang?: string;
  readonly langs?: readonly string[];
  readonly type?:
    | 'digital'
    | 'digital-mobile'
    | 'digital-tavolen'
    | 'digital-microlearning'
    | 'virtual-classroom'
    | 'onsite'
    | 'live';
  readonly images?: Images;
  readonly authors?: readonly Person[];
  readonly _creatorId?: Id;
  readonly _ownerId?: Id;
  readonly categories?: readonly Id[];
  /** seconds */
  readonly duration?: number;
  readonly nbNotions?: number;
  readonly nbQuestions?: number;
  readonly chapters?: readonly Chapter[];
  readonly visibilityMode?: AccessMode;
  /** is it listed? */
  readonly visibilityCondition?: Condition;
  readonly activationMode?: AccessMode;
  /** may it be started? */
  readonly activationCondition?: Condition;
  readonly registrationMode?: 'none' | 'session';
  readonly sessionCreationSettings?: {
    readonly mode?: 'global-config' | 'user-group-restricted' | 'none';
    readonly restrictedUserGroupIds?: readonly Id[];
  };
  readonly disableLiveCreationInApp?: boolean;
  readonly onlyAvailableInTracks?: boolean;
  readonly _accessingTrackIds?: readonly Id[];
  readonly _accessingCatalogTrackIds?: readonly Id[];
  /**
   * The rank here is the lesson's place within one track, while the `rank` further down belongs to
   * the lesson itself.
   */
  readonly _trackOrganization?: readonly {
    readonly _trackId?: Id;
    readonly _subTrackId?: Id;
    readonly rank?: number;
  }[];
  readonly rank?: number;
  /** days */
  readonly campaignConfig?: {
    readonly accessingCampaigns?: readonly {
      readonly _campaignId?: Id;
      readonly startsIn?: number;
    }[];
  };
  /** capitals and digits */
  readonly barcodes?: readonly {
    readonly barCodeType?: 'barcode' | 'qr';
    readonly value: string;
  }[];
  /**
   * The two dates are independent: one may be set without the other.
   */
  readonly scheduledActions?: {
    readonly publish?: {
      readonly at?: Iso;
    };
    readonly unpublish?: {
      readonly at?: Iso;
    };
  };
  readonly featuredDate?: Iso;
  /** Per cent translated, by language. */
  readonly translations?: readonly { readonly completion?: number }[];
  readonly playMode?: 'standard' | 'battle' | 'adaptive';
  readonly maxRetry?: number;
  /**
   * Here `duration` is in milliseconds, whereas the lesson's own `duration` is in seconds: ten
   * minutes are 600000 here and 600 there.
   */
  readonly timeManagement?: {
    readonly hasMinimumTimeToFinish?: boolean;
    readonly duration?: Ms;
  };
  readonly useExternalResults?: boolean;
  readonly forumDisable?: boolean;
  readonly points?: number;
  readonly bonusPoints?: number;
  /**
   * Not the same words as the ranking modes of a UserGroup: the two lists share just "none".
   */
  readonly rankingMode?:
    | 'lessonCombinedScore'
    | 'lessonFirstScore'
    | 'lessonLastScore'
    | 'lessonBestScore'
    | 'none';
  /** threshold 0 to 1 */
  readonly validationParams?: {
    /**
     * The types don't tie the rule to its fields: a threshold rule may arrive without `threshold`,
     * and the rule on selected notions without `_chapterIds`.
     */
    readonly type?:
      | 'notions-success-with-threshold'
      | 'score-success-with-threshold'
      | 'selected-notions-success';
    readonly threshold?: number;
    readonly _chapterIds?: readonly Id[];
  };
  /** Older form of the threshold. */
  readonly validationThreshold?: number;
  /**
   * The same four numbers as LessonActivity, which carries them apart from the lesson under the
   * lesson's id.
   */
  readonly metrics?: {
    readonly score?: number;
    readonly ratings?: number;
    readonly view?: number;
    readonly share?: number;
  };
  /**
   * Stands beside `metrics.score`; nothing in the types keeps the two equal.
   */
  readonly score?: number;
  /**
   * Ids alone: the related lessons have to be found elsewhere.
   */
  readonly relatedContent?: {
    readonly lessons?: readonly {
      readonly _id: Id;
    }[];
  };
}

/** _id = the lesson's */
export interface LessonActivity {
  readonly _id: Id;
  readonly score?: number;
  readonly ratings?: number;
  readonly view?: number;
  readonly share?: number;
}

/** A chapter is its own first page; `contentPages` are the pages after it. Without `type` it has quizzes only. */
export type Chapter = Partial<ContentPage> & {
  /**
   * Stated again because Partial made it optional: a chapter may lack the rest of a page, but not
   * its id.
   */
  readonly _id: Id;
  readonly mainTitle?: Txt;
  readonly description?: Txt;
  readonly iconsPreview?: Images;
  readonly hasContent?: boolean;
  readonly points?: number;
  /**
   * The lesson has a threshold of its own; this one belongs to the chapter.
   */
  readonly validationThreshold?: number;
  readonly overrideDuration?: number;
  readonly backgroundSound?: {
    readonly value: string;
  };
  /**
   * The names of this field and of `quizz` are the values of QUIZZ_NAMES, so renaming one means
   * changing both places.
   */
  readonly entryQuizz?: Quizz;
  /**
   * Leaves out the first page, which is the chapter itself: a chapter with content and two entries
   * here has three pages.
   */
  readonly contentPages?: readonly ContentPage[];
  readonly quizz?: Quizz;
};

/**
 * ContentPage widens this with `string & {}`, which accepts any string while editors still suggest
 * these names. A choice by type therefore needs a default branch.
 */
export type PageType =
  | 'standard'
  | 'video'
  | 'flashCards'
  | 'infographie'
  | 'web-content'
  | 'slideshow'
  | 'scorm-offline'
  | 'scratch-card'
  | 'external-wbt'
  | 'document'
  | 'podcast'
  | 'todo-list'
  | 'model3d'
  | 'h5p'
  | 'external'
  | 'edflex';

interface PointInSpace {
  readonly x: number;
  readonly y: number;
  readonly z: number;
}

/**
 * One flat shape for all kinds of page: the compiler does not link `type` to the matching content,
 * so a "video" page without `video` is valid and must be handled.
 */
export interface ContentPage {
  readonly _id: Id;
  /** A page type of a newer service is possible: it shows a notice, not an error. */
  readonly type: PageType | (string & {});
  readonly name?: Txt;
  /** markdown */
  readonly content?: Txt;
  readonly icons?: Images;
  readonly iconsDisabled?: boolean;
  readonly iconCredits?: string;
  readonly video?: readonly {
    /** "generic" is a file: phones keep a copy of it. */
    readonly type?: 'youtube' | 'vimeo' | 'generic';
    /**
     * Required, though its meaning depends on `type`, which may itself be absent.
     */
    readonly value: string;
    readonly videoMetaData?: {
      /** s */
      readonly duration?: number;
      readonly subType?: 'audio-description';
      /** WebVTT */
      readonly subtitles?: string;
      readonly subtitleEnabled?: boolean;
    };
  }[];
  /** the first one counts */
  readonly audio?: readonly {
    readonly type?: 'generic';
    readonly value: string;
    readonly duration?: number;
    readonly audioMetaData?: {
      readonly subtitles?: string;
    };
  }[];
  /** also scratch cards */
  readonly flashCards?: readonly {
    /**
     * Either side may be missing, and a side that is there may still be empty.
     */
    readonly frontContent?: CardSide;
    readonly backContent?: CardSide;
  }[];
  readonly slideshow?: readonly {
    readonly value: Txt;
    readonly icons?: Images;
  }[];
  readonly todoList?: {
    /**
     * Tasks are known by `guid`, a plain string, and not by an Id like pages and chapters.
     */
    readonly tasks?: readonly {
      readonly guid: string;
      readonly label?: Txt;
      readonly optional?: boolean;
    }[];
  };
  readonly webContentUrl?: string;
  readonly webContentMetadata?: {
    readonly source?: string;
    readonly contentType?: string;
    readonly hasExternalTrackingData?: boolean;
    readonly xframeOptionsAllowed?: boolean;
    readonly forceExternalBrowser?: boolean;
    readonly isSecure?: boolean;
  };
  /**
   * Two addresses are possible: the required `url` and the one inside `file`.
   */
  readonly scormContent?: {
    readonly url: string;
    readonly file?: {
      readonly url: string;
    };
    readonly indexName?: string;
    readonly launchUrl?: string;
    readonly useragents?: Readonly<Record<string, string>>;
    readonly scormMaxScore?: number;
    /**
     * Belongs to the package, apart from the thresholds of the chapter and the lesson.
     */
    readonly validationThreshold?: number;
  };
  readonly documentContent?: {
    readonly type?: string;
    readonly file?: {
      readonly url: string;
    };
  };
  readonly h5pData?: {
    readonly contentId?: string;
    readonly contentPlayerUrl?: string;
    readonly contentType?: string;
  };
  readonly model3dConfig?: {
    readonly labels?: readonly {
      readonly text?: string;
      /**
       * A place on the model, while `normal` is a direction; they share a type, so swapping them
       * would compile.
       */
      readonly position?: PointInSpace;
      readonly normal?: PointInSpace;
    }[];
    readonly labelsSize?: number;
    readonly labelsPastilleColor?: string;
    readonly labelsTextColor?: string;
    readonly lightColor?: string;
    readonly backgroundColor?: string;
  };
  /**
   * Within `edflexInfos` the `url` is the one field sure to be there.
   */
  readonly externalContent?: {
    readonly type?: 'edflex';
    readonly edflexInfos?: {
      readonly id?: string;
      readonly title?: string;
      readonly url: string;
    };
  };
  readonly mustViewMediaContentFirstTime?: boolean;
}

/**
 * Text, pictures, both or neither: the types promise nothing about a side.
 */
interface CardSide {
  readonly text?: Txt;
  readonly images?: Images;
}

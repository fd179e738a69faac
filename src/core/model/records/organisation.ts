/*
 * Describes an organisation and what it sets up for its users: configuration, look, groups,
 * profile fields, skills, avatars and badges. MemberConfig is the root and holds the Design;
 * groups, skills and badges are records of their own, linked by id. Tip settings and field
 * descriptions are shared shapes that recur in several places. As these are types only, a setting
 * that is absent or of an unexpected value shows up at run time and not before.
 */
import type { I18n, Id, Images, Iso, Ms, Txt } from './common';
import type { TipType } from './tips';

/**
 * Two ids with different roles: `_id` is the configuration's and `_memberId` the organisation's.
 * Mixing them up compiles, as both are strings.
 */
export interface MemberConfig {
  readonly _id: Id;
  /** configuration, organisation */
  readonly _memberId: Id;
  readonly companyName?: string;
  readonly email?: string;
  readonly ownerAccountStatus?: 'client' | 'demo';
  readonly securityLevel?: 'NONE' | 'SECURE' | 'ENTERPRISE';
  readonly securityConfig?: {
    readonly application?: {
      readonly disableSnapshots?: boolean;
      readonly disableVersionInformations?: boolean;
    };
  };
  readonly support?: {
    readonly email?: string;
    readonly hasSupportEmail?: boolean;
  };
  /**
   * The platforms have the same shape, and each may be missing, as may its version or its address.
   */
  readonly nativeAppsInfos?: {
    readonly ios?: {
      readonly version?: string;
      readonly storeUrl?: string;
    };
    readonly android?: {
      readonly version?: string;
      readonly storeUrl?: string;
    };
    readonly web?: {
      readonly version?: string;
      readonly storeUrl?: string;
    };
  };
  /** at most the cguVersion of public/cgu */
  readonly tosVersion?: number;
  readonly tosContent?: string;
  readonly passwordPolicy?: {
    readonly minPasswordLength?: number;
    readonly minVariationNumber?: number;
  };
  /**
   * Like FieldDefinition but not the same: the name is in `name`, the choices are in `values`, and
   * `type` may be absent. One can't stand in for the other without conversion.
   */
  readonly compulsoryFieldsInfos?: readonly {
    readonly name: string;
    readonly label?: Txt;
    readonly description?: Txt;
    readonly type?: FieldType;
    /** key absent: still to be asked */
    readonly userInput?: unknown;
    /**
     * Name other fields through `targetFieldName`, so renaming a field means changing the
     * conditions that point at it.
     */
    readonly displayConditions?: readonly DisplayCondition[];
    readonly values?: readonly FieldValue[];
  }[];
  readonly userGroupSelectionRequired?: boolean;
  readonly userGroupConfig?: {
    readonly fieldsDefinitions?: readonly {
      readonly name: string;
      readonly label?: Txt;
      readonly description?: Txt;
    }[];
  };
  readonly analyticsConfig?: {
    readonly disabled?: boolean;
  };
  readonly userActivityConfig?: {
    /**
     * In milliseconds: 15 minutes are 900000.
     */
    readonly userInactivityDuration?: Ms;
  };
  readonly integration?: {
    readonly adaptiveConfig?: {
      readonly chatbotUrl?: string;
    };
  };
  readonly accessibilityUrl?: string;
  readonly accessibilityComplianceLevel?: number;
  readonly skillsConfig?: {
    readonly levels?: readonly {
      /**
       * Six steps, with 0 a real level: test for undefined, not for falsiness, or the lowest level
       * is lost.
       */
      readonly value: 0 | 1 | 2 | 3 | 4 | 5;
      readonly name: Txt;
      readonly description?: Txt;
    }[];
  };
  readonly socialLearningConfig?: {
    readonly ugcConfig?: {
      readonly ugcEnabled?: boolean;
      /**
       * The same shape as in `feedConfig` and in a group's `fluxCommunityConfig`: three separate
       * lists, and a change in one leaves the others as they are.
       */
      readonly tipsTypeConfig?: readonly TipTypeConfig[];
      readonly interactionsConfig?: {
        readonly enableReactions?: boolean;
        readonly enableSeeReactions?: boolean;
        readonly enableComment?: boolean;
      };
    };
    readonly feedConfig?: {
      readonly mainFeedEnabled?: boolean;
      readonly groupsCanBeCommunities?: boolean;
      readonly _restrictedAccessUserGroupIds?: readonly Id[];
      readonly tipsTypeConfig?: readonly TipTypeConfig[];
    };
    readonly contentSharingConfig?: {
      readonly enabled?: boolean;
    };
    readonly profilesConfig?: {
      readonly enabled?: boolean;
    };
    readonly rankingConfig?: {
      readonly mode?: 'GLOBAL' | 'COMMON_PRIMARY_GROUPS';
    };
    readonly battleConfig?: {
      /**
       * One mode is known here; absence is the other case to handle.
       */
      readonly opponentSelectionMode?: 'GLOBAL';
    };
  };
  readonly design?: Design;
}

/**
 * Says for one type of tip whether it is on, whether it needs validation and which groups it is
 * restricted to. `tipType` alone is required.
 */
export interface TipTypeConfig {
  readonly tipType: TipType;
  readonly _restrictedUserGroupIds?: readonly Id[];
  readonly requireValidation?: boolean;
  readonly isTipTypeEnabled?: boolean;
}

/**
 * The look of the app together with many switches of behaviour, so this is not just colours:
 * menus, home page, devices and live sessions are set here too.
 */
export interface Design {
  readonly mainColor?: string;
  readonly mainColorText?: string;
  readonly secondaryColor?: string;
  readonly secondaryColorText?: string;
  /**
   * A second pair of colours beside the main and secondary ones, with its own longer field names.
   */
  readonly highContrast?: {
    readonly mainHighContrastColor?: string;
    readonly mainHighContrastColorText?: string;
  };
  readonly companyLogo?: Images;
  readonly whiteBrandAppConfig?: {
    readonly logo?: Images;
  };
  readonly icoFilePath?: string;
  readonly message?: Txt;
  readonly baseline?: Txt;
  readonly menuWatermark?: string;
  readonly backgroundImageUrl?: string;
  /**
   * Exists beside the single `backgroundImageUrl`; a record may have one, both or neither.
   */
  readonly backgroundImageUrls?: readonly string[];
  readonly homeBannerImage?: Images;
  /** read: new-login-app tips lxp pin-items report-comments chatbot no-firebase no-sprint-memorize app-store-url-popup open-in-app-popup */
  readonly memberOptions?: readonly string[];
  readonly menuItems?: readonly {
    readonly name: string;
    readonly hidden?: boolean;
    /**
     * Unknown on purpose of the type: the contents have to be narrowed before they are read.
     */
    readonly isVisibleConditions?: readonly unknown[];
    readonly label?: string;
    readonly link?: string;
    readonly _blank?: boolean;
  }[];
  /** main Rankings Progression TeamManagement Coaching TipsEditList LiveSessionList ChatBot Forum BattleList AuthorList SuggestContent Settings Scanner custom */
  readonly profileEditionConfig?: {
    readonly editableFields?: readonly ('alias' | 'photo')[];
  };
  readonly homeConfig?: {
    /** each with position: number */
    readonly lessonCarousel?: {
      readonly active?: boolean;
      readonly blocList?: readonly string[];
    };
    /** lesson-best-rating lesson-most-view lesson-most-recent lesson-featured favorite-lessons ongoing-lessons distributed-content communities for-me */
    readonly catalog?: {
      readonly active?: boolean;
      readonly thumbnail?: Images;
      /**
       * Two limits, one per screen size; neither has a default here.
       */
      readonly maxElementCountOnLargeScreen?: number;
      readonly maxElementCountOnSmallScreen?: number;
    };
    readonly rankingSmall?: {
      readonly active?: boolean;
      readonly rankingGroupByKey?: 'group';
    };
    /** and { active } for: tracks, tips, currentLiveSessions, lessonFeatured, globalStatsSmall, authorSmall, recommendedTracks */
  };
  /**
   * Texts by language as I18n lists, whose `value` is unknown, unlike the plain Txt used for
   * `message` and `baseline`.
   */
  readonly mainTabsLabels?: {
    readonly content?: I18n;
    readonly flux?: I18n;
    readonly explore?: I18n;
  };
  readonly defaultHomeRoute?: {
    /**
     * The same three tabs as in `mainTabsLabels`, but with a capital: "Flux" here is `flux` there,
     * so one can't serve as the key of the other.
     */
    readonly name: 'Content' | 'Flux' | 'Explore';
  };
  readonly explorePageConfig?: {
    readonly defaultBlocksTab?: 'lessons' | 'tracks' | 'tips';
  };
  /** order of the catalogue */
  readonly sortMode?: 'alphabetical' | 'contentNumber';
  readonly teamManagementConfig?: {
    readonly contentDistributionEnabled?: boolean;
  };
  readonly devices?: {
    readonly type?: 'personal' | 'mixed' | 'shared';
    /**
     * Both delays are in milliseconds; they stand beside the device type and are not tied to it by
     * the types.
     */
    readonly needLoginDuration?: Ms;
    readonly needIdentityCheckDuration?: Ms;
  };
  readonly videoSettings?: {
    readonly autoPlay?: boolean;
  };
  readonly offlineCacheSize?: number;
  readonly translations?: readonly {
    readonly locale?: string;
    /**
     * Maps a key to its text for one locale. As `locale` is optional, an entry may not say which
     * language it is for.
     */
    readonly value: Readonly<Record<string, string>>;
  }[];
  /**
   * Mind the direction of the switches that follow: `catalogDisabled`, `rankingDisabled` and
   * `suggestQuizzDisabled` turn a thing off when true, whereas names in "Enabled" turn it on. An
   * absent value is falsy, which means opposite things for the two kinds.
   */
  readonly aiSearchEnabled?: boolean;
  readonly catalogDisabled?: boolean;
  readonly rankingDisabled?: boolean;
  readonly suggestQuizzDisabled?: boolean;
  readonly isLiveModuleEnabled?: boolean;
  readonly liveCreationInAppEnabled?: boolean;
  /**
   * Group ids, beside the switch above: the two are separate fields, and one may be set without
   * the other.
   */
  readonly liveCreationInAppGroupRestrictions?: readonly Id[];
  readonly canUserShareCapsules?: boolean;
  readonly displayLessonAuthor?: boolean;
  readonly isSelfAccountDisablingEnabled?: boolean;
  readonly tipsOnlyAllowedInCommunities?: boolean;
}

/**
 * A group of users, which may also be a community with its own feed and a way to create accounts.
 * Only the id is certain.
 */
export interface UserGroup {
  readonly _id: Id;
  readonly title?: Txt;
  readonly icons?: Images;
  readonly rank?: number;
  readonly creationDate?: Iso;
  readonly lastUpdate?: Iso;
  readonly disabled?: boolean;
  readonly demo?: boolean;
  /** has a feed of its own */
  readonly fluxCommunity?: boolean;
  readonly fluxCommunityConfig?: {
    readonly ugcEnabled?: boolean;
    readonly tipsTypeConfig?: readonly TipTypeConfig[];
    /**
     * Group ids, not user ids.
     */
    readonly tipsPublicationAuthorizedGroups?: readonly Id[];
    readonly pinnedItems?: readonly {
      readonly timelineActionCommonId?: Id;
    }[];
  };
  readonly isPrimaryGroup?: boolean;
  readonly nbActiveUser?: number;
  /**
   * May be absent, so a missing list does not mean an empty group.
   */
  readonly cached?: {
    readonly userIds?: readonly Id[];
  };
  readonly rankingMode?:
    | 'userGlobalScore'
    | 'accessibleTracksScore'
    | 'accessibleTracksFirstScore'
    | 'accessibleTracksLastScore'
    | 'accessibleTracksBestScore'
    | 'none';
  /**
   * `fields` here holds definitions, that is what to ask, while the group's own `fields` further
   * down holds names with their values.
   */
  readonly userCreationConfig?: {
    readonly fields?: readonly FieldDefinition[];
    readonly maxNumberUsers?: number;
  };
  /** describes a group open to self-registration */
  readonly fields?: readonly {
    readonly fieldDefinitionName?: string;
    readonly value: unknown;
  }[];
}

/**
 * The two enum types take their choices from a list of FieldValue; the types don't enforce that
 * such a list is present.
 */
export type FieldType = 'string' | 'number' | 'date' | 'boolean' | 'enum' | 'enum-multi' | 'email';

export interface FieldValue {
  readonly value: string;
  readonly label?: Txt;
  readonly description?: Txt;
}

/**
 * Refers to another field by name and lists values for it. They are unknown because that field may
 * be a number, a date or a boolean as well as text.
 */
export interface DisplayCondition {
  readonly targetFieldName?: string;
  readonly values?: readonly unknown[];
}

/**
 * Describes one field of a form: what to ask, what to offer at first and which values to accept. A
 * single shape covers the different types, so settings such as `minDate` or `possibleValues` can
 * be present where they have no use.
 */
export interface FieldDefinition {
  readonly fieldDefinitionName: string;
  readonly type: FieldType;
  readonly required?: boolean;
  /**
   * The field's own setting, named like the keyword before it: whether the form's value is fixed,
   * not whether this property is.
   */
  readonly readonly?: boolean;
  readonly label?: Txt;
  readonly description?: Txt;
  readonly placeholder?: Txt;
  readonly defaultValue?: unknown;
  /**
   * A duration in milliseconds and not a date: one day is 86400000.
   */
  readonly defaultDateOffsetTime?: Ms;
  readonly displayConditions?: readonly DisplayCondition[];
  readonly possibleValues?: readonly FieldValue[];
  readonly minDate?: Iso;
  readonly maxDate?: Iso;
  readonly dateFormat?: string;
  readonly hideValidationIndicators?: boolean;
}

export interface Skill {
  readonly _id: Id;
  readonly name?: Txt;
  readonly description?: Txt;
  readonly updatedAt?: Iso;
  /**
   * A disabled skill can still be in the list, so readers have to look at this themselves.
   */
  readonly disabled?: boolean;
}

/** one of the four pictures */
export interface Avatar {
  readonly _id: Id;
  /**
   * Rank and points are required here, unlike in most records of this module, so they can be
   * sorted and compared without a default.
   */
  readonly rank: number;
  readonly points: number;
  readonly name?: Txt;
  readonly description?: Txt;
  readonly lastUpdate?: Iso;
  readonly images?: Images;
  readonly svgImage?: string;
  readonly svgIcon?: string;
  readonly base64?: string;
}

/**
 * What a badge is and how it is earned; UserBadge records that someone has it.
 */
export interface BadgeRule {
  readonly _id: Id;
  readonly name?: Txt;
  readonly description?: Txt;
  readonly type?: 'certification';
  readonly lastDate?: Iso;
  /** certifCapsule certifSkill lessonFinishedCount lessonFinishedCount5 pointsWon1000 pointsWon50000 regularityDay regularityWeek memoryMaster battleWonStreak3 battleWonStreak10 battleWonCount5 battleLostStreak5 battlePerfect battlePerfectCount3 battlePerfectStreak3 battlePerfectStreak5 dailyBattleStreak3 battleDifferentOpponent15 battleDraw battleFinishedCount5 fiveQuestionPublished quizzSuggestionCount5 */
  readonly ruleType?: string;
  /**
   * Pictures and icons come in pairs, one for the normal state and one for the disabled or hidden
   * one, and each of the four may be missing.
   */
  readonly images?: Images;
  readonly imagesDisabled?: Images;
  readonly svgIcon?: string;
  readonly svgIconHidden?: string;
  readonly data?: {
    readonly _lessonIds?: readonly Id[];
  };
}

/**
 * Has its own `_id`, and points through `_badgeId` to the badge: compare the latter with a
 * BadgeRule's `_id`. `ruleType` and `type` are repeated here, so they can be read without the
 * rule.
 */
export interface UserBadge {
  readonly _id: Id;
  readonly _badgeId: Id;
  readonly ruleType?: string;
  readonly type?: 'certification';
  readonly acknowledged?: boolean;
  readonly creationDate?: Iso;
  /**
   * May be absent, so a comparison of dates has to allow for a badge without an end.
   */
  readonly expires?: Iso;
}

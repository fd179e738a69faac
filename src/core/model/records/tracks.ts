/*
 * Describes how learning is organised and played together: tracks and the categories they refer
 * to, sessions with their registrations and live state, and battles between two users. Tracks,
 * sessions and battles point to lessons, categories and groups by id, so the objects themselves
 * have to be looked up elsewhere. A session is by far the largest record, as it combines planning,
 * people, access codes, the current live screen and the results. Only a few ids and lists are
 * required; everything else may be absent.
 */
import type { Id, Images, Iso, Ms, Txt } from './common';
import type { Person } from './people';
import type { LessonActive } from './progress';

export interface Track {
  readonly _id: Id;
  readonly title?: Txt;
  readonly description?: Txt;
  readonly categories?: readonly Id[];
  readonly icons?: Images;
  readonly rank?: number;
  readonly creationDate?: Iso;
  readonly lastUpdate?: Iso;
  readonly disabled?: boolean;
  /** absent: ordinary */
  readonly trackType?: 'catalog' | 'introduction' | 'introduction-compulsory' | 'favorite-playlist';
  readonly subTracks?: readonly {
    readonly _id: Id;
    readonly name: Txt;
    readonly rank?: number;
  }[];
  /**
   * The parts depend on `type`: the 'selected-lessons' kinds need `_capsuleIds`, and the kinds
   * ending in 'with-threshold' need `threshold`. The compiler does not enforce this, so handle a
   * missing value.
   */
  readonly validationParams?: {
    readonly type?:
      | 'all-lessons'
      | 'all-lessons-with-threshold'
      | 'selected-lessons'
      | 'selected-lessons-with-threshold';
    readonly threshold?: number;
    readonly _capsuleIds?: readonly Id[];
  };
  /** without endDate: mandatory */
  readonly _recommendedUserGroupIds?: readonly {
    /**
     * One entry covers several groups with the same dates. A user who is in more than one group
     * may match several entries, each with its own dates.
     */
    readonly _userGroupIds?: readonly Id[];
    readonly startDate?: Iso;
    readonly endDate?: Iso;
  }[];
  readonly campaignConfig?: {
    readonly campaignGroups?: readonly {
      readonly _groupId?: Id;
      readonly startDate?: Iso;
    }[];
  };
  readonly contentAccessOptions?: {
    readonly showInForMeTrackWidget?: boolean;
  };
}

export interface Category {
  readonly _id: Id;
  readonly name?: Txt;
  /**
   * A category may have several parents, so the categories need not form a simple tree. A walk
   * through them can reach the same one twice.
   */
  readonly _parentIds?: readonly Id[];
  readonly icons?: Images;
  readonly svgIcon?: string;
  readonly lastUpdate?: Iso;
}

export type LiveScreen =
  | 'wait'
  | 'question'
  | 'content-page'
  | 'result'
  | 'ranking'
  | 'signature'
  | 'signature-validation'
  | 'finished';

export interface LessonSession {
  readonly _id: Id;
  readonly _lessonId: Id;
  readonly _ownerMemberId?: Id;
  readonly title?: Txt;
  readonly status?: 'draft' | 'online' | 'cancelled' | 'deleted' | 'finished';
  readonly startDate?: Iso;
  readonly endDate?: Iso;
  readonly creationDate?: Iso;
  readonly hasLive?: boolean;
  readonly liveOptions?: {
    readonly playAllContents?: boolean;
    readonly forceEnableRanking?: boolean;
  };
  readonly isSignedSession?: boolean;
  readonly isAttendanceSession?: boolean;
  /**
   * Presenters come in three lists: ids here, the people in `presentersData` and the signatures
   * below. Match them by id and not by position, since nothing ties their order or length
   * together.
   */
  readonly presenters?: readonly Id[];
  readonly presentersData?: readonly Person[];
  readonly presentersSignatures?: readonly {
    readonly _userId: Id;
    readonly signatureBase64?: string;
  }[];
  readonly registrations?: readonly {
    readonly _userId: Id;
    readonly user?: Person;
    readonly isSigned?: boolean;
    readonly email?: string;
    readonly registrationDate?: Iso;
    readonly userGroups?: readonly string[];
    /**
     * Holds one overall status beside the status given by each manager. With two managers, one may
     * say 'confirmed' while the other is still at 'request', so a single manager's entry does not
     * stand for the whole.
     */
    readonly validations?: {
      readonly status?: RegistrationStatus;
      readonly managers?: readonly {
        readonly _managerId?: Id;
        readonly status?: RegistrationStatus;
      }[];
    };
  }[];
  /** the same people, for the attendance lists */
  readonly registrationData?: readonly (Person & {
    readonly isSigned?: boolean;
  })[];
  readonly participants?: readonly {
    readonly _userId: Id;
    /**
     * A smaller set of words than `RegistrationStatus`: 'waiting' here is not equal to
     * 'waiting-list' there, so the two cannot be compared directly.
     */
    readonly status?: 'registered' | 'waiting' | 'denied';
  }[];
  /** Planned, and told for information only. */
  readonly duration?: Ms;
  /**
   * When people may sign up, which is separate from the `startDate` and `endDate` of the session
   * itself.
   */
  readonly registrationsPeriod?: {
    readonly startDate?: Iso;
    readonly endDate?: Iso;
  };
  readonly registrationConditions?: readonly {
    readonly conditionType?: 'hr-validation' | 'manager-validation';
    /**
     * An entry in the list is not enough to make a condition apply; this flag has to be read too.
     */
    readonly conditionActivated?: boolean;
  }[];
  readonly registrationGroupType?: 'unlimited' | 'one-per-lesson';
  readonly quota?: {
    readonly type?: 'none' | 'max' | 'min' | 'min-max';
    /**
     * Optional whatever `type` says, so a limit has to be checked for presence before places are
     * counted against it.
     */
    readonly max?: number;
  };
  readonly guid?: string;
  readonly code?: string;
  readonly codes?: readonly {
    readonly type?: 'qr' | 'access';
    readonly value: string;
  }[];
  readonly visibilityModes?: readonly ('code' | 'alwaysVisible')[];
  readonly location?: {
    readonly name: string;
    readonly room?: string;
  };
  readonly onsite?: boolean;
  readonly externalClassRoomUrl?: string;
  readonly _restrictedGroupIds?: readonly Id[];
  /** older than a day: the session counts as finished */
  readonly statusData?: {
    /**
     * The presenter and the participants each have their own screen, so the two can differ at the
     * same moment, for example 'result' for one and 'wait' for the other.
     */
    readonly presenterScreen?: LiveScreen;
    readonly clientScreen?: LiveScreen;
    /**
     * This id and the two below can be null or absent. Both mean that there is no current item, so
     * test for the two together.
     */
    readonly _currentChapterId?: Id | null;
    readonly _currentQuestionId?: Id | null;
    readonly _currentContentPageId?: Id | null;
    readonly paused?: boolean;
    readonly progress?: number;
    readonly updateTime?: Iso;
  };
  /** Which questions of random quizzes are asked. */
  readonly drawQuestions?: readonly Id[];
  readonly resultData?: {
    readonly users?: number;
    /** best first */
    readonly rankings?: readonly {
      /**
       * Written without the underscore that `_userId` has in the other lists of people, so shared
       * lookup code needs a mapping.
       */
      readonly userId?: Id;
      readonly rank?: number;
      readonly userName?: string;
      readonly score?: number;
      readonly points?: number;
      readonly userImg?: Images;
      readonly img?: Images;
    }[];
    readonly answerStats?: readonly {
      readonly _questionId: Id;
      readonly nbParticipants?: number;
      readonly nbAnswers?: number;
      readonly nbCorrectAnswers?: number;
      readonly nbIncorrectAnswers?: number;
      readonly values?: readonly {
        /**
         * May be text or a number, and a strict comparison keeps 1 and "1" apart. Convert both
         * sides to the same type before matching it with an answer.
         */
        readonly val?: string | number;
        readonly nb?: number;
        readonly userIds?: readonly Id[];
      }[];
    }[];
  };
}

export type RegistrationStatus =
  'confirmed' | 'request' | 'waiting-list' | 'rejected' | 'waiting-managers-validations';

/** two: creator, opponent */
export interface Battle {
  readonly clientId: string;
  readonly _lessonId: Id;
  /** listed for 7 days */
  readonly lastUpdate?: Iso;
  /**
   * The order carries the roles, so sorting this list by points would swap creator and opponent.
   * The type allows any length, so check that the second entry exists.
   */
  readonly users: readonly {
    readonly _userId: Id;
    readonly userName?: string;
    readonly points?: number;
    /**
     * Absent as long as no progress is attached to that player, so a comparison of the two results
     * has to allow for one side missing.
     */
    readonly lessonActive?: LessonActive;
  }[];
  /** Of the device: the service does not know all that the user has played. */
  readonly hasUnsentProgress?: boolean;
}

/*
 * Describes people at several levels of detail: a common set of name and picture fields, the full
 * account, one line of a ranking and a managed user. The account and the managed user extend the
 * common shape, so code that shows a name or a picture accepts them as well. The ranking line
 * stands apart and points to its person through `_userId`. All fields are readonly and most are
 * optional, so a change means building a new object and a reader has to cope with absent values.
 */
import type { Id, Images, Iso, Ms } from './common';

/** Fill every name field: screens differ in the one they show. */
export interface Person {
  readonly _id: Id;
  readonly _userId?: Id;
  readonly alias?: string;
  readonly userName?: string;
  readonly permalink?: string;
  readonly displayName?: string;
  /**
   * The spelling `firstname` is a different key from `firstName` below, and the same goes for the
   * last name. Filling one leaves the other undefined.
   */
  readonly firstname?: string;
  readonly lastname?: string;
  readonly firstName?: string;
  readonly lastName?: string;
  readonly login?: string;
  readonly email?: string;
  readonly points?: number;
  readonly userImg?: Images;
  readonly img?: Images;
  readonly isAuthor?: boolean;
}

export interface UserRecord extends Person {
  readonly token?: string;
  readonly locale?: string;
  readonly date?: Iso;
  readonly state?: 'enable' | 'disable';
  readonly isAccountSecured?: boolean;
  readonly avatars?: readonly {
    readonly _ownerMemberId?: Id;
    readonly lastPoints?: number;
  }[];
  readonly notificationsSettings?: {
    readonly emails?: {
      readonly disabled?: boolean;
    };
    readonly notifications?: {
      readonly disabled?: boolean;
    };
  };
  readonly gdprTerms?: {
    readonly doesUserConsentTracking?: boolean;
  };
  readonly highContrastMode?: boolean;
  readonly accessibilitySettings?: {
    readonly videoAudioDescriptionMode?: boolean;
  };
  readonly fields?: {
    /**
     * Can be null as well as absent, so a check against undefined alone lets null through.
     */
    readonly thumbnail_url?: string | null;
  };
  readonly acceptedTosVersions?: readonly {
    readonly version?: number;
    readonly _ownerMemberId?: Id;
  }[];
  /** other accounts of the same person */
  readonly duplicates?: readonly Person[];
  readonly accountsMerge?: readonly {
    readonly _ownerId?: Id;
    readonly status?: 'pending' | 'completed' | 'error';
    readonly needMerge?: boolean;
    readonly seen?: boolean;
    readonly _tokenId?: string;
  }[];
  readonly dataForMember?: readonly {
    /** one entry per organisation */
    readonly _ownerId?: Id;
    readonly isPending?: boolean;
    readonly onboardingSelectedGroupId?: Id;
    readonly feedData?: readonly {
      readonly feedId?: string;
      readonly _lastSeenActionId?: Id;
    }[];
    /**
     * The main role and the community roles are separate: `main.type` may be 'none' while one
     * entry of `communities` says 'animator', so a role check has to look at both.
     */
    readonly roles?: {
      readonly main?: {
        readonly type?: 'animator' | 'none';
      };
      readonly communities?: readonly {
        readonly _userGroupId?: Id;
        readonly type?: 'animator' | 'none';
      }[];
    };
  }[];
}

/**
 * Has no `_id`, unlike `Person`, so the two cannot be swapped. Only `score` is sure to be there;
 * `points` and `rank` may be missing.
 */
export interface ScoreEntry {
  readonly _userId: Id;
  readonly userName?: string;
  readonly userImg?: Images;
  readonly score: number;
  readonly points?: number;
  readonly rank?: number;
}

export interface ManagedUser extends Person {
  /** absent: never connected */
  readonly lastConnexionDate?: Iso;
  readonly nbCompletedLessons?: number;
  readonly totalTimeSpent?: Ms;
  /**
   * A single object here, but a list in `UserRecord`: code written for one does not work on the
   * other.
   */
  readonly dataForMember?: {
    readonly deactivationDate?: Iso;
  };
  /** values of the creation fields */
  readonly extData?: Readonly<Record<string, unknown>>;
}

/*
 * Describes the rights as four independent records, for edition, distribution, animation and
 * statistics, which `AuthorisationProfile` ties together. Each record has its own `enabled`
 * switch, and checks made with `grant` read the other fields only when it is on. Fields are
 * optional and readonly, so a partial record is valid and a change means making a copy. The
 * statistics types are derived from the one runtime value here, the list of scopes.
 */
import type { Id } from '@/core/model/records/common';

// The rights that an organisation gives to somebody who works in its back office. What is absent is not granted.

export interface EditionRights {
  readonly enabled?: boolean;
  /**
   * `all` is asked before `own` when a lesson is to be edited, so a record with both opens every
   * lesson. `own` counts by being present: `{ validation: false }` is an object and therefore
   * still grants.
   */
  readonly lessons?: {
    /** Present: may create lessons, and edit those that they wrote or helped to write. */
    readonly own?: { readonly validation?: boolean | 'true' };
    readonly all?: boolean;
    /**
     * Read by `canCreateLesson` in `contentRights`, where true refuses creation even if `all` or
     * `own` is set.
     */
    readonly none?: boolean;
    readonly featuredDate?: boolean;
    /**
     * Tried in the order `all`, `own`, `none`. When none of them is true, the right to translate
     * follows the right to edit.
     */
    readonly translation?: { readonly all?: boolean; readonly own?: boolean; readonly none?: boolean };
    readonly review?: { readonly enabled?: boolean };
  };
  readonly categories?: { readonly create?: boolean; readonly edit?: boolean };
  readonly skills?: { readonly create?: boolean; readonly edit?: boolean };
  readonly config?: {
    readonly creatorGroups?: boolean;
    readonly authorisations?: boolean;
    readonly design?: boolean;
    readonly userFullData?: boolean;
    readonly ITIntegration?: boolean;
  };
  readonly productSheets?: { readonly all?: boolean };
  readonly tips?: { readonly all?: boolean };
}

export interface DiffusionRights {
  readonly enabled?: boolean;
  readonly publishToCatalog?: boolean;
  readonly accessAll?: boolean;
  /**
   * Adds to `accessAll`: either the flag or a listed id is enough. Access and management have
   * separate lists, so an id in `managingGroupIds` doesn't by itself pass the access check.
   */
  readonly accessingGroupIds?: readonly Id[];
  readonly manageAll?: boolean;
  readonly managingGroupIds?: readonly Id[];
  readonly canCreate?: boolean;
  readonly notifyAll?: boolean;
  readonly notifyGroupsIds?: readonly Id[];
  readonly outputs?: { readonly scorm?: boolean; readonly web?: boolean; readonly application?: boolean };
  readonly accessAllTracks?: boolean;
  readonly accessingTrackIds?: readonly Id[];
  readonly manageAllTracks?: boolean;
  readonly managingTrackIds?: readonly Id[];
  readonly canCreateTrack?: boolean;
  /** Takes all distribution to groups away, whatever else is granted. */
  readonly noGroupsAccess?: boolean;
  /**
   * Asked first in `hasAnyTrackDiffusionAccess`, where true outweighs every track grant in the
   * record.
   */
  readonly noTracksAccess?: boolean;
}

type Everything = 'all' | 'none';
export type LessonScope = 'all' | 'ownCapsules' | 'none';

export interface AnimationRights {
  readonly enabled?: boolean;
  /**
   * The two sides are independent; the right to edit doesn't carry the right to view.
   */
  readonly forum?: { readonly edit?: LessonScope; readonly view?: LessonScope };
  readonly notifications?: { readonly edit?: Everything; readonly view?: Everything };
  readonly campaign?: { readonly edit?: Everything; readonly view?: Everything };
  readonly live?: { readonly edit?: LessonScope };
  readonly recommendedTracks?: { readonly enabled?: boolean };
  readonly reward?: { readonly canEditCertificates?: boolean; readonly canEditBadges?: boolean };
  readonly suggestions?: { readonly edit?: Everything };
}

/**
 * `as const` keeps the literal names, from which the scope type and both mapped parts of
 * `StatisticsRights` follow. A name added here gives the record two more optional fields, and the
 * compiler won't ask the profiles to fill them.
 */
export const STATISTICS_SCOPES = ['global', 'capsules', 'users', 'tracks', 'skills', 'tips'] as const;
export type StatisticsScope = (typeof STATISTICS_SCOPES)[number];
export type StatisticsReach =
  'all' | 'restricted' | 'own' | 'none' | 'restricted_tracks' | 'restricted_tracks_groups';

/**
 * Each scope yields a reach and a list of groups: `users` gives `users` and
 * `usersRestrictedGroups`. The list of tracks is written out because it exists for the `tracks`
 * scope alone.
 */
export type StatisticsRights = {
  readonly enabled?: boolean;
  readonly tracksRestrictedTracks?: readonly Id[];
} & { readonly [Scope in StatisticsScope]?: StatisticsReach } & {
  readonly [Scope in StatisticsScope as `${Scope}RestrictedGroups`]?: readonly Id[];
};

/**
 * All four records are required here although their own fields are optional, so a profile must
 * state each group even when it grants nothing.
 */
export interface AuthorisationProfile {
  readonly editionRights: EditionRights;
  readonly diffusionRights: DiffusionRights;
  readonly animationRights: AnimationRights;
  readonly statisticsRights: StatisticsRights;
}

/*
 * Tells to which groups and tracks content may be given, and in which outputs, from one
 * `DiffusionRights` record. Checks on a single group or track accept either a blanket flag or the
 * id in the matching list; the broader checks ask whether anything at all is open. These pass
 * through `grant`, so the record must be enabled. The last three exports skip that step and return
 * the stored value.
 */
import type { Id } from '@/core/model/records/common';
import type { DiffusionRights } from './authorisationRecords';
import { grant, holds, isFilled } from './grants';

// To whom somebody may give content.

type Rights = DiffusionRights | null | undefined;

/**
 * The second type argument fixes what follows the rights: nothing for `may`, one id for `mayWith`.
 * That lets the tests below infer their parameters.
 */
const may = grant<DiffusionRights, readonly []>;
const mayWith = grant<DiffusionRights, readonly [id: Id | undefined]>;

export const hasGroupCreationAccess = may(({ canCreate }) => canCreate);
export const hasAllGroupAccess = may(({ accessAll }) => accessAll);
export const hasSomeGroupsAccess = may(
  ({ accessAll, accessingGroupIds, canCreate }) => accessAll || isFilled(accessingGroupIds) || canCreate,
);
/**
 * With `accessAll` the id isn't looked at, so even an undefined id passes; without it, an
 * undefined id is refused by `holds`.
 */
export const hasGroupAccess = mayWith(
  ({ accessAll, accessingGroupIds }, groupId) => accessAll || holds(accessingGroupIds, groupId),
);
export const hasGroupModificationAccess = mayWith(
  ({ manageAll, managingGroupIds }, groupId) => manageAll || holds(managingGroupIds, groupId),
);
/**
 * `noGroupsAccess` is tested before any grant. The right to create counts only together with
 * accessible groups: `{ enabled: true, canCreate: true, accessingGroupIds: [] }` fails here but
 * passes `hasSomeGroupsAccess`.
 */
export const hasAnyGroupDiffusionAccess = may(
  (rights) =>
    !rights.noGroupsAccess &&
    (rights.accessAll ||
      rights.manageAll ||
      rights.notifyAll ||
      (rights.canCreate && isFilled(rights.accessingGroupIds)) ||
      isFilled(rights.managingGroupIds) ||
      isFilled(rights.notifyGroupsIds)),
);

export const hasTrackDiffusionAccess = mayWith(
  ({ accessAllTracks, accessingTrackIds }, trackId) => accessAllTracks || holds(accessingTrackIds, trackId),
);
export const hasTrackManagingAccess = mayWith(
  ({ manageAllTracks, managingTrackIds }, trackId) => manageAllTracks || holds(managingTrackIds, trackId),
);
export const hasTrackModificationAccess = hasTrackManagingAccess;
/**
 * Unlike the group check above, `canCreateTrack` is enough by itself, and so is a filled access
 * list.
 */
export const hasAnyTrackDiffusionAccess = may(
  (rights) =>
    !rights.noTracksAccess &&
    (rights.accessAllTracks ||
      rights.manageAllTracks ||
      rights.canCreateTrack ||
      isFilled(rights.accessingTrackIds) ||
      isFilled(rights.managingTrackIds)),
);
export const hasTrackCreationAccess = may(({ canCreateTrack }) => canCreateTrack);

export const hasPublishToCatalogRights = may(({ publishToCatalog }) => publishToCatalog);
export const canExportScorm = may(({ outputs }) => outputs?.scorm);
export const shouldDisplayWebappLinks = may(({ outputs }) => outputs?.web);
export const shouldDisplayAppLinks = may(({ outputs }) => outputs?.application);

/** The groups that may be sent notifications; nothing when the rights name none. */
export const accessNotificationGroups = (rights: Rights): readonly Id[] | undefined =>
  rights?.enabled ? rights.notifyGroupsIds : undefined;

// As stored, whether or not the rights are in force.
export const canCreateGroups = (rights: Rights) => rights?.canCreate;
/**
 * The result isn't turned into a boolean: undefined means that the record or the field is absent,
 * which a caller can tell from a stored false.
 */
export const canCreateTracks = (rights: Rights) => rights?.canCreateTrack;
export const canPublishToCatalog = (rights: Rights) => rights?.publishToCatalog;

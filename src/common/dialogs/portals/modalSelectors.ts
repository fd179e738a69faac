/*
 * Decides from the store which portal is on top and which of the app's own modals may be raised.
 * Most of the modal selectors share one gate, areModalsAllowed, and add their own condition to it.
 * The one for the terms has its own shorter gate, so neither global loading nor a parent member
 * still to be picked holds it back. Nothing here changes the state.
 */
import { createSelector } from 'reselect';
import { showAvatarEvolution } from '@/common/people/avatar/avatarEvolution';
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { getGeneralDeviceType } from '@/core/context/configuration/devices';
import { mustPickParentMember } from '@/core/context/configuration/memberConfig';
import type { Id } from '@/core/model/records/common';
import {
  checkIfHasDuplicateAccounts,
  getAccountMergeData,
  isUserAccountSecured,
  isUserInPendingStatus,
} from '@/core/model/user/users';
import type { AppState } from '@/core/store/state/AppState';
import type { Portal } from '@/core/store/state/appContext';

/** The most severe portal; among equals the one shown last. */
export const getCurrentPortal = createSelector(
  [(state: AppState) => state.portalSystem.portals],
  (portals): Portal | null => portals?.sortBy(({ severity }) => severity).last() ?? null,
);

const isPreview = ({ appContext }: AppState): boolean =>
  appContext.integrationType === 'preview' || appContext.integrationType === 'preview-standalone';

/**
 * A missing owner id is passed on as undefined, because the selector may yield null.
 */
const isPending = (state: AppState): boolean =>
  Boolean(isUserInPendingStatus(state, getCurrentOwnerMemberId(state) ?? undefined));

/** Nothing more urgent is going on. */
const areModalsAllowed = (state: AppState): boolean =>
  !mustPickParentMember(state) &&
  !state.appContextNatif['global-loading'] &&
  !isPending(state) &&
  Boolean(state.userProfile.token) &&
  !isPreview(state);

type Acceptances = readonly { readonly version?: number; readonly _ownerMemberId?: Id }[] | undefined;

/**
 * The 0 keeps Math.max from giving -Infinity when no entry belongs to the owner. With versions 2
 * and 3 for the owner and 5 for another, the result is 3; an entry without a version counts as 0.
 */
const getHighestVersion = (acceptances: Acceptances, ownerId: Id): number =>
  Math.max(
    0,
    ...(acceptances ?? []).flatMap(({ version = 0, _ownerMemberId }) =>
      _ownerMemberId === ownerId ? [version] : [],
    ),
  );

/** The organisation has terms that the user has not accepted yet, here or elsewhere. */
export const canShowTosPortal = (state: AppState): boolean => {
  const { userProfile, appContext, appContextNatif } = state;
  const ownerId = appContextNatif._ownerMemberId;
  if (isPreview(state) || !userProfile.token || isPending(state) || !ownerId) return false;
  // A token without a profile id answers true before any version is looked up.
  if (!userProfile._id) return true;

  const required = appContext.allConfigs?.find(({ _memberId }) => _memberId === ownerId)?.tosVersion;
  const { acceptedTosVersions, acceptedTosVersionsLocal } = userProfile;
  // One of the two lists is enough to go on, and the absent one then counts as 0. With neither, or
  // with no required version, the portal stays away.
  if (!required || (!acceptedTosVersions && !acceptedTosVersionsLocal)) return false;
  const accepted = Math.max(
    getHighestVersion(acceptedTosVersions, ownerId),
    getHighestVersion(acceptedTosVersionsLocal, ownerId),
  );
  // If version 3 is required and the lists hold 2 and 3, the higher one counts: 3 is not below 3,
  // so nothing is shown.
  return accepted < required;
};

/**
 * Both true and false count as an answer about the shared device; only a value that is not yet a
 * boolean lets the question appear.
 */
export const canShowChooseDeviceTypePortal = (state: AppState): boolean =>
  areModalsAllowed(state) &&
  getGeneralDeviceType(state) === 'mixed' &&
  typeof state.appContextNatif.isSharedDevice !== 'boolean';

/** It waits for everything else, and for the app to have been started on its own. */
export const canShowAvatarEvolutionPortal = (state: AppState): boolean =>
  areModalsAllowed(state) && !state.appContext.integrationType && showAvatarEvolution(state);

/**
 * Builds a selector for one merge status. It holds until the merge is marked as seen, and is false
 * when there is no merge data.
 */
const isMergeToTell =
  (status: string) =>
  (state: AppState): boolean => {
    const merge = getAccountMergeData(state);
    return areModalsAllowed(state) && merge?.status === status && !merge.seen;
  };

export const canShowMergeAccountDoneModal = isMergeToTell('completed');
export const canShowMergeAccountErrorModal = isMergeToTell('error');

/**
 * No merge data, or a pending merge not yet seen, lets this one through. A merge that is completed
 * or in error therefore can't raise it beside the two selectors above.
 */
export const canShowMergeAccountMailValidationModal = (state: AppState): boolean =>
  Boolean(checkIfHasDuplicateAccounts(state)) &&
  isUserAccountSecured(state) &&
  areModalsAllowed(state) &&
  (!getAccountMergeData(state) || isMergeToTell('pending')(state));

/*
 * Builds the requests that list, add, change and remove authorisations, either for the whole
 * organisation or for one creator group. Functions that return a UrlBuilder describe the address
 * and body; their partners wrap that in an action to dispatch. Adding and updating share
 * writeRights, so both send the same rights fields. Where a group matters, it travels with the
 * action as well as with the request.
 */
import type { Observable } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import {
  ADD_MEMBER_DEPUTY_AUTHORISATION,
  FETCH_ALL_CHILDREN_AUTHORISATIONS,
  FETCH_MEMBER_AUTHORISATIONS,
  FETCH_MEMBER_AUTHORISATIONS_FOR_GROUP,
  FETCH_MEMBER_GIVEN_AUTHORISATIONS,
  REMOVE_MEMBER_DEPUTY_AUTHORISATION,
  UPDATE_MEMBER_DEPUTY_AUTHORISATION,
} from '@/core/store/actions/memberActionTypes';
import { RefreshCreator } from '@/core/store/request/refreshThrottles';
import { plainRequestAction, requestAction } from '@/core/store/request/requestAction';
import type { UrlBuilder } from '@/core/store/request/types';
import type { Thunk } from '@/core/store/types';
import type { Authorisation, CreatorGroup } from '../backOfficeState';
import { memberUrl } from './memberUrl';

// Who may act for the organisation, and with which rights.

const AUTHORISATIONS = 'authorisations';
/**
 * Extra path parts come after the authorisations segment, as `editor` does for the list of
 * editors.
 */
const ofGroup = (groupId: Id, ...path: readonly string[]): UrlBuilder =>
  memberUrl('GET', ['creator-groups', groupId, AUTHORISATIONS, ...path]);

type Identified = Pick<CreatorGroup, '_id'>;

export const fetchAuthorisationsForGroup = (group: Identified): UrlBuilder => ofGroup(group._id);
export const fetchAuthorisations = (): UrlBuilder => memberUrl('GET', [AUTHORISATIONS]);
/**
 * The two cases have separate action types, and the group is passed along just in the first, so a
 * reducer can tell whose list has arrived.
 */
export const fetchMemberOwnedAuthorisations = (parentGroup?: Identified | null) =>
  parentGroup
    ? requestAction(
        fetchAuthorisationsForGroup(parentGroup),
        FETCH_MEMBER_AUTHORISATIONS_FOR_GROUP,
        parentGroup,
      )
    : requestAction(fetchAuthorisations(), FETCH_MEMBER_AUTHORISATIONS);

export const fetchGivenAuthorisations = (): UrlBuilder => memberUrl('GET', ['me', AUTHORISATIONS]);
export const fetchMemberGivenAuthorisations = () =>
  requestAction(fetchGivenAuthorisations(), FETCH_MEMBER_GIVEN_AUTHORISATIONS);

/**
 * Here no group identifier stands between the two path segments, unlike in ofGroup.
 */
export const fetchAuthorisationsForGroupAndChildren = () =>
  requestAction(memberUrl('GET', ['creator-groups', AUTHORISATIONS]), FETCH_ALL_CHILDREN_AUTHORISATIONS);
/**
 * Created once for the module, so that all callers share one refresher with its 180 seconds. One
 * made inside the thunk would start afresh at each call.
 */
const childrenRefresh = RefreshCreator({ timeInSeconds: 180 });
export const refreshAuthorisationsForGroupAndChildren = (): Thunk<Observable<unknown>> => (dispatch) =>
  childrenRefresh({ func: () => dispatch(fetchAuthorisationsForGroupAndChildren()) });

interface AuthorisationDraft {
  readonly email: string;
  readonly type?: string;
  readonly parentGroup?: unknown;
  /**
   * The rights, and the identifier sent with an update, are read from the inner auth, not from the
   * outer _id.
   */
  readonly authorisation: { readonly _id?: Id; readonly auth?: Authorisation };
}
interface NewAuthorisation extends AuthorisationDraft {
  readonly connectionMode?: string;
  readonly sendEmail?: boolean;
}

/**
 * Names the fields one by one, so anything else that auth holds stays out of the body. Without
 * auth the four rights are undefined.
 */
const writeRights = ({ email, type, parentGroup, authorisation: { auth } }: AuthorisationDraft) => ({
  email,
  type,
  parentGroup,
  diffusionRights: auth?.diffusionRights,
  editionRights: auth?.editionRights,
  animationRights: auth?.animationRights,
  statisticsRights: auth?.statisticsRights,
});

/**
 * A false sendEmail becomes undefined rather than being passed as false. The null authId marks the
 * authorisation as new, whatever the draft holds.
 */
export const addDeputyAutorisation = ({
  connectionMode,
  sendEmail,
  ...draft
}: NewAuthorisation): UrlBuilder =>
  memberUrl('POST', [AUTHORISATIONS], {
    query: { sendEmail: sendEmail || undefined },
    body: { ...writeRights(draft), connectionMode, authId: null },
  });
export const createAuthorisation = (draft: NewAuthorisation) =>
  requestAction(addDeputyAutorisation(draft), ADD_MEMBER_DEPUTY_AUTHORISATION, {
    parentGroup: draft.parentGroup,
  });

/** The same address as for a new one: the identifier tells them apart. */
export const updateDeputyAutorisation = (draft: AuthorisationDraft): UrlBuilder =>
  memberUrl('POST', [AUTHORISATIONS], {
    body: { ...writeRights(draft), authId: draft.authorisation.auth?._id },
  });
/**
 * The parent group is repeated beside the request, as in createAuthorisation, so the action
 * carries it too.
 */
export const updateAuthorisation = (draft: AuthorisationDraft) =>
  requestAction(updateDeputyAutorisation(draft), UPDATE_MEMBER_DEPUTY_AUTHORISATION, {
    parentGroup: draft.parentGroup,
  });

/**
 * An empty or null group identifier becomes undefined in the query. The action's parentGroup holds
 * an identifier here, whereas adding and updating pass on the draft's own value.
 */
export const removeAuthorisation = (authId: Id, parentGroupId?: Id | null) =>
  requestAction(
    memberUrl('DELETE', [AUTHORISATIONS, authId], { query: { parentGroupId: parentGroupId || undefined } }),
    REMOVE_MEMBER_DEPUTY_AUTHORISATION,
    { parentGroup: parentGroupId, authId },
  );

/**
 * Uses the authorisation's own _id as authId, while an update takes it from the inner auth.
 */
export const resendAuthorisationInvite = ({
  email,
  authorisation,
  creatorGroupId,
}: {
  readonly email: string;
  readonly authorisation: { readonly _id: Id };
  readonly creatorGroupId?: Id;
}) =>
  plainRequestAction(
    memberUrl('POST', [AUTHORISATIONS, 'resend-invite'], {
      body: { authId: authorisation._id, email, creatorGroupId },
    }),
  );

export const fetchMembersWithCapsuleEditionOrTranslationRightsForGroup = (groupId: Id): UrlBuilder =>
  ofGroup(groupId, 'editor');
/**
 * A plain request without an action type of its own. Without a group it asks for the editors of
 * the whole organisation.
 */
export const fetchMembersWithCapsuleEditionOrTranslationRights = (groupId?: Id | null) =>
  plainRequestAction(
    groupId
      ? fetchMembersWithCapsuleEditionOrTranslationRightsForGroup(groupId)
      : memberUrl('GET', [AUTHORISATIONS, 'editor']),
  );

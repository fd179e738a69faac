import { createSelector } from 'reselect';
import { FEATURE_OPTIONS } from '@/core/context/configuration/featureOptions';
import type { Id, Images } from '@/core/model/records/common';
import type {
  AccessingAccount,
  Authorisation,
  BackOfficeState,
  CreatorGroup,
  MemberUserProfile,
} from '../backOfficeState';
import { memberCreatorGroupsAsList } from '../groups/creatorGroups';
import { isSameId } from './grants';
import { IUserRole } from './roles';

// A member works for the organisation itself, or acts for another account with the rights that it grants.

const ENTERPRISE = 'enterprise';

const getProfileSlice = (state: BackOfficeState): MemberUserProfile => state.memberUserProfile;
const getAccounts = (state: BackOfficeState) => getProfileSlice(state)?.accessingAccounts;
const getActingAuthorisationId = ({ appContext }: BackOfficeState) => appContext.actingAuthorisationId;

export const isEnterprise = (profile: MemberUserProfile | undefined): boolean =>
  Boolean(profile?.options?.includes(ENTERPRISE));
export const isDemo = (profile: MemberUserProfile | undefined): boolean =>
  profile?.profile?.role === IUserRole.DEMO;

/** One account may grant several authorisations: the authorisation tells them apart. */
export const accessingAccount = (
  state: BackOfficeState,
  userId: Id | null | undefined,
  authorisationId: Id | null | undefined,
): AccessingAccount | null | undefined => {
  const accounts = getAccounts(state);
  if (!accounts) return null;
  return authorisationId
    ? accounts.find(({ authorisation }) => isSameId(authorisation?._id, authorisationId))
    : accounts.find(({ _id }) => isSameId(_id, userId));
};

export const currentActingAccount = (state: BackOfficeState): AccessingAccount | null | undefined =>
  accessingAccount(state, state.appContext.actingUserId, getActingAuthorisationId(state));

export const currentAuthorisation = (state: BackOfficeState): Authorisation | undefined =>
  currentActingAccount(state)?.authorisation;

export const creatorGroup = (state: BackOfficeState): CreatorGroup | undefined =>
  currentActingAccount(state)?.creatorGroup;
export const getCurrentCreatorGroupId = (state: BackOfficeState): Id | undefined => creatorGroup(state)?._id;

/** The department of the acting account, with the departments that stand on top of the tree below it. */
export const getParentGroup = createSelector(
  [getActingAuthorisationId, getAccounts, memberCreatorGroupsAsList],
  (authorisationId, accounts, groups): CreatorGroup | null | undefined => {
    if (!authorisationId) return null;
    const group = accounts?.find(({ authorisation }) =>
      isSameId(authorisation?._id, authorisationId),
    )?.creatorGroup;
    return group && { ...group, children: groups.filter(({ _parentIds }) => !_parentIds?.length) };
  },
);

export const getStatisticsRight = (state: BackOfficeState) => currentAuthorisation(state)?.statisticsRights;

export const currentAccountLogin = (state: BackOfficeState) =>
  (currentActingAccount(state) ?? getProfileSlice(state))?.login;
export const currentAccountEmail = (state: BackOfficeState) =>
  (currentActingAccount(state) ?? getProfileSlice(state))?.email;

export const accessingAccountName = (state: BackOfficeState): string | null | undefined => {
  const account = currentActingAccount(state);
  if (!account) return null;
  const { companyName, firstName, lastName, email } = account;
  return companyName || (lastName ? [firstName, lastName].filter(Boolean).join(' ') : email);
};

export const getUserDisplayImage = (
  { img }: { readonly img?: Images },
  type = 'mobile',
): string | false | undefined => img?.find((image) => image.type === type)?.url ?? false;

export const getMemberLoggedId = (state: BackOfficeState) => getProfileSlice(state)?.profile?._id;
export const getCurrentUserId = (state: BackOfficeState) => getProfileSlice(state)?._id;
export const getCurrentMemberUserProfile = (state: BackOfficeState) => getProfileSlice(state)?.profile;
export const getMemberApiAccessToken = (state: BackOfficeState) => getProfileSlice(state)?.token;
export const hasUserAdminRole = (state: BackOfficeState): boolean =>
  getProfileSlice(state)?.profile?.role === IUserRole.ADMIN;

// Options: of the acting account while there is one, else of the member's own.

export const optionList = (state: BackOfficeState): readonly string[] | undefined => {
  const authorisation = currentAuthorisation(state);
  return authorisation ? authorisation.inheritedOptions : getProfileSlice(state)?.options;
};

export const hasNamedOption = (state: BackOfficeState, option: string): boolean | undefined =>
  optionList(state)?.includes(option);

/** Asked of the member, whoever they act for. */
export const hasOptInOption = (state: BackOfficeState, option: string): boolean =>
  Boolean(getProfileSlice(state)?.profile?.optInOptions?.includes(option));
export const hasOptOutOption = (state: BackOfficeState, option: string): boolean =>
  Boolean(getProfileSlice(state)?.profile?.optOutOptions?.includes(option));

export const isMainEntrepriseAccount = (state: BackOfficeState): boolean =>
  Boolean(hasNamedOption(state, ENTERPRISE)) && !state.appContext.actingUserGroupId;

const option = (name: keyof typeof FEATURE_OPTIONS) => (state: BackOfficeState) =>
  hasNamedOption(state, FEATURE_OPTIONS[name]);

export const optionLmsActivated = option('LMS');
export const optionFranchiseActivated = option('FRANCHISE');
export const optionWhiteBrandAppActivated = option('WHITE_BRAND_APP');
export const optionDownloadWhiteBrandAppActivated = option('DOWNLOAD_WHITE_BRAND_APP');
export const optionSirhActivated = option('SIRH');
export const optionSsoActivated = option('SSO');
export const hasOptionHierarchy = option('HIERARCHY');
export const optionChatBotActivated = option('CHATBOT');
export const hasOptionSirhReporting = option('SIRH_STATS_REPORTING');
export const hasOptionMergeAccount = option('MERGE_ACCOUNT');
export const hasBetaSessionsOptions = option('BETA_SESSIONS');
export const optionLiveActivated = option('LIVE');
export const optionTipsActivated = option('TIPS');
export const optionCrossKnowledgeActivated = option('CROSSKNOWLEDGE_INTEGRATION');
export const hasOptionGoogleGroups = option('GOOGLE_GROUPS');
export const hasOptionPublicAPI = option('PUBLIC_API');
export const hasOptionEdflexSelector = option('EDFLEX');
export const hasOptionExternalContentSelector = option('EXTERNAL_CONTENT');
export const hasOptionTimeControl = option('TIME_CONTROL');
export const hasOptionExtendedAiConfig = option('EXTENDED_AI_CONFIG');

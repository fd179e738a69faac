import { createSelector } from 'reselect';
import { DEFAULT_PASSWORD_POLICY, type PasswordPolicy } from '@/core/context/configuration/devices';
import {
  NEED_IDENTITY_CHECK_DEFAULT_DURATION,
  NEED_LOGIN_DEFAULT_DURATION,
} from '@/core/model/learner/constants';
import type { Id } from '@/core/model/records/common';
import type { BackOfficeState } from '../backOfficeState';
import {
  EMPTY_LIST,
  EMPTY_RECORD,
  getMemberConfig,
  isSet,
  read,
  readOr,
  readWhenMissing,
} from './configReaders';
import type { ConfigData, GroupMappingCase } from './configRecords';

// How people get in, on which devices, and what their directory tells of them.

export const getLoginConfig = readOr(({ customLogin }) => customLogin, EMPTY_RECORD);
export const getCustomLogin = read(({ customLogin }) => customLogin);
export const getLoginConfigType = read(({ customLogin }) => customLogin?.type);
export const getLoginFormat = read(({ customLogin }) => customLogin?.loginFormat);
export const getEnforceMfaOnDefaultLogin = read(({ customLogin }) => customLogin?.enforceMFAOnDefaultLogin);
export const getLoginSamlConfig = readOr(({ customLogin }) => customLogin?.samlConfig, EMPTY_RECORD);
export const getAllowOutsideLogin = readOr(({ customLogin }) => customLogin?.allowOutsiderLogin, false);
export const getUniqueName = read(({ customLogin }) => customLogin?.uniqueName);
export const getUserGroupSelectionRequired = readWhenMissing(
  ({ customLogin }) => customLogin?.userGroupSelectionRequired,
  false,
);
export const getScimInfos = readWhenMissing(({ customLogin }) => customLogin?.scimInfos, EMPTY_RECORD);
export const getAutoCreatedUserNeedValidation = read(
  ({ customLogin }) => customLogin?.autoCreatedUserNeedValidation,
);

// Data of the directory

export const getSegmentationColumnsLabels = readWhenMissing(
  ({ customLogin }) => customLogin?.dataMapping,
  EMPTY_RECORD,
);
export const getDataMappingConfig = readOr(({ customLogin }) => customLogin?.dataMapping, EMPTY_RECORD);
export const getDataMemberColumnNames = createSelector([getMemberConfig], ({ customLogin }) =>
  Object.values(customLogin?.dataMapping ?? {}).filter(({ type }) => type === 'dataForMember'),
);
export const getGroupMappingConfig = readOr(({ customLogin }) => customLogin?.groupMappings, EMPTY_LIST);
export const getGroupMappingsConfigByGroupId = (
  state: BackOfficeState,
  id: Id,
): readonly GroupMappingCase[] =>
  getGroupMappingConfig(state).filter(({ groupDefinitions }) =>
    groupDefinitions?.some(({ groupId }) => groupId === id),
  );
export const extDataMapping = read(({ customLogin }) =>
  customLogin ? customLogin.extDataMapping?.mappings : EMPTY_LIST,
);

export const getFieldsDefinition = ({ customLogin }: ConfigData) =>
  customLogin?.fieldsDefinitions || EMPTY_LIST;
export const getFieldsDefinitionNames = (config: ConfigData): readonly string[] =>
  getFieldsDefinition(config).map(({ name }) => name);
export const getCriteriaFields = ({ customLogin }: ConfigData): readonly string[] | undefined =>
  customLogin?.criteriaFields?.length
    ? customLogin.criteriaFields
    : customLogin?.fieldsDefinitions?.map(({ name }) => name);
export const selectCriteriaFields = createSelector([getMemberConfig], getCriteriaFields);
export const selectFieldsDefinition = read(getFieldsDefinition);
export const selectFieldDefinitionMap = createSelector([selectFieldsDefinition], (fields) =>
  Object.fromEntries(fields.map((field) => [field.name, field])),
);

interface UserRow {
  readonly [attribute: string]: unknown;
}

const meets = (user: UserRow, { conditions = [] }: GroupMappingCase): boolean =>
  conditions.length > 0 &&
  conditions.every(({ attributeName, acceptedValues }) => acceptedValues?.includes(user[attributeName]));

/** Who would join a group by its conditions. A case without conditions means nobody. */
export const findMatchingUsersFromGroupMappings = <User extends UserRow>(
  users: readonly User[] | null | undefined,
  cases: readonly GroupMappingCase[] | null | undefined,
): readonly User[] =>
  users?.length && cases?.length
    ? users.filter((user) => cases.some((mapping) => meets(user, mapping)))
    : (users ?? EMPTY_LIST);

// Kinds of sign-in

export const isWbt = read(({ customLogin }) => ['wbt-soap', 'wbt-ldap'].includes(customLogin?.type ?? ''));
export const isDefaultLoginType = (config: ConfigData | undefined): boolean =>
  (config?.memberLogins ?? []).every(({ loginType }) => loginType === 'default');

export const selectOwnerConfig = (state: BackOfficeState) => state.memberConfig['owner-config'];
export const getSamlLoginUrl = (state: BackOfficeState) =>
  selectOwnerConfig(state)?.overrides?.loginConfig?.samlLoginUrl;
export const hasMultipleLoginMode = (state: BackOfficeState): boolean | undefined =>
  selectOwnerConfig(state) && Boolean(getSamlLoginUrl(state));
export const selectLoginPageBackground = (state: BackOfficeState) =>
  selectOwnerConfig(state)?.memberConfig?.design?.backgroundImageUrl;
export const getPasswordPolicy = (state: BackOfficeState): PasswordPolicy =>
  selectOwnerConfig(state)?.memberConfig?.passwordPolicy || DEFAULT_PASSWORD_POLICY;

// Shared devices

export const getDeviceType = readOr(({ design }) => design?.devices?.type, 'mixed');
export const hasUserIdentificationInactivityTime = readOr(
  ({ design }) => design?.devices?.hasLoginDuration,
  false,
);
export const hasUserDisconnectInactivityTime = readOr(
  ({ design }) => design?.devices?.hasIdentityCheckDuration,
  false,
);
export const setUserIdentificationInactivityTime = readOr(
  ({ design }) => design?.devices?.needLoginDuration,
  NEED_LOGIN_DEFAULT_DURATION,
);
export const setUserDisconnectInactivityTime = readOr(
  ({ design }) => design?.devices?.needIdentityCheckDuration,
  NEED_IDENTITY_CHECK_DEFAULT_DURATION,
);
export const getCacheValue = readWhenMissing(({ design }) => design?.offlineCacheSize, 300);
export const isSessionModuleEnabled = isSet(({ design }) => design?.isLiveModuleEnabled);
export const isLiveModuleEnabled = isSessionModuleEnabled;
export const isSessionCreationInAppEnabled = isSet(({ design }) => design?.liveCreationInAppEnabled);
export const getSessionCreationInAppRestrictedGroupIds = readOr(
  ({ design }) => design?.liveCreationInAppGroupRestrictions,
  EMPTY_LIST,
);

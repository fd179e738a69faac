/*
 * Tells how a department presents itself, with the organisation as fallback. getCreatorGroupConfig
 * picks one whole configuration, the department's or one made from the organisation's, and the
 * selectors that take an id read single fields of it. The names and the description then fall back
 * a second time, field by field.
 */
import { createSelector } from 'reselect';
import type { Id } from '@/core/model/records/common';
import { isValidEmail } from '@/helpers/isValidEmail';
import type { BackOfficeState } from '../backOfficeState';
import { getAppName, getCompanyDescription, getCompanyName, isTrue } from '../configuration/appearance';
import { getMemberConfig } from '../configuration/configReaders';
import {
  type CreatorGroupConfig,
  getCreatorGroupFallbackFromMemberConfig,
  trimCreatorGroupConfigObject,
} from '../configuration/configurationFactories';
import { getCreatorGroupById } from './creatorGroups';

// What a department has set for itself. One that has set nothing looks like its organisation.

export const getCreatorGroupConfig = createSelector(
  [getCreatorGroupById, getMemberConfig],
  ({ config }, organisation): CreatorGroupConfig => {
    // The choice is all or nothing: if one field is left after trimming, the others are not filled
    // in from the organisation. An id that getCreatorGroupById does not find arrives here with
    // config undefined.
    const own = trimCreatorGroupConfigObject(config);
    return Object.keys(own).length ? own : getCreatorGroupFallbackFromMemberConfig(organisation);
  },
);

/**
 * Reads a configuration held separately in the state, without trimming or fallback.
 */
export const getCurrentCreatorGroupConfig = (state: BackOfficeState) =>
  state.memberCreatorGroups?.creatorGroupConfig;

/**
 * The fallback uses || so that an empty name is replaced too; the brand name and the description
 * below work the same way.
 */
export const getDepartmentAppName = (state: BackOfficeState, id: Id): string =>
  getCreatorGroupConfig(state, id).appDisplayName || getAppName(state);
export const getDepartmentBrandName = (state: BackOfficeState, id: Id): string =>
  getCreatorGroupConfig(state, id).brandName || getCompanyName(state);
export const getDepartmentDescription = (state: BackOfficeState, id: Id): string =>
  getCreatorGroupConfig(state, id).companyInfos?.description || getCompanyDescription(state);

export const isCreatorGroupCatalogDisabled = (state: BackOfficeState, id: Id): boolean =>
  isTrue(getCreatorGroupConfig(state, id).design?.catalogDisabled);

export const getCreatorGroupExploreDefaultTab = (
  state: BackOfficeState,
  id: Id,
  defaultTab: string,
): string => getCreatorGroupConfig(state, id).design?.explorePageConfig?.defaultBlocksTab ?? defaultTab;

/**
 * Without support settings the answer is false; with them it is the stored flag, which may be
 * undefined.
 */
export const checkSupportEmailForDepartment = (state: BackOfficeState, id: Id): boolean | undefined => {
  const { support } = getCreatorGroupConfig(state, id);
  return support ? support.hasSupportEmail : false;
};

/**
 * Null means that support settings exist but hold no valid address. Without such settings, their
 * own missing value is returned.
 */
export const getSupportEmailForDepartment = (state: BackOfficeState, id: Id): string | null | undefined => {
  const { support } = getCreatorGroupConfig(state, id);
  return support && (support.email && isValidEmail(support.email) ? support.email : null);
};

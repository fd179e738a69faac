/*
 * Answers questions about accounts, menus, messages, reports and jobs from the organisation's
 * configuration. Most answers are built with the shared readers, which supply a default where the
 * configuration has nothing. For account creation and e-mail templates a department's settings are
 * asked first and the organisation's second. The menu functions instead take a list of entries and
 * cut it down to what the acting account may use.
 */
import { createSelector } from 'reselect';
import {
  buildDefaultMenuItems,
  MENU_ITEMS,
  type MenuItemConfig,
} from '@/core/context/configuration/menuItems';
import { memo } from '@/helpers/memo';
import type { BackOfficeState } from '../backOfficeState';
import { getParentGroup, optionLiveActivated, optionTipsActivated } from '../rights/actingAccount';
import {
  EMPTY_LIST,
  EMPTY_RECORD,
  getMemberConfig,
  isSet,
  read,
  readOr,
  readWhenMissing,
} from './configReaders';
import type { AuthorisationTemplate, ConfigData, EmailTemplates, Reporting } from './configRecords';
import type { CreatorGroupConfig } from './configurationFactories';

// How an organisation's people and jobs are looked after: accounts, menus, messages, reports.

export const getSecurityConfig = readOr(({ securityConfig }) => securityConfig, EMPTY_RECORD);
export const getApplicationSecurityConfig = readOr(
  ({ securityConfig }) => securityConfig?.application,
  EMPTY_RECORD,
);
export const getTeamManagementConfig = readOr((config) => config.teamManagementConfig, EMPTY_RECORD);
export const getPublicAPIConfig = readOr(({ publicApiConfig }) => publicApiConfig, EMPTY_RECORD);
export const getUserActivityConfig = readOr(({ userActivityConfig }) => userActivityConfig, EMPTY_RECORD);
export const releasedAppInfos = (state: BackOfficeState) => state.memberConfig.nativeAppsInfos;

// Menu

type MenuItems = readonly MenuItemConfig[];

/**
 * A missing list, null included, gives undefined.
 */
export const removeMenuItem = (
  items: MenuItems | null | undefined,
  itemName: string,
): MenuItems | undefined => items?.filter(({ name }) => name !== itemName);

export const filterMenuItemsByProfile = (
  items: MenuItems | null | undefined,
  state?: BackOfficeState,
): MenuItems | null | undefined => {
  // Without a state there are no options to ask, and the list goes back untouched.
  if (!state) return items;
  const withoutTips = optionTipsActivated(state) ? items : removeMenuItem(items, MENU_ITEMS.TIPS);
  // Works on the result of the step before, so an account with neither option loses both entries.
  return optionLiveActivated(state) ? withoutTips : removeMenuItem(withoutTips, MENU_ITEMS.LIVE);
};

/** The entries that a configured menu doesn't know yet: they come hidden. */
export const selectNewMenuItems = memo(
  (
    items: MenuItems | null | undefined,
    hasTips?: boolean,
    hasLive?: boolean,
    hasChatbot?: boolean,
  ): MenuItems => {
    // A missing menu gives an empty set, and then all the default entries count as new.
    const known = new Set(items?.map(({ name }) => name));
    return buildDefaultMenuItems(hasTips, hasLive, hasChatbot)
      .filter(({ name }) => !known.has(name))
      .map((item) => ({ ...item, hidden: true }));
  },
  { length: 4 },
);

// Making accounts: a department's own way comes before the organisation's

type Settings = Readonly<Record<string, unknown>>;

/**
 * Takes the first settings found as a whole, without merging. A department with { a: 1 } hides an
 * organisation's { a: 2, b: 3 } entirely, and even an empty object of the department wins, being
 * truthy.
 */
const creationConfig = (name: 'userCreationConfig' | 'franchiseUserCreationConfig') =>
  createSelector(
    [getParentGroup, getMemberConfig],
    (group, config): Settings => group?.config?.[name] || config[name] || EMPTY_RECORD,
  );

export const selectUserCreationConfig = creationConfig('userCreationConfig');
export const selectFranchiseUserCreationConfig = creationConfig('franchiseUserCreationConfig');
/**
 * Falls back for the fields alone. A department whose settings lack fields still gets the
 * organisation's, which selectUserCreationConfig wouldn't give it. An empty list of the department
 * counts as an answer.
 */
export const selectUserCreationConfigFields = createSelector(
  [getParentGroup, getMemberConfig],
  (group, { userCreationConfig }): readonly unknown[] =>
    group?.config?.userCreationConfig?.fields || userCreationConfig?.fields || EMPTY_LIST,
);

/**
 * The further settings win, at the top level only: { a: 1, b: 1 } with { b: 2 } gives { a: 1, b: 2
 * }, and nested objects are replaced whole. If one side is missing, the other comes back as the
 * same object.
 */
export const getMergedUserCreationConfig = memo(
  (own: Settings | null | undefined, further: Settings | null | undefined): Settings | null | undefined =>
    own && further ? { ...own, ...further } : (own ?? further),
);

interface ImportRow {
  readonly invalid?: boolean;
  readonly fields?: readonly unknown[];
  readonly login?: string;
  readonly exists?: boolean;
  readonly accepted?: boolean;
}

/**
 * A row passes with a login, no invalid mark and an empty or absent list of fields. An import
 * without rows passes as well.
 */
export const importConfigIsValid = (rows: readonly ImportRow[]): boolean =>
  rows.every(({ invalid, fields, login }) => !invalid && !fields?.length && Boolean(login));
export const importConfigHasNonAcceptedOverrides = (rows: readonly ImportRow[]): boolean =>
  rows.every(({ exists, accepted }) => exists && accepted);

// Authorisation templates

export const getAuthorisationTemplates = ({
  authorisationConfig,
}: ConfigData): readonly AuthorisationTemplate[] => authorisationConfig?.templates || EMPTY_LIST;
/**
 * Returns the matching template itself, not a boolean. Names must agree exactly, and a missing
 * auth finds none, since a template's name is required.
 */
export const isAuthorisationInTemplates = (
  state: BackOfficeState,
  { auth }: { readonly auth?: { readonly name?: string } },
): AuthorisationTemplate | undefined =>
  getAuthorisationTemplates(getMemberConfig(state)).find(({ name }) => name === auth?.name);
export const templateNameExists = (state: BackOfficeState, templateName: string): boolean =>
  getAuthorisationTemplates(getMemberConfig(state)).some(({ name }) => name === templateName);

// E-mails

const DEFAULT_EMAIL_TEMPLATES: EmailTemplates = {
  headerName: 'header1',
  footerName: 'footer1',
  bannerUrl: '',
  footerContent: { linkTitle: '', linkDescription: '', linkUrl: '' },
};

/**
 * The default stands in for the whole record. A stored one with some fields missing isn't filled
 * up from it.
 */
export const getDefaultEmailTemplatesConfig = readOr(
  ({ emailService }) => emailService?.defaultEmailTemplatesConfig,
  DEFAULT_EMAIL_TEMPLATES,
);
/**
 * The order is the group's templates, then the organisation's, then the built-in default.
 */
export const getEmailTemplatesConfig = (
  state: BackOfficeState,
  group: CreatorGroupConfig | null | undefined,
): EmailTemplates =>
  group?.emailService?.defaultEmailTemplatesConfig || getDefaultEmailTemplatesConfig(state);
/**
 * The optional step lets a state without the department slice fall through to the organisation's
 * templates.
 */
export const getCurrentEmailTemplatesConfig = (state: BackOfficeState): EmailTemplates =>
  getEmailTemplatesConfig(state, state.memberCreatorGroups?.creatorGroupConfig);

// Life of an account, reports, jobs

export const isAutomaticDeactivationEnabled = readWhenMissing(
  ({ userLifeCycleConfig }) => userLifeCycleConfig?.automaticDeactivation,
  false,
);
/** Months without a visit. */
export const DEFAULT_DEACTIVATION_DELAY = 12;
/**
 * A stored 0 stays 0. The default of 12 applies to null and undefined alone.
 */
export const getAutomaticDeactivationDelay = readWhenMissing(
  ({ userLifeCycleConfig }) => userLifeCycleConfig?.deactivationDelay,
  DEFAULT_DEACTIVATION_DELAY,
);
export const isMergeAccountEnabled = readWhenMissing(({ mergeAccount }) => mergeAccount?.enabled, false);
/**
 * Absent and false come out alike, as false.
 */
export const isUserReactivationSendToManagerEnabled = isSet(
  (config) => config.reactivationNotificationConfig?.notifyManager,
);
export const getReports = readOr(({ reporting }) => reporting?.reports, EMPTY_LIST);
/**
 * A set, so that a table can test its columns one by one.
 */
export const getConfigColumnsForReport = (
  { reports }: Reporting,
  wanted: string,
): ReadonlySet<string> | undefined => {
  const columns = reports?.find(({ reportName }) => reportName === wanted)?.columns;
  // An unknown report and one with an empty column list both give undefined, never an empty set.
  // Callers can't tell the two apart.
  return columns?.length ? new Set(columns) : undefined;
};
/**
 * Any other kind of sync, or none, gives false.
 */
export const isSirhSyncEnabled = read(({ sirh }) => sirh?.sync === 'sftp');

/**
 * Builds a reader for one type of job. One matching job is enough, and a missing list gives false.
 */
const hasJob = (wanted: string) => read(({ jobs }) => Boolean(jobs?.some(({ type }) => type === wanted)));
export const isExternalResourcesActionSyncEnabled = hasJob('action');
export const isExternalResourcesSessionSyncEnabled = hasJob('session');

/*
 * Reads the organisation's options, switches and settings from the application state. The design
 * holds the list of option words and the switches of the interface; the selected configuration
 * holds compulsory fields, group settings and social learning. Selectors build on each other, as
 * getFeedConfig does on getSocialLearningConfig. Where a fallback is an object or a list, it is a
 * shared constant, so a missing section yields the same reference on each call.
 */
import { OrderedMap } from 'immutable';
import { getDesign, getSelectedConfig } from '@/core/context/design/designSelectors';
import type { MemberConfig } from '@/core/model/records/organisation';
import type { AppState } from '@/core/store/state/AppState';
import { indexedMapByValueMemo, matchIdListInIndexedObject } from '@/helpers/collectionHelpers';
import { FEATURE_OPTIONS } from './featureOptions';

export { getSelectedConfig };

// Options

const NO_OPTIONS: readonly string[] = [];

export const getMemberOptions = (state: AppState): readonly string[] =>
  getDesign(state).memberOptions ?? NO_OPTIONS;

/**
 * Makes a selector for one option word. The word must match exactly: other capitals or a blank
 * beside it make it a different option.
 */
const hasOption =
  (option: string) =>
  (state: AppState): boolean =>
    getMemberOptions(state).includes(option);

export const hasLxpOption = hasOption(FEATURE_OPTIONS.LXP);
/**
 * Named in the negative: true means that the word is listed, so callers must turn the answer round
 * to ask whether the feature is in use.
 */
export const doNotUseFirebase = hasOption('no-firebase');
export const canReportComments = hasOption(FEATURE_OPTIONS.REPORT_COMMENTS);
export const canUseTipsVideo = hasOption(FEATURE_OPTIONS.TIPS);
export const noSprintMemorize = hasOption('no-sprint-memorize');
export const canPinItems = hasOption(FEATURE_OPTIONS.PIN_ITEMS);
export const canUseAppStoreUrlPopUp = hasOption(FEATURE_OPTIONS.APP_STORE_URL_POPUP);
export const canUseOpenInAppPopUp = hasOption(FEATURE_OPTIONS.OPEN_IN_APP_POPUP);
export const canUseAiAssistant = hasOption(FEATURE_OPTIONS.CHATBOT);

// Switches of the design

/** Some configurations carry the flag as a text. */
const isSetOff = (flag: unknown): boolean => flag === true || flag === 'true';

export const getCustomMenuItems = (state: AppState) => getDesign(state).menuItems;
/**
 * Without a list of editable fields nothing may be changed, neither the alias nor the picture.
 */
export const canUserChangeProfileAlias = (state: AppState): boolean =>
  Boolean(getDesign(state).profileEditionConfig?.editableFields?.includes('alias'));
export const canUserChangeProfilePicture = (state: AppState): boolean =>
  Boolean(getDesign(state).profileEditionConfig?.editableFields?.includes('photo'));
/**
 * Handed on as configured, so a flag that is not set comes out as undefined and not as false; the
 * next selector does the same.
 */
export const isLiveModuleEnabled = (state: AppState) => getDesign(state).isLiveModuleEnabled;
export const canUserShareCapsules = (state: AppState) => getDesign(state).canUserShareCapsules;
/**
 * A missing flag leaves rankings on. Only true and 'true' switch them off; 'yes' does not.
 */
export const isRankingActive = (state: AppState): boolean => !isSetOff(getDesign(state).rankingDisabled);
export const isSuggestQuizzActive = (state: AppState): boolean =>
  !isSetOff(getDesign(state).suggestQuizzDisabled);
/**
 * On when nothing is configured, whereas the search below is off until it is switched on.
 */
export const isCatalogModuleEnabled = (state: AppState): boolean => !getDesign(state).catalogDisabled;
export const isAiSearchEnabled = (state: AppState): boolean => getDesign(state).aiSearchEnabled ?? false;

/** Where groups are named, membership alone decides. */
export const isLiveCreationEnabled = (state: AppState): boolean | undefined => {
  // A list with groups replaces the switch altogether. With ['a'], a member of 'a' may create
  // sessions while the switch is off, and others may not while it is on. An empty list counts as
  // none, and the switch is then returned as it is, undefined included.
  const { liveCreationInAppGroupRestrictions: groups, liveCreationInAppEnabled } = getDesign(state);
  return groups?.length
    ? matchIdListInIndexedObject({ indexedObject: state.userGroups.userGroups, idList: groups })
    : liveCreationInAppEnabled;
};

// Configuration

type SocialLearningConfig = NonNullable<MemberConfig['socialLearningConfig']>;
type FieldDefinition = NonNullable<NonNullable<MemberConfig['userGroupConfig']>['fieldsDefinitions']>[number];

/**
 * Kept outside the selectors because an empty object written inside them would be a new one on
 * each call, and whatever compares references would see a change.
 */
const NO_SOCIAL_CONFIG: SocialLearningConfig = {};
const NO_FEED_CONFIG: NonNullable<SocialLearningConfig['feedConfig']> = {};
const NO_DEFINITIONS: OrderedMap<string, FieldDefinition> = OrderedMap();

export const getCompulsoryField = (state: AppState) => getSelectedConfig(state)?.compulsoryFieldsInfos;
export const getUserGroupConfigFieldDefinitions = (state: AppState) =>
  getSelectedConfig(state)?.userGroupConfig?.fieldsDefinitions;
export const getUserGroupConfigFieldDefinitionsMapByName = (
  state: AppState,
): OrderedMap<string, FieldDefinition> => {
  const definitions = getUserGroupConfigFieldDefinitions(state);
  // An empty list is treated like a missing one, so both give the same empty map.
  return definitions?.length ? indexedMapByValueMemo(definitions, 'name') : NO_DEFINITIONS;
};
export const isUserGroupSelectionRequired = (state: AppState) =>
  getSelectedConfig(state)?.userGroupSelectionRequired;
/**
 * Gives an object even without a configuration, so callers can read a section directly and need to
 * check only that section.
 */
export const getSocialLearningConfig = (state: AppState): SocialLearningConfig =>
  getSelectedConfig(state)?.socialLearningConfig ?? NO_SOCIAL_CONFIG;
export const getFeedConfig = (state: AppState) => getSocialLearningConfig(state).feedConfig ?? NO_FEED_CONFIG;
export const getChatbotUrl = (state: AppState): string | undefined =>
  getSelectedConfig(state)?.integration?.adaptiveConfig?.chatbotUrl;

/** The user belongs to organisations, and none of them is in force: not chosen yet, left, or only the build's own. */
export const mustPickParentMember = ({ appContext, appContextNatif }: AppState): boolean =>
  Boolean(appContext.allConfigs?.length) &&
  !appContext.allConfigs?.some(({ _memberId }) => _memberId === appContextNatif._ownerMemberId);

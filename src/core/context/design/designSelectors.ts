/*
 * Reads from the store how the app looks and what is switched on for the current organisation.
 * Most selectors go through getSelectedConfig, which picks one configuration, or through
 * getDesign, which takes the design from it and applies the defaults and high contrast. The logo
 * follows a path of its own, with a stricter rule for an organisation that is selected but not in
 * the store. Slices are mostly read with optional chaining, so a state that lacks them leads to
 * the defaults.
 */
import { DEFAULT_TAVOLEN_LOGO } from '@/core/context/design/logoDefaults';
import { getImageUrlWithType } from '@/core/model/images';
import type { Id, Images } from '@/core/model/records/common';
import type { Design, MemberConfig } from '@/core/model/records/organisation';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import { fallbackDesign } from './fallbackDesign';

type Configs = AppState['memberDesign']['allDesigns'];
type BuiltInConfig = AppState['appParams']['parameters']['memberConfig'];

const getLastConfig = memo((configs: Configs): MemberConfig | undefined => configs.last());

/**
 * A selected id that is not in the map gives the last entry, just as no selection does. An empty
 * map gives undefined, which lets the caller go on to the built-in configuration.
 */
const findConfig = (configs: Configs | undefined, selected: Id | undefined): MemberConfig | undefined =>
  configs && ((selected && configs.get(selected)) || getLastConfig(configs));

/** The organisation's configuration: the selected one, else the last known, else the one built into the app. */
export const getSelectedConfig = (state: AppState): MemberConfig | undefined =>
  findConfig(state.memberDesign?.allDesigns, state.appContext?.selectedDesign) ??
  // What is built in has the form of the service's answer.
  (state.appParams?.parameters?.memberConfig as (BuiltInConfig & MemberConfig) | undefined);

/**
 * Each colour falls back by itself: a design with a high contrast background but no matching text
 * colour keeps its normal text colour. The design passed in is copied, not changed, since it may
 * be the object held in the store.
 */
const withHighContrast = (design: Design): Design => {
  const { mainHighContrastColor, mainHighContrastColorText } = design.highContrast ?? {};
  return {
    ...design,
    mainColor: mainHighContrastColor || design.mainColor,
    mainColorText: mainHighContrastColorText || design.mainColorText,
  };
};

/** Some two hundred components read the design at every change of the store: it keeps its identity. */
const combineDesign = memo(
  (selected: Design | undefined, override: Design | undefined, isHighContrast: boolean): Design => {
    // A known design is taken whole, with no gaps filled from the fallback, so its colours can be
    // undefined. The override counts only when there is no such design: `{ mainColor: 'red' }`
    // then replaces '#00b1d0' and leaves the other fallback values in place.
    const design = selected ?? { ...fallbackDesign, ...override };
    return isHighContrast ? withHighContrast(design) : design;
  },
);

/**
 * The three arguments are the only parts of the state that the result depends on. `Boolean` makes
 * a missing setting and false the same argument.
 */
export const getDesign = (state: AppState): Design =>
  combineDesign(
    getSelectedConfig(state)?.design,
    state.memberDesign?.defaultDesign,
    Boolean(state.userProfile?.highContrastMode),
  );

export const getMainColor = (state: AppState) => getDesign(state).mainColor;
export const getMainColorText = (state: AppState) => getDesign(state).mainColorText;
export const message = (state: AppState) => getDesign(state).message;
export const baseline = (state: AppState) => getDesign(state).baseline;

export const canDistributeContent = (state: AppState) =>
  getDesign(state).teamManagementConfig?.contentDistributionEnabled;

export const coachingEnabled = (state: AppState): boolean =>
  Boolean(getDesign(state).menuItems?.some(({ name, hidden }) => name === 'Coaching' && !hidden));

export const getLogoWhiteBrand = (state: AppState): string | undefined =>
  getImageUrlWithType(getDesign(state).whiteBrandAppConfig?.logo, 'small');

/** The chosen organisation's logo. An organisation that is chosen but not known yet never shows another's. */
export const getImg = (state: AppState): Images | null | undefined => {
  const configs = state.memberDesign?.allDesigns;
  const selected = state.appContext?.selectedDesign;
  // The selection is checked here and not through getSelectedConfig, which would answer with the
  // last configuration for an unknown id. Null says that the selected organisation is not in the
  // store; undefined says that there is no logo to be found.
  if (!selected) return configs && getLastConfig(configs)?.design?.companyLogo;
  const config = configs?.get(selected);
  return config ? config.design?.companyLogo : null;
};

export const getLogo = (state: AppState): string | undefined =>
  getImageUrlWithType(getImg(state), 'original');

/**
 * An empty address counts as none, so the next choice is tried: the white brand logo, the
 * organisation's logo, then the default of the build.
 */
export const getImagePopUpUrlStore = (state: AppState): string =>
  getLogoWhiteBrand(state) || getLogo(state) || DEFAULT_TAVOLEN_LOGO;

export const getSocialLearningConfig = (state: AppState) => getSelectedConfig(state)?.socialLearningConfig;
export const getFeedConfig = (state: AppState) => getSocialLearningConfig(state)?.feedConfig;
export const getProfilesConfig = (state: AppState) => getSocialLearningConfig(state)?.profilesConfig;
export const getUgcConfig = (state: AppState) => getSocialLearningConfig(state)?.ugcConfig;

export const getMainFeedEnabled = (state: AppState): boolean =>
  Boolean(getFeedConfig(state)?.mainFeedEnabled);
export const areProfilePagesEnabled = (state: AppState): boolean =>
  Boolean(getProfilesConfig(state)?.enabled);
export const isUgcEnabled = (state: AppState): boolean => Boolean(getUgcConfig(state)?.ugcEnabled);

export const getOwnerAccountStatus = (state: AppState) => getSelectedConfig(state)?.ownerAccountStatus;
export const getApplicationSecurityConfig = (state: AppState) =>
  getSelectedConfig(state)?.securityConfig?.application;
export const getAccessibilityURl = (state: AppState) => getSelectedConfig(state)?.accessibilityUrl;
export const getAccessibilityComplianceLevel = (state: AppState) =>
  getSelectedConfig(state)?.accessibilityComplianceLevel;

/**
 * One shared object, so that states without a skills configuration give the same reference; a
 * literal `{}` in the selector would be new at each call and look like a change.
 */
const NO_SKILLS: NonNullable<MemberConfig['skillsConfig']> = {};

export const getSkillsConfig = (state: AppState) => getSelectedConfig(state)?.skillsConfig ?? NO_SKILLS;

export const extractDesignMainColor = (design?: Design | null) => design?.mainColor;
export const extractDesignMainColorText = (design?: Design | null) => design?.mainColorText;
export const extractDesignIsSelfAccountDisablingEnabled = (design?: Design | null) =>
  design?.isSelfAccountDisablingEnabled;

/**
 * Gives null when the list is empty or missing or there is no id, and undefined when the id is not
 * in the list. Callers that test for one of them must not forget the other.
 */
export const getDesignById = (
  configs: readonly MemberConfig[] | null | undefined,
  id: Id | null | undefined,
): MemberConfig | null | undefined => (configs?.length && id ? configs.find(({ _id }) => _id === id) : null);

/** How the organisation is called where one is chosen. */
export const getDesignName = (config?: MemberConfig | null): string =>
  config ? config.companyName || config.email || config._memberId : '';

export const getIcon = (images: Images | null | undefined, type = 'mobile'): string | undefined =>
  images?.find((image) => image.type === type)?.url;

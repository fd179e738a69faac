/*
 * Reads who the organisation is and how its app looks and starts, mostly through readers made once
 * from a place in the configuration and a default. The choice of reader matters: readOr also
 * replaces false, 0 and empty texts, while readWhenMissing keeps them. The functions at the end
 * take a home page's own record instead of the state, so they can judge a home that isn't in the
 * store.
 */
import { isValidEmail } from '@/helpers/isValidEmail';
import type { BackOfficeState } from '../backOfficeState';
import { EMPTY_LIST, EMPTY_RECORD, isSet, read, readOr, readWhenMissing } from './configReaders';
import type { ConfigData, HomeConfig } from './configRecords';

// Who the organisation is, and how its app looks.

/** The service writes some switches as texts. */
export const isTrue = (value: unknown): boolean => value === true || value === 'true';

/**
 * The default is one frozen object, so it must not be changed and compares equal from call to
 * call.
 */
export const getDesignConfig = readOr(({ design }) => design, EMPTY_RECORD);
export const getWidgetHomeConfig = readOr(({ design }) => design?.homeConfig, EMPTY_RECORD);
export const getWhiteBrandAppConfig = readOr(({ design }) => design?.whiteBrandAppConfig, EMPTY_RECORD);

/**
 * The newer place needs no special check: an empty name in companyInfos also gives way to the
 * top-level one, and then to ''.
 */
export const getCompanyName = readOr((config) => config.companyInfos?.companyName || config.companyName, '');
export const getCompanyDescription = readOr(({ companyInfos }) => companyInfos?.description, '');
export const getCompanyIndustry = readOr(({ companyInfos }) => companyInfos?._industryId, '');
export const getCompanyFavicon = readOr(({ design }) => design?.icoFilePath, '');
export const getCompanyLogo = readOr(({ design }) => design?.companyLogo, EMPTY_LIST);
export const getHomeBannerImage = readOr(({ design }) => design?.homeBannerImage, EMPTY_LIST);
export const getMainColor = readOr(({ design }) => design?.mainColor, '');
export const getMainColorText = readOr(({ design }) => design?.mainColorText, '');
export const getLoginBackgroundImageUrl = readOr(({ design }) => design?.backgroundImageUrl, '');

/**
 * Takes the configuration itself, which lets it serve alone or as the place for the reader below.
 */
export const getAppDisplayName = ({ nativeAppsInfos }: ConfigData): string | undefined =>
  nativeAppsInfos?.buildParams?.appConfig?.appDisplayName;
export const getAppName = readOr(getAppDisplayName, '');

export const getMemberId = readOr(({ _memberId }) => _memberId, '');
export const getLangConfig = readOr(({ locale }) => locale, 'en');
export const getWebAppDomain = read(({ domain }) => domain);
/**
 * Two places may hold the domain, and the one directly on the login settings goes before the SAML
 * one.
 */
export const getCustomDomain = read(
  ({ customLogin }) => customLogin?.customDomain || customLogin?.samlConfig?.customDomain,
);
export const isConfigLoaded = (config: ConfigData | undefined): boolean => Boolean(config?._id);

/**
 * An explicit service wins. Without one, a truthy libcast integration decides for 'libcast', and
 * otherwise the answer is 'internal'.
 */
export const videoService = ({ videoService: service, integration }: ConfigData): string =>
  service || (integration?.libcast ? 'libcast' : 'internal');

/**
 * Three kinds of answer: an empty text without support settings, null when they lack a valid
 * address, and else the address. Callers that test for truth alone lose the first distinction.
 */
export const getSupportEmail = read(({ support }): string | null => {
  if (!support) return '';
  return support.email && isValidEmail(support.email) ? support.email : null;
});
export const checkSupportEmail = readOr(({ support }) => support?.hasSupportEmail, false);

export const getInternalSharingPolicy = read(({ content }) => content?.internalSharingPolicy);
export const getSecurityConfigType = readOr(({ content }) => content?.securityLevel, 'none');
export const getIsTrackingDisabled = isSet(({ analyticsConfig }) => analyticsConfig?.disabled);

// Home and catalogue

export const homePageInitialRouteName = readWhenMissing(
  ({ design }) => design?.defaultHomeRoute?.name,
  'Content',
);
export const getRankingGroupKey = readWhenMissing(
  ({ design }) => design?.homeConfig?.rankingSmall?.rankingGroupByKey,
  'group',
);
/**
 * Goes through isTrue because the switch may be stored as text. A plain Boolean would also take
 * the text 'false' for yes.
 */
export const isCatalogDisabled = read(({ design }) => isTrue(design?.catalogDisabled));
/**
 * The opposite of the above, so a catalogue is active when nothing is stored.
 */
export const isCatalogActive = (state: BackOfficeState): boolean => !isCatalogDisabled(state);
export const getExploreDefaultTab = readWhenMissing(
  ({ design }) => design?.explorePageConfig?.defaultBlocksTab,
  'lessons',
);
/**
 * Needs readWhenMissing: with readOr, a stored false would turn into the default true.
 */
export const getVideoAutoplaySetting = readWhenMissing(({ design }) => design?.videoSettings?.autoPlay, true);
export const getDisplayLessonAuthor = readOr(({ design }) => design?.displayLessonAuthor, false);
export const getEditableFieldsProfileConfig = readWhenMissing(
  ({ design }) => design?.profileEditionConfig?.editableFields,
  EMPTY_LIST,
);
/**
 * Absence means disabled here. Suggestions need an explicit false to be on.
 */
export const isQuizzSuggestionsDisabled = readWhenMissing(({ design }) => design?.suggestQuizzDisabled, true);
export const isRankingDisabled = readWhenMissing(({ design }) => design?.rankingDisabled, false);
/**
 * The tab is known at call time only, so the reader is made and used at once. An unknown tab gets
 * the shared empty list.
 */
export const selectMainTabsLabels = (state: BackOfficeState, tab: string): readonly unknown[] =>
  read(({ design }) => design?.mainTabsLabels?.[tab])(state) || EMPTY_LIST;
export const getAllMenuItems = read(({ design }) => design?.menuItems);

/**
 * Typed to three widgets of the organisation's home settings. One that is absent, or has no active
 * field, counts as off.
 */
const isWidgetActive = (name: 'authorSmall' | 'rankingSmall' | 'globalStatsSmall') =>
  readWhenMissing(({ design }) => design?.homeConfig?.[name]?.active, false);

export const isDisplayAuthorSmallEnabled = isWidgetActive('authorSmall');
export const isDisplayRankingSmallEnabled = isWidgetActive('rankingSmall');
export const isDisplayGlobalStatsSmallEnabled = isWidgetActive('globalStatsSmall');

// The widgets of a home page, from its own record

type Home = HomeConfig | null | undefined;

/**
 * The carousel is asked first, so with both widgets active the answer is 'extended'.
 */
export const getLessonBlocDisplayMode = (home: Home): 'extended' | 'condensed' | 'none' => {
  if (home?.lessonCarousel?.active) return 'extended';
  return home?.lessonFeatured?.active ? 'condensed' : 'none';
};

/**
 * Makes a test for one widget of a given home. A missing home, widget or switch all give false.
 */
const isActive = (name: keyof HomeConfig) => (home: Home) => Boolean(home?.[name]?.active);

export const getAuthorBlocDisplayMode = isActive('authors');
export const getCatalogDisplayMode = isActive('catalog');
export const getTipDisplayMode = isActive('tips');
export const getLiveWidgetDisplayMode = isActive('currentLiveSessions');
export const getAuthorsSmallDisplayMode = isActive('authorSmall');
export const isRecommendedTracksActive = isActive('recommendedTracks');
/**
 * Unlike the other widgets, the track list shows when its settings are absent. Settings without an
 * active field hide it: no tracks entry gives true, an empty one gives false, and so does a
 * missing home.
 */
export const getTrackListDisplayMode = (home: Home): boolean =>
  Boolean(home && (!home.tracks || home.tracks.active));

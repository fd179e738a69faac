/*
 * Builds the full configuration of two organisations from a short description of each. A single
 * switch, isFull, runs through all the builders and decides which features, menu entries and home
 * blocks are on, so that the pair shows both ends of what can be configured. The description
 * passes from organisation to designOf, and from there to menuOf and homeOf. All of it is computed
 * once, at load.
 */
import type { Design, MemberConfig } from '../../src/core/model/records/organisation';
import type { Sign } from '../media/drawings';
import { type Authored, NO_TEXT, t } from './authored';
import { TIP_TYPES } from './groups';
import { id } from './ids';
import { banner, picture, squarePicture } from './media';
import { CARE, COMPANY } from './organisationIds';
import { TERMS } from './terms';

/**
 * The order counts: an organisation that isn't full gets the first two entries only,
 * 'ongoing-lessons' and 'for-me'.
 */
const LESSON_BLOCKS = [
  'ongoing-lessons',
  'for-me',
  'lesson-featured',
  'lesson-most-recent',
  'lesson-best-rating',
  'lesson-most-view',
  'favorite-lessons',
  'distributed-content',
  'communities',
];

/**
 * Used for the full organisation alone, in this order, with the custom link after it.
 */
const MENU = [
  'main',
  'Rankings',
  'Progression',
  'TeamManagement',
  'Coaching',
  'TipsEditList',
  'LiveSessionList',
  'ChatBot',
  'Forum',
  'BattleList',
  'AuthorList',
  'SuggestContent',
  'Settings',
  'Scanner',
];

/**
 * Rules for each tip type. The flag only sets isTipTypeEnabled: podcasts stay tied to group 5, and
 * questions stay subject to validation, whether the types are on or off.
 */
const tipTypes = (isEnabled: boolean) =>
  TIP_TYPES.map((tipType) => ({
    tipType,
    _restrictedUserGroupIds: tipType === 'podcast' ? [id('group', 5)] : [],
    requireValidation: tipType === 'question',
    isTipTypeEnabled: isEnabled,
  }));

/**
 * The name is required on top of the configuration, and designOf uses it as the baseline too.
 */
export type Organisation = Authored<MemberConfig> & { readonly companyName: string };

/**
 * All that differs between the organisations. What isn't derived from these fields is the same for
 * both.
 */
interface Look {
  /**
   * Goes into the id of the configuration, so it must differ for each organisation; memberId is
   * the id of the organisation itself.
   */
  readonly number: number;
  readonly memberId: string;
  readonly companyName: string;
  readonly mainColor: string;
  /** Everything is switched on, or next to nothing. */
  readonly isFull: boolean;
  readonly sign: Sign;
  /**
   * A colour name for the drawn pictures, apart from mainColor, which is a hex value for the
   * design. The two are set separately, so change them together if they are to match.
   */
  readonly colour: string;
}

/**
 * Blocks keep their position when they are off, so the numbers 1 to 10 don't close up. The lesson
 * carousel and the tracks stay active in both organisations. With no return type declared here,
 * 'group' needs its const, or it would widen to string.
 */
const homeOf = ({ isFull, colour }: Look) => ({
  lessonCarousel: { active: true, position: 1, blocList: isFull ? LESSON_BLOCKS : LESSON_BLOCKS.slice(0, 2) },
  catalog: {
    active: isFull,
    position: 2,
    thumbnail: picture('books', colour),
    maxElementCountOnLargeScreen: 10,
    maxElementCountOnSmallScreen: 6,
  },
  tracks: { active: true, position: 3 },
  tips: { active: isFull, position: 4 },
  currentLiveSessions: { active: isFull, position: 5 },
  lessonFeatured: { active: isFull, position: 6 },
  rankingSmall: { active: isFull, position: 7, rankingGroupByKey: 'group' as const },
  globalStatsSmall: { active: isFull, position: 8 },
  authorSmall: { active: isFull, position: 9 },
  recommendedTracks: { active: isFull, position: 10 },
});

/**
 * Without isFull the list is empty, rather than a list of hidden entries.
 */
const menuOf = ({ isFull }: Look) =>
  isFull
    ? [
        ...MENU.map((name) => ({ name, hidden: false, isVisibleConditions: [] })),
        {
          name: 'custom',
          hidden: false,
          isVisibleConditions: [],
          label: 'Canteen menu',
          link: 'https://example.org/canteen',
          _blank: true,
        },
      ]
    : [];

/**
 * Mind the direction of the switches: names that end in Disabled take !isFull, the enabling ones
 * take isFull. For the care home catalogDisabled is thus true and aiSearchEnabled false. The
 * member options also shrink to 'new-login-app' alone.
 */
const designOf = (look: Look): Authored<Design> => {
  const { isFull, mainColor, sign, colour, companyName } = look;
  return {
    mainColor,
    mainColorText: '#ffffff',
    secondaryColor: '#5ccbea',
    secondaryColorText: '#ffffff',
    highContrast: { mainHighContrastColor: '#000000', mainHighContrastColorText: '#ffffff' },
    companyLogo: squarePicture(sign, colour),
    whiteBrandAppConfig: { logo: squarePicture(sign, colour) },
    icoFilePath: '',
    baseline: companyName,
    message: t('Learn a little, every day.', 'Apprendre un peu, chaque jour.'),
    backgroundImageUrl: '',
    backgroundImageUrls: [],
    homeBannerImage: banner(colour),
    memberOptions: isFull
      ? ['new-login-app', 'tips', 'lxp', 'pin-items', 'report-comments', 'chatbot']
      : ['new-login-app'],
    menuItems: menuOf(look),
    profileEditionConfig: { editableFields: ['alias', 'photo'] },
    homeConfig: homeOf(look),
    mainTabsLabels: { content: [], flux: [], explore: [] },
    defaultHomeRoute: { name: 'Content' },
    explorePageConfig: { defaultBlocksTab: 'lessons' },
    sortMode: 'alphabetical',
    teamManagementConfig: { contentDistributionEnabled: isFull },
    devices: {
      type: isFull ? 'personal' : 'mixed',
      needLoginDuration: 3_600_000,
      needIdentityCheckDuration: 600_000,
    },
    videoSettings: { autoPlay: false },
    offlineCacheSize: 200,
    translations: [],
    aiSearchEnabled: isFull,
    catalogDisabled: !isFull,
    rankingDisabled: !isFull,
    suggestQuizzDisabled: !isFull,
    isLiveModuleEnabled: isFull,
    liveCreationInAppEnabled: isFull,
    liveCreationInAppGroupRestrictions: [],
    canUserShareCapsules: isFull,
    displayLessonAuthor: true,
    isSelfAccountDisablingEnabled: isFull,
    tipsOnlyAllowedInCommunities: false,
  };
};

/**
 * Joins the parts that are the same for both organisations with those that follow from isFull. The
 * tip types are built twice, once for writing tips and once for the feed, so each place has a list
 * of its own that can change without the other.
 */
const organisation = (look: Look): Organisation => {
  const { number, memberId, companyName, isFull } = look;
  // One version for iOS, Android and web alike: '1.0.0' for the full organisation, '99.0.0' for
  // the other.
  const version = isFull ? '1.0.0' : '99.0.0';
  return {
    _id: id('configuration', number),
    _memberId: memberId,
    companyName,
    email: 'hello@example.org',
    ownerAccountStatus: 'demo',
    securityLevel: isFull ? 'NONE' : 'SECURE',
    // Nobody has audited the app: an automatic check of its main screens finds nothing.
    accessibilityComplianceLevel: 50,
    support: { email: 'support@example.org', hasSupportEmail: true },
    nativeAppsInfos: { ios: { version }, android: { version }, web: { version } },
    tosVersion: TERMS.version,
    tosContent: TERMS.content,
    passwordPolicy: { minPasswordLength: 8, minVariationNumber: 2 },
    userGroupSelectionRequired: false,
    userGroupConfig: {
      fieldsDefinitions: [
        { name: 'site', label: t('Site', 'Site'), description: t('Where you work', 'Où vous travaillez') },
        {
          name: 'shift',
          label: t('Shift', 'Équipe'),
          description: t('When you work', 'Quand vous travaillez'),
        },
      ],
    },
    analyticsConfig: { disabled: true },
    userActivityConfig: { userInactivityDuration: 180_000 },
    integration: { adaptiveConfig: {} },
    skillsConfig: {
      levels: [{ value: 5, name: t('Can teach it', "Sait l'enseigner"), description: NO_TEXT }],
    },
    socialLearningConfig: {
      ugcConfig: {
        ugcEnabled: isFull,
        tipsTypeConfig: tipTypes(isFull),
        interactionsConfig: { enableReactions: true, enableSeeReactions: true, enableComment: true },
      },
      feedConfig: {
        mainFeedEnabled: isFull,
        groupsCanBeCommunities: isFull,
        _restrictedAccessUserGroupIds: [],
        tipsTypeConfig: tipTypes(isFull),
      },
      contentSharingConfig: { enabled: isFull },
      profilesConfig: { enabled: true },
      rankingConfig: { mode: 'GLOBAL' },
      battleConfig: { opponentSelectionMode: 'GLOBAL' },
    },
    design: designOf(look),
  };
};

/**
 * The one with everything on. Accounts in the people list belong to it unless they name other
 * organisations.
 */
const company = organisation({
  number: 1,
  memberId: COMPANY,
  companyName: 'Demo Company',
  mainColor: '#1d4e89',
  isFull: true,
  sign: 'buildings',
  colour: 'blue',
});

/**
 * The counterpart with isFull off: empty menu, two carousel blocks, 'SECURE' as security level and
 * 'mixed' as device type.
 */
const careHome = organisation({
  number: 2,
  memberId: CARE,
  companyName: 'Demo Care Home',
  mainColor: '#2f6f4f',
  isFull: false,
  sign: 'heart',
  colour: 'green',
});

/**
 * Typed as a pair, so that both places are known to be filled when read by index. The company
 * comes first.
 */
export const organisations: readonly [Organisation, Organisation] = [company, careHome];

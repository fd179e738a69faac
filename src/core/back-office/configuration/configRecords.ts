/*
 * Describes the configuration as a tree of optional, read-only parts, with ConfigData at its root.
 * It has no code that runs: defaults for absent parts come from the readers, not from these types.
 * Where the back office stores a part in another shape than the shared member configuration, the
 * shared field is omitted and declared again. Small local types for switches, widgets and loose
 * records keep the many similar parts alike.
 */
import type { Id, Images, Ms } from '@/core/model/records/common';
import type { Design, MemberConfig, TipTypeConfig } from '@/core/model/records/organisation';
import type { AuthorisationProfile } from '../rights/authorisationRecords';

// The configuration of an organisation as its back office edits it. Any part may be missing.

type Switch = { readonly enabled?: boolean };
/**
 * Most readers take an absent switch for off. The track list of a home is the exception, since it
 * shows when the whole widget is missing.
 */
type Widget = { readonly active?: boolean };
/**
 * For parts whose fields aren't spelled out. Values come as unknown and must be narrowed before
 * use.
 */
type Loose = Readonly<Record<string, unknown>>;

/**
 * All fields are widgets, and isActive in the appearance readers depends on that: it takes any key
 * of this type and reads active from it. A field of another kind would break that function's
 * typing.
 */
export interface HomeConfig {
  readonly lessonCarousel?: Widget;
  readonly lessonFeatured?: Widget;
  readonly authors?: Widget;
  readonly authorSmall?: Widget;
  readonly catalog?: Widget;
  readonly tips?: Widget;
  readonly currentLiveSessions?: Widget;
  /**
   * Absence has a meaning of its own here: no entry shows the list, an entry without active hides
   * it.
   */
  readonly tracks?: Widget;
  readonly recommendedTracks?: Widget;
  /**
   * Carries a grouping key beside its switch. The reader answers 'group' where the key is absent.
   */
  readonly rankingSmall?: Widget & { readonly rankingGroupByKey?: string };
  readonly globalStatsSmall?: Widget;
}

/**
 * The omitted fields are those whose shape differs from the shared design. All others are
 * inherited, so a new field there appears here too.
 */
export interface ConfigDesign
  extends Omit<
    Design,
    'homeConfig' | 'devices' | 'explorePageConfig' | 'catalogDisabled' | 'defaultHomeRoute' | 'mainTabsLabels'
  > {
  readonly homeConfig?: HomeConfig;
  /**
   * The service may store the text 'true', so test it with isTrue and not by comparing it with
   * true.
   */
  readonly catalogDisabled?: boolean | 'true';
  readonly explorePageConfig?: { readonly defaultBlocksTab?: string };
  readonly devices?: {
    readonly type?: string;
    readonly hasLoginDuration?: boolean;
    readonly hasIdentityCheckDuration?: boolean;
    /**
     * Durations in milliseconds, each beside a separate flag that says whether there is one. A
     * duration can therefore be present while its flag is off.
     */
    readonly needLoginDuration?: Ms;
    readonly needIdentityCheckDuration?: Ms;
  };
  readonly defaultHomeRoute?: { readonly name?: string };
  /**
   * Keyed by the tab's name. Any name is allowed by the type, so a lookup may find nothing.
   */
  readonly mainTabsLabels?: Readonly<Record<string, readonly unknown[]>>;
}

/**
 * One case ties a list of groups to a list of conditions on attributes.
 */
export interface GroupMappingCase {
  readonly _id?: Id;
  readonly groupDefinitions?: readonly { readonly groupId?: Id }[];
  readonly conditions?: readonly {
    /**
     * Required, unlike its neighbours: a condition has to name the attribute it looks at.
     */
    readonly attributeName: string;
    readonly acceptedValues?: readonly unknown[];
  }[];
}

/** What one kind of lesson takes from a record of an outside source. */
interface SourceMapping {
  readonly data?: {
    readonly sources?: unknown;
    readonly destination?: unknown;
    readonly valueInterpolation?: unknown;
  };
}

export interface ExternalSource {
  readonly name?: string;
  /**
   * A list of records, each keyed by a kind of lesson, so finding the mapping for one kind means
   * looking through the list.
   */
  readonly mappings?: readonly Readonly<Record<string, SourceMapping>>[];
}

export interface AuthorisationTemplate {
  /**
   * The name serves as the key: templates are looked up by it, with exact comparison, and the
   * first match is taken.
   */
  readonly name: string;
  readonly authorisation?: AuthorisationProfile;
}

interface Directory {
  readonly syncWithWbtApi?: boolean;
  readonly autoImportOfflineCourses?: boolean;
  readonly baseUrl?: string;
  readonly fetchUserInfosUponLogin?: boolean;
  readonly login?: string;
  readonly password?: string;
}

/**
 * Adds connection details to the plain switch. The enabled field and the sync flag are separate,
 * and neither implies the other in the type.
 */
interface CrossKnowledge extends Switch {
  readonly backofficeUrl?: string;
  readonly syncWithCkApi?: boolean;
  readonly baseUrl?: string;
  readonly apiKey?: string;
}

/** What becomes of one field of the directory. */
interface DataMapping {
  readonly type?: string;
  readonly attributeName?: string;
}

/**
 * The name is sure to be there, while any further field is allowed but unknown.
 */
interface FieldDefinition {
  readonly name: string;
  readonly [field: string]: unknown;
}

/**
 * Gathers all that concerns signing in, for several kinds of login at once. The type doesn't tie a
 * kind to its own settings, so code must not conclude from type that samlConfig or another part is
 * present.
 */
interface CustomLogin {
  readonly type?: string;
  readonly loginFormat?: string;
  /**
   * Goes into the affix of the organisation's logins together with the type and the member id:
   * 'saml', 'acme' and '7' give 'saml-acme7-'. Changing it changes how typed logins are completed.
   */
  readonly uniqueName?: string;
  readonly enforceMFAOnDefaultLogin?: boolean;
  /**
   * The older of two places is not marked in the type, but the reader's order is fixed: the domain
   * beside this field is taken before the one inside it.
   */
  readonly samlConfig?: { readonly customDomain?: string };
  readonly customDomain?: string;
  readonly allowOutsiderLogin?: boolean;
  readonly userGroupSelectionRequired?: boolean;
  readonly scimInfos?: Loose;
  readonly autoCreatedUserNeedValidation?: boolean;
  /**
   * Keyed by the field's name. Each value says what to do with that one field.
   */
  readonly dataMapping?: Readonly<Record<string, DataMapping>>;
  readonly groupMappings?: readonly GroupMappingCase[];
  readonly extDataMapping?: { readonly mappings?: readonly unknown[] };
  readonly infos?: unknown;
  readonly wbtInfos?: Directory;
  readonly crossKnInfos?: CrossKnowledge;
  readonly google?: { readonly apiKey?: string };
  readonly criteriaFields?: readonly string[];
  readonly fieldsDefinitions?: readonly FieldDefinition[];
}

interface Integration {
  /**
   * Its content is left open because the choice of video service asks only whether it is truthy.
   */
  readonly libcast?: unknown;
  readonly deepl?: Switch;
  /**
   * The switch and apiValidated are two facts: an integration can be enabled without its access
   * having been validated.
   */
  readonly edflex?: Switch & {
    readonly apiValidated?: boolean;
    readonly apiUrl?: string;
    readonly clientId?: string;
    readonly clientSecret?: string;
  };
  readonly stability?: Switch;
  readonly canva?: Switch;
  readonly excalidraw?: Switch;
  readonly speechToText?: Switch;
  readonly awsRekognition?: Switch;
  readonly slack?: Switch & Loose;
  /**
   * All of the connection fields are optional, so an enabled switch doesn't promise a key or a
   * model name.
   */
  readonly openAi?: Switch & {
    readonly apiKey?: string;
    readonly baseURL?: string;
    readonly type?: string;
    readonly modelName?: string;
  };
  readonly wechat?: { readonly menuContent?: unknown; readonly appId?: string; readonly appSecret?: string };
  readonly adaptiveConfig?: Switch & {
    readonly apiUrl?: string;
    readonly courseKey?: string;
    readonly apiToken?: string;
  };
  readonly translationConfig?: { readonly defaultSource?: string };
  readonly lessonExtDataSources?: readonly ExternalSource[];
  readonly google?: {
    readonly groups?: { readonly domain?: string };
    readonly jsonAuth?: { readonly client_email?: string; readonly private_key?: string };
    readonly serviceAccountEmail?: string;
  };
}

/**
 * Used for a department as well as for the organisation. Whichever record is found is used whole,
 * so absent fields here stay absent.
 */
interface EmailTemplates {
  readonly headerName?: string;
  readonly footerName?: string;
  readonly bannerUrl?: string;
  readonly footerContent?: {
    readonly linkTitle?: string;
    readonly linkDescription?: string;
    readonly linkUrl?: string;
  };
}

/**
 * Switches and settings for what members share among themselves. Contributions and the feed each
 * have their own list of tip types, so a change to one doesn't reach the other.
 */
export interface SocialLearning {
  readonly ugcConfig?: {
    readonly ugcEnabled?: boolean;
    readonly tipsTypeConfig?: readonly TipTypeConfig[];
    readonly interactionsConfig?: {
      readonly enableReactions?: boolean;
      readonly enableSeeReactions?: boolean;
      readonly enableComment?: boolean;
    };
  };
  readonly feedConfig?: {
    readonly mainFeedEnabled?: boolean;
    readonly groupsCanBeCommunities?: boolean;
    /**
     * Ids of groups, to be matched against the user groups of the store, which may not hold all of
     * them.
     */
    readonly _restrictedAccessUserGroupIds?: readonly Id[];
    readonly tipsTypeConfig?: readonly TipTypeConfig[];
  };
  readonly contentSharingConfig?: Switch;
  readonly profilesConfig?: Switch;
  readonly rankingConfig?: { readonly mode?: string };
  readonly battleConfig?: { readonly opponentSelectionMode?: string };
}

/**
 * Open like the field definitions above, with the id as the one field that is certain.
 */
interface ImageStyle {
  readonly id: string;
  readonly [field: string]: unknown;
}

interface Report {
  readonly reportName?: string;
  /**
   * An empty list is treated like an absent one by getConfigColumnsForReport, so it can't express
   * a report without columns.
   */
  readonly columns?: readonly string[];
}

export interface Reporting {
  readonly reports?: readonly Report[];
}

/**
 * Everything is optional, the inherited fields through Partial. An empty object is therefore a
 * valid configuration, which is what the readers use until one is loaded.
 */
export interface ConfigData
  extends Partial<
    Omit<MemberConfig, 'design' | 'integration' | 'socialLearningConfig' | 'nativeAppsInfos' | 'support'>
  > {
  readonly locale?: string;
  readonly domain?: string;
  readonly design?: ConfigDesign;
  readonly customLogin?: CustomLogin;
  readonly integration?: Integration;
  readonly socialLearningConfig?: SocialLearning;
  /**
   * The two fields are read apart: the address is checked for validity, the flag is taken as it
   * stands. The flag can be set without a usable address.
   */
  readonly support?: { readonly email?: string; readonly hasSupportEmail?: boolean };
  readonly companyInfos?: {
    readonly companyName?: string;
    readonly description?: string;
    readonly _industryId?: Id;
  };
  /**
   * Only the path to the app's display name is typed here. The state's own nativeAppsInfos is
   * another value, of unknown shape.
   */
  readonly nativeAppsInfos?: {
    readonly buildParams?: { readonly appConfig?: { readonly appDisplayName?: string } };
  };
  readonly content?: { readonly internalSharingPolicy?: string; readonly securityLevel?: string };
  /**
   * Takes precedence over a libcast integration when it isn't empty.
   */
  readonly videoService?: string;
  readonly aiConfig?: {
    readonly toneOfVoice?: unknown;
    readonly promptEnv?: unknown;
    readonly imageAiConfig?: {
      readonly imageGenerationPresets?: readonly unknown[];
      readonly imageGenerationStyles?: readonly ImageStyle[];
    };
    readonly promptConfigs?: readonly {
      readonly name?: string;
      /**
       * Phrased in the negative, so an absent flag leaves the sequence enabled. The switches above
       * work the other way round.
       */
      readonly sequenceConfigs?: readonly { readonly name?: string; readonly isDisabled?: boolean }[];
    }[];
  };
  readonly embeddingsConfig?: Switch;
  readonly lrsConfig?: {
    readonly lrsUrl?: string;
    readonly lrsLogin?: string;
    readonly lrsSecret?: string;
    readonly xapiOnly?: boolean;
  };
  readonly lmsConfig?: {
    readonly alternateConfigs?: readonly unknown[];
    /**
     * Written with an underscore, unlike the names around it, and must be read that way.
     */
    readonly soapConfig?: { readonly wsdl_url?: string };
  };
  readonly teamManagementConfig?: Loose;
  readonly publicApiConfig?: Loose;
  readonly memberLogins?: readonly { readonly loginType?: string }[];
  /**
   * The loose record with one field known more closely. The fields have a fallback of their own,
   * apart from the rest of these settings.
   */
  readonly userCreationConfig?: Loose & { readonly fields?: readonly unknown[] };
  readonly franchiseUserCreationConfig?: Loose;
  readonly deeplSupportedLanguages?: readonly string[];
  readonly ltiConfigs?: readonly unknown[];
  readonly externalContentConfigs?: readonly unknown[];
  readonly authorisationConfig?: { readonly templates?: readonly AuthorisationTemplate[] };
  readonly emailService?: { readonly defaultEmailTemplatesConfig?: EmailTemplates };
  readonly userLifeCycleConfig?: {
    readonly automaticDeactivation?: boolean;
    /** Months. */
    readonly deactivationDelay?: number;
  };
  readonly mergeAccount?: Switch;
  readonly reactivationNotificationConfig?: { readonly notifyManager?: boolean };
  readonly reporting?: Reporting;
  /**
   * A free text in the type. The sync reader accepts exactly 'sftp'.
   */
  readonly sirh?: { readonly sync?: string };
  /**
   * Several jobs may share a type. The readers ask whether one of the wanted type exists, not how
   * many there are.
   */
  readonly jobs?: readonly { readonly type?: string }[];
}

/** What belongs to the organisation that owns the app. */
export interface OwnerConfigData {
  /**
   * Kept apart from the member's own configuration under the state's 'owner-config', so the common
   * readers, which look at data, don't see it.
   */
  readonly overrides?: { readonly loginConfig?: { readonly samlLoginUrl?: string } };
  readonly memberConfig?: {
    readonly design?: { readonly backgroundImageUrl?: string };
    /**
     * Both numbers are required once there is a policy, so a partial one isn't allowed for by the
     * type.
     */
    readonly passwordPolicy?: { readonly minPasswordLength: number; readonly minVariationNumber: number };
  };
}

/**
 * Type-only, so it leaves nothing at run time. It lets other modules take both names from here,
 * though one is declared above without export and the other is imported.
 */
export type { EmailTemplates, Images };

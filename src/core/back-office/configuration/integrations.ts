import { createSelector } from 'reselect';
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
import type { ConfigData, ExternalSource } from './configRecords';
import { createDefaultDataSource } from './configurationFactories';

// The services of others that an organisation has connected. Some answers are secrets: they go to the forms that edit
// them and nowhere else.

const integration =
  <Value>(place: (of: NonNullable<ConfigData['integration']>) => Value) =>
  ({ integration: all }: ConfigData): Value | undefined =>
    all ? place(all) : undefined;

export const isDeeplIntegrationEnabled = readWhenMissing(
  integration(({ deepl }) => deepl?.enabled),
  false,
);
export const isVectorizationEnabled = readWhenMissing(
  ({ embeddingsConfig }) => embeddingsConfig?.enabled,
  false,
);
export const hasEdflexIntegrationEnabledSelector = isSet(integration(({ edflex }) => edflex?.enabled));
export const hasEdflexIntegrationApiValidatedSelector = isSet(
  integration(({ edflex }) => edflex?.apiValidated),
);
export const isStabilityIntegrationEnabled = isSet(integration(({ stability }) => stability?.enabled));
export const isCanvaIntegrationEnabled = isSet(integration(({ canva }) => canva?.enabled));
export const isExcalidrawIntegrationEnabled = isSet(integration(({ excalidraw }) => excalidraw?.enabled));
export const isAwsTranscribeEnabled = isSet(integration(({ speechToText }) => speechToText?.enabled));
export const isAwsRekognitionEnabled = isSet(integration(({ awsRekognition }) => awsRekognition?.enabled));
export const isSlackIntegrationEnabled = isSet(integration(({ slack }) => slack?.enabled));

export const integrationStatusSelector = createSelector([getMemberConfig], ({ integration: all = {} }) => ({
  hasDeeplIntegrationEnabled: Boolean(all.deepl?.enabled),
  hasCanvaIntegrationEnabled: Boolean(all.canva?.enabled),
  hasExcalidrawIntegrationEnabled: Boolean(all.excalidraw?.enabled),
  hasAwsIntegrationEnabled: Boolean(all.speechToText?.enabled),
  hasAwsRekognitionIntegrationEnabled: Boolean(all.awsRekognition?.enabled),
  hasSlackIntegrationEnabled: Boolean(all.slack?.enabled),
  hasStabilityIntegrationEnabled: Boolean(all.stability?.enabled),
  hasEdflexIntegrationEnabled: Boolean(all.edflex?.enabled),
  hasAdaptiveIntegrationEnabled: Boolean(all.adaptiveConfig?.enabled),
  slackIntegrationInfos: all.slack ?? EMPTY_RECORD,
}));

export const isOpenAIIntegrationEnabled = readWhenMissing(
  integration(({ openAi }) => openAi?.enabled),
  true,
);
export const getOpenAiAPIKey = read(integration(({ openAi }) => openAi?.apiKey));
export const getOpenAiBaseUrl = read(integration(({ openAi }) => openAi?.baseURL));
export const getOpenAiIntegrationType = read(integration(({ openAi }) => openAi?.type));
export const getInitialOpenAiModelName = read(integration(({ openAi }) => openAi?.modelName));
export const getInitialWeChatMenuContent = read(integration(({ wechat }) => wechat?.menuContent));
export const getInitialWeChatAppId = read(integration(({ wechat }) => wechat?.appId));
export const getInitialWeChatAppSecret = read(integration(({ wechat }) => wechat?.appSecret));
export const getInitialEdflexApiUrl = read(integration(({ edflex }) => edflex?.apiUrl));
export const getInitialEdflexClientId = read(integration(({ edflex }) => edflex?.clientId));
export const getInitialEdflexClientSecret = read(integration(({ edflex }) => edflex?.clientSecret));
export const getInitialAdaptiveConfig = readOr(
  integration(({ adaptiveConfig }) => adaptiveConfig),
  EMPTY_RECORD,
);
export const hasValidAdaptiveConfig = isSet(
  integration(({ adaptiveConfig: { enabled, apiUrl, courseKey, apiToken } = {} }) =>
    Boolean(enabled && apiUrl && courseKey && apiToken),
  ),
);

export const getGoogleIntegrationInfos = integration(({ google }) => google);
export const hasGoogleGroupIntegration = (config: ConfigData) =>
  getGoogleIntegrationInfos(config)?.groups?.domain;
export const getGoogleAuth = (config: ConfigData) => getGoogleIntegrationInfos(config)?.jsonAuth;
export const getGoogleClientEmail = (config: ConfigData) => getGoogleAuth(config)?.client_email;
export const getGooglePrivateKey = (config: ConfigData) => getGoogleAuth(config)?.private_key;
export const getGoogleServiceAccountOwnerEmail = (config: ConfigData) =>
  getGoogleIntegrationInfos(config)?.serviceAccountEmail;

export const getDefaultTranslationSource = readOr(
  integration(({ translationConfig }) => translationConfig?.defaultSource),
  'deepl',
);
export const getAvailableTranslationSources = createSelector(
  [getMemberConfig, isOpenAIIntegrationEnabled, (_state: BackOfficeState, language: string) => language],
  ({ integration: all, deeplSupportedLanguages }, hasOpenAi, language): readonly string[] => [
    ...(hasOpenAi ? ['openAi'] : []),
    ...(all?.deepl?.enabled && deeplSupportedLanguages?.includes(language) ? ['deepl'] : []),
  ],
);

export const getLtiConfigs = readOr(({ ltiConfigs }) => ltiConfigs, EMPTY_LIST);
export const getExternalContentConfigs = readOr((config) => config.externalContentConfigs, EMPTY_LIST);

export const getExternalSourceIndex = ({ integration: all }: ConfigData, sourceName: string): number =>
  (all?.lessonExtDataSources ?? []).findIndex(({ name }) => name === sourceName);
export const getExternalSource = (config: ConfigData, name: string): ExternalSource =>
  config.integration?.lessonExtDataSources?.[getExternalSourceIndex(config, name)] ??
  createDefaultDataSource();

// Learning platforms

export const getWbtConfig = readOr(({ customLogin }) => customLogin?.wbtInfos, EMPTY_RECORD);
export const wbtSyncEnabled = readOr(({ customLogin }) => customLogin?.wbtInfos?.syncWithWbtApi, false);
export const getWbtSyncWithApiConfig = wbtSyncEnabled;
export const autoImportOfflineCourses = readOr(
  ({ customLogin }) => customLogin?.wbtInfos?.autoImportOfflineCourses,
  false,
);
export const getWbtAutoImportOfflineCoursesConfig = autoImportOfflineCourses;
export const getWbtBaseUrlConfig = readOr(({ customLogin }) => customLogin?.wbtInfos?.baseUrl, '');
export const hasWbtUserInfoSync = ({ customLogin }: ConfigData) =>
  customLogin?.wbtInfos?.fetchUserInfosUponLogin;
export const wbtBaseUrl = ({ customLogin }: ConfigData) => customLogin?.wbtInfos?.baseUrl || null;
export const wbtAdminLogin = ({ customLogin }: ConfigData) =>
  customLogin?.wbtInfos ? customLogin.wbtInfos.login : null;
export const wbtAdminPassword = ({ customLogin }: ConfigData) =>
  customLogin?.wbtInfos ? customLogin.wbtInfos.password : null;

export const extractCrossKnInfos = (config: ConfigData | null | undefined) =>
  config ? config.customLogin?.crossKnInfos : null;
export const getCrossKnInfos = read(({ customLogin }) => customLogin?.crossKnInfos);
export const getCrossKnConfig = readOr(extractCrossKnInfos, EMPTY_RECORD);
export const backofficeUrl = ({ customLogin }: ConfigData) => customLogin?.crossKnInfos?.backofficeUrl;
export const isCkSyncEnabled = isSet(({ customLogin }) => customLogin?.crossKnInfos?.syncWithCkApi);
export const getCrossKnToggleEnabled = readOr(({ customLogin }) => customLogin?.crossKnInfos?.enabled, false);
export const getCrossKnBaseUrl = readOr(({ customLogin }) => customLogin?.crossKnInfos?.baseUrl, '');
export const getCrossKnApiKey = readOr(({ customLogin }) => customLogin?.crossKnInfos?.apiKey, '');

export const lrsConfig = readOr((config) => config.lrsConfig, EMPTY_RECORD);
export const getLrsConfig = (state: BackOfficeState) => state.lrsConfig?.data || EMPTY_RECORD;
export const getLrsUrlConfig = readOr((config) => config.lrsConfig?.lrsUrl, '');
export const getLrsLoginConfig = readOr((config) => config.lrsConfig?.lrsLogin, '');
export const getLrsSecretConfig = readOr((config) => config.lrsConfig?.lrsSecret, '');
export const getLrsApiConfig = readOr((config) => config.lrsConfig?.xapiOnly, false);
export const getAlternateConfigs = readOr(({ lmsConfig }) => lmsConfig?.alternateConfigs, EMPTY_LIST);
export const getSoapConfig = readOr(({ lmsConfig }) => lmsConfig?.soapConfig, EMPTY_RECORD);
export const getWsdlUrl = readOr(({ lmsConfig }) => lmsConfig?.soapConfig?.wsdl_url, '');

// Generated content

export const getAiConfig = readOr(({ aiConfig }) => aiConfig, EMPTY_RECORD);
export const getToneOfVoice = read(({ aiConfig }) => aiConfig?.toneOfVoice);
export const selectPromptEnv = read(({ aiConfig }) => aiConfig?.promptEnv);
export const getAiImageGenerationPresets = readWhenMissing(
  ({ aiConfig }) => aiConfig?.imageAiConfig?.imageGenerationPresets,
  EMPTY_LIST,
);
export const getAiImageGenerationStyles = createSelector([getMemberConfig], ({ aiConfig }) =>
  Object.fromEntries(
    (aiConfig?.imageAiConfig?.imageGenerationStyles ?? []).map((style) => [style.id, style]),
  ),
);
export const isPromptFromPromptSequenceActive = (
  state: BackOfficeState,
  promptName: string,
  sequenceName: string,
): boolean =>
  !getMemberConfig(state)
    .aiConfig?.promptConfigs?.find(({ name }) => name === promptName)
    ?.sequenceConfigs?.find(({ name }) => name === sequenceName)?.isDisabled;

import type { Id } from '@/core/model/records/common';
import type { TipTypeConfig } from '@/core/model/records/organisation';
import type { TipType } from '@/core/model/records/tips';
import { createObjectId } from '@/platform/identifiers/identifiers';
import type { ConfigData, ConfigDesign, ExternalSource } from './configRecords';

// Fresh parts of an organisation's configuration, for the screens that edit it.

interface GroupMappingCondition {
  readonly _id: Id;
  readonly type: 'checkAttributeValue';
  readonly attributeName: string;
  readonly acceptedValues: readonly string[];
}

/** Users who meet the conditions join the groups. */
interface GroupMappingCase {
  readonly _id: Id;
  readonly groupDefinitions: readonly { readonly groupId: Id }[];
  readonly conditions: readonly GroupMappingCondition[];
}

export const createDefaultGroupMappingCaseCondition = (): GroupMappingCondition => ({
  _id: createObjectId(),
  type: 'checkAttributeValue',
  attributeName: '',
  acceptedValues: [],
});

export const createGroupMappingCaseFromGroupId = (groupId: Id): GroupMappingCase => ({
  _id: createObjectId(),
  groupDefinitions: [{ groupId }],
  conditions: [createDefaultGroupMappingCaseCondition()],
});

export const createDefaultDataSource = (): ExternalSource => ({});

export const createDefaultUGCTipTypeConfig = (tipType: TipType): TipTypeConfig => ({
  tipType,
  _restrictedUserGroupIds: [],
  requireValidation: false,
  isTipTypeEnabled: false,
});
export { createDefaultUGCTipTypeConfig as createDefaultFeedTipTypeConfig };

/** What a department that makes content of its own may set for itself. */
export interface CreatorGroupConfig
  extends Pick<ConfigData, 'support' | 'userCreationConfig' | 'companyInfos' | 'emailService'> {
  readonly design?: ConfigDesign;
  readonly brandName?: string;
  readonly appDisplayName?: string;
}

const pickSharedDesign = (design: ConfigDesign = {}): ConfigDesign => ({
  mainColor: design.mainColor,
  mainColorText: design.mainColorText,
  profileEditionConfig: design.profileEditionConfig,
  icoFilePath: design.icoFilePath,
  companyLogo: design.companyLogo,
  homeBannerImage: design.homeBannerImage,
});

const pickEmailService = (emailService: ConfigData['emailService']): ConfigData['emailService'] => ({
  defaultEmailTemplatesConfig: emailService?.defaultEmailTemplatesConfig,
});

/** What such a group starts from: its organisation's settings. */
export const getCreatorGroupFallbackFromMemberConfig = (config: ConfigData): CreatorGroupConfig => ({
  design: pickSharedDesign(config.design),
  brandName: config.companyName,
  appDisplayName: config.nativeAppsInfos?.buildParams?.appConfig?.appDisplayName,
  emailService: pickEmailService(config.emailService),
});

export const trimCreatorGroupConfigObject = (config?: CreatorGroupConfig): CreatorGroupConfig => {
  if (!config || !Object.keys(config).length) return {};
  const { design, brandName, appDisplayName, support, userCreationConfig, companyInfos, emailService } =
    config;
  return {
    design: {
      ...pickSharedDesign(design),
      highContrast: design?.highContrast,
      catalogDisabled: design?.catalogDisabled,
      explorePageConfig: design?.explorePageConfig,
    },
    brandName,
    appDisplayName,
    support,
    userCreationConfig,
    companyInfos,
    emailService: pickEmailService(emailService),
  };
};

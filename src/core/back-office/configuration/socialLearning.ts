/*
 * Reads the socialLearningConfig branch of an organisation's configuration and works out which
 * kinds of tips may be written and shown. Most exports are selectors over the back-office state,
 * built by the helpers of configReaders from a function that walks down optional fields, so a
 * missing branch reads as undefined instead of throwing. The tip rules are also handled as plain
 * lists: a list of types is matched with the stored rules, and types without a rule get one from a
 * factory. The feed list depends on the writing rules, since a type must be enabled there before
 * the feed rule is looked up.
 */
import type { TipTypeConfig } from '@/core/model/records/organisation';
import type { TipType } from '@/core/model/records/tips';
import type { BackOfficeState } from '../backOfficeState';
import { hasNamedOption } from '../rights/actingAccount';
import { EMPTY_LIST, EMPTY_RECORD, isSet, read, readOr, readWhenMissing } from './configReaders';
import { createDefaultFeedTipTypeConfig, createDefaultUGCTipTypeConfig } from './configurationFactories';

// What learners may make, see and say to each other.

type Rules = readonly TipTypeConfig[] | null | undefined;

export const getSocialLearningConfig = readWhenMissing((config) => config.socialLearningConfig, EMPTY_RECORD);
export const getUgcConfig = readWhenMissing((config) => config.socialLearningConfig?.ugcConfig, EMPTY_RECORD);
export const getFeedConfig = readWhenMissing(
  (config) => config.socialLearningConfig?.feedConfig,
  EMPTY_RECORD,
);
export const getContentSharingConfig = readWhenMissing(
  (config) => config.socialLearningConfig?.contentSharingConfig,
  EMPTY_RECORD,
);

/**
 * The order here becomes the order of the default rules.
 */
const TIP_TYPES: readonly TipType[] = ['tips', 'information', 'question'];
/**
 * Array map also passes the index, so a second parameter on the factory would receive 0, 1 or 2
 * here.
 */
export const DEFAULT_TIPS_TYPE_CONFIG: readonly TipTypeConfig[] = TIP_TYPES.map(
  createDefaultUGCTipTypeConfig,
);

/**
 * An empty list counts as missing, like null. A list with a single rule is returned as it stands:
 * the types it lacks are not filled in.
 */
const filledOr = (rules: Rules): readonly TipTypeConfig[] =>
  rules?.length ? rules : DEFAULT_TIPS_TYPE_CONFIG;

export const ugcEnabled = readOr((config) => config.socialLearningConfig?.ugcConfig?.ugcEnabled, false);
export const getUgcTipsTypeConfig = read((config) =>
  filledOr(config.socialLearningConfig?.ugcConfig?.tipsTypeConfig),
);
export const getFeedTipsTypeConfig = read((config) =>
  filledOr(config.socialLearningConfig?.feedConfig?.tipsTypeConfig),
);
export const getMainFeedEnabled = read((config) => config.socialLearningConfig?.feedConfig?.mainFeedEnabled);
export const getFeedViewGroups = readOr(
  (config) => config.socialLearningConfig?.feedConfig?._restrictedAccessUserGroupIds,
  EMPTY_LIST,
);
export const hasCommunitiesEnabled = readOr(
  (config) => config.socialLearningConfig?.feedConfig?.groupsCanBeCommunities,
  false,
);
export const getUGCContentSharing = isSet(
  (config) => config.socialLearningConfig?.contentSharingConfig?.enabled,
);

/**
 * Builds one selector per flag, so the path to interactionsConfig is written once and the name can
 * only be one of these three.
 */
const interaction = (name: 'enableReactions' | 'enableSeeReactions' | 'enableComment') =>
  isSet((config) => config.socialLearningConfig?.ugcConfig?.interactionsConfig?.[name]);

export const hasReactionsEnabled = interaction('enableReactions');
export const hasSeeReactionsEnabled = interaction('enableSeeReactions');
export const hasCommentsEnabled = interaction('enableComment');
export const isProfileConfigEnabled = isSet((config) => config.socialLearningConfig?.profilesConfig?.enabled);

export const getRankingMode = read((config) => config.socialLearningConfig?.rankingConfig?.mode);
export const isRankingModeCommonPrimaryGroups = (state: BackOfficeState): boolean =>
  getRankingMode(state) === 'COMMON_PRIMARY_GROUPS';
export const getOpponentSelectionMode = read(
  (config) => config.socialLearningConfig?.battleConfig?.opponentSelectionMode,
);

// Which kinds of tips may be written

export const someTipsTypeConfigEnabled = (rules: Rules): boolean =>
  Boolean(rules?.some(({ isTipTypeEnabled }) => isTipTypeEnabled));

/**
 * Needs ugcEnabled and at least one enabled rule, where a rule of type 'tips' counts only if the
 * named option 'tips' is there too. With 'tips' alone enabled and no option the answer is false;
 * an enabled 'question' beside it makes it true. A rule without a type is treated as 'tips'.
 */
export const hasAccessToSomeTips = (state: BackOfficeState): boolean => {
  // Reads the stored list and not getUgcTipsTypeConfig, so a missing or empty list gives no access
  // instead of the default rules.
  const rules = read((config) => config.socialLearningConfig?.ugcConfig?.tipsTypeConfig)(state);
  return Boolean(
    ugcEnabled(state) &&
      rules?.some(
        ({ isTipTypeEnabled, tipType = 'tips' }) =>
          isTipTypeEnabled && (tipType !== 'tips' || hasNamedOption(state, 'tips')),
      ),
  );
};

/**
 * If a type stands twice, the later rule wins here, while ruleOf takes the first. An empty list
 * gives an empty index, a missing one undefined.
 */
export const createTipsTypeConfigIndex = (
  rules: Rules,
): Readonly<Record<string, TipTypeConfig>> | undefined =>
  rules ? Object.fromEntries(rules.map((rule) => [rule.tipType, rule])) : undefined;

export const getAllowedTipsTypeList = ({
  hasOptionTips,
}: {
  readonly hasOptionTips?: boolean;
}): readonly TipType[] => ['information', 'question', ...(hasOptionTips ? (['tips'] as const) : [])];

/**
 * tipsTypeList decides which types come out and in what order; the two rule lists are only looked
 * up.
 */
interface TypeRules {
  readonly tipsTypeList?: readonly TipType[] | null;
  readonly ugcTipsTypeConfig?: Rules;
  readonly feedTipsTypeConfig?: Rules;
}

const ruleOf = (rules: Rules, type: TipType): TipTypeConfig | undefined =>
  rules?.find(({ tipType }) => tipType === type);

/**
 * Gives one rule per listed type. For 'information' and 'tips' with a stored rule for 'tips' only,
 * the result is a default rule and then the stored one. Stored rules of types outside the list are
 * dropped, and a missing list gives an empty result.
 */
export const getDefaultUGCTipsTypeConfigs = ({
  tipsTypeList,
  ugcTipsTypeConfig,
}: TypeRules): readonly TipTypeConfig[] =>
  (tipsTypeList ?? []).map((type) => ruleOf(ugcTipsTypeConfig, type) ?? createDefaultUGCTipTypeConfig(type));

/** A feed offers only what may be written at all. */
export const getDefaultFeedTipsTypeConfigs = ({
  tipsTypeList,
  ugcTipsTypeConfig,
  feedTipsTypeConfig,
}: TypeRules): readonly TipTypeConfig[] =>
  (tipsTypeList ?? [])
    .filter((type) => ruleOf(ugcTipsTypeConfig, type)?.isTipTypeEnabled)
    .map((type) => ruleOf(feedTipsTypeConfig, type) ?? createDefaultFeedTipTypeConfig(type));

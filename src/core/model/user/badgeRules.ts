/*
 * Decides which badge rules a user has fulfilled, and from that their order and pictures.
 * `isWonBy` matches a rule with a won badge, `isBadgeActive` asks it for the whole list, and
 * sorting builds on that. The picture functions are told by the caller whether the badge is won.
 */
import { getImageUrlWithType } from '@/core/model/images';
import type { BadgeRule, UserBadge } from '@/core/model/records/organisation';
import { memo } from '@/helpers/memo';

type Badges = readonly UserBadge[] | undefined;
type Rules = readonly BadgeRule[];

const CERTIFICATE_RULES: readonly (string | undefined)[] = ['certifCapsule', 'certifSkill'];

/** Both of rules and of what was won by them. */
export const isCertificationBadge = ({ type, ruleType }: Pick<BadgeRule, 'type' | 'ruleType'>): boolean =>
  type === 'certification' || CERTIFICATE_RULES.includes(ruleType);

/** Certificates of capsules share their kind of rule: each was won for its own rule alone. */
const isWonBy = (rule: BadgeRule, { _badgeId, ruleType }: UserBadge): boolean =>
  !ruleType || ruleType === 'certifCapsule' ? _badgeId === rule._id : ruleType === rule.ruleType;

/**
 * Outside certificates of capsules, one badge makes each rule with the same `ruleType` active,
 * whatever its id.
 */
export const isBadgeActive = (badges: Badges, rule: BadgeRule | undefined): boolean =>
  Boolean(rule && badges?.some((badge) => isWonBy(rule, badge)));

export const sortBadgeRulesByActive = memo((rules: Rules, badges: Badges): Rules => {
  const won = rules.filter((rule) => isBadgeActive(badges, rule));
  // Both halves keep the order they came in: a, b, c with b won becomes b, a, c. `includes`
  // compares references, which works as both filters run over the same objects.
  return [...won, ...rules.filter((rule) => !won.includes(rule))];
});

/**
 * Matches by id alone, so a rule that is active through its `ruleType` can still have no badge
 * here.
 */
export const getBadgeInformationFromBadgeRule = (
  badges: Badges,
  rule: BadgeRule | undefined,
): UserBadge | undefined => badges?.find(({ _badgeId }) => _badgeId === rule?._id);

/** A certificate looks the same before it is won. */
export const getBadgeImageFromCondition = (rule: BadgeRule, isWon: boolean): string | undefined =>
  getImageUrlWithType(isCertificationBadge(rule) || isWon ? rule.images : rule.imagesDisabled, 'site');

/**
 * Unlike the picture above, this makes no exception for certificates: until won, they get the
 * hidden icon.
 */
export const getBadgeSvgFromCondition = (rule: BadgeRule, isWon: boolean): string | undefined =>
  isWon ? rule.svgIcon : rule.svgIconHidden;

/**
 * A badge without a date never expires. A date that can't be parsed gives NaN, and the comparison
 * is then false, so it counts as not expired.
 */
export const isExpired = (badge: Pick<UserBadge, 'expires'> | undefined): boolean =>
  Boolean(badge?.expires) && new Date(badge?.expires ?? 0).getTime() < Date.now();

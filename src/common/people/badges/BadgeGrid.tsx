/*
 * Lays out one card for each badge rule, won or not, in the order in which the rules come. For
 * each rule it looks up among the user's badges whether it is active and which badge was won by
 * it, and leaves the rest to BadgeItem.
 */
import { StyleSheet } from 'react-native';
import type { BadgeRule, UserBadge } from '@/core/model/records/organisation';
import {
  getBadgeInformationFromBadgeRule,
  isBadgeActive,
  isCertificationBadge,
} from '@/core/model/user/badgeRules';
import { Grid } from '@/design-system/layout/Grid';
import { BadgeItem } from './BadgeItem';

interface BadgeGridProps {
  readonly badgeRules: readonly BadgeRule[];
  /**
   * Matched to the rules by the helpers of badgeRules; a badge whose rule is not in badgeRules
   * gets no card.
   */
  readonly badges: readonly UserBadge[];
  /** The reader's own: the service makes certificates for nobody else. */
  readonly isOwn: boolean;
  readonly columns?: number;
}

export const BadgeGrid = ({ badgeRules, badges, isOwn, columns = 2 }: BadgeGridProps) => (
  <Grid
    items={badgeRules}
    keyOf={({ _id }) => _id}
    columns={columns}
    // Dates, and a button to download them.
    minWidth={badgeRules.some(isCertificationBadge) ? 170 : undefined}
    renderItem={(rule) => (
      <BadgeItem
        badge={rule}
        isActive={isBadgeActive(badges, rule)}
        badgeUser={getBadgeInformationFromBadgeRule(badges, rule)}
        isOwn={isOwn}
        style={styles.item}
      />
    )}
  />
);

const styles = StyleSheet.create({ item: { flexGrow: 1 } });

/*
 * Lays out one item for each badge rule and looks up in the user's badges whether it is active and
 * what is known about it.
 */
import { StyleSheet } from 'react-native';
import type { BadgeRule, UserBadge } from '@/model/records/organisation';
import { Grid } from '../lists/Grid';
import { BadgeItem } from './BadgeItem';
import { getBadgeInformationFromBadgeRule, isBadgeActive } from './badgeRules';

interface BadgeGridProps {
  readonly badgeRules: readonly BadgeRule[];
  readonly badges: readonly UserBadge[];
  readonly columns?: number;
}

/**
 * The rules decide what appears: a user's badge that has no rule in the list gets no item.
 */
export const BadgeGrid = ({ badgeRules, badges, columns = 2 }: BadgeGridProps) => (
  <Grid
    items={badgeRules}
    keyOf={({ _id }) => _id}
    columns={columns}
    renderItem={(rule) => (
      <BadgeItem
        badge={rule}
        isActive={isBadgeActive(badges, rule)}
        badgeUser={getBadgeInformationFromBadgeRule(badges, rule)}
        style={styles.item}
      />
    )}
  />
);

const styles = StyleSheet.create({ item: { flexGrow: 1 } });

/*
 * Draws the feed item for a badge that was won. The badge comes from the item's own data, while
 * its rule is looked up in the store and decides between the wording for a badge and for a
 * certificate.
 */
import { StyleSheet, Text, View } from 'react-native';
import { BadgeImage } from '@/common/people/badges/BadgeImage';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getBadgeInActions } from '@/core/learner-api/feed/selectors';
import { isCertificationBadge } from '@/core/model/user/badgeRules';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { Confetti } from './Confetti';
import type { FeedWidgetProps } from './types';
import { WidgetsWrapper } from './WidgetsWrapper';

/** Tells of a badge or a certificate that was won. */
export const ActivityNewBadgeWidget = ({ actions }: FeedWidgetProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const badge = getBadgeInActions(actions);
  // Stands before the return because hooks must run on every render, and so has to cope with a
  // missing badge.
  const rule = useAppSelector(({ badgeRules }) => badgeRules.badgeRules.get(badge?._badgeId ?? ''));
  if (!badge) return null;
  // While the rule is not in the store, the item speaks of a badge and has no picture; the name is
  // there already. When the rule arrives, the selector renders the item again.
  const kind = rule && isCertificationBadge(rule) ? 'certificate' : 'badge';
  const key = 'global-user:timelineWidgets.activity-new-badge';
  // Large windows put both sentences on one line between two confetti pictures. Small ones leave
  // the confetti out and break the line between the sentences.
  return (
    <WidgetsWrapper title={t(`${key}.${kind}.title`)} date={actions.createdAt} isTitleStrong>
      <View style={styles.row}>
        {isLarge && <Confetti />}
        <View style={styles.body}>
          {rule && <BadgeImage badge={rule} isActive size={128} />}
          <Text style={styles.text}>
            {[t(`${key}.congrats`), t(`${key}.${kind}.description`)].join(isLarge ? ' ' : '\n')}
          </Text>
          <Text style={styles.name}>{badge.name}</Text>
        </View>
        {isLarge && <Confetti isMirrored />}
      </View>
    </WidgetsWrapper>
  );
};

/**
 * The body may shrink, so a long name wraps instead of pushing the confetti out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  body: { flexShrink: 1, alignItems: 'center', gap: 8, paddingVertical: 8 },
  text: { ...Look.type.text, textAlign: 'center', color: Look.color.hint },
  name: { ...Look.type.text, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
});

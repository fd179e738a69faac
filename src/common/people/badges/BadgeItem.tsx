/*
 * Shows a badge as a card with picture, name and, where they apply, a date and a download button.
 * Pressing the picture or name opens BadgeDetail, which is mounted only while the card's own state
 * says so. The download button lies outside that pressable area, so that using it does not open
 * the detail as well. Expiry is worked out once and then decides on the look of the card and on
 * the tag beneath the name.
 */
import { memo, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { BadgeRule, UserBadge } from '@/core/model/records/organisation';
import { isCertificationBadge, isExpired } from '@/core/model/user/badgeRules';
import { formatProfileDate } from '@/core/model/user/profileSelectors';
import { CalendarCheckIcon } from '@/design-system/icons/general/CalendarCheckIcon';
import { HourglassMediumIcon } from '@/design-system/icons/general/HourglassMediumIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { BadgeDate } from './BadgeDate';
import { BadgeDetail } from './BadgeDetail';
import { BadgeImage } from './BadgeImage';
import { DownloadPDFButton } from './DownloadPDFButton';
import { DANGER, SUCCESS } from './tagColors';

interface BadgeItemProps {
  readonly badge: BadgeRule;
  /**
   * Says whether the rule counts as fulfilled; expiry is judged separately, from badgeUser.
   */
  readonly isActive: boolean;
  /** The badge that was won by this rule. */
  readonly badgeUser?: UserBadge;
  /**
   * Others see the card and its dates, but no download button, here or in the detail.
   */
  readonly isOwn: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** A badge as a card; pressing it tells what it is for. */
export const BadgeItem = memo(({ badge, isActive, badgeUser, isOwn, style }: BadgeItemProps) => {
  const t = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  const hasExpired = isExpired(badgeUser);
  // An expired badge is treated like one not won: flat card, faded picture, and an inactive look
  // in the detail. The tag then tells why.
  const isWon = isActive && !hasExpired;
  // Only certificates show the date on which they were won, and only until they expire. The expiry
  // tag replaces it, for badges of either kind, so a card never carries both.
  const isCertificate = isCertificationBadge(badge);
  return (
    <View style={[styles.card, !isWon && styles.lostCard, style]}>
      <Pressable
        role="button"
        aria-label={badge.name}
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => [styles.badge, pressed && styles.pressed]}
      >
        <View style={!isWon && styles.lost}>
          <BadgeImage badge={badge} isActive={isActive} size={96} />
        </View>
        <Text numberOfLines={2} style={styles.name}>
          {badge.name}
        </Text>
      </Pressable>
      {hasExpired && (
        <BadgeDate
          color={DANGER}
          Icon={HourglassMediumIcon}
          text={`${t('global-user:expiredAt')} ${formatProfileDate(badgeUser?.expires)}`}
        />
      )}
      {isCertificate && badgeUser?.creationDate && !hasExpired && (
        <BadgeDate
          color={SUCCESS}
          Icon={CalendarCheckIcon}
          text={t('global-user:certificates.item.succeedAt', {
            date: formatProfileDate(badgeUser.creationDate),
          })}
        />
      )}
      {isCertificate && badgeUser && isOwn && (
        <View style={styles.foot}>
          <DownloadPDFButton badge={badge} size="small" />
        </View>
      )}
      {isOpen && (
        <BadgeDetail
          badge={badge}
          isActive={isWon}
          badgeUser={badgeUser}
          isOwn={isOwn}
          onClose={() => setIsOpen(false)}
        />
      )}
    </View>
  );
});

/**
 * The lost card is listed after the plain one, so its ground and missing shadow win over those
 * values. A style from the caller comes last and can override both.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  lostCard: { backgroundColor: Look.color.softLine, boxShadow: undefined, elevation: 0 },
  badge: { width: '100%', alignItems: 'center', gap: 10 },
  lost: { opacity: 0.55 },
  pressed: { opacity: 0.4 },
  // Buttons side by side stand in a row, however long the texts above them are.
  foot: { marginTop: 'auto' },
  name: { ...Look.type.text, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
});

/*
 * Shows one badge in a modal: a coloured head with its kind, name and description, the picture
 * overlapping that head, then tags with dates and the buttons. It keeps no state of its own.
 * Whoever renders it decides when it is there and takes it away in onClose, which both the modal
 * and the close button call. The dates and the download depend on the won badge, the picture on
 * isActive.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import type { BadgeRule, UserBadge } from '@/core/model/records/organisation';
import { isCertificationBadge, isExpired } from '@/core/model/user/badgeRules';
import { formatProfileDate } from '@/core/model/user/profileSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { CalendarCheckIcon } from '@/design-system/icons/general/CalendarCheckIcon';
import { CalendarIcon } from '@/design-system/icons/general/CalendarIcon';
import { HourglassMediumIcon } from '@/design-system/icons/general/HourglassMediumIcon';
import { AppModal } from '@/design-system/modals/AppModal';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { BadgeDate } from './BadgeDate';
import { BadgeImage } from './BadgeImage';
import { DownloadPDFButton } from './DownloadPDFButton';
import { DANGER, NEUTRAL, SUCCESS } from './tagColors';

interface BadgeDetailProps {
  readonly badge: BadgeRule;
  /**
   * Decides only how the picture looks. BadgeItem passes false for an expired badge, so that it
   * appears here as one still to be won, while its dates stay.
   */
  readonly isActive: boolean;
  /**
   * Without it the badge has no dates to show and no certificate to download; the rest of the
   * detail stays the same.
   */
  readonly badgeUser?: UserBadge;
  /**
   * Needed for the download button, together with a certificate rule and a won badge.
   */
  readonly isOwn: boolean;
  readonly onClose: () => void;
}

/** What a badge is for, and since and until when it is held. */
export const BadgeDetail = ({ badge, isActive, badgeUser, isOwn, onClose }: BadgeDetailProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const isCertificate = isCertificationBadge(badge);
  // The empty object lets a badge that was never won pass through here: both dates are then
  // undefined and neither tag is drawn.
  const { creationDate, expires } = badgeUser ?? {};
  // Switches colour, icon and wording of the second tag together, so that they cannot contradict
  // each other.
  const hasExpired = isExpired(badgeUser);
  // The head is filled with the organisation's main colour, so its texts take the text colour that
  // the design pairs with it.
  const ink = { color: mainColorText };
  return (
    <AppModal
      isVisible
      onClose={onClose}
      overlayAccessibilityLabel={t('global-user:closeModal')}
      style={styles.modal}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <View style={[styles.head, { backgroundColor: mainColor }]}>
          <Text style={[styles.kind, ink]}>
            {t(`global-user:${isCertificate ? 'certificate' : 'badge'}`)}
          </Text>
          <Text role="heading" aria-level={2} style={[styles.name, ink]}>
            {badge.name}
          </Text>
          {badge.description ? <Text style={[styles.description, ink]}>{badge.description}</Text> : null}
        </View>
        <View style={styles.picture}>
          <View style={styles.clip}>
            <BadgeImage badge={badge} isActive={isActive} size={150} />
          </View>
        </View>
        <View style={styles.tags}>
          {creationDate && (
            <BadgeDate
              color={SUCCESS}
              Icon={CalendarCheckIcon}
              text={t('global-user:certificates.item.succeedAt', { date: formatProfileDate(creationDate) })}
            />
          )}
          {expires && (
            <BadgeDate
              color={hasExpired ? DANGER : NEUTRAL}
              Icon={hasExpired ? HourglassMediumIcon : CalendarIcon}
              text={t(`global-user:certificates.item.${hasExpired ? 'expiredAt' : 'expiresAt'}`, {
                date: formatProfileDate(expires),
              })}
            />
          )}
        </View>
        <View style={styles.actions}>
          {isCertificate && badgeUser && isOwn && <DownloadPDFButton badge={badge} size="large" />}
          <APPLabelButtonDWQ
            size="large"
            variant="primary-default"
            color={mainColor}
            label={t('global-user:close')}
            onPress={onClose}
          />
        </View>
      </ScrollView>
    </AppModal>
  );
};

/**
 * The head's bottom padding and the picture's negative margin belong together. With the gap of 16
 * in content, the picture begins 76 above the head's lower edge and still leaves 16 below the last
 * text. The tile is 166 high, 150 for the picture and 8 of padding on either side, so 90 of it
 * hang below the head. Change one of the two values of 92 and the other must follow, or the tile
 * covers the description or drifts away from it. The modal has no padding, so that the head's
 * colour reaches its edges.
 */
const styles = StyleSheet.create({
  modal: { maxWidth: 460, padding: 0, overflow: 'hidden' },
  content: { alignItems: 'center', gap: 16, paddingBottom: 24 },
  head: {
    width: '100%',
    alignItems: 'center',
    gap: 8,
    paddingTop: 28,
    paddingHorizontal: 24,
    paddingBottom: 92,
  },
  kind: { ...Look.type.text, fontWeight: '600' },
  name: { ...Look.type.headline, fontWeight: 'bold', textAlign: 'center' },
  description: { ...Look.type.text, textAlign: 'center' },
  // Some pictures fill their square, others are cut out: both stand well on a tile.
  picture: { marginTop: -92, padding: 8, borderRadius: Look.corner.card, backgroundColor: 'white' },
  clip: { borderRadius: Look.corner.field, overflow: 'hidden' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8, paddingHorizontal: 16 },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: 16,
  },
});

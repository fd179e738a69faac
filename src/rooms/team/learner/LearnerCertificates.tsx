/*
 * Lists certificates with their badge, the date they were obtained and, where there is one, the
 * date they expire. The list is cut to a first few until the manager expands it, and the order is
 * the one in which the caller passes them. The expanded state is local, so it starts folded again
 * whenever the component is mounted anew.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { BadgeImage } from '@/common/people/badges/BadgeImage';
import type { LearnerCertificate } from '@/core/model/records/team';
import { isExpired } from '@/core/model/user/badgeRules';
import { formatProfileDate } from '@/core/model/user/profileSelectors';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { FIGURE_COLORS } from '../cards/FigureCard';
import { ShowMoreButton } from '../cards/ShowMoreButton';
import { TeamCard } from '../cards/TeamCard';

/**
 * Used for the cut and for the button alike. With 5 certificates, 3 show at first and 5 after
 * expanding; with exactly 3 there is nothing to unfold and no button appears.
 */
const SHOWN_AT_FIRST = 3;

/**
 * The icon and the date of one line. The colour applies to the icon alone; the text keeps the hint
 * colour, also for an expiry date.
 */
const DateLine = ({ Icon, text, color }: { Icon: IconComponent; text: string; color: string }) => (
  <View style={styles.date}>
    <Icon size={16} color={color} />
    <Text style={styles.dateText}>{text}</Text>
  </View>
);

/** The certificates that a learner holds. */
export const LearnerCertificates = ({
  certificates,
}: {
  readonly certificates: readonly LearnerCertificate[];
}) => {
  const t = useTranslate();
  // When true, the end of the slice becomes undefined, which takes the list to its last element.
  const [areAllShown, setAreAllShown] = useState(false);
  // Without certificates the whole card is left out, title included. The check comes after the
  // hooks, whose order has to stay the same on every render.
  if (!certificates.length) return null;
  return (
    <TeamCard title={t('global-user:certificates.title')}>
      {certificates.slice(0, areAllShown ? undefined : SHOWN_AT_FIRST).map((certificate) => {
        // A certificate without an expire value gets no second line. With one, the same value
        // decides between the wording for expired and for still valid and supplies the date, so
        // the two match.
        const { _id, name, creationDate, expire } = certificate;
        return (
          <View key={_id} style={styles.row}>
            <BadgeImage badge={certificate} isActive size={48} />
            <View style={styles.texts}>
              <Text numberOfLines={2} style={styles.name}>
                {name}
              </Text>
              <DateLine
                Icon={TrophyIcon}
                color={Look.color.hint}
                text={t('global-user:certificates.item.succeedAt', { date: formatProfileDate(creationDate) })}
              />
              {expire && (
                <DateLine
                  Icon={ClockIcon}
                  color={FIGURE_COLORS.danger}
                  text={t(
                    `global-user:certificates.item.${isExpired({ expires: expire }) ? 'expiredAt' : 'expiresAt'}`,
                    {
                      date: formatProfileDate(expire),
                    },
                  )}
                />
              )}
            </View>
          </View>
        );
      })}
      {certificates.length > SHOWN_AT_FIRST && (
        <ShowMoreButton isExpanded={areAllShown} onToggle={() => setAreAllShown(!areAllShown)} />
      )}
    </TeamCard>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  name: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
  date: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  dateText: { flexShrink: 1, ...Look.type.hint, color: Look.color.hint },
});

/*
 * Lays out the head of a profile: a coloured band, the picture, and the texts beside it in large
 * windows or below it on phones. While the profile is absent, grey bars stand in for the texts and
 * the picture can't be edited. The alias field and the edit button depend both on the profile
 * being the user's own and on what the configuration allows. The band is positioned absolutely, so
 * it takes no room in the layout.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import {
  canUserChangeProfileAlias,
  canUserChangeProfilePicture,
} from '@/core/context/configuration/memberConfig';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { ProfileData } from '@/core/model/records/profiles';
import { formatProfileDate, getProfileEntityGroupAndDepartment } from '@/core/model/user/profileSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { EditableAlias } from './EditableAlias';
import { ProfilePicture } from './ProfilePicture';
import { RankChip } from './RankChip';

interface ProfileInformationProps {
  /** Absent until it has been fetched. */
  readonly profile?: ProfileData;
  readonly isOwn: boolean;
  readonly isLarge: boolean;
}

/**
 * Width of the visible band in large windows. The disc's diameter there is a multiple of it.
 */
const ARC = 125;

/** A disc of which only the edge shows: under the picture on phones, beside it in large windows. */
const Band = ({ isLarge }: { readonly isLarge: boolean }) => {
  // The outer view clips the disc, which is far larger, so that only a curved edge remains
  // visible.
  const mainColor = useAppSelector(getMainColor);
  const { width } = useWindowDimensions();
  // In large windows 125 * 3.5 = 437.5. On a phone 390 wide it is 838.5, more than twice the
  // window, which keeps the curve flat.
  const diameter = isLarge ? ARC * 3.5 : width * 2.15;
  // Large: the negative margin of half the diameter centres the disc vertically, and its end edge
  // meets the band's, so its last 125 show. Phone: at a width of 390, start is (390 - 838.5) / 2 =
  // -224.25, which centres it horizontally, and its lowest part shows. The band's height there is
  // at least 80; the share of the width takes over above 648.
  const place = isLarge
    ? ({ end: 0, top: '50%', marginTop: -diameter / 2 } as const)
    : { bottom: 0, start: (width - diameter) / 2 };
  return (
    <View
      style={[styles.band, isLarge ? styles.beside : [styles.across, { height: Math.max(80, width / 8.1) }]]}
    >
      <View
        style={[
          styles.disc,
          { width: diameter, height: diameter, borderRadius: diameter / 2, backgroundColor: mainColor },
          place,
        ]}
      />
    </View>
  );
};

/** Who somebody is. */
export const ProfileInformation = ({ profile, isOwn, isLarge }: ProfileInformationProps) => {
  const t = useTranslate();
  const mayChangePicture = useAppSelector(canUserChangeProfilePicture);
  const mayChangeAlias = useAppSelector(canUserChangeProfileAlias);
  // This and the date below are worked out before the profile has arrived too, so both helpers
  // must accept undefined.
  const place = getProfileEntityGroupAndDepartment(profile);
  const lastConnection = formatProfileDate(profile?.lastConnexionDate);
  // Large windows keep the default alignment; an undefined entry in a style array is ignored.
  const align = isLarge ? undefined : styles.centredText;
  return (
    <View style={isLarge ? styles.card : styles.column}>
      <Band isLarge={isLarge} />
      <ProfilePicture
        profile={profile}
        isOwn={isOwn}
        canEdit={Boolean(profile && isOwn && mayChangePicture)}
      />
      {profile ? (
        <View style={[styles.texts, !isLarge && styles.centred]}>
          {profile.alias ? (
            <Text role="heading" aria-level={1} style={[styles.alias, align]}>
              {profile.alias}
            </Text>
          ) : null}
          {isOwn && mayChangeAlias && <EditableAlias />}
          <RankChip profileId={profile._id} />
          {place ? <Text style={[styles.text, align]}>{place}</Text> : null}
          {lastConnection && (
            <Text style={[styles.text, align]}>
              {t('global-user:userProfile.lastConnection', { lastConnection })}
            </Text>
          )}
        </View>
      ) : (
        <View aria-busy style={[styles.texts, !isLarge && styles.centred]}>
          <View style={[styles.bar, { width: 220, height: 22 }]} />
          <View style={[styles.bar, { width: 180, height: 14 }]} />
          <View style={[styles.bar, { width: 150, height: 40 }]} />
        </View>
      )}
    </View>
  );
};

/**
 * The card clips its content so that the band follows the rounded corners. The column has no
 * rounded corners and needs no clipping.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 12, padding: 16, paddingTop: 12, backgroundColor: 'white' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 28,
    paddingVertical: 24,
    paddingHorizontal: 40,
    overflow: 'hidden',
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  band: { position: 'absolute', top: 0, start: 0, overflow: 'hidden' },
  // Phones take a share of the card's size for one of its padded inside.
  beside: { bottom: 0, width: ARC },
  across: { end: 0 },
  disc: { position: 'absolute' },
  texts: { flexShrink: 1, alignItems: 'flex-start', gap: 10 },
  centred: { width: '100%', alignItems: 'center' },
  centredText: { textAlign: 'center' },
  alias: { ...Look.type.headline, fontWeight: 'bold', color: Look.color.text },
  text: { ...Look.type.text, color: Look.color.hint },
  bar: { borderRadius: Look.corner.field, backgroundColor: Look.color.softLine },
});

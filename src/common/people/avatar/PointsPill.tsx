/*
 * Writes points with their short unit into a rounded pill, with a small profile picture before
 * them if asked, and gives screen readers the full word instead.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { Person } from '@/core/model/records/people';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { ProfilePictureButton } from './ProfilePictureButton';

interface PointsPillProps {
  readonly profile?: Partial<Person>;
  /** The profile's picture, small, before its points. */
  readonly showProfilePic?: boolean;
  /**
   * Has to be handed over: the profile serves only for the picture, and its own points aren't read
   * here.
   */
  readonly points?: number;
  readonly color?: string;
  readonly textColor?: string;
  readonly style?: StyleProp<ViewStyle>;
}

export const PointsPill = ({
  profile,
  showProfilePic = false,
  points = 0,
  color = 'rgba(255, 255, 255, 0.8)',
  textColor,
  style,
}: PointsPillProps) => {
  const t = useTranslate();
  // The small picture is hidden from screen readers and can't be pressed, as it gets no
  // goToProfileOnPress.
  return (
    <View style={[styles.pill, { backgroundColor: color }, style]}>
      {showProfilePic && <ProfilePictureButton profile={profile} size={24} disableAccessibility />}
      <Text
        allowFontScaling={false}
        aria-label={`${points} ${t('global-user:point', { count: points })}`}
        style={[styles.text, { color: textColor }]}
      >
        {points} {t('global-user:pointShort', { count: points })}
      </Text>
    </View>
  );
};

/**
 * The height is only a minimum, so the pill grows from 22 to hold a picture of 24.
 */
const styles = StyleSheet.create({
  pill: {
    minHeight: 22,
    paddingHorizontal: 10,
    borderRadius: Look.corner.round,
    flexDirection: 'row',
    gap: 5,
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
  },
  text: { fontWeight: 'bold', ...Look.type.fact },
});

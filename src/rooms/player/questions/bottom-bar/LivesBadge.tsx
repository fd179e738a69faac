/*
 * Shows the number of lives left on a white heart in a red disc. The number lies over the heart in
 * the red of the disc, so it looks cut out of it.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design-system/earlier/tokens';
import { AppHeading5 } from '@/design-system/earlier/typography';
import { HeartIcon } from '@/design-system/icons/general/HeartIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

export const LivesBadge = ({ livesLeft }: { readonly livesLeft: number }) => {
  const t = useTranslate();
  // The number is put before the translated words, which get the count as well to choose their
  // form. The badge is read as one image with this label.
  const label = `${livesLeft} ${t('global-user:lesson.chapter.quizz.lifeLeft', { count: livesLeft })}`;
  return (
    <View accessible role="img" aria-label={label} style={styles.badge}>
      <HeartIcon size={34} weight="fill" color="white" />
      <View style={styles.number}>
        <AppHeading5 allowFontScaling={false} color={colors.red.$60}>
          {livesLeft}
        </AppHeading5>
      </View>
    </View>
  );
};

/**
 * The sizes are fixed, which is why the number doesn't follow the font scale of the device: it
 * would outgrow the heart.
 */
const styles = StyleSheet.create({
  badge: {
    width: 44,
    height: 44,
    borderRadius: Look.corner.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red.$60,
  },
  number: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});

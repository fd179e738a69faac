/*
 * Draws the lesson's picture as a centred square in front of a shaded band that uses the same
 * image. The large-screen flag sets the size of both. The band is positioned absolutely, so the
 * picture and the top padding alone give the header its height.
 */
import { StyleSheet, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getLessonPicture } from '@/core/model/lesson/picture';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { ImageBackgroundWrapper } from '@/design-system/media/ImageBackgroundWrapper';
import { Look } from '@/design-system/tokens/look';

/** The lesson's picture, before a band that is made of it. */
export const LessonSessionLessonImageHeader = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const isLarge = useAppSelector(isLargeScreen);
  const url = getLessonPicture(lesson, 'site');
  // The picture starts 65 down, so on a large screen it ends at 285 and hangs 85 below the 200
  // high band; on a small one it ends at 245, 60 below the band's 185.
  const size = isLarge ? 220 : 180;
  return (
    <View style={styles.header}>
      <ImageBackgroundWrapper imageUrl={url} style={[styles.band, { height: isLarge ? 200 : 185 }]}>
        <View style={styles.shade} />
      </ImageBackgroundWrapper>
      <CachedImage url={url} style={[styles.picture, { width: size, height: size }]} />
    </View>
  );
};

/**
 * shade lies inside the band, so it darkens the band and not the picture.
 */
const styles = StyleSheet.create({
  header: { alignSelf: 'stretch', alignItems: 'center', paddingTop: 65 },
  band: { position: 'absolute', top: 0, start: 0, end: 0, backgroundColor: Look.color.softLine },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(16, 11, 45, 0.3)' },
  picture: { borderRadius: Look.corner.card, backgroundColor: Look.color.softLine },
});

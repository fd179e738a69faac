/*
 * Draws a row of small lesson pictures that fits the width it is given, followed by a count of the
 * lessons left out. The width comes from useLayout after the first layout, so the row is drawn
 * once without pictures and filled when it has been measured.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import type { Collection } from '@/core/model/collections';
import { filterFromTrack } from '@/core/model/lesson/groupings';
import { getLessonPicture } from '@/core/model/lesson/picture';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Track } from '@/core/model/records/tracks';
import { useLayout } from '@/design-system/hooks/useLayout';
import { Look } from '@/design-system/tokens/look';

interface TrackRemainingLessonsProps {
  readonly track: Track;
  readonly lessons: Collection<DecoratedLesson>;
  readonly small?: boolean;
  readonly maxLessonsDisplayed: number;
}

/** The covers of a track's first lessons, as many as there is room for. */
export const TrackRemainingLessons = ({
  track,
  lessons,
  small = true,
  maxLessonsDisplayed,
}: TrackRemainingLessonsProps) => {
  const { layout, onLayout } = useLayout();
  const ofTrack = filterFromTrack(lessons, track._id);
  // Stands after useLayout, since hooks must run in the same order on every render. A track
  // without lessons takes no room at all.
  if (!ofTrack.length) return null;

  const side = small ? 24 : 35;
  // Small squares take 24 + 3 = 27 points each. A width of 200 holds 7 of them, and less the one
  // kept back that makes 6 places.
  const gap = small ? 3 : 5;
  // One place is kept for the number of those without a picture.
  const places = Math.max(0, Math.floor(layout.width / (side + gap)) - 1);
  // The smaller limit wins: with 6 places, 9 lessons and a maximum of 10, six are shown and "+3"
  // follows. Before the row is measured there are 0 places, so nothing is cut out yet.
  const shown = ofTrack.slice(0, Math.min(maxLessonsDisplayed, places));
  const hidden = ofTrack.length - shown.length;
  const square = { width: side, height: side };
  return (
    <View onLayout={onLayout} aria-hidden style={[styles.row, { gap, minHeight: side }]}>
      {shown.map((lesson) => (
        <View key={lesson._id} style={[styles.square, square]}>
          <CachedImage url={getLessonPicture(lesson, 'mobile')} style={square} />
        </View>
      ))}
      {layout.width > 0 && hidden > 0 && (
        <View style={[styles.square, square]}>
          <Text allowFontScaling={false} style={styles.more}>
            +{hidden}
          </Text>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Look.corner.chip,
    backgroundColor: Look.color.softLine,
  },
  more: { ...Look.type.fact, fontWeight: 'bold', color: Look.color.hint },
});

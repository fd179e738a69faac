/*
 * Draws a track's cover in a 4:3 box, or an icon where it has no picture, and lays an arrow and
 * category chips over it. The caller sets the width through style and the height follows. hasArrow
 * stands for a cover that can be pressed: it brings both the arrow and the growth under the
 * pointer, while the press itself is left to the parent.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import type { CategoriesById } from '@/core/model/category/categories';
import type { Track } from '@/core/model/records/tracks';
import { getTrackCategories } from '@/core/model/track/learnerTracks';
import { getTrackImage } from '@/core/model/track/rules';
import { useHover } from '@/design-system/hooks/useHover';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { TvlTrackIcon } from '@/design-system/icons/product/TvlTrackIcon';
import { Look } from '@/design-system/tokens/look';

interface TrackImageProps {
  readonly track: Track;
  /** Absent: the picture names no category. */
  readonly categories?: CategoriesById;
  /**
   * Which of the track's pictures to ask for; mobile when absent.
   */
  readonly type?: 'mobile' | 'site';
  /** It leads to the track. */
  readonly hasArrow?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** A track's cover, with the first of its categories. */
export const TrackImage = ({
  track,
  categories,
  type = 'mobile',
  hasArrow = false,
  style,
}: TrackImageProps) => {
  // With no categories, first is undefined and no chips are drawn. With three, the first is named
  // and the others become "+2".
  const [first, ...others] = getTrackCategories(track, categories);
  // The mobile picture is passed as thumbnail in either case; for type mobile the two are
  // therefore the same.
  const image = getTrackImage(track, type);
  // A cover without an arrow doesn't react to the pointer, as nothing happens on a press.
  const { isHover, ...pointer } = useHover({ disableHover: !hasArrow });
  return (
    <View {...pointer} style={[styles.box, style]}>
      {image ? (
        <CachedImage
          url={image}
          thumbnailUrl={getTrackImage(track, 'mobile')}
          style={[styles.picture, isHover && styles.grown]}
        />
      ) : (
        <TvlTrackIcon size={40} color={Look.color.hint} />
      )}
      {hasArrow && (
        <View style={styles.arrow}>
          <CaretRightIcon size={16} color={Look.color.text} />
        </View>
      )}
      {first && (
        <View style={styles.chips}>
          <Text numberOfLines={1} style={[styles.chip, styles.name]}>
            {first.name}
          </Text>
          {others.length > 0 && <Text style={styles.chip}>+{others.length}</Text>}
        </View>
      )}
    </View>
  );
};

/**
 * A width of 125 gives a height of 93.75. Hidden overflow keeps the enlarged picture in the box:
 * at 1.08 it is 135 wide, so 5 are cut on each side. The chips' row is bound to the box at both
 * ends and only the name may shrink, so a long one is shortened while the "+2" beside it stays
 * whole.
 */
const styles = StyleSheet.create({
  box: {
    aspectRatio: 4 / 3,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Look.corner.field,
    backgroundColor: Look.color.softLine,
  },
  picture: { width: '100%', height: '100%' },
  grown: { transform: [{ scale: 1.08 }] },
  arrow: {
    position: 'absolute',
    bottom: 8,
    end: 8,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
    backgroundColor: 'rgba(255, 255, 255, 0.92)',
  },
  chips: { position: 'absolute', top: 5, start: 5, end: 5, flexDirection: 'row', gap: 4 },
  chip: {
    paddingHorizontal: 5,
    borderRadius: Look.corner.chip,
    ...Look.type.fact,
    fontWeight: '600',
    color: Look.color.text,
    backgroundColor: 'rgba(255, 255, 255, 0.92)',
    overflow: 'hidden',
  },
  name: { flexShrink: 1 },
});

/*
 * Shows the cover of a tip in a frame of fitting proportions, or an icon when there is no usable
 * address. Tips of type `tips` are treated as films: a fixed 16:9 frame, a play sign over the
 * picture and a video icon as placeholder. For other types the frame follows the picture's ratio,
 * except on large screens, where it is fixed.
 */
import { StyleSheet, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Tip } from '@/core/model/records/tips';
import { getTipCoverImageRatio, getTipCoverImageUrl } from '@/core/model/tip/getters';
import { useAppSelector } from '@/core/store/hooks';
import { alpha } from '@/design-system/design/colorRules';
import { PlayIcon } from '@/design-system/icons/general/PlayIcon';
import { TvlTipsInfoIcon } from '@/design-system/icons/product/TvlTipsInfoIcon';
import { TvlTipsVideoIcon } from '@/design-system/icons/product/TvlTipsVideoIcon';
import { ImageBackgroundWrapper } from '@/design-system/media/ImageBackgroundWrapper';
import { Look } from '@/design-system/tokens/look';

/**
 * Ratios here are width over height, so a smaller number means a taller frame.
 */
const USUAL_RATIO = 2;
const FILM_RATIO = 16 / 9;
/** A taller picture would push everything else out of view. */
const TALLEST_RATIO = 3 / 4;

/** The picture of a tip, whole: posters and square covers keep their edges. A sign stands in for one that is missing. */
export const TipCover = ({ tip }: { readonly tip: Tip }) => {
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  const isFilm = tip.tipsType === 'tips';
  const address = getTipCoverImageUrl(tip);
  // A picture that is still on its author's device is nothing to anybody else.
  const url = isFilm && !/^https?:/.test(address ?? '') ? null : address;
  const Placeholder = isFilm ? TvlTipsVideoIcon : TvlTipsInfoIcon;
  // The picture's own ratio counts where the screen is not large; when it is unknown, 2 is used.
  const ownRatio = isLarge ? USUAL_RATIO : (getTipCoverImageRatio(tip) ?? USUAL_RATIO);
  // The lower bound on the ratio limits the height: a poster with ratio 0.5 gets 0.75, so a width
  // of 300 gives a height of 400 and not 600. `contain` then fits the picture inside, and the
  // tinted ground can show at its sides.
  const aspectRatio = isFilm ? FILM_RATIO : Math.max(ownRatio, TALLEST_RATIO);
  return (
    <ImageBackgroundWrapper
      imageUrl={url}
      ratio={aspectRatio}
      style={[styles.frame, { backgroundColor: alpha(mainColor, 0.15) }]}
    >
      {url ? (
        <CachedImage url={url} resizeMode="contain" style={styles.picture} />
      ) : (
        <Placeholder size={48} color={mainColor} />
      )}
      {isFilm && url && (
        <View style={styles.play}>
          <PlayIcon size={24} color="white" weight="fill" />
        </View>
      )}
    </ImageBackgroundWrapper>
  );
};

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    alignItems: 'center',
    borderRadius: Look.corner.field,
  },
  picture: { width: '100%', height: '100%' },
  play: {
    position: 'absolute',
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});

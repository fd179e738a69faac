/*
 * Chooses what to show for a picture: the full one, its thumbnail, a placeholder, an icon for a
 * broken one, or an empty view. CachedImage settles the address and gives it to LoadedImage as its
 * key, so the state for fading, failure and reporting belongs to one address. There the thumbnail
 * lies beneath the full picture until that has loaded and faded in. A set shared by all instances
 * remembers which addresses have loaded.
 */
import { memo, useState } from 'react';
import {
  Animated,
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { TvlImageIcon } from '@/design-system/icons/product/TvlImageIcon';
import { useAppSelector } from '@/store/hooks';
import { getImageDescription, getImageDescriptionI18n } from './imageDescriptions';
import { Picture } from './Picture';
import type { PictureProps } from './pictureTypes';

interface CachedImageProps {
  readonly url?: string | null;
  /** A smaller variant, shown until the picture is there. */
  readonly thumbnailUrl?: string | null;
  /** Shown when there is no address at all. */
  readonly placeHolderImage?: number | string;
  readonly resizeMode?: PictureProps['resizeMode'];
  readonly style?: StyleProp<ImageStyle>;
  readonly onLoad?: () => void;
  /** Called once, for whichever layer comes first. */
  readonly onAnyImageLoad?: () => void;
  readonly accessibilityLabel?: string;
}

/**
 * Milliseconds the full picture takes to cover the thumbnail.
 */
const FADE = 325;

/** Addresses that loaded since the app started: they show at once, without a thumbnail. */
const loadedUrls = new Set<string>();

const BrokenImage = ({ style }: { readonly style: StyleProp<ImageStyle> }) => (
  <View style={[style as StyleProp<ViewStyle>, styles.broken]}>
    <TvlImageIcon size={32} color={palette.darkGrey200} />
  </View>
);

type LoadedProps = Omit<CachedImageProps, 'url' | 'placeHolderImage'> & { readonly url: string };

const LoadedImage = ({
  url,
  thumbnailUrl,
  resizeMode,
  style,
  onLoad,
  onAnyImageLoad,
  accessibilityLabel,
}: LoadedProps) => {
  const description = useAppSelector((state) => getImageDescription(state, url));
  // A label from the caller wins, even an empty one; otherwise it comes from the description in
  // the store.
  const label = accessibilityLabel ?? getImageDescriptionI18n(description);
  const [isBroken, setIsBroken] = useState(false);
  // Worked out once, on mounting: a fade needs a thumbnail that differs from the picture, and a
  // picture that has not loaded before.
  const [isFading, setIsFading] = useState(
    Boolean(thumbnailUrl) && thumbnailUrl !== url && !loadedUrls.has(url),
  );
  const opacity = useAnimationValue(isFading ? 0 : 1);
  // Changed in place rather than set, as a report needs no new drawing.
  const [report] = useState(() => ({ isDone: false }));

  const reportLoad = () => {
    if (!report.isDone) onAnyImageLoad?.();
    report.isDone = true;
  };
  const showPicture = () => {
    loadedUrls.add(url);
    // The thumbnail stays mounted until the fade ends; taken away sooner, the background would
    // shine through the half transparent picture.
    if (isFading)
      Animated.timing(opacity, { toValue: 1, duration: FADE, useNativeDriver: canUseNativeDriver }).start(
        () => setIsFading(false),
      );
    // Does nothing if the thumbnail has reported already, while onLoad below is for the full
    // picture alone.
    reportLoad();
    onLoad?.();
  };

  if (isBroken) return <BrokenImage style={style} />;
  return (
    <View style={[style as StyleProp<ViewStyle>, styles.box]}>
      {isFading && thumbnailUrl ? (
        <Picture uri={thumbnailUrl} resizeMode={resizeMode} style={styles.layer} onLoad={reportLoad} />
      ) : null}
      <Animated.View style={[styles.layer, { opacity }]}>
        <Picture
          uri={url}
          resizeMode={resizeMode}
          style={styles.layer}
          onLoad={showPicture}
          onError={() => {
            // Forgotten, so that the next attempt begins with the thumbnail again.
            loadedUrls.delete(url);
            setIsBroken(true);
          }}
          label={label}
        />
      </Animated.View>
    </View>
  );
};

/** A picture from an address: a small variant first, the full one faded in over it. */
export const CachedImage = memo(({ url, placeHolderImage, ...imageProps }: CachedImageProps) => {
  // Without a picture the thumbnail becomes the picture itself; both addresses are then the same
  // and nothing fades. An empty string counts as missing.
  const address = url || imageProps.thumbnailUrl;
  // A new address starts afresh, also after a broken one.
  if (address) return <LoadedImage key={address} {...imageProps} url={address} />;
  // A string is taken as an address, a number as a bundled image. React Native's Image says
  // "stretch" for what Picture calls "fill".
  return placeHolderImage ? (
    <Image
      source={typeof placeHolderImage === 'string' ? { uri: placeHolderImage } : placeHolderImage}
      resizeMode={imageProps.resizeMode === 'fill' ? 'stretch' : imageProps.resizeMode}
      style={imageProps.style}
      onLoad={imageProps.onAnyImageLoad}
      accessibilityIgnoresInvertColors
    />
  ) : (
    <View style={imageProps.style as StyleProp<ViewStyle>} />
  );
});

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  layer: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  broken: { alignItems: 'center', justifyContent: 'center', backgroundColor: palette.lightGrey100 },
});

import { memo, useEffect, useEffectEvent, useState } from 'react';
import {
  Animated,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useMediaSource } from '@/common/content/media/useMediaSource';
import { useAppSelector } from '@/core/store/hooks';
import { palette } from '@/design-system/earlier/palette';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { TvlImageIcon } from '@/design-system/icons/product/TvlImageIcon';
import { Picture } from '@/design-system/media/Picture';
import type { PictureProps } from '@/design-system/media/pictureTypes';
import { getImageDescription, getImageDescriptionI18n } from './imageDescriptions';

interface CachedImageProps {
  readonly url?: string | null;
  /** A smaller variant, shown until the picture is there. */
  readonly thumbnailUrl?: string | null;
  /** Shown when there is no address at all. */
  readonly placeHolderImage?: ImageSourcePropType | string;
  readonly resizeMode?: PictureProps['resizeMode'];
  readonly style?: StyleProp<ImageStyle>;
  readonly onLoad?: () => void;
  /** It can't be had now. It is tried again all the same. */
  readonly onBroken?: () => void;
  /** Called once, for whichever layer comes first. */
  readonly onAnyImageLoad?: () => void;
  readonly accessibilityLabel?: string;
  /** Part of what is taught: it is mentioned to those who can't see it, even where nobody has described it. */
  readonly isContent?: boolean;
}

const FADE = 325;

/** Addresses that loaded since the app started: they show at once, without a thumbnail. */
const loadedUrls = new Set<string>();

const BrokenImage = ({
  style,
  label,
}: {
  readonly style: StyleProp<ImageStyle>;
  readonly label?: string;
}) => (
  <View
    role={label ? 'img' : undefined}
    aria-label={label}
    style={[style as StyleProp<ViewStyle>, styles.broken]}
  >
    <TvlImageIcon size={40} color={palette.darkGrey200} style={styles.brokenMark} />
  </View>
);

/** A lost line comes back. An address that leads nowhere is given up in the end. */
const RETRY_PAUSES = [2000, 4000, 8000, 15_000, 30_000, 60_000];

const useRetries = (isLost: boolean, retry: () => void): number => {
  const [count, setCount] = useState(0);
  const tryAgain = useEffectEvent(() => {
    setCount(count + 1);
    retry();
  });
  useEffect(() => {
    const pause = RETRY_PAUSES[count];
    if (!isLost || pause === undefined) return undefined;
    const timer = setTimeout(() => tryAgain(), pause);
    return () => clearTimeout(timer);
  }, [isLost, count]);
  return count;
};

type LoadedProps = Omit<CachedImageProps, 'url' | 'placeHolderImage'> & { readonly url: string };

const LoadedImage = ({
  url,
  thumbnailUrl,
  resizeMode,
  style,
  onLoad,
  onBroken,
  onAnyImageLoad,
  accessibilityLabel,
  isContent = false,
}: LoadedProps) => {
  const description = useAppSelector((state) => getImageDescription(state, url));
  const label = accessibilityLabel ?? (description || isContent ? getImageDescriptionI18n(description) : '');
  const { source, hasLocalCopy, noteLoaded, noteFailed, retry } = useMediaSource(url);
  const tellBroken = useEffectEvent(() => onBroken?.());
  useEffect(() => {
    if (!source) tellBroken();
  }, [source]);
  const isTriedAgain = useRetries(!source, retry) > 0 && !loadedUrls.has(url);
  // Decided once: the address counts as loaded before the fade has ended.
  const [isFading, setIsFading] = useState(
    Boolean(thumbnailUrl) && thumbnailUrl !== url && !loadedUrls.has(url) && !hasLocalCopy,
  );
  const opacity = useAnimationValue(isFading ? 0 : 1);
  const [report] = useState(() => ({ isDone: false }));

  const reportLoad = () => {
    if (!report.isDone) onAnyImageLoad?.();
    report.isDone = true;
  };
  const showPicture = () => {
    loadedUrls.add(url);
    noteLoaded();
    if (isFading)
      timing(opacity, { toValue: 1, duration: FADE, useNativeDriver: canUseNativeDriver }).start(() =>
        setIsFading(false),
      );
    reportLoad();
    onLoad?.();
  };
  const tryNext = () => {
    loadedUrls.delete(url);
    noteFailed();
  };

  if (!source) return <BrokenImage style={style} label={label} />;
  return (
    <View style={[style as StyleProp<ViewStyle>, styles.box]}>
      {isTriedAgain && <BrokenImage style={styles.layer} />}
      {isFading && thumbnailUrl ? (
        <Picture uri={thumbnailUrl} resizeMode={resizeMode} style={styles.layer} onLoad={reportLoad} />
      ) : null}
      <Animated.View style={[styles.layer, { opacity }]}>
        <Picture
          key={source}
          uri={source}
          resizeMode={resizeMode}
          style={styles.layer}
          onLoad={showPicture}
          onError={tryNext}
          label={label}
        />
      </Animated.View>
    </View>
  );
};

/** A picture from an address: a small variant first, the full one faded in over it. */
export const CachedImage = memo(({ url, placeHolderImage, ...imageProps }: CachedImageProps) => {
  const address = url || imageProps.thumbnailUrl;
  // A new address starts afresh, also after a broken one.
  if (address) return <LoadedImage key={address} {...imageProps} url={address} />;
  return placeHolderImage ? (
    <Image
      source={typeof placeHolderImage === 'string' ? { uri: placeHolderImage } : placeHolderImage}
      resizeMode={imageProps.resizeMode === 'fill' ? 'stretch' : imageProps.resizeMode}
      style={imageProps.style}
      onLoad={imageProps.onAnyImageLoad}
      aria-label={imageProps.accessibilityLabel}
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
  brokenMark: { maxWidth: '50%', maxHeight: '50%' },
});

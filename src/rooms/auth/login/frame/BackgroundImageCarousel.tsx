/*
 * Fills its parent with a drawn background and, where there is a picture or placeholder, lays the
 * lazily loaded pictures over it. It is hidden from screen readers, being mere decoration.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { lazyExtra } from '@/common/navigation/lazyScreen';
import { isTabletteMode } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import type { BackgroundPicturesProps } from './BackgroundPictures';
import { DrawnBackground } from './DrawnBackground';

// The form does not wait for what moves and fades behind it.
const BackgroundPictures = lazyExtra<BackgroundPicturesProps>(() => import('./BackgroundPictures'));

interface BackgroundImageCarouselProps {
  readonly imageUrl?: string;
  readonly placeholderImage?: number | string;
  readonly imagesUrls?: readonly string[];
  readonly mainColor: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** One picture, or on wide windows several that turn by themselves. */
export const BackgroundImageCarousel = ({
  imageUrl,
  placeholderImage,
  imagesUrls = [],
  mainColor,
  style,
}: BackgroundImageCarouselProps) => {
  const isTablet = useAppSelector(isTabletteMode);
  // Three addresses turn outside tablet mode; in tablet mode, or with a single address, one
  // picture stays.
  const hasCarousel = imagesUrls.length > 1 && !isTablet;
  // `||` also passes over an empty address, so the first of the list stands in for it. When the
  // carousel runs, `imageUrl` is not used.
  const singleUrl = imageUrl || imagesUrls[0];
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, style]}>
      <DrawnBackground mainColor={mainColor} />
      {hasCarousel || singleUrl || placeholderImage ? (
        <BackgroundPictures
          urls={hasCarousel ? imagesUrls : [singleUrl]}
          placeholderImage={placeholderImage}
        />
      ) : null}
    </View>
  );
};

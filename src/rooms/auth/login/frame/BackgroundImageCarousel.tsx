import { useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { isTabletteMode } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { useLayout } from '@/design-system/hooks/useLayout';
import { DrawnBackground } from './DrawnBackground';

interface BackgroundImageCarouselProps {
  readonly imageUrl?: string;
  readonly placeholderImage?: number | string;
  readonly imagesUrls?: readonly string[];
  readonly mainColor: string;
  readonly style?: StyleProp<ViewStyle>;
}

const TURN_INTERVAL = 5000;
const TURN_DURATION = 600;

/** It goes on counting its turns: starting again from nothing would show the former picture for a moment. */
const Carousel = ({ urls }: { readonly urls: readonly string[] }) => {
  const [turns, setTurns] = useState(0);
  const { layout, onLayout } = useLayout();
  const progress = useAnimationValue(0);

  useEffect(() => {
    const turn = Animated.timing(progress, {
      toValue: turns + 1,
      delay: TURN_INTERVAL,
      duration: TURN_DURATION,
      useNativeDriver: canUseNativeDriver,
    });
    turn.start(({ finished }) => finished && setTurns(turns + 1));
    return () => turn.stop();
  }, [progress, turns]);

  return (
    <View onLayout={onLayout} style={styles.carousel}>
      {[turns, turns + 1].map((slot) => {
        const translateX = progress.interpolate({
          inputRange: [slot - 1, slot],
          outputRange: [layout.width, 0],
        });
        return (
          <Animated.View
            key={slot % urls.length}
            style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }]}
          >
            <CachedImage url={urls[slot % urls.length]} style={styles.picture} />
          </Animated.View>
        );
      })}
    </View>
  );
};

/** One picture, or on wide windows several that turn by themselves. */
export const BackgroundImageCarousel = ({
  imageUrl,
  placeholderImage,
  imagesUrls = [],
  mainColor,
  style,
}: BackgroundImageCarouselProps) => {
  const isTablet = useAppSelector(isTabletteMode);
  const hasCarousel = imagesUrls.length > 1 && !isTablet;
  const singleUrl = imageUrl || imagesUrls[0];
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, style]}>
      <DrawnBackground mainColor={mainColor} />
      {hasCarousel && <Carousel urls={imagesUrls} />}
      {!hasCarousel && (singleUrl || placeholderImage) ? (
        <CachedImage url={singleUrl} placeHolderImage={placeholderImage} style={styles.picture} />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  carousel: { position: 'absolute', top: 0, bottom: 0, left: '30%', right: 0, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});

/*
 * Shows one picture, or slides through several from right to left without end. Each turn is one
 * delayed animation; its completion raises `turns`, which renders the next pair of pictures and
 * starts the next animation. The animated value and the counter grow together and are never set
 * back.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { useLayout } from '@/design-system/hooks/useLayout';

export interface BackgroundPicturesProps {
  readonly urls: readonly (string | undefined)[];
  readonly placeholderImage?: number | string;
}

const TURN_INTERVAL = 5000;
const TURN_DURATION = 600;

/** It goes on counting its turns: starting again from nothing would show the former picture for a moment. */
const Carousel = ({ urls }: { readonly urls: BackgroundPicturesProps['urls'] }) => {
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
    // A stopped animation also calls back, with `finished` false. The check keeps such a stop, as
    // on unmount, from counting as a turn.
    turn.start(({ finished }) => finished && setTurns(turns + 1));
    return () => turn.stop();
  }, [progress, turns]);

  return (
    <View onLayout={onLayout} style={styles.carousel}>
      {[turns, turns + 1].map((slot) => {
        // A slot is in place when `progress` equals its number. With a width of 700 and `progress`
        // going from 0 to 1, slot 1 moves from 700 to 0, while slot 0 runs on past its range from
        // 0 to -700.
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

/** One picture, or several that turn by themselves. */
export default function BackgroundPictures({ urls, placeholderImage }: BackgroundPicturesProps) {
  return urls.length > 1 ? (
    <Carousel urls={urls} />
  ) : (
    <CachedImage url={urls[0]} placeHolderImage={placeholderImage} style={styles.picture} />
  );
}

const styles = StyleSheet.create({
  carousel: { position: 'absolute', top: 0, bottom: 0, left: '30%', right: 0, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});

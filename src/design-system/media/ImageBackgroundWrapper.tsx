import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface ImageBackgroundWrapperProps {
  readonly imageUrl?: string | null;
  /** Width divided by height. */
  readonly ratio?: number;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

const BLUR = 24;

/** Fills what a picture leaves free of its frame with the picture itself, blurred. */
export const ImageBackgroundWrapper = ({ imageUrl, ratio, style, children }: ImageBackgroundWrapperProps) => (
  <View style={[styles.frame, ratio ? { aspectRatio: ratio } : undefined, style]}>
    {imageUrl ? (
      <Image
        source={{ uri: imageUrl }}
        resizeMode="cover"
        blurRadius={BLUR}
        aria-hidden
        style={styles.background}
      />
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', justifyContent: 'center' },
  // Larger than the frame, whose edges would show the end of the blur.
  background: {
    position: 'absolute',
    top: '-10%',
    left: '-10%',
    width: '120%',
    height: '120%',
    opacity: 0.6,
  },
});

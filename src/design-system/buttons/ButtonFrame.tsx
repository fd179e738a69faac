/*
 * Handles the press, hover, disabled and loading states that the icon and text buttons share. The
 * outer Pressable takes the touches, and the View inside it is the visible box, whose style may be
 * a function of the hover and press state kept here. While loading, the content turns transparent
 * but still takes up its room, and the dots lie over it.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { LoadingDots } from './LoadingDots';
import type { BaseButtonProps, ButtonProps } from './types';

interface ButtonFrameProps extends Omit<ButtonProps, 'size' | 'style'>, BaseButtonProps {
  readonly loaderSize: number;
  readonly children: ReactNode;
}

/** The touch area of every button, with its box inside. The content keeps its place while the button is loading. */
export const ButtonFrame = ({
  isDisabled = false,
  isLoading = false,
  onPress,
  onLongPress,
  accessibilityLabel,
  accessibilityHint,
  containerStyle,
  style,
  iconColor,
  loaderSize,
  children,
}: ButtonFrameProps) => {
  const [isHovered, setIsHovered] = useState(false);
  const [isPressed, setIsPressed] = useState(false);
  // Loading blocks presses just as disabling does, but the colours differ: the looks are worked
  // out from isDisabled alone, so a loading button is not greyed.
  const isBlocked = isDisabled || isLoading;
  const { flex, width } = StyleSheet.flatten(containerStyle) ?? {};
  // Only flex and width count, not minWidth. With flex: 1, as in ButtonPair, the box fills the
  // touch area; without either it is as wide as its content. A width in the box's own style still
  // wins, as it comes later.
  const hasOwnWidth = flex !== undefined || width !== undefined;
  // A blocked button keeps the state it had, and goes on from there.
  const unlessBlocked = (change: () => void) => () => {
    if (!isBlocked) change();
  };

  return (
    <Pressable
      role="button"
      disabled={isBlocked}
      aria-disabled={isBlocked}
      aria-busy={isLoading}
      aria-label={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      onPress={isBlocked ? undefined : onPress}
      onLongPress={isBlocked ? undefined : onLongPress}
      onPressIn={unlessBlocked(() => setIsPressed(true))}
      onPressOut={unlessBlocked(() => setIsPressed(false))}
      onHoverIn={unlessBlocked(() => setIsHovered(true))}
      onHoverOut={unlessBlocked(() => setIsHovered(false))}
      style={[styles.touchArea, getPressableStyle(isBlocked), containerStyle]}
    >
      <View
        style={[
          hasOwnWidth && styles.wide,
          typeof style === 'function' ? style({ isHovered, isPressed }) : style,
        ]}
      >
        <View style={[styles.content, isLoading && styles.hidden]}>{children}</View>
        {isLoading && (
          <View style={styles.loader}>
            <LoadingDots size={loaderSize} color={iconColor} />
          </View>
        )}
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  touchArea: { alignItems: 'center', justifyContent: 'center' },
  // The visible box is as wide as the area that takes the press.
  wide: { width: '100%' },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', flexShrink: 1 },
  hidden: { opacity: 0 },
  loader: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});

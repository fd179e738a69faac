/*
 * Lays a dialog over the app and keeps it drawn until its closing animation has ended. RawModal
 * owns the progress, 0 for closed and 1 for open, and the flag that takes the surface away;
 * ModalSurface turns the progress into opacity and scale, and handles backdrop and keyboard room.
 * A press on the backdrop calls onClose, and closing starts when the owner then sets isVisible to
 * false.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { shadows, spacing } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { useKeyboardRoom } from '@/design-system/hooks/useKeyboardRoom';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { restPresses } from '@/platform/userInput/pressRest';

export interface RawModalProps {
  /**
   * Set this to false to close with the animation; unmounting the whole component removes the
   * dialog at once.
   */
  readonly isVisible: boolean;
  readonly onClose?: () => void;
  readonly children?: ReactNode;
  readonly modalStyle?: StyleProp<ViewStyle>;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly overlayStyle?: StyleProp<ViewStyle>;
  readonly isOverlayAccessible?: boolean;
  readonly overlayAccessibilityLabel?: string;
}

/**
 * Milliseconds.
 */
const OPENING = 275;
const CLOSING = 190;

const ModalSurface = ({
  onClose,
  children,
  modalStyle,
  containerStyle,
  overlayStyle,
  isOverlayAccessible,
  overlayAccessibilityLabel,
  progress,
  isClosing,
}: Omit<RawModalProps, 'isVisible'> & { readonly progress: Animated.Value; readonly isClosing: boolean }) => {
  const container = useRef<ViewInstance>(null);
  // While it closes, onClose is withheld here and the backdrop is disabled, so a dialog already on
  // its way out doesn't ask to be closed again.
  useDialogLayer(container, isClosing ? undefined : onClose);
  // Its buttons can still be seen: what was confirmed happens once.
  useEffect(() => {
    if (isClosing) restPresses();
  }, [isClosing]);
  const bottom = useKeyboardRoom();
  // Scales the shared progress to a greatest opacity: halfway, opacity(0.6) gives 0.3. Fully open,
  // the backdrop's own alpha of 0.7 times 0.6 darkens the page by 0.42.
  const opacity = (to: number) => progress.interpolate({ inputRange: [0, 1], outputRange: [0, to] });
  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [0.94, 1] });
  return (
    <View
      ref={container}
      tabIndex={-1}
      aria-modal
      role="dialog"
      style={[styles.container, { bottom }, containerStyle]}
    >
      <Animated.View style={[styles.backdrop, { opacity: opacity(0.6) }, overlayStyle]}>
        <Pressable
          style={StyleSheet.absoluteFill}
          disabled={isClosing}
          onPress={onClose}
          accessible={isOverlayAccessible}
          role={overlayAccessibilityLabel ? 'button' : undefined}
          aria-label={overlayAccessibilityLabel}
          // Nothing shows that the keyboard has stopped here, and Escape closes too.
          tabIndex={-1}
        />
      </Animated.View>
      <Animated.View style={[styles.surface, { opacity: opacity(1), transform: [{ scale }] }, modalStyle]}>
        {children}
      </Animated.View>
    </View>
  );
};

/** A surface above every screen. Drawn with `isVisible` from the start it opens at once. */
export const RawModal = ({ isVisible, ...surfaceProps }: RawModalProps) => {
  // Starts as removed when first drawn hidden, so a closed dialog puts nothing into the portal.
  const [isRemoved, setIsRemoved] = useState(!isVisible);
  const progress = useAnimationValue(0);
  // Set during render, not in an effect: React renders again at once with the flag cleared, so the
  // surface is there when the opening animation starts. The condition is then false, which ends
  // the repetition.
  if (isVisible && isRemoved) setIsRemoved(false);

  useEffect(() => {
    const animation = timing(progress, {
      toValue: isVisible ? 1 : 0,
      duration: isVisible ? OPENING : CLOSING,
      useNativeDriver: canUseNativeDriver,
    });
    // Stopping an animation also calls this, with finished false. A dialog opened again while it
    // closes therefore stays, and its progress turns back towards 1.
    animation.start(({ finished }) => {
      if (finished && !isVisible) setIsRemoved(true);
    });
    // Runs before the next animation starts and on unmount, so two animations don't drive the
    // progress together.
    return () => animation.stop();
  }, [isVisible, progress]);

  // Stands after the hooks, which have to run on each render, removed or not.
  if (isRemoved) return null;
  return (
    <GlobalPortal>
      <ModalSurface {...surfaceProps} progress={progress} isClosing={!isVisible} />
    </GlobalPortal>
  );
};

const styles = StyleSheet.create({
  container: {
    ...StyleSheet.absoluteFill,
    padding: spacing.$6,
    alignItems: 'center',
    justifyContent: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.7)' },
  surface: {
    width: '100%',
    flexShrink: 1,
    overflow: 'hidden',
    backgroundColor: 'white',
    ...shadows.medium,
  },
});

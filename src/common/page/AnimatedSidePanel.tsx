/*
 * Shows a modal panel over the whole app, moved by one animated value that runs from 0 (out of
 * sight) to 1 (in place). The outer component mounts the panel only while it is wanted and its
 * screen has the focus, and mounting starts the slide in. The backdrop, the cross and the dialog
 * layer share one way to close: the value runs back to 0 first, and the owner is told after that.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef } from 'react';
import {
  Animated,
  Pressable,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewInstance,
} from 'react-native';
import { useCoverScreen } from '@/common/page/screenInFront';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface SidePanelProps {
  readonly title?: string;
  readonly onClose: () => void;
  readonly children?: ReactNode;
}

/**
 * Holds on a large screen only; on a smaller one the panel is as wide as the window.
 */
const WIDTH = 500;
const DURATION = 300;

const SidePanel = ({ title, onClose, children }: SidePanelProps) => {
  const t = useTranslate();
  const panel = useRef<ViewInstance>(null);
  const { width: windowWidth } = useWindowDimensions();
  const isLarge = useAppSelector(isLargeScreen);
  const progress = useAnimationValue(0);
  const width = isLarge ? WIDTH : windowWidth;

  // The panel does not know `isVisible`: being mounted is what starts the slide in.
  useEffect(() => {
    timing(progress, { toValue: 1, duration: DURATION, useNativeDriver: canUseNativeDriver }).start();
  }, [progress]);
  // `onClose` is handed to the animation as its end callback. Called at once, it would let the
  // owner take the panel away before the slide out could be seen.
  const close = (): void =>
    timing(progress, { toValue: 0, duration: DURATION, useNativeDriver: canUseNativeDriver }).start(onClose);
  useDialogLayer(panel, close);
  // Without a large screen the panel leaves nothing of the page in sight, so it counts as covering
  // the screen.
  useCoverScreen(!isLarge);

  // The panel is shifted by its own width at first: with 500 it stands 500 to the right at
  // progress 0, 250 at 0.5 and in its place at 1. The layer cuts off what lies outside.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [width, 0] });
  return (
    <View style={styles.layer}>
      <Pressable accessible={false} tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
      <Animated.View
        ref={panel}
        tabIndex={-1}
        role="dialog"
        aria-modal
        style={[styles.panel, { width, transform: [{ translateX }] }]}
      >
        <View style={styles.header}>
          <Text role="heading" aria-level={2} numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Pressable
            role="button"
            aria-label={t('global-user:close')}
            onPress={close}
            style={({ pressed }) => [styles.close, pressed && styles.pressed]}
          >
            <XIcon size={20} color={Look.color.text} />
          </Pressable>
        </View>
        <View style={styles.content}>{children}</View>
      </Animated.View>
    </View>
  );
};

interface AnimatedSidePanelProps extends SidePanelProps {
  readonly isVisible: boolean;
}

/** Slides in from the right over the whole app. What it leads to is seen: it makes way, and is there on the way back. */
export const AnimatedSidePanel = ({ isVisible, ...panelProps }: AnimatedSidePanelProps) => {
  // Losing the focus unmounts the panel without a slide out and without `onClose`. The owner's
  // `isVisible` thus stays true, and the panel slides in again when the screen is back in front.
  const isFocused = useIsFocused();
  return isVisible && isFocused ? (
    <GlobalPortal>
      <SidePanel {...panelProps} />
    </GlobalPortal>
  ) : null;
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  panel: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    backgroundColor: 'white',
    ...Tokens.shadow.medium,
  },
  header: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 16,
    borderBottomWidth: 1,
    borderBottomColor: Look.color.line,
  },
  title: { flex: 1, ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  close: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  content: { flex: 1 },
});

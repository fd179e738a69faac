import { type ReactNode, useRef } from 'react';
import {
  Animated,
  Platform,
  Pressable,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { colors, radius, shadows } from '@/design-system/earlier/tokens';
import { useKeyboardRoom } from '@/design-system/hooks/useKeyboardRoom';
import { useTranslate } from '@/i18n/useTranslate';
import { useSheetMotion } from './useSheetMotion';

type SheetFrameProps = Parameters<typeof useSheetMotion>[0] & {
  readonly closesOnBackdropPress: boolean;
  readonly isList: boolean;
  readonly children?: ReactNode;
};

const MAX_WIDTH = 640;
/** Above the highest sheet a part of the screen stays, to press. While somebody types, each line counts. */
const LEAST_ABOVE = { usual: 32, typing: 8 } as const;

/** The browser would select the text under the finger, or scroll the page, and end the pull. */
const leftToTheSheet = { userSelect: 'none', touchAction: 'none', cursor: 'grab' } as unknown as ViewStyle;

/** The sheet's surface with its handle, over a dimmed screen. */
export const SheetFrame = ({
  closesOnBackdropPress,
  isList,
  children,
  ...motionOptions
}: SheetFrameProps) => {
  const t = useTranslate();
  const container = useRef<ViewInstance>(null);
  const { offset, backdropOpacity, height, close, isClosed, dragHandlers } = useSheetMotion(motionOptions);
  useDialogLayer(container, close, isList);
  const bottom = useKeyboardRoom();
  const paddingTop = bottom ? LEAST_ABOVE.typing : LEAST_ABOVE.usual;

  if (isClosed) return null;
  return (
    <View
      ref={container}
      tabIndex={-1}
      aria-modal
      role="dialog"
      style={[styles.layer, { bottom, paddingTop }]}
    >
      <Animated.View style={[styles.backdrop, { opacity: backdropOpacity }]}>
        <Pressable
          style={StyleSheet.absoluteFill}
          accessible={Platform.OS !== 'ios'}
          role="button"
          // Nothing shows that the keyboard has stopped here, and Escape closes too.
          tabIndex={-1}
          aria-label={t('design-system:close')}
          onPress={closesOnBackdropPress ? close : undefined}
        />
      </Animated.View>
      <Animated.View style={[styles.sheet, { height }, { transform: [{ translateY: offset }] }]}>
        <View {...dragHandlers} hitSlop={10} style={styles.handleArea}>
          <View style={styles.handle} />
        </View>
        {children}
        <View style={styles.hem} />
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    alignItems: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  sheet: {
    width: '100%',
    maxWidth: MAX_WIDTH,
    // Phones take a highest height in shares from the whole screen, also where the keyboard leaves less.
    flexShrink: 1,
    backgroundColor: 'white',
    borderTopLeftRadius: radius.$400,
    borderTopRightRadius: radius.$400,
    ...shadows.strong,
  },
  handleArea: {
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    ...(Platform.OS === 'web' && leftToTheSheet),
  },
  handle: { width: 32, height: 4, borderRadius: 2, backgroundColor: colors.neutral.$100 },
  // Hides the screen under a sheet that is pulled up.
  hem: { position: 'absolute', top: '100%', width: '100%', height: '100%', backgroundColor: 'white' },
});

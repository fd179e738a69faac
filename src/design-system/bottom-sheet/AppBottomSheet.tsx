import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  BackHandler,
  KeyboardAvoidingView,
  PanResponder,
  Platform,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useFocusTrap } from '@/design-system/accessibility/useFocusTrap';
import type { EarlierSize, EarlierVariant } from '@/design-system/earlier/buttonLooks';
import { AppButton } from '@/design-system/earlier/buttons';
import { colors, radius, shadows, spacing } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { SheetKeyboardContext } from '@/design-system/inputs/SheetKeyboardContext';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { useTranslate } from '@/i18n/useTranslate';

/** Heights at which a sheet rests, as shares of the screen. */
export const DEFAULT_SNAP_POINTS: readonly string[] = ['80%'];
export const DEFAULT_INDEX = 0;

/** Scrolls inside a sheet. */
export { ScrollView as BottomSheetScrollView };

export interface AppBottomSheetProps {
  readonly children?: ReactNode;
  readonly index?: number;
  readonly snapPoints?: readonly string[];
  readonly enablePanDownToClose?: boolean;
  /** The sheet is as high as its content. */
  readonly enableDynamicSizing?: boolean;
  readonly enableOverDrag?: boolean;
  readonly backdropPressBehavior?: 'close' | 'none';
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly onClose?: () => void;
  readonly disableActionButton?: boolean;
  readonly actionButtonText?: string;
  readonly actionButtonVariant?: EarlierVariant;
  readonly actionButtonSize?: EarlierSize;
  readonly actionButtonColor?: string;
  readonly onActionButtonPress?: () => void;
}

const MOVE = 250;
/** How far, or how fast, a finger must pull the sheet for it to close. */
const FAR = 120;
const FAST = 0.8;
const MAX_WIDTH = 640;

type SheetFrameProps = Required<Pick<AppBottomSheetProps, 'enablePanDownToClose' | 'enableOverDrag'>> &
  Pick<AppBottomSheetProps, 'children' | 'onClose' | 'backdropPressBehavior'> & {
    /** Absent: as high as the content. */
    readonly height?: number;
  };

const SheetFrame = ({
  children,
  height,
  onClose,
  backdropPressBehavior,
  enablePanDownToClose,
  enableOverDrag,
}: SheetFrameProps) => {
  const t = useTranslate();
  const container = useRef<View>(null);
  useFocusTrap(container);
  const { height: windowHeight } = useWindowDimensions();
  const offset = useAnimationValue(windowHeight);
  const [isClosed, setIsClosed] = useState(false);

  useEffect(() => {
    Animated.timing(offset, { toValue: 0, duration: MOVE, useNativeDriver: canUseNativeDriver }).start();
  }, [offset]);

  const close = () => {
    Animated.timing(offset, {
      toValue: windowHeight,
      duration: MOVE,
      useNativeDriver: canUseNativeDriver,
    }).start(() => {
      setIsClosed(true);
      onClose?.();
    });
  };
  const latest = useRef({ close, enablePanDownToClose, enableOverDrag });
  useEffect(() => {
    latest.current = { close, enablePanDownToClose, enableOverDrag };
  });

  useEffect(() => {
    const goBack = (): boolean => {
      latest.current.close();
      return true;
    };
    if (Platform.OS !== 'web') {
      const subscription = BackHandler.addEventListener('hardwareBackPress', goBack);
      return () => subscription.remove();
    }
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key === 'Escape') goBack();
    };
    window.addEventListener('keydown', onKeyDown);
    return () => window.removeEventListener('keydown', onKeyDown);
  }, []);

  const [pan] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dy }) => Math.abs(dy) > 4,
      onPanResponderMove: (_event, { dy }) => {
        const { enablePanDownToClose: canClose, enableOverDrag: canOverDrag } = latest.current;
        if (dy > 0 && canClose) offset.setValue(dy);
        if (dy < 0 && canOverDrag) offset.setValue(dy / 10);
      },
      onPanResponderRelease: (_event, { dy, vy }) => {
        if (latest.current.enablePanDownToClose && (dy > FAR || vy > FAST)) latest.current.close();
        else Animated.spring(offset, { toValue: 0, useNativeDriver: canUseNativeDriver }).start();
      },
    }),
  );

  if (isClosed) return null;
  const backdropOpacity = offset.interpolate({
    inputRange: [0, windowHeight],
    outputRange: [0.5, 0],
    extrapolate: 'clamp',
  });
  return (
    <KeyboardAvoidingView behavior={Platform.OS === 'ios' ? 'padding' : undefined} style={styles.layer}>
      <View ref={container} aria-modal role="dialog" style={styles.layer}>
        <Animated.View style={[styles.backdrop, { opacity: backdropOpacity }]}>
          <Pressable
            style={StyleSheet.absoluteFill}
            accessible={Platform.OS !== 'ios'}
            aria-label={t('design-system:close')}
            onPress={backdropPressBehavior === 'close' ? close : undefined}
          />
        </Animated.View>
        <Animated.View style={[styles.sheet, { height }, { transform: [{ translateY: offset }] }]}>
          <View {...pan.panHandlers} style={styles.handleArea}>
            <View style={styles.handle} />
          </View>
          {children}
        </Animated.View>
      </View>
    </KeyboardAvoidingView>
  );
};

/**
 * Slides up over the screen and stays until it is swiped down, pressed away or taken out by its owner. Draw it to open
 * it, and stop drawing it in `onClose`.
 */
export const AppBottomSheet = ({
  children,
  index = DEFAULT_INDEX,
  snapPoints = DEFAULT_SNAP_POINTS,
  enablePanDownToClose = true,
  enableDynamicSizing = false,
  enableOverDrag = true,
  backdropPressBehavior = 'close',
  containerStyle,
  onClose,
  disableActionButton = false,
  actionButtonText,
  actionButtonVariant = 'link',
  actionButtonSize = 'medium',
  actionButtonColor = colors.red.$100,
  onActionButtonPress = onClose,
}: AppBottomSheetProps) => {
  const t = useTranslate();
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const [isTyping, setIsTyping] = useState(false);
  // While someone types, the keyboard takes the lower half: the sheet uses all that is left.
  const share = isTyping ? 95 : Number.parseFloat(snapPoints[index] ?? DEFAULT_SNAP_POINTS[0] ?? '80');
  return (
    <GlobalPortal>
      <SheetFrame
        height={enableDynamicSizing ? undefined : (height * share) / 100}
        onClose={onClose}
        backdropPressBehavior={backdropPressBehavior}
        enablePanDownToClose={enablePanDownToClose}
        enableOverDrag={enableOverDrag}
      >
        <SheetKeyboardContext.Provider value={setIsTyping}>
          <View
            style={[
              styles.content,
              { paddingBottom: bottom },
              !enableDynamicSizing && styles.stretched,
              containerStyle,
            ]}
          >
            {children}
            {!disableActionButton && (
              <View style={styles.action}>
                <AppButton
                  variant={actionButtonVariant}
                  size={actionButtonSize}
                  color={actionButtonColor}
                  onPress={onActionButtonPress}
                >
                  {actionButtonText ?? t('design-system:close')}
                </AppButton>
              </View>
            )}
          </View>
        </SheetKeyboardContext.Provider>
      </SheetFrame>
    </GlobalPortal>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', alignItems: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  sheet: {
    width: '100%',
    maxWidth: MAX_WIDTH,
    maxHeight: '95%',
    backgroundColor: 'white',
    borderTopLeftRadius: radius.$400,
    borderTopRightRadius: radius.$400,
    ...shadows.strong,
  },
  handleArea: { height: 24, alignItems: 'center', justifyContent: 'center' },
  handle: { width: 32, height: 4, borderRadius: 2, backgroundColor: colors.neutral.$100 },
  content: { width: '100%', flexShrink: 1 },
  stretched: { flex: 1 },
  action: { marginHorizontal: spacing.$4, marginTop: spacing.$3, marginBottom: spacing.$4 },
});

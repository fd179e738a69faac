import { type ReactNode, useRef } from 'react';
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { useKeyboardRoom } from '@/design-system/hooks/useKeyboardRoom';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Look } from '@/design-system/tokens/look';
import { ownLayer } from '@/design-system/tokens/ownLayer';
import { useTranslate } from '@/i18n/useTranslate';
import { useDialogAnimation } from './useDialogAnimation';

interface SimpleModalTools {
  readonly closeWithAnimation: () => void;
  /** Closes, and does something else than `onClose`: what was chosen is told once the dialog is gone. */
  readonly closeAndThen: (done: () => void) => void;
}

interface SimpleModalProps {
  readonly children?: ReactNode | ((tools: SimpleModalTools) => ReactNode);
  readonly onClose?: () => void;
  readonly position?: 'top' | 'center' | 'bottom';
  /** On a small screen the card touches the edge that it comes from. */
  readonly full?: boolean;
  readonly showCloseBtn?: boolean;
  /** What its close button does, if that is not the same as a press beside the card. */
  readonly onCross?: () => void;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly containerWrapperStyle?: StyleProp<ViewStyle>;
  readonly overlayStyle?: StyleProp<ViewStyle>;
  readonly disableOverlay?: boolean;
}

const DISTANCE = 280;
const PLACES = { top: 'flex-start', center: 'center', bottom: 'flex-end' } as const;

/** A card over a dimmed screen. Its owner draws it to open it, and stops drawing it in `onClose`. */
export const SimpleModal = ({
  children,
  onClose,
  position = 'center',
  full = false,
  showCloseBtn = false,
  onCross = onClose,
  containerStyle,
  containerWrapperStyle,
  overlayStyle,
  disableOverlay = false,
}: SimpleModalProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const { opacity, translateY, close } = useDialogAnimation(position === 'bottom' ? DISTANCE : -DISTANCE);
  const closeWithAnimation = (): void => close(onClose);
  const card = useRef<ViewInstance>(null);
  useDialogLayer(card, closeWithAnimation);
  const bottom = useKeyboardRoom();

  const isAtEdge = full && !isLarge;
  return (
    <View
      style={[
        styles.area,
        !isAtEdge && styles.margin,
        { bottom, justifyContent: PLACES[position] },
        containerWrapperStyle,
      ]}
    >
      <Animated.View style={[styles.overlay, { opacity }, overlayStyle]}>
        <Pressable
          role={disableOverlay ? undefined : 'button'}
          aria-label={disableOverlay ? undefined : t('global-user:close')}
          disabled={disableOverlay}
          // Nothing shows that the keyboard has stopped here, and Escape closes too.
          tabIndex={-1}
          onPress={closeWithAnimation}
          style={styles.fill}
        />
      </Animated.View>
      <Animated.View
        ref={card}
        tabIndex={-1}
        role="dialog"
        aria-modal
        style={[
          styles.card,
          !isAtEdge && styles.free,
          { opacity },
          position !== 'center' && { transform: [{ translateY }] },
          containerStyle,
        ]}
      >
        {typeof children === 'function' ? children({ closeWithAnimation, closeAndThen: close }) : children}
        {showCloseBtn && (
          <AccessibleTouchable
            accessibilityRole="button"
            accessibilityLabel={t('global-user:close')}
            accessibilityHint={t('global-user:close')}
            accessibilityState={{ disabled: false }}
            onPress={() => close(onCross)}
            customWrapperStyle={styles.close}
          >
            <XIcon size={20} color={Look.color.text} />
          </AccessibleTouchable>
        )}
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, alignItems: 'center', zIndex: 10 },
  margin: { padding: 16 },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.6)', ...ownLayer },
  fill: { flex: 1 },
  card: {
    width: '100%',
    maxWidth: 520,
    maxHeight: 280,
    // A phone on its side, or one with its keyboard open, leaves less room than that.
    flexShrink: 1,
    padding: 24,
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  free: { borderRadius: Look.corner.card },
  close: { position: 'absolute', top: 9, right: 9, alignItems: 'center', justifyContent: 'center' },
});

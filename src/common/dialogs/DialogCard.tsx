import { type ReactNode, useRef } from 'react';
import { Animated, StyleSheet, View, type ViewInstance } from 'react-native';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { useKeyboardRoom } from '@/design-system/hooks/useKeyboardRoom';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { PORTAL_Z_INDEX } from '@/design-system/provider/GlobalPortal';
import { Look } from '@/design-system/tokens/look';
import { ownLayer } from '@/design-system/tokens/ownLayer';
import { useDialogAnimation } from './useDialogAnimation';

interface DialogCardProps {
  readonly label: string;
  /** The children have a list of their own, and what stands around it stays in sight. */
  readonly hasList?: boolean;
  /** What the phone's back button and Escape do. Without it they do nothing. */
  readonly onLeave?: () => void;
  readonly children: (close: (done?: () => void) => void) => ReactNode;
}

/** A card that is left by its buttons alone: a press beside it does nothing. */
export const DialogCard = ({ label, hasList = false, onLeave, children }: DialogCardProps) => {
  const { opacity, translateY, close } = useDialogAnimation(100);
  const card = useRef<ViewInstance>(null);
  useDialogLayer(card, onLeave);
  const bottom = useKeyboardRoom();
  const Content = hasList ? View : DialogContent;
  return (
    <View style={[styles.area, { bottom }]}>
      <Animated.View style={[styles.overlay, { opacity }]} />
      <Animated.View
        ref={card}
        tabIndex={-1}
        role="dialog"
        aria-modal
        aria-label={label}
        style={[styles.card, { opacity, transform: [{ translateY }] }]}
      >
        <Content style={[styles.content, hasList && styles.shrinking]}>{children(close)}</Content>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  area: {
    ...StyleSheet.absoluteFill,
    // A sheet that was open stays beneath it.
    zIndex: PORTAL_Z_INDEX + 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
  },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.6)', ...ownLayer },
  card: {
    width: '100%',
    maxWidth: 420,
    flexShrink: 1,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
  },
  content: { gap: 20, padding: 24, alignItems: 'center' },
  shrinking: { flexShrink: 1 },
});

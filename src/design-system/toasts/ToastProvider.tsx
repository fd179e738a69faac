import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tokens } from '@/design-system/tokens/tokens';
import { Toast } from './Toast';
import { getToasts, removeToast, type ShownToast, subscribeToToasts, type ToastPosition } from './toasts';

const USUAL_DURATION = 4000;
const POSITIONS: readonly ToastPosition[] = ['top', 'center', 'bottom'];

const TimedToast = ({
  id,
  duration = USUAL_DURATION,
  alignment = 'center',
  position: _position,
  onClose,
  ...toastProps
}: ShownToast) => {
  useEffect(() => {
    const timer = setTimeout(() => removeToast(id), duration);
    return () => clearTimeout(timer);
  }, [id, duration]);
  const close = () => {
    removeToast(id);
    onClose?.();
  };
  return (
    <View style={[styles.place, styles[alignment]]}>
      <Toast {...toastProps} onClose={close} />
    </View>
  );
};

/** Draws the toasts above everything, the latest lowest. The design-system provider places exactly one. */
export const ToastProvider = () => {
  const toasts = useSyncExternalStore(subscribeToToasts, getToasts, getToasts);
  return (
    <>
      {POSITIONS.map((place) => (
        <View key={place} style={[styles.layer, styles[`${place}Layer`]]}>
          {toasts
            .filter(({ position = 'top' }) => position === place)
            .map((toast) => (
              <TimedToast key={toast.id} {...toast} />
            ))}
        </View>
      ))}
    </>
  );
};

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    start: 0,
    end: 0,
    padding: Tokens.spacing.lg,
    gap: Tokens.spacing.sm,
    zIndex: 2000,
    pointerEvents: 'box-none',
  },
  topLayer: { top: 0 },
  centerLayer: { top: 0, bottom: 0, justifyContent: 'center' },
  bottomLayer: { bottom: 0 },
  place: { width: '100%', pointerEvents: 'box-none' },
  start: { alignItems: 'flex-start' },
  center: { alignItems: 'center' },
  end: { alignItems: 'flex-end' },
});

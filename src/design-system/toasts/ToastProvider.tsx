import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tokens } from '@/design-system/tokens/tokens';
import { Toast } from './Toast';
import { getToasts, removeToast, type ShownToast, subscribeToToasts } from './toasts';

const USUAL_DURATION = 4000;

const TimedToast = ({ id, duration = USUAL_DURATION, onClose, ...toastProps }: ShownToast) => {
  useEffect(() => {
    const timer = setTimeout(() => removeToast(id), duration);
    return () => clearTimeout(timer);
  }, [id, duration]);
  const close = () => {
    removeToast(id);
    onClose?.();
  };
  return <Toast {...toastProps} onClose={close} />;
};

/** Draws the toasts above everything, the latest lowest. The design-system provider places exactly one. */
export const ToastProvider = () => {
  const toasts = useSyncExternalStore(subscribeToToasts, getToasts, getToasts);
  return (
    <View style={styles.layer}>
      {toasts.map((toast) => (
        <TimedToast key={toast.id} {...toast} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    padding: Tokens.spacing.lg,
    gap: Tokens.spacing.sm,
    zIndex: 2000,
    pointerEvents: 'box-none',
  },
});

/*
 * Shows the toasts of a shared store in one layer per position and takes each away when its time
 * is up. ToastProvider redraws when the store changes, and a TimedToast ends by calling
 * removeToast with its id, from its timer or its close button. The id is also the React key, so a
 * timer stays with its toast while others come and go.
 */
import { useEffect, useSyncExternalStore } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { announce } from '@/design-system/accessibility/screenReader';
import { Tokens } from '@/design-system/tokens/tokens';
import { Toast } from './Toast';
import { getToasts, removeToast, type ShownToast, subscribeToToasts, type ToastPosition } from './toasts';

const USUAL_DURATION = 4000;
/** Browsers read what comes into a region that was there before. Phones have to be told. */
const isBrowser = Platform.OS === 'web';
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
    // Stops the timer of a toast that was closed early. A changed duration starts again from its
    // full length.
    return () => clearTimeout(timer);
  }, [id, duration]);
  const { title, text } = toastProps;
  // "Saved" and "All done" give "Saved. All done"; without a title only the text is left.
  const message = [title, text].filter(Boolean).join('. ');
  useEffect(() => {
    if (!isBrowser) announce(message);
  }, [message]);
  const close = () => {
    // onClose runs after a press on the close button, not when the time runs out.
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
        <View
          key={place}
          aria-live={isBrowser ? 'polite' : undefined}
          style={[styles.layer, styles[`${place}Layer`]]}
        >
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

/**
 * box-none lets presses through wherever no toast lies. The centre layer spans the full height and
 * would otherwise catch them all.
 */
const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    start: 0,
    end: 0,
    padding: Tokens.spacing.lg,
    gap: Tokens.spacing.sm,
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

/*
 * Makes its children draggable along a strip, where a distance in pixels stands for time. A drag
 * goes from grant, which notes the finger and the value, through moves, which report new moments,
 * to release or termination, which hands over the last one. Keys and screen reader actions skip
 * this path and finish at once with a new value. The marker stands where the value prop puts it,
 * so the parent has to pass a changed value back.
 */
import { type ReactNode, useRef } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Ms } from '@/core/model/records/common';
import { clamp, toStep, toTime, toWidth } from './strip';

interface StripMarkerProps {
  readonly value: Ms;
  readonly lowest: Ms;
  readonly highest: Ms;
  readonly step: Ms;
  readonly label: string;
  readonly onStart?: () => void;
  readonly onChange?: (value: Ms) => void;
  readonly onFinish: (value: Ms) => void;
  /** Where it can be taken hold of, measured from its place. */
  readonly grip: { readonly before: number; readonly after: number };
  readonly children: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * Steps for each key: with a step of 1,000 ms, PageUp takes 4,000 to 9,000 before the limits
 * apply.
 */
const KEYS: Readonly<Record<string, number>> = { ArrowRight: 1, ArrowLeft: -1, PageUp: 5, PageDown: -5 };

/** Something on a strip of time that is dragged to another moment. */
export const StripMarker = ({
  value,
  lowest,
  highest,
  step,
  label,
  onStart,
  onChange,
  onFinish,
  grip,
  children,
  style,
}: StripMarkerProps) => {
  // Kept in a ref, since a move must read what the move before it wrote without waiting for a
  // render.
  const held = useRef({ pageX: 0, from: value, latest: value });
  // The limits come last, so a lowest or highest that lies between two steps can still be reached.
  const toPlace = (time: Ms): Ms => clamp(toStep(time, step), lowest, highest);
  const moveBySteps = (steps: number): void => onFinish(toPlace(value + steps * step));
  const keyProps =
    Platform.OS === 'web'
      ? ({
          tabIndex: 0,
          onKeyDown: (event: KeyboardEvent) => {
            // Other keys leave here before preventDefault, so Tab still moves the focus.
            const steps = KEYS[event.key];
            if (!steps) return;
            event.preventDefault();
            moveBySteps(steps);
          },
        } as object)
      : undefined;
  return (
    <View
      accessible
      role="slider"
      aria-label={label}
      aria-valuemin={lowest / 1000}
      aria-valuemax={highest / 1000}
      aria-valuenow={value / 1000}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        moveBySteps(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      {...keyProps}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={({ nativeEvent }) => {
        held.current = { pageX: nativeEvent.pageX, from: value, latest: value };
        onStart?.();
        // Else a phone's own list around it takes the finger over.
        return true;
      }}
      onResponderMove={({ nativeEvent }) => {
        // Measured from where the drag began: value can change during the drag, and adding the
        // whole distance to it would count the way twice.
        const { pageX, from, latest } = held.current;
        const next = toPlace(from + toTime(nativeEvent.pageX - pageX));
        // Small moves inside one step report nothing.
        if (next === latest) return;
        held.current.latest = next;
        onChange?.(next);
      }}
      onResponderRelease={() => onFinish(held.current.latest)}
      onResponderTerminate={() => onFinish(held.current.latest)}
      style={[
        styles.marker,
        { left: toWidth(value) - grip.before, width: grip.before + grip.after, paddingLeft: grip.before },
        style,
      ]}
    >
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  marker: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    ...(Platform.OS === 'web' &&
      ({ cursor: 'ew-resize', touchAction: 'none', userSelect: 'none' } as object)),
  },
});

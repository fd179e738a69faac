import { StyleSheet, View, type ViewProps } from 'react-native';
import { useAccessibilityAnnouncement } from './useAccessibilityAnnouncement';
import { useAccessibilityFocus } from './useAccessibilityFocus';

interface AccessibilityWrapperProps extends ViewProps {
  readonly focusOnMount?: boolean;
  readonly focusDelay?: number;
  /** A view that takes the focus is read anyway, and announces nothing. */
  readonly announceOnMount?: boolean;
}

/** Brings its content to screen-reader users when it first shows: moves them there, or reads its label to them. */
export const AccessibilityWrapper = ({
  accessibilityLabel,
  focusOnMount = false,
  focusDelay,
  announceOnMount = false,
  style,
  ...viewProps
}: AccessibilityWrapperProps) => {
  const { viewRef } = useAccessibilityFocus({ focusOnMount, focusDelay });
  useAccessibilityAnnouncement({
    accessibilityLabel,
    announceOnMount: announceOnMount && !focusOnMount,
  });
  return (
    <View
      ref={viewRef}
      accessibilityLabel={accessibilityLabel}
      importantForAccessibility="yes"
      {...viewProps}
      style={[style, focusOnMount && styles.unmarked]}
    />
  );
};

const styles = StyleSheet.create({
  // It takes the focus so that it is read, not to be pressed. Browsers draw their own ring whatever its width.
  unmarked: { outlineStyle: 'solid', outlineWidth: 0 },
});

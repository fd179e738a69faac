import { Platform, StyleSheet, type ViewStyle } from 'react-native';

const inBrowser = (style: Readonly<Record<string, string>>): ViewStyle =>
  Platform.OS === 'web' ? (style as ViewStyle) : {};

const styles = StyleSheet.create({
  enabled: inBrowser({ cursor: 'pointer', userSelect: 'none' }),
  disabled: inBrowser({ cursor: 'not-allowed', userSelect: 'none' }),
});

/** What a pointer shows over a control, whose texts can't be selected. */
export const getPressableStyle = (isDisabled?: boolean): ViewStyle =>
  isDisabled ? styles.disabled : styles.enabled;

import { ScrollView, type StyleProp, StyleSheet, type ViewProps, type ViewStyle } from 'react-native';
import { useFieldInSight } from './useFieldInSight';

interface DialogContentProps extends Pick<ViewProps, 'role' | 'children'> {
  /** Laid over what scrolls. */
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * What a dialog or a sheet holds, where it has no list of its own. It is as high as it needs, and scrolls where the
 * window leaves less: on a phone held sideways, above a keyboard, with large letters.
 */
export const DialogContent = ({ style, ...props }: DialogContentProps) => (
  <ScrollView
    {...props}
    {...useFieldInSight()}
    bounces={false}
    keyboardShouldPersistTaps="handled"
    style={styles.scroller}
    contentContainerStyle={style}
  />
);

const styles = StyleSheet.create({
  scroller: { width: '100%', flexGrow: 0, flexShrink: 1 },
});

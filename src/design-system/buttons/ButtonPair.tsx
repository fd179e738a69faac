/*
 * Sets a way back and a way on side by side, both as large learner app buttons in the same colour.
 * The order in the array decides the look: the first is secondary, the second primary.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { APPLabelButtonDWQ } from './APPLabelButtonDWQ';

/**
 * The names match the props of APPLabelButtonDWQ, as the whole object is spread onto it.
 */
interface PairedButton {
  readonly label: string;
  readonly onPress: () => void;
  readonly isDisabled?: boolean;
  readonly isLoading?: boolean;
}

interface ButtonPairProps {
  readonly color?: string;
  /** The way out, and the way on. */
  readonly back: PairedButton;
  readonly forth: PairedButton;
  /** Under a page that scrolls. */
  readonly isFooter?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** Two buttons of the same width that end a form or a dialog. */
export const ButtonPair = ({ color, back, forth, isFooter = false, style }: ButtonPairProps) => (
  <View style={[styles.row, isFooter && styles.footer, style]}>
    {[back, forth].map((button, index) => (
      <APPLabelButtonDWQ
        key={button.label}
        {...button}
        size="large"
        variant={index ? 'primary-default' : 'secondary-default'}
        color={color}
        containerStyle={styles.button}
        style={styles.box}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Tokens.spacing.md },
  footer: { padding: Tokens.spacing.lg, borderTopWidth: 1, borderTopColor: Look.color.line },
  button: { flex: 1 },
  box: { width: '100%' },
});

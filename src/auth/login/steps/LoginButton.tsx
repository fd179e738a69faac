/*
 * Wraps the design system's label button with a fixed variant, size and full width. These stand
 * after the spread props and so win over them, while mainColor is handed on as color.
 */
import { StyleSheet } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';

interface LoginButtonProps {
  readonly label: string;
  readonly onPress: () => void;
  readonly mainColor: string;
  readonly isDisabled?: boolean;
  readonly isLoading?: boolean;
}

/** What takes a step further. */
export const LoginButton = ({ mainColor, ...buttonProps }: LoginButtonProps) => (
  <APPLabelButtonDWQ
    {...buttonProps}
    variant="primary-default"
    size="large"
    color={mainColor}
    containerStyle={styles.fill}
    style={styles.fill}
  />
);

const styles = StyleSheet.create({ fill: { width: '100%' } });

/*
 * Gives the sign-in steps one button: large, as wide as its container, in the main colour. The
 * fixed look is set after the caller's props are spread, so a caller chooses only what the props
 * below name.
 */
import { StyleSheet } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import type { IconComponent } from '@/design-system/icons/types';

interface LoginButtonProps {
  readonly label: string;
  readonly onPress: () => void;
  readonly mainColor: string;
  readonly isDisabled?: boolean;
  readonly isLoading?: boolean;
  readonly LeadingIcon?: IconComponent;
  /** Beside a more important one. */
  readonly isSecondary?: boolean;
}

/** What takes a step further. */
export const LoginButton = ({ mainColor, isSecondary = false, ...buttonProps }: LoginButtonProps) => (
  <APPLabelButtonDWQ
    {...buttonProps}
    labelLines={2}
    variant={isSecondary ? 'secondary-default' : 'primary-default'}
    size="large"
    color={mainColor}
    containerStyle={styles.fill}
    style={styles.fill}
  />
);

/**
 * Goes to both the container and the button: each needs the full width for the button to fill the
 * step.
 */
const styles = StyleSheet.create({ fill: { width: '100%' } });

/*
 * Puts a heading over the form for a new password on large screens. The title stays here, and the
 * other props go to the form unchanged.
 */
import { StyleSheet, View } from 'react-native';
import { Body } from '@/design-system/typography/Body';
import { NewPasswordForm, type NewPasswordFormProps } from './NewPasswordForm';
import { stepStyles } from './stepStyles';

interface LargeLoginChangePasswordProps extends NewPasswordFormProps {
  readonly title: string;
}

export const LargeLoginChangePassword = ({ title, ...formProps }: LargeLoginChangePasswordProps) => (
  <View style={[stepStyles.column, styles.column]}>
    <Body type="regular-2" role="heading" style={stepStyles.largeTitle}>
      {title}
    </Body>
    <NewPasswordForm {...formProps} />
  </View>
);

/**
 * Added after the shared column style, so the limit of 700 holds for this step alone.
 */
const styles = StyleSheet.create({ column: { maxHeight: 700 } });

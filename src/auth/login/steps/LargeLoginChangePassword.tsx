/*
 * Puts a heading above the new-password form in the column of the step. The title is taken out of
 * the props, and the rest reaches the form unchanged.
 */
import { StyleSheet, Text, View } from 'react-native';
import { NewPasswordForm, type NewPasswordFormProps } from './NewPasswordForm';
import { stepStyles } from './stepStyles';

interface LargeLoginChangePasswordProps extends NewPasswordFormProps {
  readonly title: string;
}

export const LargeLoginChangePassword = ({ title, ...formProps }: LargeLoginChangePasswordProps) => (
  <View style={[stepStyles.column, styles.column]}>
    <Text role="heading" style={stepStyles.largeTitle}>
      {title}
    </Text>
    <NewPasswordForm {...formProps} />
  </View>
);

const styles = StyleSheet.create({ column: { maxHeight: 700 } });

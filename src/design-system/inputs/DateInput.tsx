/*
 * Puts a label above a `MomentInput` and lets no day after today be chosen. The label is hidden
 * from screen readers because the field carries the same text as its own name and it would be read
 * twice. The limit is made anew at each render, so it does not stay at the day of the first one.
 */
import { StyleSheet, Text, View } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Tokens } from '@/design-system/tokens/tokens';
import type { MomentInputProps } from './dateInputTypes';
import { MomentInput } from './MomentInput';

interface DateInputProps extends Pick<MomentInputProps, 'value' | 'onChange' | 'startDate' | 'mainColor'> {
  readonly label: string;
}

/** A day up to today, under its label. */
export const DateInput = ({ label, mainColor, ...momentProps }: DateInputProps) => (
  <View style={styles.container}>
    <Text aria-hidden style={styles.label}>
      {label}
    </Text>
    <MomentInput
      {...momentProps}
      accessibilityLabel={label}
      maxDate={new Date()}
      mainColor={mainColor}
      borderColor={Tokens.color.border.field}
    />
  </View>
);

const styles = StyleSheet.create({
  container: { width: '100%' },
  label: {
    marginBottom: 6,
    fontFamily: Tokens.font.family.inter,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: 'bold',
    color: palette.darkBlue500,
  },
});

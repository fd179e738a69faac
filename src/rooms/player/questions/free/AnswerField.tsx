import { useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { colors } from '@/design-system/earlier/tokens';
import { Look } from '@/design-system/tokens/look';

/** The field of an answer in the learner's own words or figures. */
export const AnswerField = ({ style, placeholder, ...inputProps }: TextInputProps) => {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <TextInput
      {...inputProps}
      placeholder={placeholder}
      aria-label={placeholder}
      placeholderTextColor={colors.neutral.$50}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      style={[styles.field, { borderColor: isFocused ? colors.neutral.$80 : colors.neutral.$40 }, style]}
    />
  );
};

const styles = StyleSheet.create({
  field: {
    width: '100%',
    maxWidth: 360,
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: Look.corner.field,
    fontSize: Look.type.title.fontSize,
    color: colors.neutral.$100,
    backgroundColor: 'white',
  },
});

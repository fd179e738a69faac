/*
 * Wraps the text input shared by typed answers, with a common look, a border that darkens on focus
 * and a spoken label made from the question. The text itself belongs to the caller, which passes
 * the value and the change handler through.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import type { QuizzQuestion } from '@/core/model/records/questions';
import { colors } from '@/design-system/earlier/tokens';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { getSpokenQuestion } from '../questionText';

/**
 * Takes what a text input takes; the question serves the label.
 */
interface AnswerFieldProps extends TextInputProps {
  readonly question: QuizzQuestion;
}

/** In a browser. A text of several lines has its own use for the key. */
const ENTER_GOES_ON: object = { dataSet: { enterGoesOn: 'true' } };

/** The field of an answer in the learner's own words or figures. */
export const AnswerField = ({ style, placeholder, question, ...inputProps }: AnswerFieldProps) => {
  // Used for the colour of the border and nothing else.
  const [isFocused, setIsFocused] = useState(false);
  // The caller's props come first, so a focus or blur handler among them gives way to the ones
  // here. The caller's style comes last and wins.
  return (
    <TextInput
      {...inputProps}
      placeholder={placeholder}
      aria-label={[getSpokenQuestion(question), placeholder].filter(Boolean).join('. ')}
      {...(!inputProps.multiline && ENTER_GOES_ON)}
      placeholderTextColor={colors.neutral.$50}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      style={[
        styles.field,
        { borderColor: isFocused ? colors.neutral.$80 : Tokens.color.border.field },
        style,
      ]}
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
    fontFamily: Look.type.title.fontFamily,
    fontSize: Look.type.title.fontSize,
    color: colors.neutral.$100,
    backgroundColor: 'white',
  },
});

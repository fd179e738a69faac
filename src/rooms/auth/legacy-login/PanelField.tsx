/*
 * Turns LabelledTextInput into an underlined field in the ink of the panel around it. The caller
 * holds the value; kept here are only whether a password is readable and the timer that focuses
 * the first field. The ink comes from the context that PanelPage fills, so the field belongs
 * inside such a page.
 */
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance } from 'react-native';
import { alpha } from '@/design-system/design/colorRules';
import { LabelledTextInput } from '@/design-system/selects/inline/LabelledTextInput';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { ShowPasswordButton, TOUCH_SIZE } from '@/rooms/auth/password/ShowPasswordButton';
import { GROWTH } from './GrowingPanel';
import { useInk } from './ink';

interface PanelFieldProps
  extends Pick<
    ComponentProps<typeof LabelledTextInput>,
    'onChange' | 'onSubmitEditing' | 'keyboardType' | 'autoComplete' | 'returnKeyType'
  > {
  readonly label: string;
  readonly value: string;
  readonly isPassword?: boolean;
  /** Takes the keyboard as soon as its panel is in place. */
  readonly isFirst?: boolean;
}

/** A line to write on, in the panel's own colours. Its label makes room for what is typed. */
export const PanelField = ({
  label,
  value,
  isPassword = false,
  isFirst = false,
  ...inputProps
}: PanelFieldProps) => {
  const ink = useInk();
  const field = useRef<TextInputInstance>(null);
  const [isShown, setIsShown] = useState(false);

  useEffect(() => {
    if (!isFirst) return undefined;
    // The 500 ms are those in which the panel grows. The cleanup clears the timer, so a field that
    // goes away sooner doesn't ask for the focus.
    const timer = setTimeout(() => field.current?.focus(), GROWTH);
    return () => clearTimeout(timer);
  }, [isFirst]);

  // Label and placeholder carry the same text. While the value is empty the label is transparent
  // but keeps its room, so nothing jumps at the first letter. The caller's props are spread first,
  // so what is set here wins over them. The button that shows a password is there only once
  // something has been typed.
  return (
    <LabelledTextInput
      {...inputProps}
      ref={field}
      label={label}
      isLabelAccessible={false}
      labelStyle={[styles.label, { color: ink, opacity: value ? 1 : 0 }]}
      placeholder={label}
      placeholderTextColor={alpha(ink, 0.9)}
      value={value}
      secureTextEntry={isPassword && !isShown}
      selectionColor={ink}
      // A mistake is mended here.
      submitBehavior="submit"
      displayIcon={
        isPassword && value
          ? () => <ShowPasswordButton isShown={isShown} onChange={setIsShown} color={ink} />
          : undefined
      }
      customClientStyle={{ boxShadow: `0 2px 0 ${ink}` }}
      style={[styles.field, isPassword && styles.password, { color: ink, borderColor: ink }]}
    />
  );
};

/**
 * borderWidth clears all four sides and borderBottomWidth brings back the lower one. The end
 * padding of a password is as wide as the show button, so the text doesn't run beneath it.
 */
const styles = StyleSheet.create({
  label: { marginStart: 0, fontFamily: Tokens.font.family.inter },
  field: {
    paddingHorizontal: 0,
    borderWidth: 0,
    borderBottomWidth: 2,
    borderRadius: 0,
    backgroundColor: 'transparent',
    fontFamily: Tokens.font.family.inter,
    fontSize: Look.type.title.fontSize,
  },
  password: { paddingEnd: TOUCH_SIZE },
});

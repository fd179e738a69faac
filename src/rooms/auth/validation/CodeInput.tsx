/*
 * Shows a code as a row of five cells while a nearly invisible text field over them takes the
 * typing. The code belongs to the caller: the field reports a change through `onCodeChange`, and
 * the cells are drawn from the `code` that comes back. The component itself keeps just the focus,
 * which colours the cells. Pressing the box focuses the field.
 */
import { useRef, useState } from 'react';
import {
  type KeyboardTypeOptions,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  View,
  type ViewStyle,
} from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';

interface CodeInputProps {
  readonly code: string;
  readonly label?: string;
  readonly mainColor?: string;
  readonly wrapperStyle?: StyleProp<ViewStyle>;
  /**
   * Five, the number of cells, if left out. A greater value lets the field take characters that no
   * cell shows.
   */
  readonly maxLength?: number;
  /**
   * The caller has to store the new text and pass it back as `code`, or the typed characters don't
   * stay.
   */
  readonly onCodeChange?: (code: string) => void;
  readonly onSubmit?: () => void;
  readonly keyboardType?: KeyboardTypeOptions;
}

/**
 * The positions serve as keys and as indexes into the code: with `123`, cells 0 to 2 are filled
 * and cells 3 and 4 are empty.
 */
const CELLS = [0, 1, 2, 3, 4];
/**
 * Milliseconds between giving up the focus on Android and asking for it again.
 */
const KEYBOARD_REOPENING = 100;

/** Cells for the characters of a code, typed into a field that is not seen. */
export const CodeInput = ({
  code,
  label,
  mainColor = palette.tavolenBlue500,
  wrapperStyle,
  maxLength = CELLS.length,
  onCodeChange,
  onSubmit,
  keyboardType = 'default',
}: CodeInputProps) => {
  const field = useRef<TextInputInstance>(null);
  // Follows the field's own focus events, not the press, so the colour is also right when the
  // focus comes or goes by other means.
  const [isFocused, setIsFocused] = useState(false);

  const focus = (): void => {
    if (Platform.OS !== 'android') {
      field.current?.focus();
      return;
    }
    // Android keeps a closed keyboard closed while the field has the focus.
    field.current?.blur();
    // The field may be unmounted when the timer fires, hence the optional call.
    setTimeout(() => field.current?.focus(), KEYBOARD_REOPENING);
  };

  // The box is kept out of the accessibility tree and the tab order, so that the text field is the
  // one element reached there. It carries the label itself, since the visible one is a separate
  // text.
  return (
    <View style={[styles.column, wrapperStyle]}>
      {label ? <Body type="bold-2">{label}</Body> : null}
      <Pressable accessible={false} tabIndex={-1} onPress={focus} style={styles.box}>
        {CELLS.map((index) => (
          <View key={index} style={[styles.cell, isFocused && { borderColor: mainColor }]}>
            <Body type="bold-1" style={styles.character}>
              {code[index] ?? ''}
            </Body>
          </View>
        ))}
        <TextInput
          ref={field}
          value={code}
          aria-label={label}
          maxLength={maxLength}
          keyboardType={keyboardType}
          autoComplete="one-time-code"
          returnKeyType="done"
          caretHidden
          onChangeText={onCodeChange}
          onSubmitEditing={onSubmit}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={styles.field}
        />
      </Pressable>
    </View>
  );
};

/**
 * A cell has a width for its lower border alone, so the focus colour appears as a line under the
 * character.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 8 },
  box: {
    flexDirection: 'row',
    gap: 10,
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: Look.corner.field,
    backgroundColor: 'rgba(255, 255, 255, 0.5)',
  },
  cell: { width: 32, height: 40, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 2 },
  character: { ...Look.type.headline, color: palette.darkBlue500 },
  // Over the cells, so that a screen reader finds it where it is seen. The one of iOS passes over what can't be seen at all.
  field: { ...StyleSheet.absoluteFill, opacity: 0.02, color: 'transparent' },
});

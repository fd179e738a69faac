/*
 * Draws a text field with an optional label, icon and error message, and tracks focus to change
 * the field's look. Defaults such as autoCorrect stand before the passed-on input props, so a
 * caller can override them; handlers and style stand after, because they are combined with the
 * component's own. Later styles win: the caller's style beats the focus look, and the error look
 * beats both.
 */
import { type ReactNode, type Ref, useState } from 'react';
import {
  Platform,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';

/**
 * The native onChange is taken out because here that name carries the text, not the event.
 */
interface LabelledTextInputProps extends Omit<TextInputProps, 'onChange' | 'readOnly'> {
  readonly ref?: Ref<TextInputInstance>;
  readonly label?: string;
  readonly isLabelAccessible?: boolean;
  readonly labelStyle?: StyleProp<TextStyle>;
  readonly containerStyle?: StyleProp<ViewStyle>;
  /**
   * Rendered after the field in the same box, so an absolutely positioned icon lies over it.
   */
  readonly displayIcon?: (iconProps?: object) => ReactNode;
  readonly iconProps?: object;
  readonly mainColor?: string;
  /**
   * Applied only while the field shows its focus look.
   */
  readonly customClientStyle?: StyleProp<TextStyle>;
  readonly readonly?: boolean;
  readonly error?: boolean;
  /**
   * Drawn only together with error; a message alone shows nothing.
   */
  readonly errorMessage?: string;
  readonly onChange?: (text: string) => void;
  /**
   * Receives the native event, for callers that need more than the text.
   */
  readonly onTextInputChange?: TextInputProps['onChange'];
}

const RED = Look.color.danger;

export const LabelledTextInput = ({
  ref,
  label,
  isLabelAccessible = true,
  labelStyle,
  containerStyle,
  displayIcon,
  iconProps,
  mainColor,
  customClientStyle,
  readonly = false,
  error = false,
  errorMessage,
  multiline,
  onChange,
  onTextInputChange,
  onFocus,
  onBlur,
  style,
  ...inputProps
}: LabelledTextInputProps) => {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={[styles.container, containerStyle]}>
      {label ? (
        <Text accessible={isLabelAccessible} style={[styles.label, labelStyle]}>
          {label}
        </Text>
      ) : null}
      <View>
        <TextInput
          ref={ref}
          aria-label={label}
          {...(error && inBrowser({ 'aria-invalid': true }))}
          autoCorrect={false}
          autoCapitalize="none"
          clearButtonMode="never"
          underlineColorAndroid="transparent"
          selectionColor={mainColor}
          {...inputProps}
          multiline={multiline}
          onChange={onTextInputChange}
          onChangeText={onChange}
          onFocus={(event) => {
            // A readonly field keeps its resting look, yet the caller still hears of the focus.
            if (!readonly) setIsFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            if (!readonly) setIsFocused(false);
            onBlur?.(event);
          }}
          style={[
            styles.field,
            isFocused && [mainColor ? { borderColor: mainColor } : undefined, customClientStyle],
            multiline && styles.multiline,
            style,
            error && styles.error,
          ]}
        />
        {displayIcon?.(iconProps)}
      </View>
      {error && errorMessage ? (
        <Text role="alert" style={styles.errorMessage}>
          {errorMessage}
        </Text>
      ) : null}
    </View>
  );
};

/**
 * Returns the properties on the web and an empty object elsewhere, so spreading the result adds
 * nothing on phones. It must stay above styles, which calls it while the module loads: a const
 * function can't be called before its line has run.
 */
const inBrowser = (properties: object): object => (Platform.OS === 'web' ? properties : {});

/**
 * With the browser's outline removed, mainColor or customClientStyle is what shows focus there.
 */
const styles = StyleSheet.create({
  container: { width: '100%' },
  label: {
    marginStart: 10,
    fontFamily: Tokens.font.family.inter,
    fontSize: 12,
    lineHeight: 18,
    letterSpacing: -0.1,
    fontWeight: 'bold',
    color: 'black',
  },
  field: {
    width: '100%',
    height: 48,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: palette.darkGrey300,
    borderRadius: 7,
    fontFamily: Tokens.font.family.inter,
    ...inBrowser({ outlineStyle: 'none' }),
  },
  error: {
    zIndex: 1,
    borderWidth: 2,
    borderColor: RED,
    backgroundColor: 'transparent',
    ...inBrowser({ boxShadow: '0 0 10px rgba(194, 26, 76, 0.75)' }),
  },
  multiline: { height: 90, paddingVertical: 10 },
  errorMessage: {
    marginTop: 4,
    fontFamily: Tokens.font.family.inter,
    fontSize: 12,
    lineHeight: 16,
    letterSpacing: -0.1,
    fontWeight: 'bold',
    color: RED,
  },
});

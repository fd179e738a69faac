/*
 * Renders a field of several lines with label, messages, focus ring, clear button and counter, for
 * owners that hold the text themselves and for those that leave it to the field. What is typed
 * goes into local state and to the owner; the counter, the clear button and the handle read the
 * owner's value if there is one, and the local text otherwise. Focus changes pass through one
 * function that updates the look, tells the surrounding bottom sheet and then calls the owner.
 */
import { type Ref, use, useImperativeHandle, useRef, useState } from 'react';
import {
  TextInput as PlatformTextInput,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextInputInstance,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { FormField, type FormFieldTexts } from '@/design-system/forms/FormField';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';
import { Label } from '@/design-system/typography/Label';
import { ClearButton } from './ClearButton';
import { fieldStyles } from './fieldStyles';
import { SheetKeyboardContext } from './SheetKeyboardContext';
import type { TextInputHandle } from './TextInput';

const { text } = Tokens.color;
const { size: fontSize, getLineHeight } = Tokens.font;

export const TextAreaState = { ERROR: 'error', SUCCESS: 'success' } as const;
type TextAreaStateName = (typeof TextAreaState)[keyof typeof TextAreaState];

/**
 * Heights are those of the whole frame; the text inside gets them less PADDING. A small area is as
 * high as a medium one and differs in its type size.
 */
const SIZES: Readonly<Record<ControlSize, { readonly minHeight: number; readonly fontSize: number }>> = {
  large: { minHeight: 88, fontSize: fontSize[300] },
  medium: { minHeight: 64, fontSize: fontSize[200] },
  small: { minHeight: 64, fontSize: fontSize[100] },
};

/** What is longer scrolls. */
const MAX_HEIGHT = 120;
/** With the lines of the frame. */
const PADDING = 2 * Tokens.spacing.sm + 2;

interface TextAreaProps extends FormFieldTexts {
  /**
   * Without clear, unlike the handle of TextInput: an owner empties the area through value.
   */
  readonly ref?: Ref<Omit<TextInputHandle, 'clear'>>;
  /**
   * Once given, even as an empty string, it decides what is shown, and defaultValue is no longer
   * passed to the platform's field.
   */
  readonly value?: string;
  readonly defaultValue?: string;
  readonly onChange?: (text: string) => void;
  readonly size?: ControlSize;
  readonly state?: TextAreaStateName;
  /** Shows how much of it is written. */
  readonly maxLength?: number;
  readonly placeholder?: string;
  readonly accessibilityLabel?: string;
  readonly autoFocus?: boolean;
  /** Offers to clear the field while it holds a value. Emptying it is the owner's business. */
  readonly onClear?: () => void;
  readonly onFocus?: () => void;
  readonly onBlur?: () => void;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly style?: StyleProp<ViewStyle>;
}

/** Several lines of text. */
export const TextArea = ({
  ref,
  value,
  defaultValue,
  onChange,
  size = 'large',
  state,
  maxLength,
  placeholder,
  accessibilityLabel,
  autoFocus,
  onClear,
  onFocus,
  onBlur,
  containerStyle,
  style,
  ...fieldProps
}: TextAreaProps) => {
  const field = useRef<TextInputInstance>(null);
  const [isFocused, setIsFocused] = useState(false);
  // Follows the typing even when the owner passes a value. Without one, it is all that the counter
  // and getValue have to go by.
  const [typedText, setTypedText] = useState(defaultValue ?? '');
  const setSheetIsTyping = use(SheetKeyboardContext);
  // An empty value has to count as empty, hence ?? and not ||. With value '' and typedText 'abc'
  // the counter starts at 0, where || would make it 3.
  const shownText = value ?? typedText;
  // Read but not taken out of fieldProps, so that FormField still receives both through the
  // spread.
  const { isDisabled = false, label } = fieldProps;
  const look = SIZES[size];
  const { fontScale } = useWindowDimensions();
  // The limit grows with the user's letters, or large ones would leave room for fewer lines: at a
  // font scale of 1.5 it is 180 instead of 120.
  const maxHeight = MAX_HEIGHT * fontScale;

  // There is no dependency list, so the handle is made anew after each render. With an empty list
  // getValue would keep returning the text of the first render.
  useImperativeHandle(ref, () => ({
    getValue: () => shownText,
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
  }));

  // Both handlers of the platform's field end here, so the ring and the sheet change together. The
  // owner's callback comes last.
  const changeFocus = (hasFocus: boolean): void => {
    setIsFocused(hasFocus);
    setSheetIsTyping(hasFocus);
    if (hasFocus) onFocus?.();
    else onBlur?.();
  };

  /** Whoever empties a field has something else to type; and the button that was pressed is gone. */
  const clear = (): void => {
    // The owner hears of it first and is expected to pass an empty value; the button goes when
    // shownText is ''.
    onClear?.();
    field.current?.focus();
  };

  return (
    <FormField {...fieldProps} size={size} style={containerStyle}>
      <Pressable
        // The text itself takes the focus; a press beside it leads there.
        tabIndex={-1}
        accessible={false}
        disabled={isDisabled}
        onPress={() => field.current?.focus()}
        style={[
          fieldStyles.frame,
          styles.box,
          { minHeight: look.minHeight, maxHeight },
          isFocused && !isDisabled && fieldStyles.focused,
          state === TextAreaState.SUCCESS && fieldStyles.success,
          state === TextAreaState.ERROR && fieldStyles.error,
          isDisabled && fieldStyles.disabled,
          style,
        ]}
      >
        {isFocused && <View style={fieldStyles.ring} />}
        <PlatformTextInput
          ref={field}
          nativeID="text-area"
          multiline
          value={value}
          defaultValue={value === undefined ? defaultValue : undefined}
          editable={!isDisabled}
          aria-disabled={isDisabled}
          maxLength={maxLength}
          placeholder={placeholder}
          placeholderTextColor={text.placeholder}
          accessibilityLabel={accessibilityLabel ?? label}
          autoFocus={autoFocus}
          maxFontSizeMultiplier={Tokens.font.ACCESSIBILITY_MAX_FONT_MULTIPLIER}
          onChangeText={(typed) => {
            setTypedText(typed);
            onChange?.(typed);
          }}
          onFocus={() => changeFocus(true)}
          onBlur={() => changeFocus(false)}
          style={[
            fieldStyles.text,
            styles.text,
            {
              fontSize: look.fontSize,
              lineHeight: getLineHeight(look.fontSize).body,
              minHeight: look.minHeight - PADDING,
              maxHeight: maxHeight - PADDING,
            },
          ]}
        />
        {onClear && shownText !== '' && (
          <View style={[styles.clear, { height: getLineHeight(look.fontSize).body }]}>
            <ClearButton size={size} isDisabled={isDisabled} onPress={clear} />
          </View>
        )}
      </Pressable>
      {maxLength !== undefined && (
        <Label type="regular-3" color={text.neutral.secondary} style={styles.counter}>
          {`${shownText.length}/${maxLength}`}
        </Label>
      )}
    </FormField>
  );
};

const styles = StyleSheet.create({
  box: {
    marginVertical: Tokens.spacing.sm,
    paddingVertical: Tokens.spacing.sm,
    paddingHorizontal: Tokens.spacing.md,
  },
  // Level with the first line, and as near to the frame as in a field of one line.
  clear: { alignSelf: 'flex-start', justifyContent: 'center', marginEnd: -Tokens.spacing.sm },
  text: { textAlignVertical: 'top' },
  counter: { alignSelf: 'flex-end' },
});

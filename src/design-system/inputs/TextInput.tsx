/*
 * Renders a framed line of text with label, messages, icons, counter and clear button, and gives
 * its owner a handle to read, empty, focus and blur it. The text may be held by the owner or by
 * the field; local state follows the typing in both cases, and the owner's value wins where there
 * is one. In numeric fields, keys are refused before they write anything, and the changed text is
 * filtered again before it reaches state and owner. Focus is also reported to a surrounding bottom
 * sheet.
 */
import { type Ref, use, useImperativeHandle, useRef, useState } from 'react';
import {
  Platform,
  TextInput as PlatformTextInput,
  type TextInputProps as PlatformTextInputProps,
  Pressable,
  type PressableProps,
  type StyleProp,
  type TextInputInstance,
  type TextInputKeyPressEvent,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { FormField, type FormFieldTexts } from '@/design-system/forms/FormField';
import type { IconComponent } from '@/design-system/icons/types';
import { Spacer } from '@/design-system/layout/Spacer';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';
import { Label } from '@/design-system/typography/Label';
import { ClearButton } from './ClearButton';
import { FIELD_SIZES, fieldStyles, getFieldTextStyle } from './fieldStyles';
import { keepDigits, refuseOtherThanDigits } from './numericKeys';
import { SheetKeyboardContext } from './SheetKeyboardContext';

const { text } = Tokens.color;

/**
 * Most of these reach the platform's field untouched. The label, the length limit and the two
 * keyboard props are taken out on the way, because the component needs them itself, and are then
 * passed on by name.
 */
type PassedOnProps = Pick<
  PlatformTextInputProps,
  | 'accessibilityLabel'
  | 'autoComplete'
  | 'autoCorrect'
  | 'autoFocus'
  | 'submitBehavior'
  | 'inputMode'
  | 'keyboardType'
  | 'maxLength'
  | 'placeholder'
  | 'selection'
>;

/** What the owner of a field can do with it. */
export interface TextInputHandle {
  readonly getValue: () => string;
  /**
   * Empties the platform's field and the local text. It does not call onClear, and a value held by
   * the owner stays until the owner changes it.
   */
  readonly clear: () => void;
  readonly focus: () => void;
  readonly blur: () => void;
}

export interface TextInputProps extends FormFieldTexts, PassedOnProps {
  readonly ref?: Ref<TextInputHandle>;
  readonly size?: ControlSize;
  readonly value?: string;
  readonly defaultValue?: string;
  readonly hasError?: boolean;
  readonly isSuccess?: boolean;
  readonly editable?: boolean;
  readonly LeadingIcon?: IconComponent;
  readonly TrailingIcon?: IconComponent;
  /**
   * Hides the counter when false; the limit itself still applies.
   */
  readonly showMaxLength?: boolean;
  /** Offers to clear the field while it holds a value. Emptying it is the owner's business. */
  readonly onClear?: () => void;
  readonly onChange?: (text: string) => void;
  readonly onFocus?: () => void;
  readonly onBlur?: () => void;
  readonly onSubmitEditing?: (text: string) => void;
  /**
   * Also hears of the keys that a numeric field refuses.
   */
  readonly onKeyPress?: (event: TextInputKeyPressEvent) => void;
  readonly style?: StyleProp<TextStyle>;
  /** Laid over the frame. */
  readonly wrapperStyle?: StyleProp<ViewStyle>;
  /** Laid over the whole column with label and messages. */
  readonly containerStyle?: StyleProp<ViewStyle>;
}

/** A press beside the text must not take the focus away from it. */
const getFocusKeeper = (getField: () => unknown): PressableProps =>
  Platform.OS === 'web'
    ? ({
        tabIndex: -1,
        // Browsers move the focus on mouse down, before the click arrives. Preventing that keeps
        // the field focused, so the frame doesn't flicker through a blur when an icon or the
        // padding is pressed.
        onMouseDown: (event: MouseEvent) => {
          // A press on the text itself keeps its default, which places the caret. The field is
          // asked for at this moment because the ref is still empty during the first render.
          if (event.target !== getField()) event.preventDefault();
        },
      } as PressableProps)
    : { accessible: false };

/** A line of text in a frame, with everything that a form needs around it. */
export const TextInput = ({
  ref,
  size = 'large',
  value,
  defaultValue,
  label,
  requiredLabel,
  isRequired,
  helperTextLabel,
  validationMessageLabel,
  validationMessageType,
  hasError = false,
  isSuccess = false,
  isDisabled = false,
  editable = true,
  LeadingIcon,
  TrailingIcon,
  maxLength,
  showMaxLength = true,
  onClear,
  onChange,
  onFocus,
  onBlur,
  onSubmitEditing,
  onKeyPress,
  accessibilityLabel,
  inputMode,
  keyboardType,
  style,
  wrapperStyle,
  containerStyle,
  ...passedOnProps
}: TextInputProps) => {
  const field = useRef<TextInputInstance>(null);
  const [isFocused, setIsFocused] = useState(false);
  // Kept up to date even when the owner passes a value, though shownText then ignores it.
  const [typedText, setTypedText] = useState(defaultValue ?? '');
  const setSheetIsTyping = use(SheetKeyboardContext);
  const isLargeFont = Tokens.font.useIsLargeFontSizeEnabled();

  // Two heights per size, as the frame has a fixed one: a large field is 44 high, or 72 with large
  // fonts.
  const { height, largeFontHeight, icon } = FIELD_SIZES[size];
  // With ?? an empty value from the owner counts as empty; || would bring back the last typed
  // text.
  const shownText = value ?? typedText;
  // Would read "3/undefined" without a limit, but it is rendered only where maxLength is set.
  const counter = `${shownText.length}/${maxLength}`;
  // Both props must say numeric. One alone leaves the text unfiltered.
  const isNumeric = inputMode === 'numeric' && keyboardType === 'numeric';
  // Also sets the last spacer in the row: narrow after the button, wider without it.
  const hasClearButton = Boolean(onClear && (value ?? defaultValue));

  // Made anew after each render, as no dependencies are given, so getValue falls back to the
  // current text.
  useImperativeHandle(ref, () => ({
    getValue: () => {
      // The browser's field knows best: a password manager may have filled it.
      const { value: fieldText } = (field.current ?? {}) as { readonly value?: unknown };
      // Tests the type and not the content, so an empty field in the browser answers ''. Where the
      // platform's field has no text of its own to read, the shown text is returned.
      return typeof fieldText === 'string' ? fieldText : shownText;
    },
    clear: () => {
      field.current?.clear();
      // Without this the counter of a field that holds its own text would keep the old length.
      setTypedText('');
    },
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
  }));

  /** Whoever empties a field has something else to type; and the button that was pressed is gone. */
  const clear = (): void => {
    onClear?.();
    field.current?.focus();
  };

  // Unlike its namesake in TextArea, it leaves the owner's callbacks to the handlers, which call
  // them afterwards.
  const changeFocus = (hasFocus: boolean): void => {
    setSheetIsTyping(hasFocus);
    setIsFocused(hasFocus);
  };

  return (
    <FormField
      size={size}
      label={label}
      requiredLabel={requiredLabel}
      isRequired={isRequired}
      isDisabled={isDisabled}
      helperTextLabel={helperTextLabel}
      validationMessageLabel={validationMessageLabel}
      validationMessageType={validationMessageType}
      style={containerStyle}
    >
      {!!label && <Spacer />}
      <Pressable
        {...getFocusKeeper(() => field.current)}
        disabled={isDisabled}
        onPress={() => field.current?.focus()}
        style={[
          fieldStyles.frame,
          { height: isLargeFont ? largeFontHeight : height },
          isFocused && fieldStyles.focused,
          isSuccess && fieldStyles.success,
          hasError && fieldStyles.error,
          isDisabled && fieldStyles.disabled,
          wrapperStyle,
        ]}
      >
        {isFocused && <View style={fieldStyles.ring} />}
        <Spacer horizontal size="md" />
        {LeadingIcon && (
          <>
            <LeadingIcon size={icon} color={text.neutral.secondary} />
            <Spacer horizontal />
          </>
        )}
        <PlatformTextInput
          {...passedOnProps}
          ref={field}
          nativeID="text-inputs-list"
          value={value}
          defaultValue={value === undefined ? defaultValue : undefined}
          editable={editable && !isDisabled}
          maxLength={maxLength}
          inputMode={inputMode}
          keyboardType={keyboardType}
          accessibilityLabel={accessibilityLabel ?? label}
          aria-disabled={isDisabled}
          placeholderTextColor={text.placeholder}
          maxFontSizeMultiplier={Tokens.font.ACCESSIBILITY_MAX_FONT_MULTIPLIER}
          onChangeText={(typed) => {
            // Pasted text arrives here without a key press for each character, so it has to be
            // filtered again: "12a3" becomes "123" for both state and owner.
            const accepted = isNumeric ? keepDigits(typed) : typed;
            setTypedText(accepted);
            onChange?.(accepted);
          }}
          onKeyPress={(event) => {
            // Refusing comes first, so the owner's handler gets an event that is already marked as
            // prevented.
            if (isNumeric) refuseOtherThanDigits(event);
            onKeyPress?.(event);
          }}
          onSubmitEditing={({ nativeEvent }) => onSubmitEditing?.(nativeEvent.text)}
          onFocus={() => {
            changeFocus(true);
            onFocus?.();
          }}
          onBlur={() => {
            changeFocus(false);
            onBlur?.();
          }}
          style={[fieldStyles.text, getFieldTextStyle(size), style]}
        />
        {maxLength !== undefined && showMaxLength && (
          <>
            <Spacer horizontal />
            <Label type="regular-3" color={text.neutral.secondary}>
              {counter}
            </Label>
          </>
        )}
        {TrailingIcon && (
          <>
            <Spacer horizontal />
            <TrailingIcon size={icon} color={text.neutral.secondary} />
          </>
        )}
        {hasClearButton && (
          <>
            <Spacer horizontal />
            <ClearButton size={size} isDisabled={isDisabled} onPress={clear} />
          </>
        )}
        <Spacer horizontal size={hasClearButton ? 'xs' : 'md'} />
      </Pressable>
      {!!(validationMessageLabel || validationMessageType) && <Spacer />}
    </FormField>
  );
};

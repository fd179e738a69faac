/*
 * Draws the box of a select in two modes. As a button, the outer Pressable carries role, label,
 * press and arrow key; while searching it gives all of these up and a TextInput inside takes over.
 * Switching `isSearching` swaps the text for the input, so the input mounts anew and takes the
 * focus by itself. Open state and value come from the caller.
 */
import type { Ref } from 'react';
import {
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { TouchMargin } from '@/design-system/base/TouchMargin';
import { CaretDownIcon } from '@/design-system/icons/general/CaretDownIcon';
import { CaretUpIcon } from '@/design-system/icons/general/CaretUpIcon';
import { FIELD_SIZES, fieldStyles, getFieldTextStyle } from '@/design-system/inputs/fieldStyles';
import { Spacer } from '@/design-system/layout/Spacer';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';

const { border, icon, text } = Tokens.color;

export type SelectState = 'default' | 'error' | 'success';

interface SelectInputProps {
  /** Reaches the box. */
  readonly ref?: Ref<ViewInstance>;
  readonly size: ControlSize;
  readonly state?: SelectState;
  /**
   * When empty, the placeholder is shown in its stead, in a paler colour in button mode.
   */
  readonly value: string;
  readonly placeholder?: string;
  readonly isOpen: boolean;
  readonly isDisabled?: boolean;
  /** The field takes the search while it is open. */
  readonly isSearching?: boolean;
  readonly onChange?: (search: string) => void;
  readonly onPress: () => void;
  /** Names the field for screen readers. */
  readonly accessibilityLabel?: string;
  /**
   * Names the text input while searching; without it `accessibilityLabel` is used.
   */
  readonly searchLabel?: string;
  /** Moves into the list, where there are keys for it. */
  readonly onArrowDown?: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * Gives a key handler on the web only, and only when there is a callback; otherwise an empty
 * object, which is harmless to spread. The cast is there because the handler takes a DOM event.
 */
const getKeyProps = (onArrowDown: (() => void) | undefined): PressableProps =>
  Platform.OS === 'web' && onArrowDown
    ? ({
        onKeyDown: (event: KeyboardEvent) => {
          if (event.key !== 'ArrowDown') return;
          // The browser would otherwise scroll the page on this key.
          event.preventDefault();
          onArrowDown();
        },
      } as object)
    : {};

/** The field of a select: a button while it is closed, and the search field while a searchable list is open. */
export const SelectInput = ({
  ref,
  size,
  state = 'default',
  value,
  placeholder,
  isOpen,
  isDisabled = false,
  isSearching = false,
  onChange,
  onPress,
  accessibilityLabel,
  searchLabel,
  onArrowDown,
  style,
}: SelectInputProps) => {
  const { icon: iconSize, height } = FIELD_SIZES[size];
  const Caret = isOpen ? CaretUpIcon : CaretDownIcon;
  const textStyle = [fieldStyles.text, getFieldTextStyle(size)];
  // Also read out after the label: label "Country" and value "France" give "Country, France".
  // Without a label the filter leaves "France", with no stray comma.
  const shownText = value || placeholder;
  // While searching, the frame is neither focusable nor pressable, so that the input is the one
  // target and no control is nested in a button. Later styles win: the disabled look covers error
  // and success, and the caller's `style` comes last. The touch margin grows as the box shrinks:
  // each unit of height lost adds half a unit on either side. `submitBehavior="submit"` keeps the
  // focus in the input on Enter.
  return (
    <Pressable
      ref={ref}
      role={isSearching ? undefined : 'button'}
      accessible={!isSearching}
      tabIndex={isSearching || isDisabled ? -1 : 0}
      aria-label={isSearching ? undefined : [accessibilityLabel, shownText].filter(Boolean).join(', ')}
      aria-expanded={isSearching ? undefined : isOpen}
      disabled={isDisabled}
      onPress={isSearching ? undefined : onPress}
      {...getKeyProps(isSearching ? undefined : onArrowDown)}
      style={[
        fieldStyles.frame,
        styles.frame,
        { minHeight: height },
        isOpen && fieldStyles.focused,
        state === 'error' && fieldStyles.error,
        state === 'success' && fieldStyles.success,
        isDisabled && [fieldStyles.disabled, styles.disabled],
        getPressableStyle(isDisabled),
        style,
      ]}
    >
      {!isSearching && <TouchMargin size={(Tokens.size.pressable - height) / 2 + 1} />}
      {isOpen && <View style={fieldStyles.ring} />}
      {isSearching ? (
        <TextInput
          autoFocus
          autoComplete="off"
          autoCorrect={false}
          accessibilityLabel={searchLabel ?? accessibilityLabel}
          value={value}
          placeholder={placeholder}
          placeholderTextColor={text.placeholder}
          maxFontSizeMultiplier={Tokens.font.ACCESSIBILITY_MAX_FONT_MULTIPLIER}
          onChangeText={onChange}
          submitBehavior="submit"
          // The frame hears of keys only while it is a button.
          onKeyPress={(event) => {
            if (event.nativeEvent.key !== 'ArrowDown') return;
            // Keeps the key from moving the text cursor, as the focus is about to go to the list.
            event.preventDefault();
            onArrowDown?.();
          }}
          style={textStyle}
        />
      ) : (
        <Text
          numberOfLines={1}
          maxFontSizeMultiplier={Tokens.font.ACCESSIBILITY_MAX_FONT_MULTIPLIER}
          style={[textStyle, !value && styles.placeholder]}
        >
          {shownText}
        </Text>
      )}
      <Spacer horizontal size="xxs" />
      <Caret size={iconSize} color={icon.neutral.secondary} />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  frame: { paddingHorizontal: Tokens.spacing.md },
  disabled: { borderColor: border.disabled },
  placeholder: { color: text.neutral.secondary },
});

/*
 * Draws a rounded search field with a magnifier before the text and, after it, a spinner while
 * loading or else a cross that clears. It keeps no state: edits go out through `onChange`, and the
 * owner passes the text back as `value`. The cross only calls `onReset`, so the text goes once the
 * owner passes an empty `value`.
 */
import type { Ref } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  View,
  type ViewStyle,
} from 'react-native';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { withoutOutline } from '@/design-system/inputs/fieldStyles';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface SearchBarInputProps {
  /**
   * Reaches the text input itself, not the box, so that the owner can focus it.
   */
  readonly ref?: Ref<TextInputInstance>;
  /**
   * The cross shows only while this holds text, so it has to be passed for clearing to be offered.
   */
  readonly value?: string;
  /**
   * Also the name that screen readers give the field. Undefined or empty falls back to the
   * translated default.
   */
  readonly placeholder?: string;
  readonly autoFocus?: boolean;
  readonly onChange?: (text: string) => void;
  /**
   * Gets no text: the owner uses what `onChange` last gave.
   */
  readonly onSubmit?: () => void;
  readonly onFocus?: () => void;
  readonly onBlur?: () => void;
  /** Its presence offers to clear the text. */
  readonly onReset?: () => void;
  /**
   * Takes the place of the cross, while typing stays possible.
   */
  readonly loading?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

export const SearchBarInput = ({
  ref,
  value,
  placeholder,
  autoFocus = false,
  onChange,
  onSubmit,
  onFocus,
  onBlur,
  onReset,
  loading = false,
  style,
}: SearchBarInputProps) => {
  const t = useTranslate();
  return (
    <View style={[styles.box, style]}>
      <MagnifyingGlassIcon size={18} color={Tokens.color.text.neutral.secondary} />
      <TextInput
        ref={ref}
        value={value}
        placeholder={placeholder || t('global-user:search.search')}
        placeholderTextColor={Tokens.color.text.neutral.secondary}
        autoFocus={autoFocus}
        autoCorrect={false}
        keyboardType="web-search"
        returnKeyType="search"
        onChangeText={onChange}
        onSubmitEditing={onSubmit}
        onFocus={onFocus}
        onBlur={onBlur}
        accessibilityLabel={placeholder || t('global-user:search.search')}
        style={styles.input}
      />
      {loading && <ActivityIndicator size="small" />}
      {!loading && onReset && value ? (
        <Pressable role="button" aria-label={t('global-user:close')} hitSlop={12} onPress={onReset}>
          <XIcon size={16} color={Tokens.color.text.neutral.secondary} />
        </Pressable>
      ) : null}
    </View>
  );
};

/**
 * The input has no padding of its own and fills the height of the box, which draws the border and
 * sets the spacing.
 */
const styles = StyleSheet.create({
  box: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Tokens.color.border.field,
    borderRadius: Look.corner.round,
    backgroundColor: 'white',
  },
  input: {
    flex: 1,
    height: '100%',
    padding: 0,
    fontFamily: Look.type.text.fontFamily,
    fontSize: Look.type.text.fontSize,
    ...withoutOutline,
  },
});

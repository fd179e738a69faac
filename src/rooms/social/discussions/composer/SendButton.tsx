/*
 * Draws the round button that sends a message, in the colours of the current design. Whether
 * sending is possible is decided by the caller; here it only changes the colours and blocks the
 * press.
 */
import { Pressable, StyleSheet } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { ArrowUpIcon } from '@/design-system/icons/general/ArrowUpIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface SendButtonProps {
  /**
   * Goes to both disabled, which stops the press, and aria-disabled, which tells screen readers.
   * The colours follow it as well, so the three cannot disagree.
   */
  readonly isDisabled: boolean;
  readonly onPress: () => void;
}

export const SendButton = ({ isDisabled, onPress }: SendButtonProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  return (
    <Pressable
      role="button"
      aria-label={t('global-user:comment.sendMessage')}
      aria-disabled={isDisabled}
      disabled={isDisabled}
      onPress={onPress}
      hitSlop={6}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: isDisabled ? Look.color.line : mainColor },
        pressed && styles.pressed,
      ]}
    >
      <ArrowUpIcon size={18} color={isDisabled ? Look.color.hint : mainColorText} />
    </Pressable>
  );
};

/**
 * The circle is 32 wide; the hitSlop of 6 on each side makes the touch area 44.
 */
const styles = StyleSheet.create({
  button: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
  },
  pressed: { opacity: 0.6 },
});

/*
 * Draws a white button whose disabled, lit and size states all come from the parent, while hover
 * comes from useHover. The flags pick style entries that are laid over the base style, and a later
 * entry wins over an earlier one. Being lit gives the main colour as ground and white letters,
 * whether or not the button is disabled.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { colors, shadows } from '@/design-system/earlier/tokens';
import { useHover } from '@/design-system/hooks/useHover';
import { Look } from '@/design-system/tokens/look';

interface SwipeCardsChoiceButtonProps {
  readonly text?: string;
  readonly isDisabled: boolean;
  /** A card has just gone there. */
  readonly isLit: boolean;
  readonly isRoomy: boolean;
  readonly isFullWidth: boolean;
  readonly mainColor?: string;
  readonly onPress: () => void;
}

/** A category: a press sends the top card there. */
export const SwipeCardsChoiceButton = ({
  text,
  isDisabled,
  isLit,
  isRoomy,
  isFullWidth,
  mainColor,
  onPress,
}: SwipeCardsChoiceButtonProps) => {
  const { isHover, ...pointer } = useHover();
  // Shared by the letters and the hover border, so a disabled button is neutral in both.
  const ink = isDisabled ? colors.neutral.$30 : mainColor;
  return (
    <Pressable
      role="button"
      aria-label={text}
      disabled={isDisabled}
      onPress={onPress}
      {...pointer}
      style={[
        styles.button,
        isRoomy && styles.roomy,
        isFullWidth && styles.fullWidth,
        isHover && { borderColor: ink },
        isLit && { backgroundColor: mainColor },
      ]}
    >
      <Text style={[styles.text, isRoomy && styles.largeText, { color: isLit ? 'white' : ink }]}>{text}</Text>
    </Pressable>
  );
};

/**
 * The transparent border already takes its 1 px, so colouring it on hover moves nothing. fullWidth
 * has to lift both the minimum of 180 and the maximum of 280.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: 180,
    maxWidth: 280,
    minHeight: 55,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
    ...shadows.soft,
  },
  roomy: { minHeight: 74 },
  fullWidth: { width: '100%', minWidth: 0, maxWidth: '100%' },
  text: { ...Look.type.text, fontWeight: '700', textAlign: 'center' },
  largeText: Look.type.title,
});

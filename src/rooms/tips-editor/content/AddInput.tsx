/*
 * Draws a pressable card with a title, the present choice, an optional error and an icon at the
 * end. It keeps no state: the caller passes the content and reacts to `onPress`, while the icon's
 * colour comes from the store's design settings.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { ValidationMessage } from '@/design-system/forms/ValidationMessage';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';

interface AddInputProps {
  readonly title: string;
  /**
   * Plain text is wrapped in `Text` with the body style, since React Native shows no bare string
   * inside a `View`. Other nodes are put in as they are and bring their own style.
   */
  readonly children: ReactNode;
  readonly Icon: IconComponent;
  readonly onPress: () => void;
  /**
   * Stops presses and also changes the looks: another background and a muted icon in place of the
   * main colour.
   */
  readonly isDisabled?: boolean;
  /** What is wrong with the choice. */
  readonly error?: string;
}

/** A card that tells what was chosen, and opens the choice. */
export const AddInput = ({ title, children, Icon, onPress, isDisabled = false, error }: AddInputProps) => {
  const mainColor = useAppSelector(getMainColor);
  return (
    <Pressable
      role="button"
      disabled={isDisabled}
      onPress={onPress}
      style={({ pressed }) => [styles.card, isDisabled && styles.disabled, pressed && styles.pressed]}
    >
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {typeof children === 'string' ? <Text style={styles.body}>{children}</Text> : children}
        {error && <ValidationMessage type="error" label={error} />}
      </View>
      <Icon size={24} color={isDisabled ? Tokens.color.text.disabled : mainColor} />
    </Pressable>
  );
};

/**
 * The card's style comes first in the list, so `disabled` and `pressed` override it. `flex: 1` on
 * the texts leaves them the width beside the icon, so long ones wrap.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  disabled: { backgroundColor: Tokens.color.background.disabled, boxShadow: 'none' },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: 4 },
  title: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
  body: { ...Look.type.hint, color: Look.color.hint },
});

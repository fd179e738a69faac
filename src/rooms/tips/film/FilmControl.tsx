/*
 * Draws a pressable icon, white unless it is covered, with an optional text laid over its middle.
 * It keeps no state: the caller gives the icon, the size and the action, and passes translation
 * keys instead of finished words for the accessible name.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface ControlProps {
  readonly Icon: IconComponent;
  readonly label: string;
  /**
   * Where the label is looked up: without a group, 'videoPlay' is read from
   * 'global-user:accessibility.button.videoPlay'.
   */
  readonly labelGroup?: string;
  readonly size: number;
  readonly text?: string;
  /** Something else is drawn in its place; it can still be pressed. */
  readonly isCovered?: boolean;
  readonly onPress: () => void;
}

/** A white sign on a film or on the dark around it. */
export const Control = ({
  Icon,
  label,
  labelGroup = 'accessibility.button',
  size,
  text,
  isCovered,
  onPress,
}: ControlProps) => {
  const t = useTranslate();
  return (
    <Pressable
      role="button"
      aria-label={t(`global-user:${labelGroup}.${label}`)}
      onPress={onPress}
      style={({ pressed }) => [styles.control, pressed && styles.pressed]}
    >
      <Icon size={size} color={isCovered ? 'transparent' : 'white'} weight="fill" />
      {text && <Text style={styles.jump}>{text}</Text>}
    </Pressable>
  );
};

/**
 * The text is positioned absolutely, so it adds nothing to the size. The minimum of 52 keeps a
 * 24-wide icon easy to press.
 */
const styles = StyleSheet.create({
  control: { minWidth: 52, minHeight: 52, alignItems: 'center', justifyContent: 'center' },
  jump: { position: 'absolute', ...Look.type.fact, fontWeight: 'bold', color: 'white' },
  pressed: { opacity: 0.6 },
});

import { Pressable, StyleSheet, Text } from 'react-native';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';
import { useTranslate } from '@/i18n/useTranslate';

interface ControlProps {
  readonly Icon?: IconComponent;
  /** Its text speaks for itself where there is none. */
  readonly label?: string;
  readonly labelGroup?: string;
  readonly size?: number;
  readonly weight?: 'fill' | 'regular';
  readonly text?: string;
  /** Something else is drawn in its place; it can still be pressed. */
  readonly isCovered?: boolean;
  /** It stands in a row at the edge of the film. */
  readonly isLow?: boolean;
  readonly onPress: () => void;
}

/** A white sign on a film or on the dark around it. */
export const Control = ({
  Icon,
  label,
  labelGroup = 'accessibility.button',
  size,
  weight = 'fill',
  text,
  isCovered,
  isLow = false,
  onPress,
}: ControlProps) => {
  const t = useTranslate();
  return (
    <Pressable
      role="button"
      aria-label={label ? t(`global-user:${labelGroup}.${label}`) : text}
      onPress={onPress}
      style={({ pressed }) => [styles.control, isLow && styles.low, pressed && styles.pressed]}
    >
      {Icon && <Icon size={size} color={isCovered ? 'transparent' : 'white'} weight={weight} />}
      {text && (
        <Text maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER} style={[styles.text, Icon && styles.onIcon]}>
          {text}
        </Text>
      )}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  control: { minWidth: 52, minHeight: 52, alignItems: 'center', justifyContent: 'center' },
  low: { minWidth: 44, minHeight: 36 },
  text: { ...Look.type.fact, fontWeight: 'bold', color: 'white' },
  onIcon: { position: 'absolute' },
  pressed: { opacity: 0.6 },
});

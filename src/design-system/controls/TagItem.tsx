/*
 * Draws a small label with an optional icon, coloured by its variant. The variant is one word made
 * of a look and a tone; `getColors` takes it apart and returns fill, border, text and icon
 * colours, while `size` separately decides type, padding and corner. The tag holds no state and
 * takes no press.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ColorInput } from '@/design-system/design/colorRules';
import type { IconComponent } from '@/design-system/icons/types';
import { Colors } from '@/design-system/tokens/colors';
import { Tokens } from '@/design-system/tokens/tokens';
import { Label } from '@/design-system/typography/Label';

const { background, border, text, icon } = Tokens.color;

type TagTone = 'neutral' | 'brand' | 'info' | 'success' | 'danger' | 'warning' | 'ai' | 'client';
/**
 * Two looks times eight tones give sixteen variants, such as 'primary-info'. A new tone needs an
 * entry in the background, border, text and icon tokens, or a case of its own as 'client' has.
 */
type TagVariant = `${'primary' | 'secondary'}-${TagTone}`;

interface TagItemProps {
  readonly variant: TagVariant;
  readonly size?: 'medium' | 'small';
  readonly label?: string;
  readonly Icon?: IconComponent;
  /** Colour of the client variants. */
  readonly color?: ColorInput;
  readonly style?: StyleProp<ViewStyle>;
}

// Brand and "ai" tags take their text from another role than their icon.
const TEXT_TONES: Readonly<Partial<Record<TagTone, 'neutral' | 'warning'>>> = {
  brand: 'neutral',
  ai: 'warning',
};

/**
 * The primary look is white on a solid fill for every tone. In the secondary look a client tag is
 * inked from `color`, and the others from their tone's tokens.
 */
const getColors = (variant: TagVariant, color: ColorInput) => {
  // The split gives exactly two parts because no tone has a hyphen in it; one that had would be
  // cut short, and the cast would hide that.
  const [look, tone] = variant.split('-') as ['primary' | 'secondary', TagTone];
  const fills = tone === 'client' ? background.client(color) : background[tone];
  if (look === 'primary') {
    // The border is transparent rather than absent: its width of 1 still counts, so both looks
    // have the same size.
    return { fill: fills.solid.default, border: 'transparent', text: text.white, icon: icon.white };
  }
  // Has to come before the lookups below, as the client's border and text are made by functions of
  // a colour and not read by tone.
  if (tone === 'client') {
    const ink = text.client(color).primary;
    return { fill: fills.default, border: border.client(color).tertiary, text: ink, icon: ink };
  }
  // 'secondary-brand' gets neutral text beside a brand icon, while 'secondary-danger', which is
  // not in `TEXT_TONES`, gets danger for both.
  return {
    fill: tone === 'neutral' ? background.white : fills.default,
    border: border[tone].tertiary,
    text: text[TEXT_TONES[tone] ?? tone].primary,
    icon: icon[tone].primary,
  };
};

/** A small coloured mark on cards and in lists: a state, a date, a duration. */
export const TagItem = ({
  variant,
  size = 'small',
  label,
  Icon,
  color = Colors.neutral[100],
  style,
}: TagItemProps) => {
  const colors = getColors(variant, color);
  const isMedium = size === 'medium';
  // The margin between icon and text is set only when both are there, so a tag with one of them
  // stays centred.
  return (
    <View
      style={[
        styles.tag,
        isMedium ? styles.medium : styles.small,
        { backgroundColor: colors.fill, borderColor: colors.border },
        style,
      ]}
    >
      {Icon && <Icon size={isMedium ? 18 : 14} color={colors.icon} />}
      <Label
        type={isMedium ? 'medium-2' : 'medium-3'}
        color={colors.text}
        style={[styles.text, !!(Icon && label) && styles.afterIcon]}
      >
        {label}
      </Label>
    </View>
  );
};

const styles = StyleSheet.create({
  tag: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  medium: {
    borderRadius: Tokens.spacing.sm,
    paddingVertical: Tokens.spacing.xs,
    paddingHorizontal: Tokens.spacing.sm,
  },
  small: {
    borderRadius: Tokens.spacing.xs,
    paddingVertical: Tokens.spacing.xxs,
    paddingHorizontal: Tokens.spacing.sm,
  },
  text: { flexShrink: 1 },
  afterIcon: { marginStart: Tokens.spacing.xs },
});

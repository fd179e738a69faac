/*
 * Draws one entry of a menu as a pressable row, with an optional icon before its label. The
 * entry's type and disabled state settle one ink that icon and label share, while hovering only
 * changes the background behind them. The row keeps no choice of its own: a press goes straight to
 * `onPress`.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useHover } from '@/design-system/hooks/useHover';
import type { IconComponent } from '@/design-system/icons/types';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { Tokens } from '@/design-system/tokens/tokens';
import { Label } from '@/design-system/typography/Label';

const { background, text } = Tokens.color;

export interface ContextMenuEntry {
  /**
   * Also the key into `background` for the hover colour, so a new type needs a `hover` shade
   * there.
   */
  readonly type: 'neutral' | 'danger';
  readonly label: string;
  readonly isDisabled?: boolean;
  readonly Icon?: IconComponent;
}

interface ContextMenuItemProps extends ContextMenuEntry {
  readonly onPress: () => void;
}

/**
 * Disabled wins over the type: a disabled 'danger' entry gets `text.disabled`, not the danger ink.
 */
const getInk = (type: ContextMenuEntry['type'], isDisabled: boolean): string => {
  if (isDisabled) return text.disabled;
  return type === 'danger' ? text.danger.secondary : text.neutral.primary;
};

export const ContextMenuItem = ({ type, label, isDisabled = false, Icon, onPress }: ContextMenuItemProps) => {
  // The flag can still be true when a row becomes disabled under the pointer, so the style checks
  // `isDisabled` as well.
  const { isHover, onMouseEnter, onMouseLeave } = useHover();
  const ink = getInk(type, isDisabled);
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={isDisabled}
      onPress={onPress}
      onHoverIn={onMouseEnter}
      onHoverOut={onMouseLeave}
      style={[
        styles.row,
        getPressableStyle(isDisabled),
        isHover && !isDisabled && { backgroundColor: background[type].hover },
      ]}
    >
      {Icon && <Icon size={Tokens.size.icon.sm} color={ink} style={styles.icon} />}
      <Label type="medium-2" color={ink} style={styles.label}>
        {label}
      </Label>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Tokens.size.pressable,
    padding: Tokens.spacing.md,
    borderRadius: Tokens.radius.xs,
    backgroundColor: background.white,
  },
  icon: { marginEnd: Tokens.spacing.sm },
  label: { flexShrink: 1 },
});

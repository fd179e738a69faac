/*
 * Draws one pressable cell of a calendar. The caller decides the status; the cell adds its own
 * hover, and from the two come the background, the ink and the state told to screen readers. What
 * else belongs in the cell is drawn by the caller through `children`.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { getToggleState } from '@/design-system/accessibility/toggleState';
import { useHover } from '@/design-system/hooks/useHover';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { Tokens } from '@/design-system/tokens/tokens';
import { Label } from '@/design-system/typography/Label';
import type { TextType } from '@/design-system/typography/textStyles';

const { background, text } = Tokens.color;

export type CellStatus = 'active' | 'in-range' | 'idle';

/**
 * Each status moves to a stronger shade when hovered. An idle cell under the pointer has the shade
 * of a resting one in the range, which is why the latter goes on to `pressed`.
 */
const getBackground = (status: CellStatus, isHovered: boolean): string => {
  const { solid, hover, pressed } = background.neutral;
  if (status === 'active') return isHovered ? solid.hover : solid.default;
  if (status === 'in-range') return isHovered ? pressed : hover;
  return isHovered ? hover : background.white;
};

interface CalendarCellProps {
  readonly label: string;
  readonly status: CellStatus;
  readonly type: TextType;
  readonly onPress: () => void;
  readonly accessibilityLabel?: string;
  readonly style?: StyleProp<ViewStyle>;
  /**
   * Gets the colour of the label, so that a mark drawn with it shows on the dark active cell as
   * well as on a light one.
   */
  readonly children?: (ink: string) => ReactNode;
}

/** A day, a month or a year that can be chosen. */
export const CalendarCell = ({
  label,
  status,
  type,
  onPress,
  accessibilityLabel = label,
  style,
  children,
}: CalendarCellProps) => {
  const { isHover, onMouseEnter, onMouseLeave } = useHover();
  const ink = status === 'active' ? text.white : text.neutral.primary;
  // Days between the ends of a range count as switched on too, not just the ends.
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      {...getToggleState(status !== 'idle')}
      onPress={onPress}
      onHoverIn={onMouseEnter}
      onHoverOut={onMouseLeave}
      style={[
        { alignItems: 'center', justifyContent: 'center', backgroundColor: getBackground(status, isHover) },
        getPressableStyle(),
        style,
      ]}
    >
      <Label type={type} color={ink}>
        {label}
      </Label>
      {children?.(ink)}
    </Pressable>
  );
};

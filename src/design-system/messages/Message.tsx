/*
 * Draws a small centred label of at most two lines, with an icon before it where there is one. A
 * severity supplies ground, ink and icon together from LOOKS, and each of the three can be
 * replaced by its own prop. Without a severity just what the props give is used, so ground and ink
 * may stay unset.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { InfoIcon } from '@/design-system/icons/general/InfoIcon';
import { WarningIcon } from '@/design-system/icons/general/WarningIcon';
import { XCircleIcon } from '@/design-system/icons/general/XCircleIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Tokens } from '@/design-system/tokens/tokens';

/**
 * The numbers are keys into LOOKS, whose Record type demands an entry for each of them: a new
 * severity doesn't compile until it has a look.
 */
export const Severity = { INFO: 0, WARNING: 1, ERROR: 2, SUCCESS: 3, DISCRET: 4, CLOSED: 5 } as const;

export type SeverityValue = (typeof Severity)[keyof typeof Severity];

interface SeverityLook {
  readonly backgroundColor: string;
  readonly color: string;
  readonly Icon?: IconComponent;
}

/** Each ink is dark enough for small letters on its ground. */
const LOOKS: Readonly<Record<SeverityValue, SeverityLook>> = {
  [Severity.INFO]: {
    backgroundColor: palette.tavolenBlue100,
    color: '#3D6EA8',
    Icon: InfoIcon,
  },
  [Severity.WARNING]: {
    backgroundColor: palette.tavolenYellow100,
    color: '#946600',
    Icon: WarningIcon,
  },
  [Severity.ERROR]: {
    backgroundColor: palette.tavolenPink100,
    color: '#BF3436',
    Icon: XCircleIcon,
  },
  [Severity.SUCCESS]: { backgroundColor: '#BCECD8', color: '#0E6E4C', Icon: CheckCircleIcon },
  [Severity.DISCRET]: { backgroundColor: palette.darkGrey100, color: '#556272' },
  [Severity.CLOSED]: { backgroundColor: palette.darkBlue100, color: palette.darkGrey400, Icon: WarningIcon },
};

interface MessageProps {
  readonly children?: string;
  readonly severity?: SeverityValue;
  readonly Icon?: IconComponent;
  /**
   * Wins over both the icon of the severity and one given as Icon.
   */
  readonly isIconDisabled?: boolean;
  readonly color?: string;
  readonly backgroundColor?: string;
  readonly style?: StyleProp<ViewStyle>;
  readonly labelTextStyle?: StyleProp<TextStyle>;
  readonly iconStyle?: StyleProp<ViewStyle>;
}

/** A small coloured label, such as the state of a registration. */
export const Message = ({
  children,
  severity,
  Icon,
  isIconDisabled = false,
  color,
  backgroundColor,
  style,
  labelTextStyle,
  iconStyle,
}: MessageProps) => {
  // Compared with undefined because INFO is 0: a plain truth test would leave an INFO message
  // without its look.
  const look = severity === undefined ? undefined : LOOKS[severity];
  // One ink for icon and text. WARNING with color '#000000' keeps the yellow ground and the
  // warning icon, but draws both in black.
  const ink = color ?? look?.color;
  // DISCRET has no icon of its own, so it shows one just where the caller passes Icon.
  const ShownIcon = isIconDisabled ? undefined : (Icon ?? look?.Icon);
  return (
    <View style={[styles.message, { backgroundColor: backgroundColor ?? look?.backgroundColor }, style]}>
      {ShownIcon && <ShownIcon size={12} weight="fill" color={ink} style={[styles.icon, iconStyle]} />}
      <Text numberOfLines={2} style={[styles.text, ink ? { color: ink } : undefined, labelTextStyle]}>
        {children}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  message: {
    minHeight: 26,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderRadius: 5,
  },
  icon: { marginTop: 1 },
  text: {
    flexShrink: 1,
    fontFamily: Tokens.font.family.inter,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '600',
    textAlign: 'center',
  },
});

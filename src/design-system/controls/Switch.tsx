import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { IconComponent, IconProps } from '@/design-system/icons/types';
import { Spacer } from '@/design-system/layout/Spacer';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { SwitchPressable, type SwitchState } from './SwitchPressable';
import { type SwitchSize, SwitchTrack } from './SwitchTrack';

interface SwitchProps extends SwitchState {
  /** A text, or what to draw in its place. */
  readonly label?: string | ((isChecked: boolean) => ReactNode);
  readonly labelPosition?: 'left' | 'right';
  /** Stands before a text on the left. */
  readonly IconLeft?: IconComponent;
  readonly iconLeftWeight?: IconProps['weight'];
  readonly size?: SwitchSize;
  /** Of the switch that is on, as a rule the organisation's main colour. */
  readonly color?: string;
}

/** On or off, with a text. It shows `isChecked` as it is given; the owner changes it in `onChange`. */
export const Switch = ({
  label,
  labelPosition = 'left',
  IconLeft,
  iconLeftWeight = 'regular',
  size,
  color,
  ...state
}: SwitchProps) => {
  const { isChecked, isDisabled, accessibilityLabel } = state;
  const text = typeof label === 'string' ? label : undefined;
  const isBefore = labelPosition === 'left';
  const drawnLabel =
    typeof label === 'function' ? (
      label(isChecked)
    ) : text ? (
      <View style={styles.label}>
        {isBefore && IconLeft && (
          <IconLeft
            size={18}
            color={Tokens.color.icon.neutral.secondary}
            weight={iconLeftWeight}
            style={styles.icon}
          />
        )}
        {!isBefore && <Spacer horizontal size="md" />}
        <Body type="medium-2" style={styles.text}>
          {text}
        </Body>
        {isBefore && <Spacer horizontal size="md" />}
      </View>
    ) : null;

  return (
    <SwitchPressable {...state} accessibilityLabel={accessibilityLabel ?? text}>
      {isBefore && drawnLabel}
      <SwitchTrack isChecked={isChecked} isDisabled={isDisabled} size={size} color={color} />
      {!isBefore && drawnLabel}
    </SwitchPressable>
  );
};

const styles = StyleSheet.create({
  label: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
  icon: { marginEnd: Tokens.spacing.xs },
});

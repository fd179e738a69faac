/*
 * Builds four ready-made buttons, a labelled one and an icon one for each of two looks. Each fills
 * in defaults, turns the colour props into a ButtonLook, and adds fixed measures before handing
 * over to TextButton or IconButton. The touch area and the visible button are sized separately, so
 * a small button can keep a larger area to press. The style tables stand below the components that
 * use them, which works because they are read only at render time.
 */
import { StyleSheet, type ViewStyle } from 'react-native';
import {
  type EarlierSize,
  type EarlierVariant,
  getAppLook,
  getBackOfficeLook,
  TRANSPARENT_WHITE,
} from './buttonLooks';
import { IconButton, type IconOnlyProps } from './IconButton';
import { type LabelProps, TextButton } from './TextButton';
import { radius } from './tokens';

interface LookProps {
  readonly size?: EarlierSize;
  readonly variant?: EarlierVariant;
  readonly color?: string;
  readonly secondaryColor?: string;
}

interface BackOfficeLookProps extends LookProps {
  readonly borderColor?: string;
}

/**
 * A radius of half the side makes a circle, as in square(44, 22).
 */
const square = (side: number, borderRadius: number): ViewStyle => ({
  width: side,
  height: side,
  borderRadius,
});

/**
 * isDisabled is read for the look but stays in rest, so the press is blocked as well. Loading is
 * not part of the look: a loading button keeps its normal colours. Computed props follow the
 * spread and the caller's styles come last in their lists, so measures can be overridden from
 * outside.
 */
export const AppButton = ({
  size = 'big',
  variant = 'primary',
  color,
  secondaryColor = 'white',
  iconSize = 18,
  containerStyle,
  buttonStyle,
  ...rest
}: LabelProps & LookProps) => (
  <TextButton
    {...rest}
    size={size}
    iconSize={iconSize}
    look={getAppLook({ variant, color, secondaryColor, isDisabled: rest.isDisabled ?? false })}
    containerStyle={[styles.appTouchArea, containerStyle]}
    buttonStyle={[appLabelSizes[size], buttonStyle]}
  />
);

export const AppIconButton = ({
  size = 'big',
  variant = 'primary',
  color,
  secondaryColor = 'white',
  iconSize = 18,
  containerStyle,
  buttonStyle,
  ...rest
}: IconOnlyProps & LookProps) => (
  <IconButton
    {...rest}
    iconSize={iconSize}
    look={getAppLook({ variant, color, secondaryColor, isDisabled: rest.isDisabled ?? false })}
    containerStyle={[styles.appIconTouchArea, containerStyle]}
    buttonStyle={[appIconSizes[size], buttonStyle]}
  />
);

/**
 * size must stay before iconSize in the list, since the icon's default depends on it: 20 for big,
 * 18 for the others. Medium and small share a touch area 44 high, so a small button of 38 leaves 3
 * above and below.
 */
export const BOButton = ({
  size = 'big',
  variant = 'primary',
  color,
  secondaryColor = 'white',
  borderColor,
  iconSize = size === 'big' ? 20 : 18,
  containerStyle,
  buttonStyle,
  ...rest
}: LabelProps & BackOfficeLookProps) => (
  <TextButton
    {...rest}
    size={size}
    iconSize={iconSize}
    look={getBackOfficeLook(
      { variant, color, secondaryColor, borderColor, isDisabled: rest.isDisabled ?? false },
      'white',
    )}
    containerStyle={[{ height: size === 'big' ? 48 : 44 }, containerStyle]}
    buttonStyle={[backOfficeLabelSizes[size], buttonStyle]}
  />
);

/**
 * Differs from the labelled button in its secondary background, which is see-through here and
 * white there.
 */
export const BOIconButton = ({
  size = 'big',
  variant = 'primary',
  color,
  secondaryColor = 'white',
  borderColor,
  iconSize = size === 'big' ? 20 : 18,
  containerStyle,
  buttonStyle,
  ...rest
}: IconOnlyProps & BackOfficeLookProps) => (
  <IconButton
    {...rest}
    iconSize={iconSize}
    look={getBackOfficeLook(
      { variant, color, secondaryColor, borderColor, isDisabled: rest.isDisabled ?? false },
      TRANSPARENT_WHITE,
    )}
    containerStyle={[size === 'big' ? square(48, 0) : square(44, 0), containerStyle]}
    buttonStyle={[backOfficeIconSizes[size], buttonStyle]}
  />
);

const styles = StyleSheet.create({
  appTouchArea: { height: 44 },
  appIconTouchArea: { width: 44, height: 44 },
});

/**
 * Each radius is half the height, which gives fully rounded ends; change the two together. A small
 * button of 32 sits centred in the 44 touch area with 6 to spare on either side.
 */
const appLabelSizes = StyleSheet.create({
  big: { height: 44, borderRadius: 22, paddingHorizontal: 25 },
  medium: { height: 38, borderRadius: 19, paddingHorizontal: 20 },
  small: { height: 32, borderRadius: 16, paddingHorizontal: 16 },
});

/**
 * The touch area stays 44 by 44 at each size, so the small circle of 30 has 7 around it.
 */
const appIconSizes = StyleSheet.create({
  big: square(44, 22),
  medium: square(38, 19),
  small: square(30, 15),
});

/**
 * minWidth keeps short labels from giving narrow buttons; longer ones grow past it.
 */
const backOfficeLabelSizes = StyleSheet.create({
  big: { height: 48, minWidth: 180, borderRadius: radius.$200, paddingHorizontal: 25 },
  medium: { height: 44, minWidth: 140, borderRadius: radius.$200, paddingHorizontal: 20 },
  small: { height: 38, minWidth: 120, borderRadius: radius.$200, paddingHorizontal: 16 },
});

const backOfficeIconSizes = StyleSheet.create({
  big: square(48, radius.$200),
  medium: square(44, radius.$200),
  small: square(38, radius.$200),
});

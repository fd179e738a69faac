import type { StyleProp, ViewStyle } from 'react-native';
import { XIcon } from './general/XIcon';

interface CloseIconProps {
  readonly fill?: string;
  readonly size?: number;
  readonly style?: StyleProp<ViewStyle>;
}

/** The cross of banners and cards, coloured by `fill` like the drawings beside it. */
export const CloseIcon = ({ fill, size, style }: CloseIconProps) => (
  <XIcon color={fill} size={size} style={style} />
);

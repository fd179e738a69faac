import type { StyleProp, ViewStyle } from 'react-native';

export interface CodeCameraProps {
  /** Every look at a code calls it again. */
  readonly onCode: (code: string) => void;
  readonly style?: StyleProp<ViewStyle>;
}

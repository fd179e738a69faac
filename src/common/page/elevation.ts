import type { ViewStyle } from 'react-native';
import { Tokens } from '@/design-system/tokens/tokens';

/** How far a box stands out from what lies under it, in the levels that pages speak of. */
export const createElevationStyle = (level: number): ViewStyle => {
  if (level <= 0) return {};
  if (level <= 2) return Tokens.shadow.soft;
  return level <= 6 ? Tokens.shadow.medium : Tokens.shadow.strong;
};

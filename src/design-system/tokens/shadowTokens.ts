import { Platform, type ViewStyle } from 'react-native';
import { Colors } from './colors';

/** An even shadow on all sides, said in the way that each platform draws best. */
const shadow = (blur: number, elevation: number): ViewStyle =>
  Platform.select<ViewStyle>({
    ios: {
      shadowColor: Colors.neutral[950],
      shadowOffset: { width: 0, height: 0 },
      shadowOpacity: 0.1,
      shadowRadius: blur,
    },
    android: { elevation },
    default: { boxShadow: `0px 0px ${blur}px ${Colors.opacity[50]}` },
  });

export const shadowTokens = {
  soft: shadow(6, 1),
  medium: shadow(18, 3),
  strong: shadow(32, 5),
} as const;

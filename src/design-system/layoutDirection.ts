import { Platform, type ViewStyle } from 'react-native';

/** The way in which a view lines up its parts. Browsers have another name for it. */
export const layoutDirection = (direction: 'ltr' | 'rtl'): ViewStyle =>
  Platform.OS === 'web' ? ({ writingDirection: direction } as ViewStyle) : { direction };

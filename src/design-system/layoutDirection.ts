import { Platform, type TextStyle, type ViewStyle } from 'react-native';

/** The way in which a view lines up its parts. Browsers have another name for it. */
export const layoutDirection = (direction: 'ltr' | 'rtl'): ViewStyle =>
  Platform.OS === 'web' ? ({ writingDirection: direction } as ViewStyle) : { direction };

/** Begins a text where its row begins. Phones call that "left" in either direction; in browsers all texts do it. */
export const alignStart: TextStyle = Platform.OS === 'web' ? {} : { textAlign: 'left' };

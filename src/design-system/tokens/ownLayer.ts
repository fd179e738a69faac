import { Platform, type ViewStyle } from 'react-native';

/** For a veil that fades: browsers may else paint it twice behind the corners of what lies over it. */
export const ownLayer = (Platform.OS === 'web' ? { willChange: 'opacity' } : {}) as ViewStyle;

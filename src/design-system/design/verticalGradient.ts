import { Platform, type ViewStyle } from 'react-native';

/** A background that runs from one colour at the top to another at the bottom, and keeps the first one for a while. */
export const verticalGradient = (top: string, bottom: string, keep = '0%'): ViewStyle => {
  const gradient = `linear-gradient(180deg, ${top} ${keep}, ${bottom} 100%)`;
  return (
    Platform.OS === 'web' ? { backgroundImage: gradient } : { experimental_backgroundImage: gradient }
  ) as ViewStyle;
};

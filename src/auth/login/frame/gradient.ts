import { Platform, type ViewStyle } from 'react-native';

/** A background that runs from one colour at the top to another at the bottom. */
export const verticalGradient = (top: string, bottom: string): ViewStyle => {
  const gradient = `linear-gradient(180deg, ${top} 0%, ${bottom} 100%)`;
  return (
    Platform.OS === 'web' ? { backgroundImage: gradient } : { experimental_backgroundImage: gradient }
  ) as ViewStyle;
};

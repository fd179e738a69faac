import { Platform, type ViewProps } from 'react-native';

/** Tells a screen reader that a button is on or off. Browsers and phones have different words for it. */
export const getToggleState = (isOn: boolean | undefined): ViewProps => {
  if (isOn === undefined) return {};
  return Platform.OS === 'web' ? ({ 'aria-pressed': isOn } as ViewProps) : { 'aria-selected': isOn };
};

import { AccessibilityInfo, type ViewInstance } from 'react-native';

const whenScreenReaderRuns = async (action: () => void): Promise<void> => {
  if (await AccessibilityInfo.isScreenReaderEnabled()) action();
};

/** Has a text read aloud. */
export const announce = (text: string): void => {
  void whenScreenReaderRuns(() => AccessibilityInfo.announceForAccessibility(text));
};

/** Moves the screen reader to a view. */
export const focusView = (view: ViewInstance | null): void => {
  void whenScreenReaderRuns(() => {
    if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  });
};

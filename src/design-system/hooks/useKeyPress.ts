import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { ViewInstance } from 'react-native';
import { hasFocusWithin, subscribeToKeys } from '@/platform/keyboard/keyboard';

export const ACTION_KEYS = {
  NEXT: 'Enter',
  NEXT_ALT: 'ArrowRight',
  NEXT_ALT_2: 'ArrowDown',
  PREVIOUS: 'Backspace',
  PREVIOUS_ALT: 'ArrowLeft',
  PREVIOUS_ALT_2: 'ArrowUp',
  SELECT: 'Digit',
  INTERACT: ' ',
  VALIDATE: 'Enter',
  FULLSCREEN: 'f',
  COMMENTS: 'c',
  EXIT: 'Escape',
} as const;

/** A key that ends one step must not count for the next one, which may be there a moment later. */
export const KEY_PRESSED_DELAY = 50;

interface KeyPressOptions {
  readonly isEnabled?: boolean;
  readonly delay?: number;
  /** The keys count only while the focus is in this view. */
  readonly within?: RefObject<ViewInstance | null>;
}

/** A shortcut of the screen in front. */
export const useKeyPress = (
  keys: string | readonly string[],
  onPress: (key: string) => void,
  { isEnabled = true, delay = 0, within }: KeyPressOptions = {},
): void => {
  const isFocused = useIsFocused();
  const isListening = isEnabled && isFocused;
  const press = useEffectEvent((key: string) => {
    if (within && !hasFocusWithin(within.current)) return;
    if (typeof keys === 'string' ? keys === key : keys.includes(key)) onPress(key);
  });

  useEffect(() => {
    if (!isListening) return undefined;
    let stop = (): void => {};
    const start = setTimeout(() => {
      stop = subscribeToKeys((key) => press(key));
    }, delay);
    return () => {
      clearTimeout(start);
      stop();
    };
  }, [isListening, delay]);
};

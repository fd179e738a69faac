import type { KeyboardEvent } from 'react';
import { Platform } from 'react-native';
import type { Media } from './useMedia';

/**
 * For the view of a film or sound in a browser: while it has the focus, the arrows wind it, as they do in players of
 * browsers. Else a page would take them for its own, and somebody who wants to hear a sentence again would be led away.
 */
export const getWindingKeys = ({ moveBackward, moveForward }: Media): object | undefined => {
  if (Platform.OS !== 'web') return undefined;
  const moves: Readonly<Record<string, () => void>> = { ArrowLeft: moveBackward, ArrowRight: moveForward };
  return {
    onKeyDown: (event: KeyboardEvent) => {
      const { key, defaultPrevented, ctrlKey, metaKey, altKey } = event;
      // A slider within has wound already.
      if (defaultPrevented || !key.startsWith('Arrow') || ctrlKey || metaKey || altKey) return;
      // Up and down still scroll.
      event.stopPropagation();
      const move = moves[key];
      if (!move) return;
      event.preventDefault();
      move();
    },
  };
};

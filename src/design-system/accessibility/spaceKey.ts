import { Platform, type PressableProps } from 'react-native';

interface KeyEvent {
  readonly key: string;
  readonly preventDefault: () => void;
}

/** In the browser only buttons answer the space bar by themselves; check boxes, radios and switches need it too. */
export const pressOnSpaceKey = (onPress: (() => void) | undefined): PressableProps => {
  if (Platform.OS !== 'web') return {};
  const onKeyDown = (event: KeyEvent): void => {
    if (event.key !== ' ') return;
    event.preventDefault();
    onPress?.();
  };
  return { onKeyDown } as PressableProps;
};

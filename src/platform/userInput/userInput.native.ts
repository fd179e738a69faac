import { Keyboard } from 'react-native';

type Listener = () => void;

const listeners = new Set<Listener>();

/** The root view sees every touch, and says so here. */
export const noticeUserInput = (): void => {
  for (const listener of listeners) listener();
};

/** Calls `listener` whenever the user does something. */
export const subscribeToUserInput = (listener: Listener): (() => void) => {
  listeners.add(listener);
  const events = [
    Keyboard.addListener('keyboardDidShow', listener),
    Keyboard.addListener('keyboardDidHide', listener),
  ];
  return () => {
    listeners.delete(listener);
    for (const event of events) event.remove();
  };
};

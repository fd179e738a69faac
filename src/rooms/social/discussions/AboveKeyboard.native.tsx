/*
 * Wraps its children in a view that pads itself by the height the keyboard covers, inside the
 * provider from which that view learns where the keyboard is.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { KeyboardAvoidingView, KeyboardProvider } from 'react-native-keyboard-controller';

interface AboveKeyboardProps {
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** Ends where the keyboard begins, wherever it stands on the screen. */
export const AboveKeyboard = ({ style, children }: AboveKeyboardProps) => (
  <KeyboardProvider>
    <KeyboardAvoidingView behavior="padding" automaticOffset style={style}>
      {children}
    </KeyboardAvoidingView>
  </KeyboardProvider>
);

import { View } from 'react-native';

/** Browsers make room for their keyboard by themselves. */
export const AboveKeyboard = View;

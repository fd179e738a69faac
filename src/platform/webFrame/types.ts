import type { StyleProp, ViewStyle } from 'react-native';

export interface WebFrameProps {
  readonly uri: string;
  /** What a screen reader calls it. */
  readonly title: string;
  /** What the page itself says to us, never what another one says. */
  readonly onMessage?: (message: unknown) => void;
  /** Said to the page once it is there: players tell about themselves only when they are asked. */
  readonly greeting?: string;
  readonly onLoad?: () => void;
  /** A page that the build names, not one that people have written: it works as in a window of its own. */
  readonly isTrusted?: boolean;
  /** On phones the page keeps nothing: no cookies and no copies. */
  readonly isPrivate?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebFrameHandle {
  /** Says something to the page. */
  readonly say: (words: string) => void;
}

export interface WebFrameProps {
  readonly ref?: Ref<WebFrameHandle>;
  /** Only pages of the web are opened. */
  readonly uri: string;
  /** What a screen reader calls it. */
  readonly title: string;
  /** What the page itself says to us, never what another one says. */
  readonly onMessage?: (message: unknown) => void;
  /** Said to the page once it is there: players tell about themselves only when they are asked. */
  readonly greeting?: string | readonly string[];
  readonly onLoad?: () => void;
  /** Nothing of it came. Browsers only know whether there is a line. */
  readonly onFail?: () => void;
  /** Phones end the pages of an app that is away. This one is opened anew, unless somebody else does that. */
  readonly onGone?: () => void;
  /** A page that the build names, not one that people have written: it works as in a window of its own. */
  readonly isTrusted?: boolean;
  /** A packaged course: it may ask whether to go on where one stopped, and tells the rest while it is closed. */
  readonly isCourse?: boolean;
  /** On phones the page keeps nothing: no cookies and no copies. */
  readonly isPrivate?: boolean;
  /** On phones: as what the app shows itself to the page. */
  readonly userAgent?: string;
  readonly style?: StyleProp<ViewStyle>;
}

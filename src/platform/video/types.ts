import type { StyleProp, ViewStyle } from 'react-native';

interface PictureSize {
  readonly width: number;
  readonly height: number;
}

/**
 * What a player tells of itself. Times are seconds. Whoever asked it to play or pause hears nothing of that again:
 * "started" and "stopped" were others, such as a call, a headset, the lock screen or the browser.
 */
export type PlayerFact =
  | { readonly kind: 'loaded'; readonly duration: number; readonly size?: PictureSize }
  | { readonly kind: 'time'; readonly time: number }
  | { readonly kind: 'waiting' | 'playing' | 'started' | 'stopped' | 'ended' | 'failed' }
  /** It plays on in a small window of its own, above other pages. */
  | { readonly kind: 'floating'; readonly isFloating: boolean };

/** Plays one file at a time, and knows nothing but that. After `close` it does and tells nothing any more. */
export interface Player {
  /** Another file takes the place of the one before. It stands at its beginning, and tells when it has loaded. */
  readonly open: (address: string) => void;
  readonly play: () => void;
  readonly pause: () => void;
  readonly wind: (time: number) => void;
  readonly setMuted: (isMuted: boolean) => void;
  /** 1 is the usual one. */
  readonly setSpeed: (speed: number) => void;
  readonly close: () => void;
}

export type CreatePlayer<Kind extends Player = Player> = (
  tell: (fact: PlayerFact) => void,
  /** What the lock screen calls it. */
  title?: string,
) => Kind;

/** Where the picture of a film is seen. It may move: the film plays on. */
export interface VideoPictureProps<Kind extends Player> {
  readonly player: Kind;
  readonly fit?: 'contain' | 'cover';
  /** Until it plays. */
  readonly poster?: string;
  readonly accessibilityLabel?: string;
  readonly style?: StyleProp<ViewStyle>;
}

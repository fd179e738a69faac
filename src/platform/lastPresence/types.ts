export interface Presence {
  /** When somebody was last there, in ms. */
  readonly time: number;
  /** A page has locked the device since. */
  readonly isLocked: boolean;
}

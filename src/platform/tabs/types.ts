/** What the open pages of one browser tell each other. */
export type TabMessage =
  /** Somebody signed in or out, or moved to another organisation. */
  | { readonly about: 'session' }
  /** The session that began at that time goes on with another token. */
  | { readonly about: 'token'; readonly session: number; readonly token: string }
  /** Another language was chosen. */
  | { readonly about: 'language'; readonly code: string; readonly isForInterfaceAlone: boolean }
  /** Somebody has said whether others use this device. */
  | { readonly about: 'device'; readonly isShared: boolean | null; readonly saidAt?: number }
  /** Records that wait were written to the device. */
  | { readonly about: 'records'; readonly owner: string }
  /** Something that took records off the list of those that wait, as JSON. */
  | { readonly about: 'action'; readonly owner: string; readonly text: string };

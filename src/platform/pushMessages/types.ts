/** A message that the user pressed. */
export interface PushMessage {
  readonly title?: string;
  readonly body?: string;
  readonly data?: Readonly<Record<string, unknown>>;
}

export interface PushToken {
  readonly token: string;
  /** The service that knows the device by it. */
  readonly type: 'fcm' | 'apns';
}

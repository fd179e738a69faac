export interface Mail {
  readonly recipient: string;
  readonly subject: string;
  readonly body?: string;
}

/** "asked": whether a mail page came up, nobody can tell. */
export type MailOutcome = 'shown' | 'asked' | 'impossible';

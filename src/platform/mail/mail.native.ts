/*
 * Loads the composer only when a mail is to be written, and turns a failure at any step into
 * 'impossible', so callers needn't catch.
 */
import type { Mail, MailOutcome } from './types';

/** Opens the phone's own mail page. */
export const writeMail = async ({ recipient, subject, body = '' }: Mail): Promise<MailOutcome> => {
  try {
    const { composeAsync, isAvailableAsync } = await import('expo-mail-composer');
    if (!(await isAvailableAsync())) return 'impossible';
    await composeAsync({ recipients: [recipient], subject, body, isHtml: true });
    return 'shown';
  } catch {
    return 'impossible';
  }
};

import type { Mail, MailOutcome } from './types';

/** Asks for the mail program of the computer, if it has one: a browser doesn't say. */
export const writeMail = async ({ recipient, subject, body = '' }: Mail): Promise<MailOutcome> => {
  // Not by `URLSearchParams`: its "+" for a blank would stand in the subject.
  const fields = `subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;
  window.location.assign(`mailto:${encodeURIComponent(recipient).replace('%40', '@')}?${fields}`);
  return 'asked';
};

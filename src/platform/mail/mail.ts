interface Mail {
  readonly recipient: string;
  readonly subject: string;
  readonly body?: string;
}

/** Opens the device's own mail page. False when the device cannot write e-mails. */
export const writeMail = async ({ recipient, subject, body = '' }: Mail): Promise<boolean> => {
  try {
    const { composeAsync, isAvailableAsync } = await import('expo-mail-composer');
    if (!(await isAvailableAsync())) return false;
    await composeAsync({ recipients: [recipient], subject, body, isHtml: true });
    return true;
  } catch {
    return false;
  }
};

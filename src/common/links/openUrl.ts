import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { openLink } from '@/platform/links/links';

const SAFE_ADDRESS = /^(https?:|mailto:)/i;

/** Opens an address outside the app, or says that it can't. */
export const openUrl = async (url: string, errorText?: string): Promise<void> => {
  try {
    if (!SAFE_ADDRESS.test(url)) throw new Error('Not an address that the app opens.');
    await openLink(url);
  } catch {
    defaultErrorToast(errorText ? { text: errorText } : undefined);
  }
};

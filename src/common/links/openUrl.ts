import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { openLink } from '@/platform/links/links';

/** Opens an address outside the app, or says that it can't. */
export const openUrl = async (url: string, errorText?: string): Promise<void> => {
  try {
    await openLink(url);
  } catch {
    defaultErrorToast(errorText ? { text: errorText } : undefined);
  }
};

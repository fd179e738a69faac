import { captureException } from '@/platform/crashReporting/crashReporting';

/** The identifier that a recovery page has found. Pages say other things too. */
export const readFoundLogin = (message: unknown): string | undefined => {
  try {
    const content: unknown = typeof message === 'string' ? JSON.parse(message) : message;
    const login = (content as { readonly login?: unknown } | null)?.login;
    return typeof login === 'string' && login ? login : undefined;
  } catch (error) {
    captureException(error);
    return undefined;
  }
};

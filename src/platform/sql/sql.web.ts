import type { OpenDatabase } from './types';

/** A browser has no SQL database: what needs one is left out of the browser build. */
export const openDatabase = (
  name: string,
  _options?: { readonly isEncrypted?: boolean },
): Promise<OpenDatabase> => Promise.reject(new Error(`No SQL database in a browser: ${name}`));

import { buildParameters } from './buildParameters';

/** Does the service itself hold this file? */
export const isOwnMedia = (url: string): boolean => {
  const { apiUrl } = buildParameters;
  try {
    return new URL(url, apiUrl).origin === new URL(apiUrl).origin;
  } catch {
    return false;
  }
};

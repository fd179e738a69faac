import { memoryCookies } from './memoryCookies';

const read = (name: string): string | undefined => {
  try {
    const entry = document.cookie.split('; ').find((cookie) => cookie.startsWith(`${name}=`));
    return entry && decodeURIComponent(entry.slice(name.length + 1));
  } catch {
    return undefined;
  }
};

const write = (name: string, value: string, lifetimeMs?: number): void => {
  const expiry = lifetimeMs === undefined ? '' : `; max-age=${Math.round(lifetimeMs / 1000)}`;
  try {
    // biome-ignore lint/suspicious/noDocumentCookie: the newer interface is missing in half of the browsers.
    document.cookie = `${name}=${encodeURIComponent(value)}; path=/; samesite=lax${expiry}`;
  } catch {
    // Whether it was taken is seen by reading it.
  }
};

/** Reads one cookie of this page. */
export const getCookie = (name: string): string | undefined => read(name) ?? memoryCookies.get(name);

/**
 * Without a lifetime a cookie goes with the browser. One that the browser refuses, as in a frame of another site, lasts as
 * long as the page.
 */
export const setCookie = (name: string, value: string, lifetimeMs?: number): void => {
  write(name, value, lifetimeMs);
  if (read(name) === value) memoryCookies.delete(name);
  else memoryCookies.set(name, value, lifetimeMs);
};

export const deleteCookie = (name: string): void => {
  write(name, '', 0);
  memoryCookies.delete(name);
};

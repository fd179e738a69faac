/** Reads one cookie of this page. */
export const getCookie = (name: string): string | undefined => {
  const entry = document.cookie.split('; ').find((cookie) => cookie.startsWith(`${name}=`));
  return entry && decodeURIComponent(entry.slice(name.length + 1));
};

/** Without a lifetime a cookie goes with the browser. */
export const setCookie = (name: string, value: string, lifetimeMs?: number): void => {
  const expiry = lifetimeMs === undefined ? '' : `; max-age=${Math.round(lifetimeMs / 1000)}`;
  // biome-ignore lint/suspicious/noDocumentCookie: the newer interface is missing in half of the browsers.
  document.cookie = `${name}=${encodeURIComponent(value)}; path=/; samesite=lax${expiry}`;
};

export const deleteCookie = (name: string): void => setCookie(name, '', 0);

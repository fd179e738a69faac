const ENTRY_PATHS: ReadonlySet<string> = new Set(['', '/', '/m', '/m/']);

const parseUrl = (text: string): URL | undefined => {
  try {
    return new URL(text);
  } catch {
    return undefined;
  }
};

const DEFAULT_DOMAIN = process.env.EXPO_PUBLIC_WEB_APP_URL || 'app.example.org';

/**
 * Is this the web app's own entry, with a sign-in token? The whole address is looked at: any page could carry the right
 * words somewhere in its own.
 */
export const doesUrlContainValidToken = (url: string, domain: string = DEFAULT_DOMAIN): boolean => {
  const address = parseUrl(url);
  const home = parseUrl(domain.includes('://') ? domain : `https://${domain}`);
  if (!address || !home || !/^https?:$/.test(address.protocol)) return false;

  const isOurHost = address.host === home.host || address.host.endsWith(`.${home.host}`);
  const homePath = home.pathname.replace(/\/$/, '');
  const isEntry =
    address.pathname.startsWith(homePath) && ENTRY_PATHS.has(address.pathname.slice(homePath.length));
  return isOurHost && isEntry && /^\?token=[^&]/.test(address.search);
};

const getParameter =
  (name: string) =>
  (url: string | null | undefined): string | undefined =>
    new URLSearchParams(url?.split('?')[1]?.split('#')[0] ?? '').get(name) || undefined;

/** The sign-in token that a link carries, in whatever form. */
export const getTokenOfUrl = getParameter('token');

/** The chat account that the sign-in is to be tied to. */
export const getChatTokenOfUrl = getParameter('wechatAssociationToken');

/** The page of the app that a link names beside its token, as a path; empty for a link that names none. */
export const getPageOfLink = (url: string | null | undefined): string => {
  const [, path = '', query = ''] = /\/(logged\/[^?#]*)\??([^#]*)/.exec(url ?? '') ?? [];
  const params = query.split('&').filter((param) => param && !/^\w*[tT]oken=/.test(param));
  return path && `/${path}${params.length ? `?${params.join('&')}` : ''}`;
};

import { deleteCookie, getCookie, setCookie } from '@/platform/cookies/cookies';
import { getPageAddress, getPageQuery } from '@/platform/pageAddress/pageAddress';

const ADDRESS = 'originalInitAction';
const KIND_OF_START = 'lastIntegrationType';
const LIFETIME = 600_000;

/** A visitor opened a page that needs a session: keep where they wanted to go until they have signed in. */
export const rememberProtectedAddress = (ownerId: string): void => {
  const address = getPageAddress();
  if (!address.includes('logged')) return;
  setCookie(ADDRESS, JSON.stringify({ [ownerId]: address }), LIFETIME);
  const { integrationType } = getPageQuery();
  if (integrationType) setCookie(KIND_OF_START, integrationType, LIFETIME);
};

/** How the app had been started before the visitor left for the organisation's own sign-in page; once. */
export const takeRememberedStart = (): string | undefined => {
  const integrationType = getCookie(KIND_OF_START);
  deleteCookie(KIND_OF_START);
  return integrationType;
};

/** Whoever signs out has left the page for good: the next one starts at home. */
export const forgetAddress = (): void => deleteCookie(ADDRESS);

const parse = (text: string): Readonly<Record<string, unknown>> => {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
};

/** Where the visitor wanted to go, once; nothing when that was another organisation's page. */
export const takeRememberedAddress = (ownerId: string): string | undefined => {
  const text = getCookie(ADDRESS);
  if (!text) return undefined;
  deleteCookie(ADDRESS);
  const address = parse(text)[ownerId];
  return typeof address === 'string' && address !== getPageAddress() ? address : undefined;
};

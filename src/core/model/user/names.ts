import type { Person } from '../records/people';

// What a person is called in discussions, menus and sessions. Some accounts have nothing but a generated login.

type MaybeUser = Partial<Person> | null | undefined;

/** Ends the logins that the service makes up for an organisation's own accounts. */
export const CLIENT_LOGIN_DOMAIN = process.env.EXPO_PUBLIC_CLIENT_LOGIN_DOMAIN || 'login.example.org';

const SAML_PREFIX = 'saml-';
/** "saml-", the organisation's name if any, its id and a hyphen stand before the person's own identifier. */
const SAML_ID_START = 28;

export const getUserFullName = (user: MaybeUser): string =>
  [user?.firstname ?? user?.firstName, user?.lastname ?? user?.lastName]
    .map((name) => name?.trim())
    .filter(Boolean)
    .join(' ');

export const getUserAlias = (user: MaybeUser): string | undefined => user?.alias?.trim() || undefined;
export const getUserEmail = (user: MaybeUser): string | undefined => user?.email;

/** "jane.DOE@example.org" reads "Jane Doe". */
export const getUserShortenedEmail = (user: MaybeUser): string | null =>
  user?.email
    ?.split('@')[0]
    ?.split('.')
    .filter(Boolean)
    .map((part) => part.charAt(0).toUpperCase() + part.slice(1).toLowerCase())
    .join(' ') || null;

export const isUserSSO = (user: MaybeUser): boolean =>
  Boolean(user?.login && (user.login.startsWith(SAML_PREFIX) || user.login.endsWith(CLIENT_LOGIN_DOMAIN)));

export const getUserSSOLogin = (user: MaybeUser): string => {
  const login = user?.login ?? '';
  if (login.includes(CLIENT_LOGIN_DOMAIN)) return `[SSO] ${login.split('@')[0]}`;
  return `[SSO] ${login.slice(login.indexOf('-', SAML_ID_START) + 1)}`;
};

/** A display name that only repeats the login says nothing. */
export const getOwnDisplayName = (user: MaybeUser): string => {
  const displayName = user?.displayName?.trim();
  const login = user?.login?.trim();
  return displayName && login && displayName.toLowerCase() !== login.toLowerCase() ? displayName : '';
};

export const getUserDisplayName = (user: MaybeUser): string => {
  if (!user) return '';
  return (
    getUserFullName(user) ||
    user.userName ||
    getOwnDisplayName(user) ||
    getUserAlias(user) ||
    (isUserSSO(user) && getUserSSOLogin(user)) ||
    getUserShortenedEmail(user) ||
    user.login ||
    ''
  );
};

/** On their own pages people read their account's name as they type it: nothing is made up from the address or the login. */
export const getOwnShortName = (user: MaybeUser): string => {
  const email = user?.email?.trim() ?? '';
  const at = email.lastIndexOf('@');
  return (
    getUserFullName(user) ||
    getOwnDisplayName(user) ||
    getUserAlias(user) ||
    (at > 0 ? email.slice(0, at) : email) ||
    (user?.login?.trim() ?? '')
  );
};

/** Among players and in forums people are called as they wish. */
export const forumName = (user: MaybeUser): string =>
  getUserAlias(user) || getUserFullName(user) || user?.userName || user?.email?.split('@')[0] || 'Anonyme';

/** A second line under the name, or null when it would only repeat it. */
export const getUserInformations = (user: MaybeUser): string | null => {
  const name = getUserDisplayName(user);
  const login = isUserSSO(user) ? getUserSSOLogin(user) : user?.login;
  if (isUserSSO(user) && name === login) return null;
  return [user?.displayName, getUserAlias(user), login].filter((text) => text && text !== name).join(' - ');
};

export const getUserDisplayImage = (user: MaybeUser, type = 'mobile'): string | false =>
  user?.img?.find((image) => image.type === type)?.url ?? false;

/** E-mail, alias or login: how the user signed in. */
export const getConnectedAsField = (user: MaybeUser): string | undefined =>
  user?.email || user?.alias || user?.login;

/** How a build, or one of its sign-in buttons, lets people in. */
export const LOGIN_TYPES = {
  LDAP_CERT: 'ldap-cert',
  WBT_SOAP: 'wbt-soap',
  WBT_LDAP: 'wbt-ldap',
  CROSS_KN: 'cross-kn',
  GOOGLE: 'google',
  DEFAULT: 'default',
  SAML: 'saml',
  OAUTH: 'oauth',
  ANONYMOUS: 'anonymous',
  ZORQ: 'zorq',
  EXT_DATA: 'ext-data',
} as const;

export type LoginType = (typeof LOGIN_TYPES)[keyof typeof LOGIN_TYPES];

const EXTERNAL_TYPES: ReadonlySet<string> = new Set([
  LOGIN_TYPES.SAML,
  LOGIN_TYPES.OAUTH,
  LOGIN_TYPES.EXT_DATA,
  LOGIN_TYPES.WBT_LDAP,
  LOGIN_TYPES.CROSS_KN,
  LOGIN_TYPES.ANONYMOUS,
  LOGIN_TYPES.WBT_SOAP,
  LOGIN_TYPES.GOOGLE,
]);

/** The organisation's people come in by another door than e-mail and password. */
export const isExternalType = (type: string | undefined): boolean =>
  type !== undefined && EXTERNAL_TYPES.has(type);

export const LOGIN_MODES = {
  /** Not chosen yet. */
  NONE: 'none',
  /** One of the organisation's own sign-in ways. */
  MULTI: 'multi',
  /** With e-mail and password. */
  DEFAULT: 'default',
} as const;

export type LoginMode = (typeof LOGIN_MODES)[keyof typeof LOGIN_MODES];

/** What a link has brought and nobody has taken yet. */
export const WAITING_SIGN_IN = 'waiting-sign-in';

/** The link by which the tab's user has come. */
export const FOLLOWED_LINK = 'followed-link';

/** Whom a learning system has opened the page for. */
export const HOSTED_PERSON = 'hosted-person';

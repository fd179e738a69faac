export interface GoogleClients {
  readonly webClientId?: string;
  /** Its redirection is an address that opens the app. */
  readonly phoneClientId?: string;
}

/** Who has signed in. The service asks Google itself whether the token is theirs. */
export interface GoogleAccount {
  readonly id?: string;
  readonly googleId?: string;
  readonly email?: string;
  readonly name?: string;
  readonly givenName?: string;
  readonly familyName?: string;
  readonly imageUrl?: string;
  readonly accessToken: string;
  readonly idToken?: string;
}

const SIGN_IN_PAGE = 'https://accounts.google.com/o/oauth2/v2/auth';
const PROFILE = 'https://openidconnect.googleapis.com/v1/userinfo';

export const getSignInPage = (parameters: Readonly<Record<string, string>>): string =>
  `${SIGN_IN_PAGE}?${new URLSearchParams({ scope: 'openid email profile', ...parameters })}`;

interface Redirection {
  readonly accessToken: string | null;
  readonly code: string | null;
}

/** What the sign-in page leads back with. Undefined when the user has said no. */
export const readRedirection = (parameters: string, state: string): Redirection | undefined => {
  const answer = new URLSearchParams(parameters);
  // An answer to a question that was not asked here would sign the user in as somebody else.
  if (answer.get('state') !== state) throw new Error('The answer belongs to another sign-in');
  const error = answer.get('error');
  if (error === 'access_denied') return undefined;
  if (error) throw new Error(`Google refused the sign-in: ${error}`);
  return { accessToken: answer.get('access_token'), code: answer.get('code') };
};

export const readJson = async (answer: Response): Promise<Readonly<Record<string, string | undefined>>> => {
  if (!answer.ok) throw new Error(`Google answered with status ${answer.status}`);
  return answer.json();
};

export const fetchAccount = async (accessToken: string, idToken?: string): Promise<GoogleAccount> => {
  const profile = await readJson(
    await fetch(PROFILE, { headers: { Authorization: `Bearer ${accessToken}` } }),
  );
  return {
    id: profile.sub,
    googleId: profile.sub,
    email: profile.email,
    name: profile.name,
    givenName: profile.given_name,
    familyName: profile.family_name,
    imageUrl: profile.picture,
    accessToken,
    idToken,
  };
};

import { CryptoDigestAlgorithm, CryptoEncoding, digestStringAsync } from 'expo-crypto';
import { createSecret } from '@/platform/identifiers/identifiers';
import { openLink, subscribeToLinks } from '@/platform/links/links';
import {
  fetchAccount,
  type GoogleAccount,
  type GoogleClients,
  getSignInPage,
  readJson,
  readRedirection,
} from './googleAccount';

const TOKENS = 'https://oauth2.googleapis.com/token';

/** The address that opens the app: the client's own name, read backwards. */
const getRedirection = (clientId: string): string =>
  `${clientId.split('.').reverse().join('.')}:/oauth2redirect`;

const hash = async (secret: string): Promise<string> => {
  const digest = await digestStringAsync(CryptoDigestAlgorithm.SHA256, secret, {
    encoding: CryptoEncoding.BASE64,
  });
  return digest.replaceAll('+', '-').replaceAll('/', '_').replace(/=+$/, '');
};

let stopWaiting = (): void => {};

/** The next link that comes back from the browser. Whoever asks again waits for the new answer only. */
const waitForLink = (redirection: string): Promise<string | undefined> => {
  stopWaiting();
  return new Promise((resolve) => {
    const finish = (parameters?: string): void => {
      unsubscribe();
      resolve(parameters);
    };
    const unsubscribe = subscribeToLinks((url) => {
      if (url.startsWith(redirection)) finish(url.split('?')[1] ?? '');
    });
    stopWaiting = finish;
  });
};

/**
 * Google's own page, in the device's browser. Only who has begun the sign-in knows the secret that turns its answer into
 * a token: the app needs no password of its own. Undefined when the user thinks better of it.
 */
export const askGoogle = async ({ phoneClientId }: GoogleClients): Promise<GoogleAccount | undefined> => {
  if (!phoneClientId) throw new Error('This build has no client at Google');
  const state = createSecret();
  const verifier = createSecret();
  const redirection = getRedirection(phoneClientId);
  const answer = waitForLink(redirection);
  await openLink(
    getSignInPage({
      client_id: phoneClientId,
      redirect_uri: redirection,
      response_type: 'code',
      code_challenge: await hash(verifier),
      code_challenge_method: 'S256',
      state,
    }),
  );
  const parameters = await answer;
  const code = parameters && readRedirection(parameters, state)?.code;
  if (!code) return undefined;

  const tokens = await readJson(
    await fetch(TOKENS, {
      method: 'POST',
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      body: new URLSearchParams({
        client_id: phoneClientId,
        redirect_uri: redirection,
        grant_type: 'authorization_code',
        code_verifier: verifier,
        code,
      }).toString(),
    }),
  );
  return tokens.access_token ? fetchAccount(tokens.access_token, tokens.id_token) : undefined;
};

import { createSecret } from '@/platform/identifiers/identifiers';
import {
  fetchAccount,
  type GoogleAccount,
  type GoogleClients,
  getSignInPage,
  readRedirection,
} from './googleAccount';

const LOOK_INTERVAL = 200;

/** The part behind "#" once the window is back at our own address. Before that the browser keeps it to itself. */
const readFragment = (popup: Window): string | undefined => {
  try {
    return popup.location.origin === window.location.origin ? popup.location.hash.slice(1) : undefined;
  } catch {
    return undefined;
  }
};

/** Undefined when the user closes the window. */
const waitForAnswer = (popup: Window): Promise<string | undefined> =>
  new Promise((resolve) => {
    const timer = setInterval(() => {
      const fragment = popup.closed ? undefined : readFragment(popup);
      if (!popup.closed && !fragment) return;
      clearInterval(timer);
      popup.close();
      resolve(fragment);
    }, LOOK_INTERVAL);
  });

/** Google's own page, in a window beside the app. Undefined when the user thinks better of it. */
export const askGoogle = async ({ webClientId }: GoogleClients): Promise<GoogleAccount | undefined> => {
  if (!webClientId) throw new Error('This build has no client at Google');
  const state = createSecret();
  const page = getSignInPage({
    client_id: webClientId,
    redirect_uri: `${window.location.origin}/`,
    response_type: 'token',
    state,
  });
  const popup = window.open(page, 'google-sign-in', 'width=480,height=640');
  if (!popup) throw new Error('The browser opened no window');
  const fragment = await waitForAnswer(popup);
  const accessToken = fragment && readRedirection(fragment, state)?.accessToken;
  return accessToken ? fetchAccount(accessToken) : undefined;
};

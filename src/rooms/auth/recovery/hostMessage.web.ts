import { captureException } from '@/platform/crashReporting/crashReporting';

interface HostedWindow extends Window {
  /** The app whose web view shows the page. */
  readonly ReactNativeWebView?: { readonly postMessage: (message: string) => void };
}

/** Hands a found identifier to the app or the page that holds this one. Which that is the organisation decides. */
export const tellHost = (login: string): void => {
  const message = JSON.stringify({ action: 'onFinish', login });
  try {
    (window as HostedWindow).ReactNativeWebView?.postMessage(message);
    window.postMessage(message, '*');
    window.parent.postMessage(message, '*');
  } catch (error) {
    captureException(error);
  }
};

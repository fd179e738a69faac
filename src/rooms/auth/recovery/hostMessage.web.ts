import { withScheme } from '@/core/context/appParamsSelectors';
import { captureException } from '@/platform/crashReporting/crashReporting';

interface HostedWindow extends Window {
  /** The app whose web view shows the page. */
  readonly ReactNativeWebView?: { readonly postMessage: (message: string) => void };
}

const getOrigin = (address: string): string[] => {
  const url = URL.parse(withScheme(address));
  return url ? [url.origin] : [];
};

/**
 * Hands a found identifier to the app or the page that holds this one. Pages of strangers that frame it hear nothing:
 * the browser delivers to the named origins alone.
 */
export const tellHost = (login: string, webAppUrls: readonly string[]): void => {
  const message = JSON.stringify({ action: 'onFinish', login });
  const { origin } = window.location;
  try {
    (window as HostedWindow).ReactNativeWebView?.postMessage(message);
    window.postMessage(message, origin);
    if (window.parent === window) return;
    for (const target of new Set([origin, ...webAppUrls.flatMap(getOrigin)]))
      window.parent.postMessage(message, target);
  } catch (error) {
    captureException(error);
  }
};

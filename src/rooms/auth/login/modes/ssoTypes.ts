export interface SsoSignOnProps {
  readonly mainColor: string;
  /** Where the sign-on page leads back to, beside the build's own web app. */
  readonly webAppUrl?: string | readonly string[];
  readonly ssoLoginUrl: string;
  readonly onError: () => void;
}

/** A build without the address of its sign-on page has none to show. */
export const isWebAddress = (url: string): boolean => /^https?:\/\//i.test(url);

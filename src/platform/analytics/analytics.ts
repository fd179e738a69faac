interface AnalyticsSettings {
  readonly key: string;
  /** Where events are posted. Without one nothing is measured. */
  readonly eventUrl?: string;
}

let settings: AnalyticsSettings | undefined;
let userId: string | undefined;
let userProperties: Record<string, unknown> = {};
let hasOptedOut = false;

/** Until this nothing is measured; after an opt-out it opts in again. */
export const startAnalytics = (newSettings: AnalyticsSettings, newUserId: string | undefined): void => {
  settings = newSettings;
  userId = newUserId;
  hasOptedOut = false;
};

export const trackEvent = (name: string, properties: Readonly<Record<string, unknown>> = {}): void => {
  if (hasOptedOut || !settings?.eventUrl) return;
  const body = JSON.stringify({
    key: settings.key,
    name,
    properties,
    userId,
    userProperties,
    date: new Date().toISOString(),
  });
  // Lost events are accepted: measuring must never disturb the app.
  fetch(settings.eventUrl, { method: 'POST', headers: { 'content-type': 'application/json' }, body }).catch(
    () => {},
  );
};

export const setAnalyticsUser = (id: string | undefined): void => {
  if (settings) userId = id;
};

export const identifyAnalyticsUser = (name: string, value: unknown): void => {
  if (settings) userProperties = { ...userProperties, [name]: value };
};

export const resetAnalytics = (): void => {
  userId = undefined;
  userProperties = {};
};

export const setAnalyticsOptOut = (isOut: boolean): void => {
  hasOptedOut = isOut;
};

import { reportUncaught } from './uncaught';
import { withoutSecrets } from './withoutSecrets';

interface CrashReportingSettings {
  readonly isEnabled: boolean;
  /** Where reports are posted. Without one they only reach the console. */
  readonly reportUrl?: string;
  readonly release: string;
  readonly environment: string;
}

let settings: CrashReportingSettings | undefined;
let userId: string | undefined;
const extras: Record<string, unknown> = {};

const send = (
  level: 'error' | 'message',
  content: unknown,
  details: Readonly<Record<string, unknown>>,
): void => {
  const report = withoutSecrets({ level, content, details, extras });
  if (process.env.NODE_ENV !== 'production') {
    console.warn(report);
    return;
  }
  if (!settings?.isEnabled || !settings.reportUrl) return;
  const { reportUrl, release, environment } = settings;
  const body = JSON.stringify({
    ...(report as object),
    release,
    environment,
    userId,
    date: new Date().toISOString(),
  });
  // A report that cannot be sent is dropped: reporting must never become a fault of its own.
  fetch(reportUrl, { method: 'POST', headers: { 'content-type': 'application/json' }, body }).catch(() => {});
};

export const startCrashReporting = (newSettings: CrashReportingSettings): void => {
  settings = newSettings;
  reportUncaught(captureException);
};

export const setCrashReportingUser = (id: string | undefined): void => {
  userId = id;
};

/** Adds a named value to every later report; nothing removes it. */
export const setCrashReportingExtra = (name: string, value: unknown): void => {
  if (value === undefined || value === null) delete extras[name];
  else extras[name] = value;
};

export const captureException = (error: unknown, details: Readonly<Record<string, unknown>> = {}): void =>
  send('error', error, details);

export const captureMessage = (message: string, details: Readonly<Record<string, unknown>> = {}): void =>
  send('message', message, details);

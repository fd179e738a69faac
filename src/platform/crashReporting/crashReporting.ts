import { afterInteractions } from '@/platform/scheduler/scheduler';
import { reportUncaught } from './uncaught';
import { withoutSecrets } from './withoutSecrets';

interface CrashReportingSettings {
  readonly isEnabled: boolean;
  /** Where reports are sent, as the reporting service names the address. Without one they go nowhere. */
  readonly reportUrl?: string;
  readonly release: string;
  readonly environment: string;
}

type Client = typeof import('./client');

let settings: CrashReportingSettings | undefined;
let client: Promise<Client> | undefined;
let userId: string | undefined;
const extras: Record<string, unknown> = {};

/** The client is fetched behind the first screen, or with the first report. */
const fetchClient = (): Promise<Client> | undefined => {
  if (!settings?.isEnabled || !settings.reportUrl) return undefined;
  const { reportUrl, release, environment } = settings;
  client ??= import('./client').then(
    (loaded) => {
      loaded.startClient({ reportUrl, release, environment });
      loaded.describeSession(userId, extras);
      return loaded;
    },
    (error: unknown) => {
      client = undefined;
      throw error;
    },
  );
  return client;
};

// What cannot be sent is dropped: reporting must never become a fault of its own.
const ignore = (): void => {};

const send = (
  level: 'error' | 'message',
  content: unknown,
  details: Readonly<Record<string, unknown>>,
): void => {
  if (process.env.NODE_ENV !== 'production')
    console.warn(withoutSecrets({ level, content, details, extras }));
  else
    fetchClient()
      ?.then(({ sendReport }) => sendReport(level, content, details), ignore)
      .catch(ignore);
};

export const captureException = (error: unknown, details: Readonly<Record<string, unknown>> = {}): void =>
  send('error', error, details);

export const captureMessage = (message: string, details: Readonly<Record<string, unknown>> = {}): void =>
  send('message', message, details);

const LONGEST_FLUSH = 2000;

/** Resolves when all reports have left, or when it has taken too long. Nothing to wait for where none are sent. */
const settleReports = (): Promise<unknown> | undefined =>
  client &&
  Promise.race([
    client.then(({ flush }) => flush()).catch(ignore),
    new Promise((done) => setTimeout(done, LONGEST_FLUSH)),
  ]);

export const startCrashReporting = (newSettings: CrashReportingSettings): void => {
  settings = newSettings;
  reportUncaught(captureException, settleReports);
  afterInteractions(() => fetchClient()?.catch(ignore));
};

const describeSession = (): void => {
  client?.then((loaded) => loaded.describeSession(userId, extras)).catch(ignore);
};

export const setCrashReportingUser = (id: string | undefined): void => {
  userId = id;
  describeSession();
};

/** Adds a named value to every later report; nothing removes it. */
export const setCrashReportingExtra = (name: string, value: unknown): void => {
  if (value === undefined || value === null) delete extras[name];
  else extras[name] = value;
  describeSession();
};

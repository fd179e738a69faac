import { captureException, captureMessage, flush, init, setExtras, setUser } from '@sentry/react-native';
import { withoutSecrets } from './withoutSecrets';

type Event = Parameters<NonNullable<NonNullable<Parameters<typeof init>[0]>['beforeSend']>>[0];

/** What is uncaught comes from our own handlers: they listen before the client is there. */
const REPLACED: ReadonlySet<string> = new Set([
  'GlobalHandlers',
  'BrowserApiErrors',
  'ReactNativeErrorHandlers',
]);

const blankSecrets = (event: Event): Event => {
  const { message, extra, request, breadcrumbs, exception } = event;
  return {
    ...event,
    ...(withoutSecrets({ message, extra, request }) as Partial<Event>),
    breadcrumbs: breadcrumbs?.map((crumb) => withoutSecrets(crumb) as typeof crumb),
    // The places in the code stay as they are, all of them.
    exception: exception && {
      values: exception.values?.map((item) => ({ ...item, value: withoutSecrets(item.value) as string })),
    },
  };
};

interface ClientSettings {
  readonly reportUrl: string;
  readonly release: string;
  readonly environment: string;
}

export const startClient = ({ reportUrl, release, environment }: ClientSettings): void => {
  init({
    dsn: reportUrl,
    release,
    environment,
    sendDefaultPii: false,
    enableNativeNagger: false,
    integrations: (usual) => usual.filter(({ name }) => !REPLACED.has(name)),
    beforeSend: blankSecrets,
  });
};

/** Whose session it is, and the values that go with every report. */
export const describeSession = (
  userId: string | undefined,
  extras: Readonly<Record<string, unknown>>,
): void => {
  setUser(userId ? { id: userId } : null);
  setExtras(withoutSecrets(extras) as Record<string, unknown>);
};

export const sendReport = (
  level: 'error' | 'message',
  content: unknown,
  details: Readonly<Record<string, unknown>>,
): void => {
  if (level === 'message') captureMessage(String(content), { extra: details });
  else captureException(content, { extra: details });
};

export { flush };

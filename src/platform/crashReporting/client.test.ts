/*
 * Drives the `beforeSend` hook that `startClient` passes to `init`. The library is mocked, so
 * nothing is sent: the hook is taken from the recorded call and given an event with secrets in its
 * exception text, address, breadcrumb and headers.
 */
import { init } from '@sentry/react-native';
import { startClient } from './client';

jest.mock('@sentry/react-native', () => ({ init: jest.fn() }));

it('sends no secrets, and every place in the code', () => {
  startClient({ reportUrl: 'https://key@reports.example.org/1', release: '1', environment: 'production' });
  const { beforeSend } = jest.mocked(init).mock.calls[0]?.[0] ?? {};
  // Fifty frames are more than the twenty entries that `withoutSecrets` leaves of a list, so the
  // test fails if the stack trace is ever passed through it.
  const frames = Array.from({ length: 50 }, (_none, lineno) => ({ lineno }));
  const event = beforeSend?.(
    {
      type: undefined,
      exception: { values: [{ value: 'No answer for alex@example.org', stacktrace: { frames } }] },
      request: { url: 'https://app.example.org/login?token=abc' },
      breadcrumbs: [{ data: { to: '/login?token=abc', password: 'practice' } }],
      extra: { headers: { authorization: 'Bearer abc' } },
    },
    {},
  );

  expect(JSON.stringify(event)).not.toMatch(/alex|abc|practice/);
  expect(event).toMatchObject({
    exception: { values: [{ value: 'No answer for [removed]', stacktrace: { frames } }] },
  });
});

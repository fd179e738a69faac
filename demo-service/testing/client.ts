/*
 * Starts a real service for a test and talks to it over HTTP, as the app would. `startDemo` gives
 * back the service with `connect` and `signIn`, which make devices that send their token with each
 * call, and `turn`, which works the switches. Whoever starts one has to close it.
 */
import { type Service, type ServiceSettings, startService } from '../startService';

// biome-ignore lint/suspicious/noExplicitAny: answers are checked by what tests expect of them
type Json = any;

export interface Answer {
  readonly status: number;
  readonly body: Json;
}

/** One person's device. */
export interface Device {
  readonly token: string;
  readonly call: (
    method: string,
    path: string,
    body?: object,
    headers?: Readonly<Record<string, string>>,
  ) => Promise<Answer>;
}

const read = async (response: Response): Promise<Answer> => {
  const text = await response.text();
  // An answer without JSON, an empty one too, stays text. Reading a field such as `token` from it
  // gives `undefined` instead of an error.
  const isJson = response.headers.get('content-type')?.includes('json');
  return { status: response.status, body: isJson ? JSON.parse(text) : text };
};

/** A service of the test's own, with the devices that talk to it. */
export const startDemo = async (settings: ServiceSettings = {}) => {
  // Quiet unless the settings say otherwise, as they are spread last.
  const service: Service = await startService({ quiet: true, ...settings });

  const connect = (token = ''): Device => ({
    token,
    // The caller's headers come last and may replace the token or the content type.
    call: async (method, path, body, headers) =>
      read(
        await fetch(`${service.url}/api/v1/${path}`, {
          method,
          headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json', ...headers },
          body: body && JSON.stringify(body),
        }),
      ),
  });

  return {
    ...service,
    connect,
    signIn: async (name: string): Promise<Device> => {
      const login = { login: `${name}@example.org`, password: 'practice-123' };
      // A refused login does not throw: without a token in the answer the device has an empty one.
      return connect((await connect().call('POST', 'login', login)).body.token);
    },
    turn: async (name: string, settings: object = {}): Promise<Json> =>
      (
        await read(
          await fetch(`${service.url}/__demo/${name}`, { method: 'POST', body: JSON.stringify(settings) }),
        )
      ).body,
  };
};

export type Demo = Awaited<ReturnType<typeof startDemo>>;

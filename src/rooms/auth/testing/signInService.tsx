/*
 * Stands in for the network and the store's surroundings in tests of the sign-in pages.
 * `startService` must run before a page sends requests, since it replaces `fetch` and sets up the
 * texts; `openPage` then draws with a fresh store.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { buildReducers } from '@/core/store/reducers';
import { initRequest } from '@/core/store/request/requestHelper';
import { configureStore } from '@/core/store/store';
import texts from '@/i18n/bundles/sign-in/en.json';
import { addBundle } from '@/i18n/translator';

interface Call {
  readonly path: string;
  readonly body: string;
}

type Answer = readonly [status: number, body?: unknown];

/** A service that answers by path, and the calls that it got. */
export const startService = (answers: Readonly<Record<string, (request: string) => Answer>>): Call[] => {
  // The mock goes on filling this array after it is returned, so a test can look at it at any
  // later moment.
  const calls: Call[] = [];
  global.fetch = jest.fn(async (url, options) => {
    const path = String(url).replace('https://service/', '');
    const body = String(options?.body ?? '');
    calls.push({ path, body });
    // The query is cut off for the lookup, but a handler without a body gets the path with its
    // query. An unknown path answers 500, and `[200]` alone answers `{}`.
    const [status, answer = {}] = answers[path.split('?')[0] ?? '']?.(body || path) ?? [500];
    return { ok: status < 300, status, text: async () => JSON.stringify(answer) } as Response;
  });
  addBundle('en', 'global-user', texts);
  initRequest(
    () => 'https://service',
    () => ({}) as never,
  );
  return calls;
};

/** Draws a page of somebody who is signed out. */
export const openPage = (page: ReactNode) => {
  const store = configureStore()(buildReducers());
  return { store, ...render(<Provider store={store}>{page}</Provider>) };
};

export const type = (label: string, text: string): void => {
  fireEvent.change(screen.getByLabelText(label), { target: { value: text } });
};

export const press = (label: string): void => {
  fireEvent.click(screen.getByRole('button', { name: label }));
};

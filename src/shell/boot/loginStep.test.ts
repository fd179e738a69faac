/*
 * Starts the login step five times in a row on one key-value store held in memory, so that the
 * link noted by an earlier start decides what a later one does. Each start reports whether
 * anything was dispatched.
 */
import { EMPTY, lastValueFrom } from 'rxjs';
import { makeState } from '@/core/model/testing/makers';
import type { AppStore } from '@/core/store/store';
import { getInitialLink } from '@/platform/links/links';
import { runLoginStep } from './loginStep';

jest.mock('@/platform/links/links', () => ({ getInitialLink: jest.fn() }));
jest.mock('@/platform/keyValueStore/keyValueStore', () => {
  const kept = new Map<string, string>();
  return {
    deviceStorage: {
      // A mark written as the text "42" is parsed back to the number 42, and a key never set gives
      // null.
      getItem: async (key: string) => JSON.parse(kept.get(key) ?? 'null'),
      setItem: async (key: string, text: string) => kept.set(key, text),
    },
  };
});

it('follows a link again that a phone hands over at each start only while nobody is signed in', async () => {
  const start = async (link: string, token?: string): Promise<boolean> => {
    jest.mocked(getInitialLink).mockResolvedValue(link);
    const dispatch = jest.fn(() => EMPTY);
    const getState = () => makeState({ userProfile: { token } });
    // A step that ends without a value would make lastValueFrom reject, so null stands in for it.
    await lastValueFrom(runLoginStep({ dispatch, getState } as unknown as AppStore), { defaultValue: null });
    return dispatch.mock.calls.length > 0;
  };
  expect(await start('app://open?token=first')).toBe(true);
  expect(await start('app://open?token=first', 'session')).toBe(false);
  expect(await start('app://open?token=first')).toBe(true);
  expect(await start('app://open?token=second', 'session')).toBe(true);
  expect(await start('app://open', 'session')).toBe(false);
});

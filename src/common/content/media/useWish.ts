import { useState } from 'react';
import { sessionChanges } from '@/core/session/session';

const kept = new Map<string, unknown>();
sessionChanges.subscribe(() => kept.clear());

/**
 * What somebody wants of a film or sound: that it plays, how loud, where it stands. It lasts until the sign-out, so
 * whoever comes back finds it as they left it. Without an id it ends with the player.
 */
export const useWish = <Value>(id: string | undefined, name: string, usual: Value) => {
  const key = `${name} ${id}`;
  const [value, setValue] = useState<Value>(() =>
    id !== undefined && kept.has(key) ? (kept.get(key) as Value) : usual,
  );
  /** `later` is what somebody finds who comes back. */
  const wish = (next: Value, later = next): void => {
    if (id !== undefined) kept.set(key, later);
    setValue(next);
  };
  return [value, wish] as const;
};

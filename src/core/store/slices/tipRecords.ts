/*
 * Indexes tips by cid in an immutable Map and patches single ones there.
 */
import { Map } from 'immutable';
import type { Tip } from '@/core/model/records/tips';

/**
 * Of two tips with one cid, the later stays.
 */
export const keyByCid = <Item extends Pick<Tip, 'cid'>>(
  tips: readonly Item[] | undefined,
): Map<string, Item> => Map((tips ?? []).map((tip) => [tip.cid, tip] as const));

/** Changes a tip that is stored, and adds none. */
export const changeTip = <Item extends Pick<Tip, 'cid'>>(
  tips: Map<string, Item>,
  cid: string | undefined,
  change: Partial<Item>,
): Map<string, Item> => {
  // Without a match the same Map comes back, so callers can compare by reference.
  const tip = cid ? tips.get(cid) : undefined;
  return tip ? tips.set(tip.cid, { ...tip, ...change }) : tips;
};

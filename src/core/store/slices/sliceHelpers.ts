import { Map } from 'immutable';
import type { Id } from '@/core/model/records/common';
import type { AppAction } from '@/core/store/types';
import { mergeDeep } from '@/helpers/mergeDeep';

interface WithId {
  readonly _id: Id;
}

export const keyById = <Item extends WithId>(items: readonly Item[] | undefined): Map<Id, Item> =>
  Map((items ?? []).map((item) => [item._id, item] as const));

/** Each fetched record takes the place of the stored one. */
export const replaceRecords = <Item extends WithId>(
  stored: Map<Id, Item>,
  fetched: readonly Item[] | undefined,
): Map<Id, Item> => (fetched?.length ? stored.merge(keyById(fetched)) : stored);

/** Each fetched record is laid over the stored one; one that brings nothing new stays the same object. */
export const mergeRecords = <Item extends WithId>(
  stored: Map<Id, Item>,
  fetched: readonly Item[] | undefined,
): Map<Id, Item> =>
  stored.withMutations((map) => {
    for (const item of fetched ?? []) map.set(item._id, mergeDeep(map.get(item._id), item));
  });

/** Replaces a record that is there, and adds none. */
export const replaceKnown = <Item extends WithId>(
  stored: Map<Id, Item>,
  item: Item | undefined,
): Map<Id, Item> => (item && stored.has(item._id) ? stored.set(item._id, item) : stored);

/** Such an answer to a sign-in holds no user: it must not look like a session. */
export const asksForSecondFactor = (payload: AppAction['payload']): boolean =>
  Boolean(payload?.MFATokenId && !payload.token);

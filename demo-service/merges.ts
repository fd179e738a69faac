/*
 * Keeps the list of account merges in a person's profile record. Changes follow one path: read the
 * current list, build a new one, and store it with setMerges. An entry starts as pending with a
 * new token and becomes completed when that token comes back.
 */
import type { UserRecord } from '../src/core/model/records/people';
import { allPeople } from './accounts';
import { newId } from './content/ids';
import type { Person } from './content/people';
import type { Data } from './data';
import { getUserRecord } from './people';

type Merge = NonNullable<UserRecord['accountsMerge']>[number];

/**
 * Until a list is stored, this yields the one getUserRecord derives from the person's sign-in
 * case; a stored list replaces it entirely.
 */
const getMerges = (data: Data, person: Person): readonly Merge[] =>
  getUserRecord(data, person).accountsMerge ?? [];

/**
 * Other profile fields are kept, and changed is called only after the new record is in place.
 */
const setMerges = (data: Data, person: Person, accountsMerge: readonly Merge[]): void => {
  data.records.profiles[person._id] = { ...data.records.profiles[person._id], accountsMerge };
  data.changed();
};

/** Two accounts of one person become one, once an e-mail was answered. */
export const startMerge = (data: Data, person: Person): void =>
  setMerges(data, person, [
    ...getMerges(data, person).filter(({ status }) => status === 'completed'),
    { _ownerId: person.organisations[0], status: 'pending', needMerge: true, seen: false, _tokenId: newId() },
  ]);

export const markMergesSeen = (data: Data, person: Person): void =>
  setMerges(
    data,
    person,
    getMerges(data, person).map((merge) => ({ ...merge, seen: true })),
  );

export const findMerge = (data: Data, person: Person, tokenId: unknown): Merge | undefined =>
  getMerges(data, person).find(({ _tokenId }) => _tokenId === tokenId);

/**
 * Only the token is known here, so everybody's merges are searched. An unknown token ends the call
 * without a write. A completed entry becomes unseen again, even if it was seen while pending.
 */
export const completeMerge = (data: Data, tokenId: string): void => {
  const person = allPeople(data).find((candidate) => findMerge(data, candidate, tokenId));
  if (!person) return;
  setMerges(
    data,
    person,
    getMerges(data, person).map((merge) =>
      merge._tokenId === tokenId ? { ...merge, status: 'completed', seen: false } : merge,
    ),
  );
};

/*
 * Narrows the lists to what a view allows and flattens them into entries that can be searched and
 * sorted. filterAllUsersMapWithView gives back the same shape that it takes, so its result can go
 * straight into getMergedUsers. An entry made there from a bare text carries notUser, and
 * filterMatch accepts it like a person. Nothing here changes its input.
 */
import { type Map, OrderedMap } from 'immutable';
import { memo } from '@/helpers/memo';
import type { Id, Iso } from '../records/common';
import type { Person } from '../records/people';

// The lists of users that administrators work on: by id, and what was typed in as logins and e-mails.

interface UserList {
  readonly usersById?: Map<Id, Person>;
  readonly usersByLogin?: Map<string, Person>;
  readonly usersByEmail?: Map<string, Person>;
  readonly logins?: readonly string[];
  readonly emails?: readonly string[];
}

interface UserListView {
  readonly activeFilter?: boolean;
  readonly filterUserIds?: readonly Id[];
  readonly filterLogins?: readonly string[];
  readonly filterEmails?: readonly string[];
}

type UserEntry = Partial<Person> & { readonly notUser?: true };

/** In the order of the keys; a key without an entry is left out. */
export const filterUserIdsInList = memo(
  <Item>(keys: readonly string[], items: Map<string, Item> | undefined): readonly Item[] =>
    keys.flatMap((key) => items?.get(key) ?? []),
) as <Item>(keys: readonly string[], items: Map<string, Item> | undefined) => readonly Item[];

/** The same, by key. */
const pick = <Item>(items: Map<string, Item> | undefined, keys: readonly string[]): Map<string, Item> =>
  OrderedMap(
    keys.flatMap((key) => {
      // An unknown key is dropped, and a repeated one keeps its first place: ['b', 'x', 'b'] with
      // only b known gives a map of b alone.
      const item = items?.get(key);
      return item ? [[key, item] as const] : [];
    }),
  );

export const filterAllUsersMapWithView = (users: UserList, view: UserListView | undefined): UserList => {
  if (!view?.activeFilter) return users;
  const { filterUserIds, filterLogins, filterEmails } = view;
  // A filter that is undefined leaves its part as it was, while an empty array empties it. Map and
  // texts are narrowed by the same keys: a login missing only from usersByLogin would turn up in
  // getMergedUsers as notUser.
  return {
    ...users,
    ...(filterUserIds && { usersById: pick(users.usersById, filterUserIds) }),
    ...(filterLogins && {
      usersByLogin: pick(users.usersByLogin, filterLogins),
      logins: filterLogins.filter((login) => users.logins?.includes(login)),
    }),
    ...(filterEmails && {
      usersByEmail: pick(users.usersByEmail, filterEmails),
      emails: filterEmails.filter((email) => users.emails?.includes(email)),
    }),
  };
};

/** Everybody on one list. Texts that name no account stand for themselves. */
export const getMergedUsers = memo((users: UserList | undefined): readonly UserEntry[] => {
  const { usersById, usersByLogin, usersByEmail, logins = [], emails = [] } = users ?? {};
  // With logins ann and bob, and ann in usersByLogin, only bob becomes an entry here. Accounts
  // themselves are taken from usersById alone.
  return [
    ...(usersById?.values() ?? []),
    ...logins
      .filter((login) => !usersByLogin?.has(login))
      .map((login) => ({ login, displayName: login, notUser: true }) as const),
    ...emails
      .filter((email) => !usersByEmail?.has(email))
      .map((email) => ({ email, notUser: true }) as const),
  ];
});

export const filterMatch =
  (filter: { readonly email?: string } | undefined) =>
  ({ email, login }: Partial<Person>): boolean =>
    !filter?.email || Boolean(email?.includes(filter.email) || login?.includes(filter.email));

interface WithConnexions {
  readonly lastConnexions?: readonly { readonly lastConnexionDate?: Iso }[];
}

/** The latest visitor first; those who never came last. */
export const sortUser = (one: WithConnexions, other: WithConnexions): number => {
  // Dates are compared as text, so they must share one format; the empty text of somebody without
  // a visit sorts below them all.
  const lastVisit = ({ lastConnexions }: WithConnexions) => lastConnexions?.[0]?.lastConnexionDate ?? '';
  return lastVisit(other).localeCompare(lastVisit(one), 'en');
};

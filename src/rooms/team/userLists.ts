import type { ManagedUser, Person } from '@/core/model/records/people';
import type { LearnerStatus } from '@/core/model/records/team';
import { getUserName } from '@/core/model/user/profileFields';
import { memo } from '@/helpers/memo';
import dayjs from '@/i18n/dates';
import { matchSearchValue } from '@/i18n/searchHelpers';
import type { UsersById } from './managerSelectors';

// Learners in the orders in which managers look for them. Big teams are sorted once for each list, not for each look.

type Users = readonly ManagedUser[];

const DAYS_OF_INACTIVITY = 30;

const collator = new Intl.Collator(undefined, { sensitivity: 'variant' });

/** Also reports are sorted so: their learners have the same names. */
export const sortByUsername = memo(<User extends Partial<Person>>(users: readonly User[]): readonly User[] =>
  users
    .map((user) => ({ user, name: getUserName(user) ?? '' }))
    .sort((one, other) => collator.compare(one.name, other.name))
    .map(({ user }) => user),
) as <User extends Partial<Person>>(users: readonly User[]) => readonly User[];

export const sortByNbCapsules = memo(
  (users: Users): Users =>
    [...users].sort(
      (one, other) =>
        (other.nbCompletedLessons ?? 0) - (one.nbCompletedLessons ?? 0) ||
        (other.totalTimeSpent ?? 0) - (one.totalTimeSpent ?? 0),
    ),
);

export const filterNotConnectedUsers = memo(
  (users: Users): Users => users.filter(({ lastConnexionDate }) => !lastConnexionDate),
);

export const getInactivityBoundary = (): number => dayjs().subtract(DAYS_OF_INACTIVITY, 'day').valueOf();

/** Connected once, and not for a month. */
export const hasOldConnection = ({ lastConnexionDate }: ManagedUser, boundary: number): boolean =>
  Boolean(lastConnexionDate) && new Date(lastConnexionDate ?? 0).getTime() <= boundary;

/** Those who never came, then those who stay away the longest. */
export const filterInactiveUsers = memo((users: Users): Users => {
  const boundary = getInactivityBoundary();
  const visitOf = ({ lastConnexionDate }: ManagedUser): number => new Date(lastConnexionDate ?? 0).getTime();
  const away = users
    .filter((user) => hasOldConnection(user, boundary))
    .sort((one, other) => visitOf(one) - visitOf(other));
  return [...filterNotConnectedUsers(users), ...away];
});

const search = <User extends Partial<Person>>(
  users: readonly User[],
  searchText: string,
  alternativeKeyName: string,
): readonly User[] =>
  searchText
    ? users.filter((obj) => matchSearchValue({ obj, keyName: 'userName', alternativeKeyName, searchText }))
    : users;

const NOBODY: readonly LearnerStatus[] = [];

/** The learners of a report. */
export const getManagedUsersFiltered = memo(
  (users: readonly LearnerStatus[] | undefined, searchText: string): readonly LearnerStatus[] =>
    search(users ?? NOBODY, searchText, 'alias'),
);

export const searchGroupUsers = memo(
  (users: UsersById, searchText: string): Users => search([...users.values()], searchText, 'login'),
);

export type LearnerFilter = 'top' | 'inactive' | 'not-connected';

/** Places among all learners of the list, the one who completed most first. */
export const getRanks = memo(
  (users: Users): ReadonlyMap<ManagedUser, number> =>
    new Map(sortByNbCapsules(users).map((user, index) => [user, index + 1])),
);

export const filterLearners = memo((users: Users, filter: LearnerFilter | undefined): Users => {
  if (filter === 'top') return sortByNbCapsules(users);
  if (filter === 'inactive') return sortByUsername(filterInactiveUsers(users));
  return sortByUsername(filter === 'not-connected' ? filterNotConnectedUsers(users) : users);
});

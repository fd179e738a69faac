/*
 * Finds people and keeps what changes about their accounts while the demo runs. A person is either
 * written in the content or made by createPerson; an account entry, stored under the person's id,
 * lies over that and wins where it has a value. Changes to an entry go through changeAccount,
 * which also reports them with data.changed(). Sessions are a separate map from a token's hash to
 * a person's id.
 */
import { createHash, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import { FIRST_GROUP, groups } from './content/groups';
import { id, newId } from './content/ids';
import { COMPANY } from './content/organisationIds';
import { type Person, people } from './content/people';
import type { Account, Data, Fields } from './data';

/**
 * In milliseconds: ten seconds.
 */
const SECURED_BY_MAIL_AFTER = 10_000;

/**
 * Written people come first, so they win a search if a created person has the same login or
 * e-mail.
 */
export const allPeople = (data: Data): readonly Person[] => [...people, ...data.records.people];

export const findPerson = (data: Data, personId: unknown): Person | undefined =>
  allPeople(data).find(({ _id }) => _id === personId);

/** By login, or by e-mail. */
export const findByLogin = (data: Data, login: unknown): Person | undefined => {
  const wanted = String(login ?? '')
    .trim()
    .toLowerCase();
  // A blank name stops here; otherwise it would match a person whose login is an empty string.
  return wanted
    ? allPeople(data).find((person) =>
        [person.login, person.email].some((name) => name?.toLowerCase() === wanted),
      )
    : undefined;
};

/**
 * The empty object is not stored, so writing into it would be lost: changes belong in
 * changeAccount.
 */
const getAccount = (data: Data, { _id }: Person): Account => data.records.accounts[_id] ?? {};

/**
 * Merges one level deep. Lists and objects such as joinedGroups and fields are replaced whole, so
 * callers spread the old values in first.
 */
export const changeAccount = (data: Data, person: Person, changes: Account): void => {
  data.records.accounts[person._id] = { ...getAccount(data, person), ...changes };
  data.changed();
};

// Passwords and tokens are kept as fingerprints: the file with the records opens no account.

const hashPassword = (password: string, salt = randomBytes(16).toString('hex')): string =>
  `${salt}:${scryptSync(password, salt, 32).toString('hex')}`;

export const setPassword = (data: Data, person: Person, password: unknown): void =>
  changeAccount(data, person, { password: hashPassword(String(password ?? '')) });

export const hasPassword = (data: Data, person: Person, given: unknown): boolean => {
  const { password } = getAccount(data, person);
  const text = String(given ?? '');
  // Until a password has been set, the one shared by the whole demo counts.
  if (!password) return text === data.password;
  const [salt = ''] = password.split(':');
  // timingSafeEqual throws when lengths differ. Hashing with the stored salt gives equal lengths:
  // the salt, a colon and 64 hex digits.
  return timingSafeEqual(Buffer.from(hashPassword(text, salt)), Buffer.from(password));
};

const hashToken = (token: string): string => createHash('sha256').update(token).digest('hex');

/**
 * The caller gets the only copy of the token, 48 hex digits; the records keep just its hash.
 */
export const createToken = (data: Data, person: Person): string => {
  const token = randomBytes(24).toString('hex');
  data.records.tokens[hashToken(token)] = person._id;
  data.changed();
  return token;
};

export const findByToken = (data: Data, token: unknown): Person | undefined =>
  findPerson(data, data.records.tokens[hashToken(String(token ?? ''))]);

export const forgetToken = (data: Data, token: unknown): void => {
  delete data.records.tokens[hashToken(String(token ?? ''))];
  data.changed();
};

/** They have signed in somewhere: a real person plays their part. */
export const hasSession = (data: Data, personId: string): boolean =>
  Object.values(data.records.tokens).includes(personId);

/**
 * A stored false also counts, so an account can be enabled although the person is written as
 * disabled.
 */
export const isDisabled = (data: Data, person: Person): boolean =>
  getAccount(data, person).isDisabled ?? person.isDisabled ?? false;

export const askedForReactivation = (data: Data, person: Person): boolean =>
  getAccount(data, person).askedForReactivation ?? person.askedForReactivation ?? false;

/** Ends all the person's sessions too. */
export const disable = (data: Data, person: Person): void => {
  // The tokens go first, because changeAccount then reports both changes at once.
  const { tokens } = data.records;
  for (const [token, personId] of Object.entries(tokens)) if (personId === person._id) delete tokens[token];
  changeAccount(data, person, { isDisabled: true, askedForReactivation: false });
};

/**
 * securedFrom may lie in the future: the answer turns true when that moment comes, without a
 * timer.
 */
export const isSecured = (data: Data, person: Person): boolean => {
  const { securedFrom } = getAccount(data, person);
  if (securedFrom !== undefined) return Date.now() >= securedFrom;
  return person.case !== 'unsecured' && person.case !== 'strict';
};

export const secure = (data: Data, person: Person): void =>
  changeAccount(data, person, { securedFrom: Date.now() });

/** As if the person had opened the e-mail a moment later. */
export const secureByMail = (data: Data, person: Person): void => {
  // Someone already secured keeps their moment; asking again while waiting starts the ten seconds
  // anew.
  if (isSecured(data, person)) return;
  changeAccount(data, person, { securedFrom: Date.now() + SECURED_BY_MAIL_AFTER });
};

/**
 * Waiting lasts through counts 0, 1 and 2; the third counted visit ends it.
 */
const VISITS_UNTIL_ACCEPTED = 3;

export const countVisit = (data: Data, person: Person): void =>
  changeAccount(data, person, {
    visits: (getAccount(data, person).visits ?? 0) + 1,
    lastVisitAt: data.now(),
  });

const DAY = 86_400_000;

/** Absent: they have never come. */
export const getLastVisit = (data: Data, person: Person): string | undefined => {
  const { lastVisitAt } = getAccount(data, person);
  // A real visit wins over the written one, which counts days back from the start of the demo: 2
  // gives two days before it, 0 the start itself.
  if (lastVisitAt || person.lastVisit === undefined) return lastVisitAt;
  return new Date(data.start - person.lastVisit * DAY).toISOString();
};

/** An account that waits to be accepted does so for a few visits. */
export const isPending = (data: Data, person: Person): boolean =>
  person.case === 'waiting' && (getAccount(data, person).visits ?? 0) < VISITS_UNTIL_ACCEPTED;

export const getGroupIds = (data: Data, person: Person): readonly string[] => [
  ...person.groups.map((number) => id('group', number)),
  ...(getAccount(data, person).joinedGroups ?? []),
];

/**
 * A group already joined or not in the content is passed over silently, so no id is added twice.
 */
export const joinGroup = (data: Data, person: Person, groupId: string): void => {
  if (getGroupIds(data, person).includes(groupId)) return;
  if (!groups.some(({ record }) => record._id === groupId)) return;
  const { joinedGroups = [] } = getAccount(data, person);
  changeAccount(data, person, { joinedGroups: [...joinedGroups, groupId] });
};

export const getGivenFields = (data: Data, person: Person): Fields => getAccount(data, person).fields ?? {};

interface Creation {
  readonly data: Data;
  readonly language: string;
}

/** The account speaks the language in which it was made. */
export const createPerson = (
  { data, language }: Creation,
  source: Partial<Person>,
  password?: string,
): Person => {
  const name = (source.email ?? source.login ?? 'Guest').split('@')[0] ?? 'Guest';
  // The source overrides the defaults, but _id comes last, so the person gets a new one even if
  // the source has its own. A language of "fr-FR,fr;q=0.9" becomes "fr-FR", and "*" becomes
  // undefined.
  const person: Person = {
    firstName: name.charAt(0).toUpperCase() + name.slice(1),
    lastName: '',
    points: 0,
    organisations: [COMPANY],
    groups: [FIRST_GROUP],
    lastVisit: 0,
    // Browsers may name several, or none that can be spoken.
    language: /^[a-z]{2,3}(-\w+)*/i.exec(language)?.[0],
    ...source,
    _id: newId(),
  };
  data.records.people.push(person);
  if (password) setPassword(data, person, password);
  data.changed();
  return person;
};

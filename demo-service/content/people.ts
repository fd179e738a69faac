/*
 * Lists everyone in the demo as plain data: people with a history, then accounts that each show
 * one situation at sign-in. Both kinds go through person, which supplies defaults and lets the
 * last argument override them; accountFor adds a login and fixed values on top. Other records
 * refer to people by the number given here, so that number is the link between the files.
 */
import { id } from './ids';
import { CARE, COMPANY } from './organisationIds';

/** What the demo knows of a person. All else follows from it. */
export interface Person {
  readonly _id: string;
  readonly firstName: string;
  readonly lastName: string;
  /**
   * Made from the first name unless overridden, so two people with the same first name would share
   * an address. Accounts whose login has no @ have none.
   */
  readonly email?: string;
  /**
   * Set only by accountFor; the others have none.
   */
  readonly login?: string;
  /** Points won before the demo began. */
  readonly points: number;
  /** The points at which the person last saw an avatar of their own. */
  readonly seenPoints?: number;
  /**
   * Ids, while groups are plain numbers. A list given in the overrides replaces the default
   * company and isn't added to it: account 23 has to name both organisations.
   */
  readonly organisations: readonly string[];
  readonly language?: string;
  readonly groups: readonly number[];
  readonly managedGroups?: readonly number[];
  readonly isAuthor?: boolean;
  readonly isAnimator?: boolean;
  /** The community whose feed the person looks after. */
  readonly animates?: number;
  readonly isDisabled?: boolean;
  /**
   * Separate from isDisabled: account 21 is disabled without having asked, account 22 is disabled
   * and has asked.
   */
  readonly askedForReactivation?: boolean;
  /** Days since the last visit; absent: never here. */
  readonly lastVisit?: number;
  /** Days until the account ends. */
  readonly leavesIn?: number;
  /** The trouble that the account is there to show. */
  readonly case?: SignInCase;
}

/**
 * Names the situation, not the login. A disabled account or one without a group has no case, since
 * its other fields already tell.
 */
export type SignInCase =
  | 'mfa'
  | 'unsecured'
  | 'strict'
  | 'waiting'
  | 'fields'
  | 'choose'
  | 'terms'
  | 'assistant'
  | 'double'
  | 'double.mail'
  | 'double.done'
  | 'double.error';

/**
 * The overrides are spread last and win, even when they are undefined. Person 8 would get a last
 * visit 3 days ago from 8 % 5, but lastVisit: undefined turns that into never. In the same way
 * accountFor removes the generated email when a login such as E1001 has no @.
 */
const person = (
  number: number,
  firstName: string,
  lastName: string,
  points: number,
  groups: readonly number[],
  more: Partial<Person> = {},
): Person => ({
  _id: id('person', number),
  firstName,
  lastName,
  email: `${firstName.toLowerCase()}@example.org`,
  points,
  organisations: [COMPANY],
  groups,
  lastVisit: number % 5,
  ...more,
});

/** Accounts that each show one case of signing in. */
const accountFor = (number: number, login: string, firstName: string, more: Partial<Person> = {}): Person =>
  person(number, firstName, 'Demo', 40, [2], {
    email: login.includes('@') ? login : undefined,
    login,
    ...more,
  });

/**
 * Numbers must be unique, as they make the ids, and stable, as milestones, notes and badges use
 * them. They are written out rather than taken from the position, so lines can move freely.
 * Accounts for signing in start at 20.
 */
export const people: readonly Person[] = [
  person(1, 'Alex', 'Martin', 980, [1, 2, 3, 4, 5], { seenPoints: 1000, lastVisit: 0 }),
  person(2, 'Nora', 'Blum', 0, [4, 5]),
  person(3, 'Sam', 'Ortega', 1320, [3, 4], { managedGroups: [1, 4] }),
  person(4, 'Iris', 'Keller', 2110, [1, 2], { isAuthor: true }),
  person(5, 'Leo', 'Brandt', 1685, [1, 2, 3], { isAuthor: true, isAnimator: true, animates: 2 }),
  person(6, 'Mia', 'Duarte', 1045, [1, 2], { case: 'assistant' }),
  person(7, 'Omar', 'Reis', 610, [1, 4], { seenPoints: 240 }),
  person(8, 'Eva', 'Lund', 0, [1], { lastVisit: undefined }),
  person(9, 'Tom', 'Adler', 330, [1], { lastVisit: 45 }),
  person(10, 'Ada', 'Nowak', 875, [1], { leavesIn: 2 }),
  person(11, 'Ravi', 'Shah', 560, [1], { leavesIn: 6 }),
  person(12, 'Lena', 'Voss', 1490, [1], { leavesIn: 30 }),
  person(13, 'Paul', 'Giro', 120, [1], { isDisabled: true, askedForReactivation: true, lastVisit: 30 }),
  person(14, 'Zoe', 'Hart', 705, [1]),
  accountFor(20, 'mfa@example.org', 'Mara', { case: 'mfa' }),
  accountFor(21, 'left@example.org', 'Luis', { isDisabled: true }),
  accountFor(22, 'left.asked@example.org', 'Lara', { isDisabled: true, askedForReactivation: true }),
  accountFor(23, 'two@example.org', 'Tia', { organisations: [COMPANY, CARE], groups: [2, 20] }),
  accountFor(24, 'care@example.org', 'Cleo', { organisations: [CARE], groups: [20], case: 'unsecured' }),
  accountFor(25, 'strict@example.org', 'Stan', { case: 'strict' }),
  accountFor(26, 'waiting@example.org', 'Will', { case: 'waiting' }),
  accountFor(27, 'fields@example.org', 'Fay', { case: 'fields' }),
  accountFor(28, 'choose@example.org', 'Chris', { case: 'choose', groups: [] }),
  accountFor(29, 'nogroup@example.org', 'Noel', { groups: [] }),
  accountFor(30, 'terms@example.org', 'Tess', { case: 'terms' }),
  accountFor(31, 'double@example.org', 'Dora', { case: 'double' }),
  accountFor(32, 'double.mail@example.org', 'Dario', { case: 'double.mail' }),
  accountFor(33, 'double.done@example.org', 'Dina', { case: 'double.done' }),
  accountFor(34, 'double.error@example.org', 'Dirk', { case: 'double.error' }),
  accountFor(35, 'E1001', 'Ella', { lastName: 'Novak' }),
  accountFor(36, 'E2001', 'Enzo'),
  accountFor(37, 'E2002', 'Emma'),
  accountFor(38, 'E2004', 'Elif'),
  accountFor(39, 'E2005', 'Egon'),
];

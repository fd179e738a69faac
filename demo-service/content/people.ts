import { id } from './ids';
import { portrait } from './media';
import { CARE, COMPANY } from './organisationIds';

/** What the demo knows of a person. All else follows from it. */
export interface Person {
  readonly number: number;
  readonly firstName: string;
  readonly lastName: string;
  readonly email?: string;
  readonly login?: string;
  /** Points won before the demo began. */
  readonly points: number;
  readonly organisations: readonly string[];
  readonly groups: readonly number[];
  readonly isAuthor?: boolean;
  readonly isAnimator?: boolean;
  readonly animates?: number;
  readonly case?: string;
  readonly lastConnexionDays?: number;
}

const person = (
  number: number,
  firstName: string,
  lastName: string,
  points: number,
  groups: readonly number[],
  more: Partial<Person> = {},
): Person => ({
  number,
  firstName,
  lastName,
  email: `${firstName.toLowerCase()}@example.org`,
  points,
  organisations: [COMPANY],
  groups,
  ...more,
});

const accountFor = (number: number, login: string, name: string, more: Partial<Person> = {}): Person => ({
  number,
  firstName: name,
  lastName: 'Demo',
  email: login.includes('@') ? login : undefined,
  login,
  points: 40,
  organisations: [COMPANY],
  groups: [2],
  case: login.split('@')[0],
  ...more,
});

export const people: readonly Person[] = [
  person(1, 'Alex', 'Martin', 740, [1, 2, 3, 4, 5]),
  person(2, 'Nora', 'Blum', 0, [4, 5]),
  person(3, 'Sam', 'Ortega', 1320, [1, 3, 4]),
  person(4, 'Iris', 'Keller', 2110, [1, 2], { isAuthor: true }),
  person(5, 'Leo', 'Brandt', 1685, [1, 2, 3], { isAuthor: true, isAnimator: true, animates: 2 }),
  person(6, 'Mia', 'Duarte', 1045, [1, 2]),
  person(7, 'Omar', 'Reis', 610, [1, 4]),
  person(8, 'Eva', 'Lund', 0, [1]),
  person(9, 'Tom', 'Adler', 330, [1], { lastConnexionDays: 45 }),
  person(10, 'Ada', 'Nowak', 875, [1]),
  person(11, 'Ravi', 'Shah', 560, [1]),
  person(12, 'Lena', 'Voss', 1490, [1]),
  person(13, 'Paul', 'Giro', 120, [1], { case: 'left' }),
  person(14, 'Zoe', 'Hart', 705, [1]),
  accountFor(20, 'mfa@example.org', 'Mara'),
  accountFor(21, 'left@example.org', 'Luis'),
  accountFor(22, 'left.asked@example.org', 'Lara', { case: 'left.asked' }),
  accountFor(23, 'two@example.org', 'Tia', { organisations: [COMPANY, CARE] }),
  accountFor(24, 'care@example.org', 'Cleo', { organisations: [CARE], groups: [20] }),
  accountFor(25, 'strict@example.org', 'Stan'),
  accountFor(26, 'waiting@example.org', 'Will'),
  accountFor(27, 'fields@example.org', 'Fay'),
  accountFor(28, 'choose@example.org', 'Chris', { groups: [] }),
  accountFor(29, 'nogroup@example.org', 'Noel', { groups: [] }),
  accountFor(30, 'terms@example.org', 'Tess'),
  accountFor(31, 'double@example.org', 'Dora'),
  accountFor(32, 'double.mail@example.org', 'Dora', { case: 'double.mail' }),
  accountFor(33, 'double.done@example.org', 'Dora', { case: 'double.done' }),
  accountFor(34, 'double.error@example.org', 'Dora', { case: 'double.error' }),
  accountFor(35, 'E1001', 'Ella', { lastName: 'Novak' }),
];

export const getPersonId = ({ number }: Person): string => id('person', number);

/** Every name field is filled: screens differ in the one they show. */
export const describePerson = (who: Person, points: number) => {
  const { firstName, lastName, email, login = email, isAuthor } = who;
  const name = `${firstName} ${lastName}`;
  const pictures = portrait(name);
  return {
    _id: getPersonId(who),
    _userId: getPersonId(who),
    alias: firstName,
    userName: name,
    displayName: name,
    firstname: firstName,
    lastname: lastName,
    firstName,
    lastName,
    login,
    email,
    points,
    userImg: pictures,
    img: pictures,
    isAuthor,
  };
};

/*
 * Checks the pure helpers behind the team lists: filtering, ranking and searching learners,
 * merging recommended lessons with a group's own, and the figures of a report. The clock is frozen
 * for the whole run, because the learner filters depend on how long ago somebody was last there.
 */
import { Map } from 'immutable';
import type { ManagedUser } from '@/core/model/records/people';
import { addRecommandedToLessonList, filterContents, getReportFigures } from './contentLists';
import { filterLearners, getRanks, searchGroupUsers } from './userLists';

const NOW = new Date('2026-05-20T10:00:00Z');
beforeAll(() => jest.useFakeTimers({ now: NOW }));
afterAll(() => jest.useRealTimers());

/**
 * Counts back in days of 86,400,000 milliseconds, so daysAgo(1) gives 2026-05-19T10:00:00.000Z.
 */
const daysAgo = (days: number): string => new Date(NOW.getTime() - days * 86_400_000).toISOString();

const user = (name: string, nbCompletedLessons = 0, more: Partial<ManagedUser> = {}): ManagedUser => ({
  _id: name,
  _userId: name,
  userName: name,
  lastConnexionDate: daysAgo(1),
  nbCompletedLessons,
  ...more,
});
/**
 * The two with 3 capsules differ only in time spent, and the last two sit on either side of the
 * limit of inactivity: 30 days away counts as inactive, 29 does not.
 */
const team = [
  user('zoe@example.org', 3, { totalTimeSpent: 10 }),
  user('Ana', 3, { totalTimeSpent: 20 }),
  user('never', 9, { lastConnexionDate: undefined }),
  user('away', 1, { lastConnexionDate: daysAgo(30) }),
  user('back', 0, { lastConnexionDate: daysAgo(29) }),
];

it.each([
  [undefined, 'Ana away back never zoe@example.org'],
  ['top', 'never Ana zoe@example.org away back'],
  ['inactive', 'away never'],
  ['not-connected', 'never'],
] as const)('lists the learners for the filter %s', (filter, names) => {
  expect(
    filterLearners(team, filter)
      .map(({ _id }) => _id)
      .join(' '),
  ).toBe(names);
});

// In the order of the team, Ana's 20 beats zoe's 10 at 3 capsules each, so they get ranks 2 and 3
// behind the 9 of 'never'.
it('ranks by completed capsules, then by time', () => {
  expect(team.map((learner) => getRanks(team).get(learner))).toEqual([3, 2, 1, 4, 5]);
});

it('finds learners by name, or by login where there is no name', () => {
  const named = user('Ana Lima', 0, { login: 'x1' });
  // Takes the name out altogether, so that the search has to fall back to the login.
  const { userName: _, ...nameless } = user('x1', 0, { login: 'lima.b' });
  const users = Map({ a: named, b: nameless as ManagedUser });
  expect(searchGroupUsers(users, 'LIMA')).toEqual([named, nameless]);
  expect(searchGroupUsers(users, 'x1')).toEqual([]);
});

// Lesson b is in both lists and must come out once, with its figures and the recommended mark. The
// titles sort without regard to case: acids, Fire, Lifting.
it("keeps the group's figures of a capsule that was also recommended", () => {
  const taken = [
    { _id: 'b', title: 'Lifting', nbStarted: 4, nbCompleted: 2 },
    { _id: 'c', title: 'Fire', nbCompleted: 0 },
  ];
  const all = addRecommandedToLessonList(
    [
      { _id: 'b', title: 'Lifting' },
      { _id: 'a', title: 'acids' },
    ],
    taken,
  );
  expect(filterContents(all, '', undefined)).toEqual([
    { _id: 'a', title: 'acids', recommended: true },
    taken[1],
    { ...taken[0], recommended: true },
  ]);
  expect(filterContents(all, '', 'completed').map(({ _id }) => _id)).toEqual(['b']);
  // Lifting has an f as well, but its 2 completions rule it out.
  expect(filterContents(all, 'F', 'not-completed').map(({ _id }) => _id)).toEqual(['c']);
});

it('counts those who never began among the learners of a report', () => {
  const learners = Array.from({ length: 8 }, (_, index) => ({
    _id: String(index),
    isStarted: index === 0,
    timeSpent: index === 0 ? 800 : 0,
  }));
  // One of 8 is 12.5 percent, rounded to 13, and 800 spread over all 8 learners gives 100.
  expect(getReportFigures(learners)).toMatchObject({
    nbUsers: 8,
    started: 13,
    completed: 0,
    averageTime: 100,
  });
  // Without learners the figures are zero and not the NaN of a division by zero.
  expect(getReportFigures(undefined)).toMatchObject({ nbUsers: 0, started: 0, averageTime: 0 });
});

/*
 * Works out what a manager sees of a team from the progress records and the people. Groups lead to
 * persons, and a person's records lead to a status for each lesson, which is then counted over the
 * team or shown for one member. Nothing is stored here: each call reads the data again, so the
 * figures follow every new record.
 */
import type { ManagedUser } from '../src/core/model/records/people';
import { getGivenFields, getLastVisit, isDisabled } from './accounts';
import { id } from './content/ids';
import type { Person } from './content/people';
import type { PlacedLesson } from './content/tracks';
import type { Data, Progress } from './data';
import { getMembers, showPerson } from './people';
import { getActivities } from './timeSpent';

const DAY = 86_400_000;

/**
 * Somebody who manages no group gives an empty list, and so an empty team.
 */
export const getManagedGroupIds = ({ managedGroups = [] }: Person): readonly string[] =>
  managedGroups.map((number) => id('group', number));

/**
 * Somebody in two of the groups is listed once. The set compares objects, not ids, so this holds
 * where `getMembers` gives the same object both times.
 */
export const getTeam = (data: Data, groupIds: readonly string[]): readonly Person[] => [
  ...new Set(groupIds.flatMap((groupId) => getMembers(data, groupId))),
];

export const getRecords = (data: Data, personId: string): readonly Progress[] =>
  data.records.progress.filter(({ _userId }) => _userId === personId);

const isSucceeded = ({ nbLessonSuccess = 0 }: Progress): boolean => nbLessonSuccess > 0;

export const getStatus = (data: Data, personId: string, lessonId: string) => {
  // Each flag may come from another attempt: one that reached 100 and another that succeeded make
  // the lesson both completed and succeeded. Without records all flags are false and the time is
  // 0.
  const records = getRecords(data, personId).filter(({ _lessonId }) => _lessonId === lessonId);
  return {
    isStarted: records.length > 0,
    isCompleted: records.some(({ achieved }) => achieved === 100),
    isSucceeded: records.some(isSucceeded),
    timeSpent: records.reduce((sum, { timeSpent = 0 }) => sum + timeSpent, 0),
  };
};

export const getLessonStat = (data: Data, personId: string, lesson: PlacedLesson) => {
  const { isStarted, isCompleted, isSucceeded: succeeded } = getStatus(data, personId, lesson._id);
  const { _id, title, summary, images } = lesson;
  return { _id, title, summary, images, started: isStarted, completed: isCompleted, succeeded };
};

/** How many of the people have come how far with a lesson. */
export const countInTeam = (data: Data, people: readonly Person[], lessonId: string) => {
  // Each person counts at most once in each figure, however many attempts they made.
  const states = people.map(({ _id }) => getStatus(data, _id, lessonId));
  return {
    nbStarted: states.filter(({ isStarted }) => isStarted).length,
    nbCompleted: states.filter(({ isCompleted }) => isCompleted).length,
    nbSucceeded: states.filter((state) => state.isSucceeded).length,
  };
};

/** A member as the manager sees them. */
export const showMember = (data: Data, person: Person): ManagedUser => {
  // `leavesIn` is in days from the start of the data: 3 adds 259,200,000 ms. It is compared with
  // `undefined`, so 0 still gives a date.
  const { _id, leavesIn } = person;
  // Exactly 100 counts as finished. The same lesson finished twice is one completed lesson,
  // because the set below holds lesson ids.
  const finished = getRecords(data, _id).filter(({ achieved }) => achieved === 100);
  // In `extData` the given fields come last and replace the name or address of the same key.
  return {
    ...showPerson(data, person),
    lastConnexionDate: getLastVisit(data, person),
    nbCompletedLessons: new Set(finished.map(({ _lessonId }) => _lessonId)).size,
    totalTimeSpent: getActivities(data, _id).reduce((sum, { duration }) => sum + duration, 0),
    dataForMember: {
      deactivationDate:
        leavesIn === undefined ? undefined : new Date(data.start + leavesIn * DAY).toISOString(),
    },
    extData: { firstname: person.firstName, email: person.email, ...getGivenFields(data, person) },
  };
};

export const getActiveTeam = (data: Data, groupIds: readonly string[]): readonly Person[] =>
  getTeam(data, groupIds).filter((person) => !isDisabled(data, person));

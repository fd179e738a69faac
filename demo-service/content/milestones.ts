/*
 * Turns a short list of coaching plans into stored milestones, keyed by their ids. Each plan gives
 * its people and group as numbers and its date as a distance in days. Dates are worked out when
 * recallMilestones is called, so they move along with the day of the call.
 */
import type { Milestone } from '../../src/core/model/records/coaching';
import type { Stored } from '../data';
import { id } from './ids';

/**
 * Added to a plan's place in the list: the four plans get 900 to 903, and a plan put in between
 * shifts the numbers after it.
 */
const FIRST_ID = 900;
const DAY = 86_400_000;
const HOUR = 3_600_000;

const skill = (number: number): string => id('skill', number);

interface Plan extends Omit<Milestone, '_id'> {
  readonly group: number;
  readonly coach: number;
  readonly learner: number;
  /**
   * Days from the call, negative for the past: -20 lies twenty days back.
   */
  readonly inDays: number;
}

/**
 * One object shared by the records of all pending plans, so a change made in place would show in
 * each of them.
 */
const PENDING = { status: 'pending', title: '', skills: [] } as const;

const PLANS: readonly Plan[] = [
  {
    group: 4,
    coach: 3,
    learner: 1,
    inDays: 5,
    address: 'Meeting room 2',
    objective: 'Show how you calm down an upset customer, and what you do next.',
    isResponseRequired: true,
    skillIds: [skill(1), skill(2)],
    feedback: PENDING,
  },
  {
    group: 4,
    coach: 3,
    learner: 1,
    inDays: -20,
    address: 'Warehouse, gate 4',
    objective: 'Lift and carry without hurting your back.',
    isResponseRequired: false,
    skillIds: [skill(3)],
    feedback: {
      status: 'valid',
      title: 'Well done: your back will thank you.',
      skills: [{ id: skill(3), level: 3 }],
    },
  },
  {
    group: 5,
    coach: 1,
    learner: 2,
    inDays: 2,
    address: 'Café on the ground floor',
    link: 'example.org/agenda',
    objective: 'Plan your first week with a team of your own.',
    isResponseRequired: false,
    skillIds: [skill(1), skill(4)],
    feedback: PENDING,
  },
  {
    group: 5,
    coach: 1,
    learner: 2,
    inDays: 9,
    address: 'Hall 3, at the packing table',
    objective: 'Give somebody a task, and let them do it their way.',
    isResponseRequired: false,
    skillIds: [skill(1)],
    feedback: PENDING,
  },
];

/**
 * The four numbers are taken out of the plan first, so that the rest can be spread into the record
 * without them. The spread is shallow: skillIds and feedback are still the objects in PLANS.
 */
export const recallMilestones = (): Record<string, Stored> =>
  Object.fromEntries(
    PLANS.map(({ group, coach, learner, inDays, ...plan }, index) => {
      const _id = id('other', FIRST_ID + index);
      const start = new Date(Date.now() + inDays * DAY);
      // Comes after the days are added, and in UTC, so the server's time zone doesn't matter: a
      // call on 10 March at 15:30 UTC with inDays 5 gives 15 March, 09:00 to 10:00 UTC.
      start.setUTCHours(9, 0, 0, 0);
      return [
        _id,
        {
          ...plan,
          _id,
          _userGroupId: id('group', group),
          _coachId: id('person', coach),
          _learnerId: id('person', learner),
          startDate: start.toISOString(),
          endDate: new Date(start.getTime() + HOUR).toISOString(),
        },
      ];
    }),
  );

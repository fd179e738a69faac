/*
 * Turns short numbers into the ids that the person records use, so that coaches and learners of a
 * group can be found among the people.
 */
import { id } from './ids';

interface CoachingGroup {
  readonly groupId: string;
  readonly coaches: readonly string[];
  readonly learners: readonly string[];
}

const group = (number: number, coach: number, learners: readonly number[]): CoachingGroup => ({
  groupId: id('group', number),
  coaches: [id('person', coach)],
  learners: learners.map((learner) => id('person', learner)),
});

/** Sam coaches the apprentices, and Alex one of them. */
export const coachingGroups: readonly CoachingGroup[] = [group(4, 3, [1, 2, 7]), group(5, 1, [2])];

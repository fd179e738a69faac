/*
 * Puts a new battle together from a lesson and two people, without touching the store or the
 * network: the caller has to dispatch the result. Both players are handled alike, except that the
 * opponent's record is made from the id alone.
 */
import { createActiveLesson } from '@/core/learner-api/progress/factory';
import type { Lesson } from '@/core/model/records/lessons';
import type { Person } from '@/core/model/records/people';
import type { LessonActive } from '@/core/model/records/progress';
import type { Battle } from '@/core/model/records/tracks';
import { createClientId } from '@/platform/identifiers/identifiers';

/** Nobody's whole address is shown to an opponent. */
const beforeAtSign = (name: string): string => name.split('@')[0] ?? name;

/** A duel on a lesson, with a record of its own for each player. */
export const createBattle = (lesson: Lesson, learner: Partial<Person>, opponent: Person): Battle => {
  // Made once, since the battle and both records must carry the same id to be matched later.
  const clientId = createClientId();
  const createRecord = (user: Partial<Person>): LessonActive => ({
    ...createActiveLesson({ user, lesson }),
    type: 'battle',
    battleId: clientId,
  });
  // Empty names are passed over like absent ones. When none is left, the learner's name is empty
  // and the opponent's is "anonyme".
  return {
    _lessonId: lesson._id,
    clientId,
    users: [
      {
        _userId: learner._id ?? '',
        userName: beforeAtSign(learner.alias || learner.email || learner.login || ''),
        points: learner.points,
        lessonActive: createRecord(learner),
      },
      {
        _userId: opponent._id,
        userName: beforeAtSign(
          opponent.alias || opponent.userName || opponent.email || opponent.login || 'anonyme',
        ),
        points: opponent.points,
        lessonActive: createRecord({ _id: opponent._id }),
      },
    ],
  };
};

/*
 * Turns a battle, its lesson and a user id into the result, the points of both sides and whether
 * the user is waiting. The rules of the battle model do the counting, and this code decides when
 * their answers may be shown.
 */
import {
  getOtherBattleUser,
  getUserScoreInBattle,
  isBattleConcluded,
  isBattleUncompleteForUser,
  isBattleWonForUser,
  lessonActiveCompletedForUser,
} from '@/core/model/battle/rules';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Id } from '@/core/model/records/common';
import type { Battle } from '@/core/model/records/tracks';

interface BattleOutcome {
  /** Absent until both have played. */
  readonly result?: 'victory' | 'loose' | 'equality';
  readonly isWaiting: boolean;
  readonly ownPoints?: number;
  /** Absent while the opponent plays. */
  readonly opponentPoints?: number;
}

/** How a battle stands for one of its players. */
export const getBattleOutcome = (
  battle: Battle | undefined,
  lesson: DecoratedLesson | undefined,
  userId: Id | undefined,
): BattleOutcome => {
  const opponent = getOtherBattleUser(battle, userId);
  const ownPoints = getUserScoreInBattle(battle, lesson, userId);
  // The opponent's points stay hidden until that side is complete, so a half-played score does not
  // leak out.
  const opponentPoints = lessonActiveCompletedForUser(opponent)
    ? getUserScoreInBattle(battle, lesson, opponent?._userId)
    : undefined;
  // Without the finite checks, two missing scores would be equal and pass for a draw.
  const isKnown = isBattleConcluded(battle) && Number.isFinite(ownPoints) && Number.isFinite(opponentPoints);
  // This is 'loose' for a draw too, so equality has to be tested first below.
  const winOrLoss = isBattleWonForUser(battle, lesson, userId) ? 'victory' : 'loose';
  return {
    result: isKnown ? (ownPoints === opponentPoints ? 'equality' : winOrLoss) : undefined,
    isWaiting: !isBattleUncompleteForUser(battle, userId) && !isBattleConcluded(battle),
    ownPoints,
    opponentPoints,
  };
};

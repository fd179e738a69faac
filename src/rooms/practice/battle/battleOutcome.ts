import {
  getOtherBattleUser,
  getUserScoreInBattle,
  isBattleConcluded,
  isBattleUncompleteForUser,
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

const compare = (own: number, other: number): BattleOutcome['result'] => {
  if (own === other) return 'equality';
  return own > other ? 'victory' : 'loose';
};

/** How a battle stands for one of its players. */
export const getBattleOutcome = (
  battle: Battle | undefined,
  lesson: DecoratedLesson | undefined,
  userId: Id | undefined,
): BattleOutcome => {
  const opponent = getOtherBattleUser(battle, userId);
  const ownPoints = getUserScoreInBattle(battle, lesson, userId);
  const opponentPoints = lessonActiveCompletedForUser(opponent)
    ? getUserScoreInBattle(battle, lesson, opponent?._userId)
    : undefined;
  const isKnown = isBattleConcluded(battle) && Number.isFinite(ownPoints) && Number.isFinite(opponentPoints);
  return {
    result: isKnown ? compare(Number(ownPoints), Number(opponentPoints)) : undefined,
    isWaiting: !isBattleUncompleteForUser(battle, userId) && !isBattleConcluded(battle),
    ownPoints,
    opponentPoints,
  };
};

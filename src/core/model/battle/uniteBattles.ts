import { uniteAttempts } from '../progress/uniteAttempts';
import type { LessonActive } from '../records/progress';
import type { Battle } from '../records/tracks';

/**
 * What a player did here, put together with what the battle knows of them. Nothing when that is all known: a battle that
 * was played to its end stays as it was judged.
 */
export const uniteBattleRecord = (
  battle: Battle | undefined,
  mine: LessonActive,
  isMadeFromTheirs = false,
): LessonActive | undefined => {
  const theirs = battle?.users.find(({ _userId }) => _userId === mine._userId)?.lessonActive;
  if (!theirs) return mine;
  const united = uniteAttempts(theirs, mine, isMadeFromTheirs);
  return united === theirs ? undefined : united;
};

import type { Answer, LessonActive } from '../src/core/model/records/progress';
import type { Battle } from '../src/core/model/records/tracks';
import { findPerson } from './accounts';
import type { Data } from './data';
import { findLesson } from './lessons';
import { evaluate, getPoints } from './rules/scoring';

const PLAY_AFTER = 20_000;

const hasPlayed = (record: LessonActive | undefined): boolean => record?.achieved === 100;

/** Answers the questions that the other one had; two of three as the other one did. */
const playAs = (personId: string, { _lessonId, clientId }: Battle, other: LessonActive): LessonActive => {
  const answers = (other.answers ?? []).map(
    (answer, index): Answer =>
      index % 3 === 2 ? { ...answer, results: [{ type: 'choice-ref', value: -1 }] } : answer,
  );
  const record: LessonActive = {
    clientId: `${clientId}-${personId}`,
    _userId: personId,
    _lessonId,
    type: 'battle',
    battleId: clientId,
    drawQuestions: other.drawQuestions,
    entryQuizzAnswers: [],
    answers,
    achieved: 100,
  };
  return { ...record, ...evaluate(findLesson(_lessonId), record) };
};

/** Whoever was challenged plays a little later, unless a real person has begun by then. */
export const planBattle = (data: Data, battleId: string): void =>
  data.later(PLAY_AFTER, () => {
    const battle = data.find('battle', battleId) as unknown as Battle | undefined;
    const played = battle?.users.find(({ lessonActive }) => hasPlayed(lessonActive))?.lessonActive;
    if (!battle || !played) return;
    const users = battle.users.map((user) =>
      user.lessonActive?.answers?.length || !findPerson(data, user._userId)
        ? user
        : { ...user, lessonActive: playAs(user._userId, battle, played) },
    );
    data.keep('battle', battleId, { users, lastUpdate: data.now() });
  });

/** What battles have brought since the demo began: only records of the app say when they were changed. */
export const getBattlePoints = (data: Data, personId: string): number =>
  (data.getKept('battle') as readonly unknown[] as readonly Battle[])
    .flatMap(({ users }) => users)
    .filter(({ _userId, lessonActive }) => _userId === personId && lessonActive?.updateTimeStamp)
    .reduce((sum, { lessonActive }) => sum + getPoints(lessonActive ?? {}), 0);

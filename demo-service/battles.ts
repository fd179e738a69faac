import type { Answer, LessonActive } from '../src/core/model/records/progress';
import type { Battle } from '../src/core/model/records/tracks';
import { findPerson, hasSession } from './accounts';
import { newId } from './content/ids';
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

/** A line in somebody's notifications that opens the battle. */
const notify = (
  data: Data,
  personId: string,
  { clientId, _lessonId }: Battle,
  title: string,
  text: string,
): void => {
  const _id = newId();
  const date = data.now();
  data.keep('notification', _id, {
    _id,
    _userId: personId,
    title,
    body: `${findLesson(_lessonId)?.title.en ?? ''} ${text}`.trim(),
    seen: false,
    creationDate: date,
    lastUpdate: date,
    destination: { type: 'default' },
    data: { battleId: clientId },
  });
};

/** Tells whoever was challenged. The first of the two players has made the battle. */
export const announceBattle = (data: Data, battle: Battle): void => {
  const [challenger, ...others] = battle.users;
  for (const { _userId } of others)
    notify(data, _userId, battle, `${challenger?.userName ?? ''} challenges you`, 'It is your turn.');
};

/** Tells the others, who wait for the result, that somebody has played. */
export const announceEnd = (data: Data, battle: Battle, personId: string): void => {
  const player = battle.users.find(({ _userId }) => _userId === personId);
  const waiting = battle.users.filter(
    ({ _userId, lessonActive }) => _userId !== personId && hasPlayed(lessonActive),
  );
  for (const { _userId } of waiting)
    notify(data, _userId, battle, `${player?.userName ?? ''} has played`, 'See who has won.');
};

/** Whoever was challenged plays a little later, unless there is a real person who can. */
export const planBattle = (data: Data, battleId: string): void =>
  data.later(PLAY_AFTER, () => {
    const battle = data.find('battle', battleId) as unknown as Battle | undefined;
    const played = battle?.users.find(({ lessonActive }) => hasPlayed(lessonActive))?.lessonActive;
    if (!battle || !played) return;
    const isPlayedFor = ({ _userId, lessonActive }: Battle['users'][number]): boolean =>
      !lessonActive?.answers?.length && Boolean(findPerson(data, _userId)) && !hasSession(data, _userId);
    const others = battle.users.filter(isPlayedFor).map(({ _userId }) => _userId);
    if (!others.length) return;
    const users = battle.users.map((user) =>
      others.includes(user._userId) ? { ...user, lessonActive: playAs(user._userId, battle, played) } : user,
    );
    data.keep('battle', battleId, { users, lastUpdate: data.now() });
    for (const personId of others) announceEnd(data, { ...battle, users }, personId);
  });

/** What battles have brought since the demo began: only records of the app say when they were changed. */
export const getBattlePoints = (data: Data, personId: string): number =>
  (data.getKept('battle') as readonly unknown[] as readonly Battle[])
    .flatMap(({ users }) => users)
    .filter(({ _userId, lessonActive }) => _userId === personId && lessonActive?.updateTimeStamp)
    .reduce((sum, { lessonActive }) => sum + getPoints(lessonActive ?? {}), 0);

/** How somebody has fared in the battles on a lesson that both have played. */
export const getBattleStats = (data: Data, personId: string, lessonId: string | undefined) => {
  const results = (data.getKept('battle') as readonly unknown[] as readonly Battle[])
    .filter(
      ({ _lessonId, users }) => _lessonId === lessonId && users.every((user) => hasPlayed(user.lessonActive)),
    )
    .flatMap(({ users }) => {
      const own = users.find(({ _userId }) => _userId === personId);
      const other = users.find(({ _userId }) => _userId !== personId);
      return own ? getPoints(own.lessonActive ?? {}) - getPoints(other?.lessonActive ?? {}) : [];
    });
  return {
    nbAchievedBattle: results.length,
    nbBattleWon: results.filter((lead) => lead > 0).length,
    nbBattleLost: results.filter((lead) => lead < 0).length,
  };
};

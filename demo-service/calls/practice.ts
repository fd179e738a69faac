/*
 * Answers the calls for two ways to practise: battles between players, and revision with questions
 * from finished lessons. Battles are looked up through getBattles, so a person reaches only those
 * they play in. What a player sends is united with the stored battle, scored and then kept, and
 * reaching the end is announced once for that player. Revision takes its questions from the
 * person's progress and stores the result apart from it.
 */
import { uniteBattleRecord } from '../../src/core/model/battle/uniteBattles';
import type { LessonActive } from '../../src/core/model/records/progress';
import type { Battle } from '../../src/core/model/records/tracks';
import { announceBattle, announceEnd, planBattle } from '../battles';
import type { Fields } from '../data';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import { findLesson, getAllLessons } from '../lessons';
import { evaluate } from '../rules/scoring';

// Battles

const LISTED_FOR = 7 * 86_400_000;

const isPlayer = ({ person }: Call, { users }: Battle): boolean =>
  users.some(({ _userId }) => _userId === person._id);

const getBattles = (call: Call): readonly Battle[] =>
  (call.data.getKept('battle') as readonly unknown[] as readonly Battle[]).filter((battle) =>
    isPlayer(call, battle),
  );

/**
 * A battle between other people gets the same 404 as one that does not exist, because the search
 * runs only over the caller's own.
 */
const findBattle = (call: Call, clientId: unknown): Battle => {
  const battle = getBattles(call).find((candidate) => candidate.clientId === clientId);
  if (!battle) throw new Refusal(404, { message: 'No such battle' });
  return battle;
};

const createBattle = (call: Call): Fields => {
  const { data, body } = call;
  const clientId = String(body.clientId ?? '');
  // The order matters: isPlayer calls some on the users, so they must be known to be an array
  // first. Whoever creates a battle has to be among its users.
  if (!clientId || !Array.isArray(body.users) || !isPlayer(call, body as unknown as Battle))
    throw new Refusal(400, { message: 'A battle has an identifier and two players' });
  // A repeated request takes back nothing that was played since.
  const known = data.find('battle', clientId);
  // Returning here also keeps a repeated request from announcing the battle a second time.
  if (known) return known;
  announceBattle(data, body as unknown as Battle);
  return data.receive('battle', clientId, { ...body, lastUpdate: data.now() });
};

const playBattle = (call: Call): Fields => {
  const { data, params, person, body } = call;
  const battle = findBattle(call, params.clientId);
  // The person's identifier comes after the body, so it replaces any _userId that was sent and
  // nobody plays for another.
  const sent = { ...body, _userId: person._id } as unknown as LessonActive;
  // What was played to its end stays so, whatever another device still sends.
  const played = uniteBattleRecord(battle, sent);
  // Nothing came out of uniting, so the stored battle is the answer and its lastUpdate stays.
  if (!played) return battle as unknown as Fields;
  // What evaluate returns replaces the same fields in the attempt, so the scoring here outweighs
  // the figures from the device.
  const lessonActive = { ...played, ...evaluate(findLesson(battle._lessonId), played) };
  const users = battle.users.map((user) => (user._userId === person._id ? { ...user, lessonActive } : user));
  // Reads the battle as it was stored, not the new users. Going from 60 to 100 announces the end;
  // a later save that is still at 100 does not.
  const hadPlayed = battle.users.some(
    (user) => user._userId === person._id && user.lessonActive?.achieved === 100,
  );
  if (lessonActive.achieved === 100 && !hadPlayed) {
    announceEnd(data, { ...battle, users }, person._id);
    planBattle(data, battle.clientId);
  }
  return data.keep('battle', battle.clientId, { users, lastUpdate: data.now() });
};

// Memorize

const QUESTIONS = 20;

/** What the learner has finished, the latest first, so that the questions move on with them. */
const listFinishedLessons = (call: Call) => {
  // Maps each finished lesson to its latest date. Two attempts finished on Monday and Friday leave
  // Friday; the empty text as a default lets the first one in.
  const dates = new Map<string, string>();
  for (const { _userId, _lessonId, achieved, lastDate } of call.data.records.progress)
    if (_userId === call.person._id && achieved === 100 && lastDate > (dates.get(_lessonId) ?? ''))
      dates.set(_lessonId, lastDate);
  return getAllLessons(call)
    .filter(({ _id }) => dates.has(_id))
    .sort((one, other) => (dates.get(other._id) ?? '').localeCompare(dates.get(one._id) ?? ''));
};

/**
 * The questions are laid out lesson by lesson before the cut, so the latest lesson comes first: if
 * it has 12 and the next one 15, all 12 and the first 8 of the next are used. Chapters without a
 * quiz add none.
 */
const getRevisionQuestions = (call: Call) =>
  listFinishedLessons(call)
    .flatMap(({ _id: _lessonId, chapters, categories: _categoryIds }) =>
      chapters.flatMap(({ _id, mainTitle, quizz }) =>
        (quizz?.questions ?? []).map((question) => ({
          ...question,
          _lessonId,
          chapter: { _id, name: mainTitle },
          _categoryIds,
        })),
      ),
    )
    .slice(0, QUESTIONS);

const saveRevision = ({ data, body, person }: Call): object => {
  const { startTimeStamp } = body;
  const revision = { ...body, _userId: person._id };
  // The key joins the person and the start, so a revision sent twice has one key and two people
  // who start together have two.
  data.receive('revision', `${person._id}/${startTimeStamp}`, revision, String(startTimeStamp));
  return {};
};

export const practiceCalls = [
  route('GET', '{seg}/battles', (call) => {
    // The limit is written as ISO text because lastUpdate is compared as text. A battle without
    // that date is not listed, though it can still be opened by its identifier.
    const oldest = new Date(Date.now() - LISTED_FOR).toISOString();
    return { results: getBattles(call).filter(({ lastUpdate = '' }) => lastUpdate > oldest) };
  }),
  route('GET', '{seg}/battles/{clientId}', (call) => findBattle(call, call.params.clientId)),
  route('POST', '{seg}/battles', createBattle),
  route('PUT', '{seg}/battles/{clientId}', playBattle),
  route('GET', '{seg}/revision/questions', getRevisionQuestions),
  route('POST', 'user/revision', saveRevision),
];

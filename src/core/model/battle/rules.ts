import { Map } from 'immutable';
import { createSelector } from 'reselect';
import { getNow } from '@/core/context/appContextSelectors';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import dayjs from '@/i18n/dates';
import { getAllAvailableLessons, getAllLessons, type LessonsById } from '../lesson/sources';
import type { DecoratedLesson } from '../lesson/types';
import { isFinished } from '../progress/achievement';
import { doesUserHaveAnsweredAtleastOneQuestion, getFinishPoints, pointsWon } from '../progress/scoring';
import type { Id, Ms } from '../records/common';
import type { LessonActive } from '../records/progress';
import type { Battle } from '../records/tracks';

// A duel on one lesson: each player has a record of their own, and who wins more points wins.

export type BattlesById = Map<string, Battle>;
type Player = Battle['users'][number];
type MaybeBattle = Battle | null | undefined;

const NO_BATTLES: BattlesById = Map();
const DAYS_LISTED = 7;

// One battle

export const getBattleUser = (battle: MaybeBattle, userId: Id | undefined): Player | undefined =>
  battle?.users?.find(({ _userId }) => _userId === userId);
export const getOtherBattleUser = (battle: MaybeBattle, userId: Id | undefined): Player | undefined =>
  battle?.users?.find(({ _userId }) => _userId !== userId);
export const getOtherBattleUserId = (battle: MaybeBattle, userId: Id | undefined): Id | undefined =>
  getOtherBattleUser(battle, userId)?._userId;
export const getOtherBattleLessonActive = (battle: MaybeBattle, userId: Id | undefined) =>
  getOtherBattleUser(battle, userId)?.lessonActive;
export const getUserBattleLessonActive = (battle: MaybeBattle, userId: Id | undefined) =>
  getBattleUser(battle, userId)?.lessonActive;

export const lessonActiveCompletedForUser = (player: Player | undefined): boolean =>
  isFinished(player?.lessonActive);
export const isBattleConcluded = (battle: MaybeBattle): boolean =>
  battle?.users?.every(lessonActiveCompletedForUser) ?? false;
export const isBattleOngoing = (battle: MaybeBattle): boolean => !isBattleConcluded(battle);
export const isBattleUncompleteForUser = (battle: MaybeBattle, userId: Id | undefined): boolean =>
  !lessonActiveCompletedForUser(getBattleUser(battle, userId));
export const isBattleUncompleteForOtherUser = (battle: MaybeBattle, userId: Id | undefined): boolean =>
  !lessonActiveCompletedForUser(getOtherBattleUser(battle, userId));

/** The service's count leaves out what the end of an attempt brings. */
const getJudgedPoints = (lesson: DecoratedLesson, record: LessonActive): number | undefined =>
  record.score === undefined || lesson.useExternalResults
    ? record.score
    : record.score + getFinishPoints(lesson, record);

/**
 * A battle that both have played stays as the service has judged it, also when the lesson asks other questions since. Its count
 * decides as well where the questions aren't at hand: they come when the lesson is opened.
 */
export const getUserScoreInBattle = (
  battle: MaybeBattle,
  lesson: DecoratedLesson | undefined,
  userId: Id | undefined,
): number | undefined => {
  const record = getUserBattleLessonActive(battle, userId);
  if (!lesson || !record) return undefined;
  const isJudged = isBattleConcluded(battle) && !battle?.hasUnsentProgress && record.score !== undefined;
  return isJudged || !lesson.chapters?.length ? getJudgedPoints(lesson, record) : pointsWon(lesson, record);
};

/** So far: the battle may still go on. */
export const isBattleWonForUser = (
  battle: MaybeBattle,
  lesson: DecoratedLesson | undefined,
  userId: Id | undefined,
): boolean => {
  const own = getUserScoreInBattle(battle, lesson, userId);
  const other = getOtherBattleUser(battle, userId)
    ? getUserScoreInBattle(battle, lesson, getOtherBattleUserId(battle, userId))
    : undefined;
  return own !== undefined && other !== undefined && own > other;
};

// Lists

/** Of two copies the service's counts. */
export const getAllBattles: (state: AppState) => BattlesById = createSelector(
  [(state: AppState) => state.battles.tempBattles, (state: AppState) => state.battles.battles],
  (made, known) => made.merge(known),
);

export const getAllBattleActiveUpdates = (state: AppState): Map<string, LessonActive> =>
  state.battles.battleActiveLessonUpdates;

const HOUR: Ms = 3_600_000;

const getStartOfHour = (state: AppState): Ms => Math.floor(getNow(state) / HOUR) * HOUR;

const filterListed = memo(
  (battles: BattlesById, lessons: LessonsById, now: Ms): BattlesById =>
    battles.filter(
      ({ _lessonId, lastUpdate }) =>
        lessons.has(_lessonId) && (!lastUpdate || dayjs(now).diff(lastUpdate, 'day') <= DAYS_LISTED),
    ),
);

const withOwnProgress = (battle: Battle, record: LessonActive): Battle => ({
  ...battle,
  hasUnsentProgress: true,
  users: battle.users.map((player) =>
    player._userId === record._userId ? { ...player, lessonActive: record } : player,
  ),
});

/** Every battle that the device knows, with the progress that the service does not know yet. */
const getAllBattlesAsPlayed: (state: AppState) => BattlesById = createSelector(
  [getAllBattles, getAllBattleActiveUpdates],
  (battles, updates) =>
    battles.map((battle, key) => {
      const record = updates.get(key);
      return record ? withOwnProgress(battle, record) : battle;
    }),
);

/** Those of the last days: what lists show. */
export const getAllBattlesWithActiveUpdate: (state: AppState) => BattlesById = createSelector(
  [getAllBattlesAsPlayed, getAllAvailableLessons, getStartOfHour],
  (battles, lessons, now) => filterListed(battles, lessons ?? Map(), now),
);

/** A battle with this opponent that still waits for the first answer of either. */
export const findUnplayedBattle = (
  state: AppState,
  lessonId: Id,
  opponentId: Id | undefined,
): Battle | undefined =>
  getAllBattlesWithActiveUpdate(state).find(
    (battle) =>
      battle._lessonId === lessonId &&
      getOtherBattleUserId(battle, state.userProfile._id) === opponentId &&
      battle.users.every(
        ({ lessonActive }) =>
          !isFinished(lessonActive) && !doesUserHaveAnsweredAtleastOneQuestion(lessonActive),
      ),
  );

/** Whoever asks for one battle gets it, however old it is. */
export const getBattleFromClientId = (state: AppState, key: string | undefined): Battle | undefined =>
  key ? getAllBattlesAsPlayed(state).get(key) : undefined;

const filterBattles = <Criterion>(
  test: (battle: Battle, criterion: Criterion) => boolean,
): ((state: AppState, criterion: Criterion) => BattlesById) => {
  const select = memo(
    (battles: BattlesById, criterion: Criterion): BattlesById =>
      battles.isEmpty() ? NO_BATTLES : battles.filter((battle) => test(battle, criterion)),
  );
  return (state, criterion) => select(getAllBattlesWithActiveUpdate(state), criterion);
};

export const getAllBattlesOfLesson = filterBattles<Id>(({ _lessonId }, lessonId) => _lessonId === lessonId);
export const getAllOngoingBattles = filterBattles<void>(isBattleOngoing) as (state: AppState) => BattlesById;
export const getAllConcludedBattles = filterBattles<void>(isBattleConcluded) as (
  state: AppState,
) => BattlesById;
export const getAllOngoingBattlesForLesson = filterBattles<Id>(
  (battle, lessonId) => battle._lessonId === lessonId && isBattleOngoing(battle),
);
export const getAllUserUncompletedBattles = filterBattles<Id | undefined>(isBattleUncompleteForUser);
export const getAllAwaitingOpponentBattles = filterBattles<Id | undefined>(isBattleUncompleteForOtherUser);

export const findOwnBattleLessonActive = (
  state: AppState,
  { battleId }: { readonly battleId?: string },
): LessonActive | undefined =>
  getUserBattleLessonActive(getBattleFromClientId(state, battleId), state.userProfile._id);

/** What the service must still hear of; a record without an answer can wait. */
export const getBattleActiveToUpdate: (state: AppState) => Map<string, LessonActive> = createSelector(
  [getAllBattleActiveUpdates],
  (updates) => updates.filter(doesUserHaveAnsweredAtleastOneQuestion),
);

export const lessonFromBattle = (state: AppState, battle: MaybeBattle): DecoratedLesson | undefined =>
  battle ? getAllLessons(state).get(battle._lessonId) : undefined;

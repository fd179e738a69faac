/*
 * Builds the battles that the demo starts with. `recallBattles` lists them in short form, `fight`
 * turns one into a record with its players, and `play` invents the answers of a player and has
 * them scored by `evaluate`. Times are counted back from the moment of the call, so the battles
 * keep their age whenever the demo starts.
 */
import type { LessonActive } from '../../src/core/model/records/progress';
import type { Battle } from '../../src/core/model/records/tracks';
import type { Stored } from '../data';
import { evaluate } from '../rules/scoring';
import { getRightResults, getWrongResults } from './givenAnswers';
import { id } from './ids';
import { BATTLE_LESSON, battleLessons } from './lessons/battleLessons';
import { people } from './people';

const DAY = 86_400_000;
const [ALEX, IRIS, LEO, MIA, OMAR, RAVI, ZOE] = [1, 4, 5, 6, 7, 11, 14];

/** The battle to which Mia has challenged Alex. */
export const CHALLENGE = 'battle-mia';

const [lesson] = battleLessons;

/** A player's part: how many answers were right, or nothing yet. */
const play = (clientId: string, person: number, rightAnswers?: number): LessonActive => {
  // Without a lesson there are no questions, and the record is built with no answers instead of
  // failing.
  const questions = lesson?.chapters.flatMap(({ quizz }) => quizz?.questions ?? []) ?? [];
  const record: LessonActive = {
    clientId: `${clientId}-${person}`,
    _userId: id('person', person),
    _lessonId: id('lesson', BATTLE_LESSON),
    lessonVersion: 1,
    type: 'battle',
    battleId: clientId,
    entryQuizzAnswers: [],
    answers:
      rightAnswers === undefined
        ? []
        : questions.map((question, index) => ({
            _questionId: question._id,
            startTimeStamp: Date.now() - DAY + index * 10_000,
            endTimeStamp: Date.now() - DAY + (index + 1) * 10_000,
            results: index < rightAnswers ? getRightResults(question) : getWrongResults(question),
          })),
    ...(rightAnswers !== undefined && { achieved: 100 }),
  };
  // The result is worked out from the invented answers, not written by hand, so it follows the
  // rules of scoring. With `rightAnswers` 4, the questions at index 0 to 3 are right and the rest
  // wrong.
  return { ...record, ...evaluate(lesson, record) };
};

/**
 * A missing number means that the person has not played yet. Zero is something else: a finished
 * battle with all answers wrong.
 */
type Side = readonly [person: number, rightAnswers?: number];

/**
 * `daysAgo` may be a fraction: 0.2 is 4 hours and 48 minutes before now.
 */
const fight = (clientId: string, daysAgo: number, ...sides: readonly Side[]): Stored => {
  const battle: Battle = {
    clientId,
    _lessonId: id('lesson', BATTLE_LESSON),
    lastUpdate: new Date(Date.now() - daysAgo * DAY).toISOString(),
    users: sides.map(([person, rightAnswers]) => {
      const { _id, firstName, points } =
        people.find(({ _id: personId }) => personId === id('person', person)) ?? {};
      return {
        _userId: _id ?? '',
        // The name that the app gives to a player: their alias.
        userName: firstName ?? '',
        points,
        lessonActive: play(clientId, person, rightAnswers),
      };
    }),
  };
  return { _id: clientId, ...battle };
};

/** Alex against half the team: one to play, one to wait for, won, lost, drawn, and one too old to be listed. */
export const recallBattles = (): Record<string, Stored> =>
  Object.fromEntries(
    [
      fight(CHALLENGE, 0.2, [MIA, 4], [ALEX]),
      fight('battle-leo', 0.5, [ALEX, 3], [LEO]),
      fight('battle-omar', 1, [ALEX, 4], [OMAR, 2]),
      fight('battle-ravi', 2, [RAVI, 5], [ALEX, 3]),
      fight('battle-iris', 3, [ALEX, 4], [IRIS, 4]),
      fight('battle-zoe', 8, [ZOE, 1], [ALEX, 2]),
    ].map((battle) => [battle._id, battle]),
  );

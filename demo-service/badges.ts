import type { UserBadge } from '../src/core/model/records/organisation';
import type { Authored } from './content/authored';
import type { Person } from './content/people';
import { badgeRules, wonBadges } from './content/rewards';
import type { Data } from './data';
import { getPointsOf } from './people';

type Rule = (typeof badgeRules)[number];
type Test = (data: Data, person: Person, rule: Rule) => boolean;

const getFinishedLessons = (data: Data, { _id }: Person, isSuccess?: boolean): ReadonlySet<unknown> =>
  new Set(
    data.records.progress
      .filter(
        ({ _userId, achieved, stats }) =>
          _userId === _id && achieved === 100 && (!isSuccess || stats?.success === true),
      )
      .map(({ _lessonId }) => _lessonId),
  );

const hasFinished =
  (count: number): Test =>
  (data, person) =>
    getFinishedLessons(data, person).size >= count;

const hasPoints =
  (points: number): Test =>
  (data, person) =>
    getPointsOf(data, person) >= points;

/** What can be won while the demo runs. All others are part of its history. */
const TESTS: Readonly<Record<string, Test>> = {
  lessonFinishedCount: hasFinished(1),
  lessonFinishedCount5: hasFinished(5),
  pointsWon1000: hasPoints(1000),
  pointsWon50000: hasPoints(50_000),
  quizzSuggestionCount5: (data, { _id }) =>
    data.getKept('suggestion').filter(({ _userId }) => _userId === _id).length >= 5,
  certifCapsule: (data, person, { data: conditions }) => {
    const succeeded = getFinishedLessons(data, person, true);
    const lessonIds = (conditions as { readonly _lessonIds?: readonly string[] })._lessonIds ?? [];
    return lessonIds.length > 0 && lessonIds.every((lessonId) => succeeded.has(lessonId));
  },
};

/** What somebody has won until now. Once given, a badge stays. */
export const getBadgesOf = (data: Data, person: Person): readonly Authored<UserBadge>[] => {
  const known = wonBadges[person._id] ?? [];
  const earned = badgeRules
    .filter(({ _id }) => !known.some(({ _badgeId }) => _badgeId === _id))
    .flatMap((rule) => {
      const key = `${person._id}/${rule._id}`;
      const given = data.find('badge', key);
      if (given) return given;
      if (!TESTS[String(rule.ruleType)]?.(data, person, rule)) return [];
      return data.keep('badge', key, {
        _badgeId: rule._id,
        ruleType: rule.ruleType,
        type: rule.type,
        creationDate: data.now(),
      });
    });
  const isRead = (badgeId: unknown): boolean => Boolean(data.find('badge-read', `${person._id}/${badgeId}`));
  return [...known, ...(earned as readonly object[] as readonly Authored<UserBadge>[])].map((badge) => ({
    ...badge,
    acknowledged: badge.acknowledged || isRead(badge._id) || isRead(badge._badgeId),
  }));
};

/*
 * Works out a person's badges by testing the rules against finished lessons, points and
 * suggestions. Asking also writes: getBadgesOf keeps a newly won badge under the person and the
 * rule, so later calls find it without a test. Badges written in the content count as held from
 * the start.
 */
import type { UserBadge } from '../src/core/model/records/organisation';
import { type Authored, writeFor } from './content/authored';
import type { Person } from './content/people';
import { badgeRules, wonBadges } from './content/rewards';
import type { Data } from './data';
import { getPointsOf } from './people';

type Rule = (typeof badgeRules)[number];
/** `since` leaves out what was done before a certificate ran out. */
type Test = (data: Data, person: Person, rule: Rule, since: string) => boolean;

interface Wanted {
  readonly isSuccess?: boolean;
  /** Only what was done later. */
  readonly since?: string;
}

/**
 * A set of lesson ids, so a lesson finished twice counts once. Dates are compared as text, which
 * follows time for ISO dates of one form; the empty default shuts out no dated record.
 */
const getFinishedLessons = (
  data: Data,
  { _id }: Person,
  { isSuccess, since = '' }: Wanted = {},
): ReadonlySet<unknown> =>
  new Set(
    data.records.progress
      .filter(
        ({ _userId, achieved, stats, lastDate }) =>
          _userId === _id && achieved === 100 && (!isSuccess || stats?.success === true) && lastDate > since,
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
  certifCapsule: (data, person, { data: conditions }, since) => {
    const succeeded = getFinishedLessons(data, person, { isSuccess: true, since });
    const lessonIds = (conditions as { readonly _lessonIds?: readonly string[] })._lessonIds ?? [];
    // every() is true for an empty list, so a rule without lessons would be won at once but for
    // the length check.
    return lessonIds.length > 0 && lessonIds.every((lessonId) => succeeded.has(lessonId));
  },
};

/** What somebody has won until now. Once given, a badge stays. A certificate that has run out can be won again. */
export const getBadgesOf = (data: Data, person: Person): readonly Authored<UserBadge>[] => {
  const readDate = (date: unknown): string =>
    date ? String(writeFor({ language: 'en', start: data.start }, date)) : '';
  const known = wonBadges[person._id] ?? [];
  // flatMap lets a rule add one badge, or none by giving an empty list.
  const won = badgeRules.flatMap((rule) => {
    const key = `${person._id}/${rule._id}`;
    const held = data.find('badge', key) ?? known.find(({ _badgeId }) => _badgeId === rule._id);
    const expires = readDate(held?.expires);
    // No expiry date reads as an empty string and means that the badge does not run out.
    const hasRunOut = expires !== '' && expires < new Date().toISOString();
    if (held && !hasRunOut) return held;
    // Rule types without a test cannot be won here. A badge that has run out and is not won again
    // is still listed, with its old dates.
    if (!TESTS[String(rule.ruleType)]?.(data, person, rule, expires)) return held ?? [];
    // The new certificate lasts as long as the old one: if that ran 30 days, this one ends 30 days
    // from now. Without a held badge this is NaN, but then it is not used.
    const validity = Date.parse(expires) - Date.parse(readDate(held?.creationDate));
    return data.keep('badge', key, {
      _badgeId: rule._id,
      ruleType: rule.ruleType,
      type: rule.type,
      creationDate: data.now(),
      ...(hasRunOut && { expires: new Date(Date.now() + validity).toISOString() }),
    });
  });
  // The mark may have been set under the badge's own id or its rule's, so both are tried.
  const isRead = (badgeId: unknown): boolean => Boolean(data.find('badge-read', `${person._id}/${badgeId}`));
  return (won as readonly object[] as readonly Authored<UserBadge>[]).map((badge) => ({
    ...badge,
    acknowledged: badge.acknowledged || isRead(badge._id) || isRead(badge._badgeId),
  }));
};

/*
 * Answers the calls about one person: their profile, badges, skills, rank, created content,
 * progress, time spent and certificates. Wherever the path names a person, findShown first settles
 * whom it means and refuses strangers; the figures are then worked out from the records and
 * lessons at that moment. The certificate and the mark that a badge was seen concern the caller,
 * without findShown. That mark is the only thing stored here.
 */
import { findPerson, getGroupIds, getLastVisit } from '../accounts';
import { getBadgesOf } from '../badges';
import { writeFor } from '../content/authored';
import { categories } from '../content/categories';
import { groups } from '../content/groups';
import type { Person } from '../content/people';
import { badgeRules } from '../content/rewards';
import { createPdf } from '../http/pdf';
import { Refusal } from '../http/refusal';
import { Reply } from '../http/reply';
import { type Call, route } from '../http/router';
import { findLesson, getAllLessons } from '../lessons';
import { getColleagues, showPerson } from '../people';
import { rankByPoints } from '../rules/rankings';
import { getSkillLevels } from '../skills';
import { getRecords } from '../team';
import { countActiveDays, getTimeSpent } from '../timeSpent';
import { getReadableTipsOf } from './tips';

/** "me", or a colleague. */
const findShown = ({ data, params, person }: Call): Person => {
  if (params.id === 'me') return person;
  const shown = findPerson(data, params.id);
  // People may also name themselves by their real identifier. The comparisons are by object
  // identity, so findPerson and getColleagues must hand out the same objects. An unknown person
  // and one who is no colleague get the same refusal.
  if (!shown || !(shown === person || getColleagues(data, person).includes(shown)))
    throw new Refusal(404, { message: 'No such person' });
  return shown;
};

/**
 * The group shown is the first one, in the order of the content, that the person belongs to, and
 * undefined when there is none. The entity is the organisation of the caller.
 */
const getProfile = (call: Call) => {
  const shown = findShown(call);
  const own = getGroupIds(call.data, shown);
  return {
    ...showPerson(call.data, shown),
    fields: {},
    lastConnexionDate: getLastVisit(call.data, shown),
    dataForMember: {
      entity: call.organisation.companyName,
      group: groups.find(({ record }) => own.includes(record._id))?.record.title,
      dept: 'Logistics',
    },
  };
};

/** Each capsule that somebody has passed counts once in each of its categories. Where they have won most comes first. */
const countByCategory = (call: Call) => {
  const { _id } = findShown(call);
  // Several records of one lesson may each hold a success; the Set keeps that lesson once.
  const passed = new Set(
    getRecords(call.data, _id)
      .filter(({ nbLessonSuccess = 0 }) => nbLessonSuccess > 0)
      .map(({ _lessonId }) => _lessonId),
  );
  // Holds one category identifier for each lesson and category, repeats included. A lesson in A
  // and B and another in A give A, B, A, and so 2 for A and 1 for B. Lessons that cannot be found
  // add nothing.
  const won = [...passed].flatMap((lessonId) => findLesson(lessonId)?.categories ?? []);
  // Starting from the full list of categories keeps those without a win, at 0. Equal counts stay
  // in the order of the content, since sorting is stable.
  return categories
    .map((category) => ({
      _categoryId: category._id,
      nbrOfBadges: won.filter((categoryId) => categoryId === category._id).length,
    }))
    .sort((one, other) => other.nbrOfBadges - one.nbrOfBadges);
};

/**
 * The scores are those of the caller's colleagues, also when somebody else's profile is shown, so
 * rank and nbrOfUsers refer to the same list. Whoever is not in it has no rank.
 */
const getRanking = (call: Call) => {
  const { data, person } = call;
  const { _id } = findShown(call);
  const scores = rankByPoints(data, getColleagues(data, person));
  return { rank: scores.find(({ _userId }) => _userId === _id)?.rank, nbrOfUsers: scores.length };
};

/**
 * Views and ratings are summed over the person's lessons; a lesson without metrics counts as 0.
 */
const countContent = (call: Call) => {
  const { _id } = findShown(call);
  const lessons = getAllLessons(call).filter(({ _creatorId }) => _creatorId === _id);
  const tips = getReadableTipsOf(call, _id);
  return {
    nbrOfCreatedTips: tips.length,
    nbrOfCreatedLessons: lessons.length,
    nbrOfViews: lessons.reduce((sum, { metrics }) => sum + (metrics?.view ?? 0), 0),
    nbrOfContentInteractions: lessons.reduce((sum, { metrics }) => sum + (metrics?.ratings ?? 0), 0),
  };
};

/**
 * The kinds of kept records that count as an interaction. A kind added here must carry _userId, or
 * isOwn will not count it.
 */
const INTERACTIONS = ['mood', 'discussion', 'rating', 'lesson-share', 'tip-share'];

const countProgress = (call: Call) => {
  const { data } = call;
  const shown = findShown(call);
  // Typed loosely because it is applied both to progress and to kept records of several kinds.
  const isOwn = ({ _userId }: { readonly _id: string; readonly _userId?: unknown }): boolean =>
    _userId === shown._id;
  // One lesson may appear here several times, once for each finished attempt. The Set below turns
  // two attempts at the same lesson into one capsule.
  const finished = data.records.progress.filter((record) => isOwn(record) && record.achieved === 100);
  return {
    nbrOfCapsuleDone: new Set(finished.map(({ _lessonId }) => _lessonId)).size,
    nbrOfPoints: showPerson(data, shown).points,
    nbrOfActiveDays: countActiveDays(data, shown._id),
    nbrOfInteractions: INTERACTIONS.flatMap((kind) => data.getKept(kind).filter(isOwn)).length,
  };
};

const getCertificate = ({ data, params, person, language }: Call) => {
  const rule = badgeRules.find(({ _id }) => _id === params.ruleId);
  const badge = getBadgesOf(data, person).find(({ _badgeId }) => _badgeId === params.ruleId);
  // Both are needed: the rule gives the name, and the person's badge proves the win and gives its
  // date.
  if (!rule || !badge) throw new Refusal(404, { message: 'This certificate was not won' });
  // Turns a value of the content into plain text in the caller's language, with the start of the
  // data as a reference for writeFor. The first ten characters of an ISO date, taken below, are
  // its day.
  const write = (value: unknown): string => String(writeFor({ language, start: data.start }, value));
  const lines = [
    write(rule.name),
    '',
    `won by ${showPerson(data, person).userName}`,
    `on ${write(badge.creationDate).slice(0, 10)}`,
  ];
  return new Reply('application/pdf', createPdf([lines]));
};

export const profileCalls = [
  route('GET', '{seg}/profile/{id}', getProfile),
  route('GET', '{seg}/profile/{id}/badges', (call) => getBadgesOf(call.data, findShown(call))),
  route('GET', '{seg}/profile/{id}/skills', (call) => getSkillLevels(call.data, findShown(call)._id)),
  route('GET', '{seg}/profile/{id}/category-progression', countByCategory),
  route('GET', '{seg}/profile/{id}/lessons', (call) => {
    const { _id } = findShown(call);
    return getAllLessons(call).filter(({ _creatorId }) => _creatorId === _id);
  }),
  route('GET', '{seg}/profile/{id}/tips', (call) => getReadableTipsOf(call, findShown(call)._id)),
  route('GET', '{seg}/profile/{id}/ranking', getRanking),
  route('GET', '{seg}/profile/{id}/stats/content', countContent),
  route('GET', '{seg}/profile/{id}/stats/progress', countProgress),
  route('GET', '{seg}/user-stats/time-spent/{id}', (call) =>
    getTimeSpent(call.data, findShown(call)._id, call.query),
  ),
  route('GET', 'user/badges/{ruleId}/certification.pdf', getCertificate),
  route('POST', '{seg}/badges/{badgeId}/read', ({ data, params, person }) => {
    const { badgeId = '' } = params;
    // The key joins person and badge, so seeing the same badge again does not make a second key.
    data.receive('badge-read', `${person._id}/${badgeId}`, { _userId: person._id }, badgeId);
    return { _id: params.badgeId };
  }),
];

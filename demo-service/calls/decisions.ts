/*
 * Serves what managers decide about their teams: places in sessions, and lessons handed to groups
 * or single people. Session decisions are written into the registrations of the session, while
 * handed-out lessons are kept as 'distribution' entries on top of a fixed first list. Reading
 * distributions goes through one function that joins both, so giving, taking back, listing and
 * reporting agree on what counts as given. Rights over a person are checked with the same test
 * throughout, and rights over a whole group by the groups the person manages.
 */
import type { LessonSession, RegistrationStatus } from '../../src/core/model/records/tracks';
import { findPerson, getGroupIds } from '../accounts';
import { id } from '../content/ids';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import { findLesson, getAllLessons } from '../lessons';
import { isManagerOf } from '../people';
import {
  changeRegistration,
  findSession,
  getRegistration,
  getSessions,
  saveSession,
  writeSession,
} from '../sessions';
import * as team from '../team';

// What managers decide: who takes part in a session, who gets which lesson.

const isManaged = ({ data, person }: Call, personId: string): boolean => {
  // An id that belongs to nobody counts as not managed, so callers need no check of their own for
  // unknown people.
  const member = findPerson(data, personId);
  return member !== undefined && isManagerOf(data, person, member);
};

/**
 * A session without conditions, or with none activated, needs no decision and stays out of the
 * manager's list.
 */
const mustManagerAgree = ({ registrationConditions = [] }: LessonSession): boolean =>
  registrationConditions.some(({ conditionActivated }) => conditionActivated);

/** Where a manager has something to decide: sessions to come, with those who ask for a place in them. */
const listSessions = (call: Call): readonly LessonSession[] => {
  const { data, query } = call;
  // Without a group in the query, being managed is enough. With one, the learner must be in that
  // group as well.
  const isAsked = (personId: string): boolean => {
    const member = findPerson(data, personId);
    const isInGroup = !query.userGroupId || (member && getGroupIds(data, member).includes(query.userGroupId));
    return Boolean(isInGroup) && isManaged(call, personId);
  };
  // A session without an end date is compared as if it ended now, so it counts as not over.
  const now = data.now();
  // The registrations are narrowed to the manager's own people first. Sessions left with none are
  // dropped after that, since a length of 0 fails the filter as a missing list does.
  return getSessions(data)
    .filter((session) => mustManagerAgree(session) && (session.endDate ?? now) >= now)
    .map((session) => ({
      ...session,
      registrations: session.registrations?.filter(({ _userId }) => isAsked(_userId)),
    }))
    .filter(({ registrations }) => registrations?.length)
    .map((session) => writeSession(call, session));
};

/** "request" takes a decision back. */
const DECISIONS: readonly (RegistrationStatus | undefined)[] = ['confirmed', 'rejected', 'request'];

/**
 * Takes whole sessions as the app sends them, but reads from them just the decision of the person
 * asking. Entries that can't be used are passed over without an error, so the others in the same
 * request still count.
 */
const decideRegistrations = (call: Call): object => {
  const sent = (call.body.items ?? []) as readonly LessonSession[];
  for (const { _id, registrations = [] } of sent) {
    for (const { _userId, validations } of registrations) {
      // Looked up anew for each registration: two decisions on one session come in one request,
      // and the second has to build on what the first one saved.
      const session = findSession(call.data, _id);
      const known = session && getRegistration(session, _userId);
      const decision = validations?.managers?.find(({ _managerId }) => _managerId === call.person._id);
      if (!session || !known || !decision || !isManaged(call, _userId)) continue;
      const isOwn = ({ _managerId }: typeof decision): boolean => _managerId === call.person._id;
      const earlier = known.validations?.managers ?? [];
      // No earlier decision counts as 'request'. So 'request' with nothing before it changes
      // nothing, nor does 'confirmed' after 'confirmed', but 'request' after 'confirmed' is news
      // and is saved.
      const isNews = (earlier.find(isOwn)?.status ?? 'request') !== decision.status;
      if (!isNews || !DECISIONS.includes(decision.status)) continue;
      // Other managers' entries stay, and the person's own is replaced, so a manager has one entry
      // at most. The status of the registration follows the latest decision.
      const others = earlier.filter((item) => !isOwn(item));
      const decided = { status: decision.status, managers: [...others, decision] };
      saveSession(call, changeRegistration(session, _userId, { validations: decided }));
    }
  }
  return {};
};

interface Distribution {
  readonly lessonId: string;
  readonly groupId: string;
  /** Absent: the lesson is for the whole group. */
  readonly userId?: string;
  /**
   * False marks a lesson that was taken back. The entry is kept rather than deleted, because it
   * has to outweigh one in the fixed first list.
   */
  readonly isGiven: boolean;
}

/** Given before the demo began. */
const FIRST_DISTRIBUTIONS: readonly Distribution[] = [
  { lessonId: id('lesson', 4), groupId: id('group', 1), isGiven: true },
  { lessonId: id('lesson', 8), groupId: id('group', 1), userId: id('person', 1), isGiven: true },
];

const getKey = ({ lessonId, groupId, userId }: Distribution): string =>
  // A lesson is given to a person once, whichever group the manager came by.
  userId ? `${userId}/${lessonId}` : `${groupId}/${lessonId}`;

/**
 * Kept entries replace first ones with the same key, and those taken back are dropped at the end.
 * If lesson 4 is taken from group 1, the kept entry has the key of the first one: the first goes
 * out by its key, the kept one by isGiven, and nothing is left.
 */
const getDistributions = ({ data }: Call): readonly Distribution[] => {
  const changed = data.getKept('distribution') as readonly unknown[] as readonly Distribution[];
  const keys = new Set(changed.map(getKey));
  return [...FIRST_DISTRIBUTIONS.filter((item) => !keys.has(getKey(item))), ...changed].filter(
    ({ isGiven }) => isGiven,
  );
};

/**
 * Giving and taking back differ in the flag alone, so both share the checks, the key and the
 * answer.
 */
const distribute =
  (isGiven: boolean) =>
  (call: Call): readonly string[] => {
    const { data, body, person } = call;
    const groupId = String(body.userGroupId);
    // An absent id must stay undefined: as the text "undefined" it would pass for a person, and
    // the lesson would no longer go to the group.
    const userId = body.userId === undefined ? undefined : String(body.userId);
    // For one person that person must be managed; for a whole group the group must be among those
    // managed.
    const isAllowed = userId ? isManaged(call, userId) : team.getManagedGroupIds(person).includes(groupId);
    if (!isAllowed) throw new Refusal(403, { message: 'Not in your team' });
    if (!findLesson(body.lessonId)) throw new Refusal(404, { message: 'No such lesson' });
    const distribution = { lessonId: String(body.lessonId), groupId, userId, isGiven };
    data.keep('distribution', getKey(distribution), distribution);
    // The answer lists the lessons of the whole group after the change, even when the change was
    // for one person.
    return getDistributions(call)
      .filter((item) => item.groupId === groupId && !item.userId)
      .map(({ lessonId }) => lessonId);
  };

/**
 * Collects lesson ids under each owner. Items without the asked id are left out, such as group
 * gifts when grouping by person.
 */
const groupLessons = (items: readonly Distribution[], key: 'groupId' | 'userId') => {
  const lists: Record<string, string[]> = {};
  for (const item of items) {
    const owner = item[key];
    if (owner) lists[owner] = [...(lists[owner] ?? []), item.lessonId];
  }
  return lists;
};

/** For learners what they were given, for managers what they gave. */
const listDistributed = (call: Call) => {
  const { person } = call;
  const all = getDistributions(call);
  // People hold their groups as numbers, distributions hold ids. Turning the numbers into ids lets
  // one set answer for the person and their groups.
  const mine = new Set([...person.groups.map((number) => id('group', number)), person._id]);
  const managed = team.getManagedGroupIds(person);
  const toGroups = all.filter(
    ({ userId, groupId }) => !userId && (mine.has(groupId) || managed.includes(groupId)),
  );
  const toPeople = all.filter(({ userId }) => userId && (mine.has(userId) || isManaged(call, userId)));
  // A gift to one person counts for that person alone, though it names a group too. Lesson 8,
  // given to person 1 by way of group 1, is not given to the others in group 1.
  const given = all.filter(({ userId, groupId }) => mine.has(userId ?? groupId));
  return {
    distributedContentIds: [...new Set(given.map(({ lessonId }) => lessonId))],
    distributedContentIdsByGroup: groupLessons(toGroups, 'groupId'),
    distributedContentIdsByUser: groupLessons(toPeople, 'userId'),
  };
};

const reportDistributed = (call: Call) => {
  const { params, data } = call;
  const { groupId = '', userId = '' } = params;
  if (!isManaged(call, userId)) throw new Refusal(403, { message: 'Not in your team' });
  const all = getDistributions(call);
  // Goes through the lessons rather than the distributions, so a lesson appears once in a list,
  // and an id without a lesson in this call doesn't appear.
  const describe = (items: readonly Distribution[]) =>
    getAllLessons(call)
      .filter(({ _id }) => items.some(({ lessonId }) => lessonId === _id))
      .map((lesson) => team.getLessonStat(data, userId, lesson));
  return {
    individuallyDistributedContent: describe(all.filter((item) => item.userId === userId)),
    groupDistributedContent: describe(all.filter((item) => !item.userId && item.groupId === groupId)),
  };
};

/**
 * The paths for groups and for people share a handler: whether body.userId is there decides which
 * of the two is meant, not the path.
 */
export const decisionCalls = [
  route('GET', '{seg}/manager/lesson-sessions', listSessions),
  route('PUT', '{seg}/manager/lesson-sessions', decideRegistrations),
  route('GET', '{seg}/lessons/distributed-contents', listDistributed),
  route('POST', '{seg}/manager/content-distribution/lessons', distribute(true)),
  route('POST', '{seg}/manager/content-distribution/user', distribute(true)),
  route('DELETE', '{seg}/manager/content-distribution/lesson/remove', distribute(false)),
  route('DELETE', '{seg}/manager/content-distribution/lesson/user', distribute(false)),
  route(
    'GET',
    '{seg}/manager/content-distribution/lessons-report/user-group/{groupId}/user/{userId}',
    reportDistributed,
  ),
];

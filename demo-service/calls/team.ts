/*
 * Answers the calls of managers: looking at the progress of their groups, members, lessons and
 * tracks, and making, changing, disabling or reactivating accounts. getGroupId and getMember are
 * the gates: they turn ids from the path into a group or person the caller manages, or throw, so
 * they have to run before data is read or changed on the strength of those ids. Figures are worked
 * out anew on each call from the members' records and are stored nowhere. Changes to people go
 * through the accounts functions.
 */
import {
  askedForReactivation,
  changeAccount,
  createPerson,
  disable,
  findByLogin,
  findPerson,
  getGroupIds,
  isDisabled,
} from '../accounts';
import { getBadgesOf } from '../badges';
import { getBattleStats } from '../battles';
import { groups } from '../content/groups';
import type { Person } from '../content/people';
import { badgeRules } from '../content/rewards';
import type { Fields, Progress } from '../data';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import { getAllLessons, getTracks } from '../lessons';
import { getMembers, isManagerOf, showPerson } from '../people';
import { getPoints } from '../rules/scoring';
import * as team from '../team';

/** A group that the person manages. */
const getGroupId = ({ params, person }: Call): string => {
  const { groupId = '' } = params;
  // Only the caller's own list counts, so a group that doesn't exist and one that someone else
  // manages get the same 403.
  if (!team.getManagedGroupIds(person).includes(groupId))
    throw new Refusal(403, { message: 'You do not manage this group' });
  return groupId;
};

/**
 * Tells an unknown person (404) from one outside the caller's team (403). Callers can use the
 * result without checking for undefined or asking again whether the caller manages this person.
 */
const getMember = ({ data, params, person }: Call): Person => {
  const member = findPerson(data, params.userId);
  if (!member) throw new Refusal(404, { message: 'No such person' });
  if (!isManagerOf(data, person, member)) throw new Refusal(403, { message: 'Not in your team' });
  return member;
};

/**
 * Counts pairs of member and lesson, not people: two members who began 3 and 2 lessons give
 * started 5. userGroupIds, a list with commas, can only narrow the managed groups, since ids
 * outside them are never looked at. Without it, the managed groups are all counted.
 */
const getGlobalStats = ({ data, person, query }: Call) => {
  const wanted = query.userGroupIds?.split(',');
  return team
    .getManagedGroupIds(person)
    .filter((groupId) => !wanted || wanted.includes(groupId))
    .map((_groupId) => {
      const states = team.getActiveTeam(data, [_groupId]).flatMap(({ _id }) => {
        // A lesson tried several times has several records; the set makes it count once for each
        // member.
        const begun = new Set(team.getRecords(data, _id).map(({ _lessonId }) => _lessonId));
        return [...begun].map((lessonId) => team.getStatus(data, _id, lessonId));
      });
      const completed = states.filter(({ isCompleted }) => isCompleted).length;
      const succeeded = states.filter(({ isSucceeded }) => isSucceeded).length;
      // The share of completed lessons that were also succeeded, as a whole percentage: 2 of 3
      // gives 67. Without a completed lesson the division would be 0 / 0, so the rate is set to 0.
      const validatedRate = completed ? Math.round((succeeded / completed) * 100) : 0;
      return { _groupId, groupStats: { started: states.length, completed, validatedRate } };
    });
};

const listGroupMembers = (call: Call) =>
  team.getActiveTeam(call.data, [getGroupId(call)]).map((member) => team.showMember(call.data, member));

const createMember = (call: Call): object => {
  const { data, body } = call;
  const groupId = getGroupId(call);
  const group = groups.find(({ record }) => record._id === groupId);
  const fields = (body.fields ?? {}) as Fields;
  // A group without a configured maximum has no limit, as no count reaches infinity.
  const limit = group?.record.userCreationConfig?.maxNumberUsers ?? Number.POSITIVE_INFINITY;
  // With a maximum of 10, the tenth member still gets in and the eleventh is refused. The count is
  // of getMembers and not of the active team; listReactivations finds disabled accounts in that
  // same list, so these take up places too.
  if (getMembers(data, groupId).length >= limit) throw new Refusal(409, { message: 'This group is full' });
  const email = fields.email ? String(fields.email) : undefined;
  if (findByLogin(data, email)) throw new Refusal(409, { message: 'This e-mail is taken' });
  const firstName = String(fields.firstname ?? 'New');
  // The e-mail is also the login. Groups are given by their number here, not by the record id that
  // the path uses.
  const source = {
    email,
    login: email,
    firstName,
    groups: group ? [group.number] : [],
    lastVisit: undefined,
  };
  const person = createPerson(call, source);
  // The form's fields are stored in a second step because changeAccount needs the person that
  // createPerson has just made.
  changeAccount(data, person, { fields });
  return { _id: person._id };
};

const changeMember = (call: Call): object => {
  // Called only for its refusal; the id itself isn't needed. getMember then runs as an argument,
  // so both checks are over before changeAccount starts.
  getGroupId(call);
  changeAccount(call.data, getMember(call), { fields: (call.body.fields ?? {}) as Fields });
  return {};
};

/**
 * The same lessons are counted in two ways. globalStats takes each entry of the list once, while a
 * lesson that opens from two tracks counts in both, so the track figures can add up to more than
 * the global ones.
 */
const getMemberStats = (call: Call) => {
  const { data, organisation } = call;
  const { _id } = getMember(call);
  const lessons = getAllLessons(call);
  const all = lessons.map((lesson) => team.getLessonStat(data, _id, lesson));
  return {
    globalStats: {
      nbDistinctLessonCompleted: all.filter(({ completed }) => completed).length,
      nbDistinctLessonSucceeded: all.filter(({ succeeded }) => succeeded).length,
    },
    stats: getTracks(organisation._memberId).map((track) => {
      const lessonStats = lessons
        .filter(({ _accessingTrackIds }) => _accessingTrackIds.includes(track._id))
        .map((lesson) => team.getLessonStat(data, _id, lesson));
      return {
        _trackId: track._id,
        trackTitle: track.title,
        nbCompletedLessons: lessonStats.filter(({ completed }) => completed).length,
        nbValidatedLessons: lessonStats.filter(({ succeeded }) => succeeded).length,
        lessonStats,
      };
    }),
  };
};

/**
 * Lists the whole active team, including members who have not begun the lesson. The status fields
 * are spread last and win over a field of the same name from showPerson.
 */
const getLessonDetails = (call: Call) => {
  const { data, params } = call;
  const members = team.getActiveTeam(data, [getGroupId(call)]);
  const lesson = getAllLessons(call).find(({ _id }) => _id === params.lessonId);
  if (!lesson) throw new Refusal(404, { message: 'No such lesson' });
  return {
    lesson,
    userStatusData: members.map((member) => ({
      ...showPerson(data, member),
      ...team.getStatus(data, member._id, lesson._id),
    })),
  };
};

/** A track is completed, and succeeded, with all of its lessons. */
const getTrackStatus = (call: Call, member: Person, lessons: readonly { readonly _id: string }[]) => {
  // For three lessons of which two are completed, isStarted is true, isCompleted false and
  // nbLessonCompleted 2. The length checks matter because every() is true for an empty list: a
  // track without lessons would otherwise count as completed and succeeded by everyone.
  const states = lessons.map(({ _id }) => team.getStatus(call.data, member._id, _id));
  return {
    isStarted: states.some(({ isStarted }) => isStarted),
    isCompleted: states.length > 0 && states.every(({ isCompleted }) => isCompleted),
    isSucceeded: states.length > 0 && states.every(({ isSucceeded }) => isSucceeded),
    totalTimeSpent: states.reduce((sum, { timeSpent }) => sum + timeSpent, 0),
    nbLessonCompleted: states.filter(({ isCompleted }) => isCompleted).length,
  };
};

/**
 * Lessons know their tracks, not the other way round, so the lessons of a track are found by
 * filtering the full list. One lesson can turn up under several tracks.
 */
const getTrackLessons = (call: Call, trackId: string) =>
  getAllLessons(call).filter(({ _accessingTrackIds }) => _accessingTrackIds.includes(trackId));

/**
 * Works out a status for each member in each track and then counts members, so nbCompleted is the
 * number of people who have completed all the lessons of the track.
 */
const listTracks = (call: Call) => {
  const members = team.getActiveTeam(call.data, [getGroupId(call)]);
  const tracks = getTracks(call.organisation._memberId).map(({ _id, title, icons }) => {
    const lessons = getTrackLessons(call, _id);
    const states = members.map((member) => getTrackStatus(call, member, lessons));
    return {
      _id,
      title,
      icons,
      nbLessons: lessons.length,
      nbStarted: states.filter(({ isStarted }) => isStarted).length,
      nbCompleted: states.filter(({ isCompleted }) => isCompleted).length,
      nbSucceeded: states.filter(({ isSucceeded }) => isSucceeded).length,
    };
  });
  // Tracks that nobody in the group has begun are left out, so an empty list can mean no activity
  // as well as no tracks.
  return tracks.filter(({ nbStarted }) => nbStarted > 0);
};

const getTrackDetails = (call: Call) => {
  const { data, params, organisation } = call;
  const members = team.getActiveTeam(data, [getGroupId(call)]);
  const track = getTracks(organisation._memberId).find(({ _id }) => _id === params.trackId);
  if (!track) throw new Refusal(404, { message: 'No such track' });
  const lessons = getTrackLessons(call, track._id);
  const { _id, title, icons, validationParams, subTracks } = track;
  // The track is put together from picked fields plus totals over its lessons. A lesson without a
  // duration or points adds 0, where undefined would turn the sum into NaN.
  return {
    track: {
      _id,
      title,
      icons,
      validationParams,
      subTracks,
      nbLessons: lessons.length,
      totalDuration: lessons.reduce((sum, { duration = 0 }) => sum + duration, 0),
      nbUsers: members.length,
      totalPoints: lessons.reduce((sum, { points = 0 }) => sum + points, 0),
    },
    lessons,
    userStats: members.map((member) => ({
      ...showPerson(data, member),
      ...getTrackStatus(call, member, lessons),
    })),
  };
};

/** The score that managers read is what the learner won: with the points for finishing, as in rankings. */
const getAttempts = (call: Call): readonly Progress[] => {
  // getMember has to come first: the records are then read by the id it has checked. Each record
  // is copied before its score is replaced, so the stored progress keeps its own score.
  const { _id } = getMember(call);
  return team
    .getRecords(call.data, _id)
    .filter(({ _lessonId }) => _lessonId === call.params.lessonId)
    .map((record) => ({ ...record, score: getPoints(record) }));
};

/**
 * Only tries with achieved at exactly 100 are completed, and success is looked for among those. Of
 * 5 tries with 3 completed and 2 succeeded, nbUnSucceededTries is 1; the 2 unfinished ones show
 * only in nbTries. Time and scores, however, are added up over all 5.
 */
const getAttemptStats = (call: Call) => {
  const tries = getAttempts(call);
  const completed = tries.filter(({ achieved }) => achieved === 100);
  const succeeded = completed.filter(({ stats }) => stats?.success);
  const scores = tries.map(({ score = 0 }) => score);
  // Math.max without numbers gives -Infinity, so the leading 0 in bestScore is the answer for a
  // lesson that was never tried.
  return {
    lessonStats: {
      nbTries: tries.length,
      nbCompletedTries: completed.length,
      nbSucceededTries: succeeded.length,
      nbUnSucceededTries: completed.length - succeeded.length,
      totalTimeSpent: tries.reduce((sum, { timeSpent = 0 }) => sum + timeSpent, 0),
      totalScore: scores.reduce((sum, score) => sum + score, 0),
      bestScore: Math.max(0, ...scores),
    },
    battleStats: getBattleStats(call.data, String(call.params.userId), call.params.lessonId),
    certificates: [],
  };
};

const listCertificates = (call: Call) =>
  getBadgesOf(call.data, getMember(call))
    .filter(({ type }) => type === 'certification')
    .map(({ _id, _badgeId, creationDate, expires }) => {
      // The badge stores only the id of its rule; name and images are looked up here. If no rule
      // has that id, the certificate is still listed, with both undefined.
      const rule = badgeRules.find((candidate) => candidate._id === _badgeId);
      return { _id, name: rule?.name, images: rule?.images, creationDate, expire: expires };
    });

/**
 * Starts from getMembers because the people wanted here are disabled. Both conditions are needed:
 * a disabled account that hasn't asked stays off the list.
 */
const listReactivations = (call: Call) =>
  getMembers(call.data, getGroupId(call))
    .filter((member) => isDisabled(call.data, member) && askedForReactivation(call.data, member))
    .map((member) => showPerson(call.data, member));

/**
 * Makes the handlers for both decisions. Each clears the request, which takes the person off the
 * list above; what differs is the account. { isDisabled: false } opens it again, while {} leaves
 * it disabled, and the person may ask once more.
 */
const decideReactivation =
  (changes: { readonly isDisabled?: boolean }) =>
  (call: Call): object => {
    getGroupId(call);
    changeAccount(call.data, getMember(call), { ...changes, askedForReactivation: false });
    return {};
  };

export const teamCalls = [
  route('GET', '{seg}/manager/users/global-stats', getGlobalStats),
  route('GET', '{seg}/manager/users/list', ({ data, person }) =>
    team.getActiveTeam(data, team.getManagedGroupIds(person)).map((member) => team.showMember(data, member)),
  ),
  route('GET', '{seg}/manager/users/{userId}/certificates', listCertificates),
  route('GET', '{seg}/manager/user/{userId}', (call) => team.showMember(call.data, getMember(call))),
  route('GET', '{seg}/manager/user-group/{groupId}/users', listGroupMembers),
  route('POST', '{seg}/manager/user-group/{groupId}/user', createMember),
  route('PUT', '{seg}/manager/user-group/{groupId}/user/{userId}', changeMember),
  route('PUT', '{seg}/manager/user/deactivate/{userId}', (call) => {
    disable(call.data, getMember(call));
    return {};
  }),
  route('GET', '{seg}/manager/{groupId}/users/{userId}/stats', getMemberStats),
  route('GET', '{seg}/manager/user-group/{groupId}/lessons', (call) => {
    // The group is checked and its team read once, then each lesson is counted over the same
    // members. Lessons that nobody has begun are dropped, as in listTracks.
    const members = team.getActiveTeam(call.data, [getGroupId(call)]);
    return getAllLessons(call)
      .map(({ _id, title, images }) => ({
        _id,
        title,
        images,
        ...team.countInTeam(call.data, members, _id),
      }))
      .filter(({ nbStarted }) => nbStarted > 0);
  }),
  route('GET', '{seg}/manager/user-group/{groupId}/tracks', listTracks),
  route('GET', '{seg}/manager/user-group/{groupId}/lesson/{lessonId}', getLessonDetails),
  route('GET', '{seg}/manager/user-group/{groupId}/track/{trackId}', getTrackDetails),
  route('GET', '{seg}/manager/active-lessons/lesson/{lessonId}/user/{userId}', getAttempts),
  route('GET', '{seg}/manager/stats/lesson/{lessonId}/user/{userId}', getAttemptStats),
  route('GET', '{seg}/manager/user-groups/user/{userId}', (call) => {
    // Filtering the full list of groups gives the titles along with the ids, in the order of that
    // list and not in that of the member's own ids.
    const own = getGroupIds(call.data, getMember(call));
    return groups
      .filter(({ record }) => own.includes(record._id))
      .map(({ record }) => ({ _id: record._id, title: record.title }));
  }),
  route('GET', 'user/manager/user-group/{groupId}/reactivation-requests', listReactivations),
  route(
    'PUT',
    'user/manager/user-group/{groupId}/users/{userId}/activate-user',
    decideReactivation({ isDisabled: false }),
  ),
  route(
    'PUT',
    'user/manager/user-group/{groupId}/users/{userId}/dismiss-reactivation-request',
    decideReactivation({}),
  ),
];

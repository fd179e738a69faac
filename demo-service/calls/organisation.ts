/*
 * Answers the calls about the organisation a person works in: its settings, user groups, authors,
 * rewards and the small figures on the home page. Groups are listed through getGroups, which keeps
 * to the organisation of the call and adds the members, while each caller supplies only its own
 * condition. The settings are put together anew for each request from the organisation, the
 * person's sign-in case and the answers they have given. The rest counts or filters fixed content
 * and kept tips. Joining the trial group is the one call here that asks for a change.
 */
import type { MemberConfig } from '../../src/core/model/records/organisation';
import { getGivenFields, getGroupIds, joinGroup } from '../accounts';
import type { Authored } from '../content/authored';
import { type Group, groups, TRIAL_GROUP } from '../content/groups';
import { id } from '../content/ids';
import { type Organisation, organisations } from '../content/organisations';
import type { Person } from '../content/people';
import { avatars, badgeRules, skills } from '../content/rewards';
import { OWN_SETTINGS } from '../content/signInCases';
import type { Data } from '../data';
import { Refusal } from '../http/refusal';
import { type Call, publicRoute, route } from '../http/router';
import { changedSince, getAllLessons } from '../lessons';
import { getColleagues, getMembers, showPerson } from '../people';
import { rankByPoints } from '../rules/rankings';

/**
 * Lays three layers over each other, the later ones winning: the organisation, the settings of the
 * person's sign-in case, and the compulsory fields with the answers filled in. Without a list of
 * fields in the case settings, the last layer is undefined and adds nothing.
 */
const configure = (data: Data, person: Person, organisation: Organisation): Authored<MemberConfig> => {
  const own = person.case && OWN_SETTINGS[person.case];
  const given = getGivenFields(data, person);
  // Object.hasOwn tells an answer that was given, even an empty one, from one that was never
  // given. Only the former sets userInput; the other fields pass through unchanged.
  const asked = own?.compulsoryFieldsInfos?.map((field) =>
    Object.hasOwn(given, String(field.name)) ? { ...field, userInput: given[String(field.name)] } : field,
  );
  return { ...organisation, ...own, ...(asked && { compulsoryFieldsInfos: asked }) };
};

/**
 * Somebody with two organisations gets two entries in allConfigs and, until one is chosen, no
 * currentConfig.
 */
const getConfigs = ({ data, person, organisation, isOrganisationChosen }: Call) => {
  const allConfigs = organisations
    .filter(({ _memberId }) => person.organisations.includes(_memberId))
    .map((item) => configure(data, person, item));
  // Whoever belongs to several chooses first.
  const currentConfig = isOrganisationChosen ? configure(data, person, organisation) : undefined;
  return { allConfigs, currentConfig };
};

/**
 * The count and the identifiers come from the same list, read at each request, so they agree with
 * each other: three members give nbActiveUser 3 and three userIds.
 */
const describeGroup = (data: Data, { record }: Group) => {
  const userIds = getMembers(data, record._id).map(({ _id }) => _id);
  return { ...record, nbActiveUser: userIds.length, cached: { userIds } };
};

/**
 * The owner is checked before the caller's condition, so a group of another organisation stays out
 * even when its exact identifier is asked for.
 */
const getGroups = ({ data, organisation }: Call, isWanted: (group: Group) => boolean) =>
  groups
    .filter((group) => group.owner === organisation._memberId && isWanted(group))
    .map((group) => describeGroup(data, group));

/**
 * The identifiers are read once, before the filter runs over the groups. A group the person is in
 * but another organisation owns is still left out by getGroups.
 */
const getOwnGroups = (call: Call) => {
  const own = getGroupIds(call.data, call.person);
  return getGroups(call, ({ record }) => own.includes(record._id));
};

/**
 * managedGroups holds group numbers, not the record identifiers that getOwnGroups compares.
 * Without that list a person manages nothing and the answer is empty.
 */
const getManagedGroups = (call: Call) =>
  getGroups(call, ({ number }) => call.person.managedGroups?.includes(number) ?? false);

/**
 * The trial group has to belong to the organisation of the call. The check comes first, so a
 * refusal leaves the person's groups as they were.
 */
const joinTrial = (call: Call): object => {
  if (!getGroups(call, ({ record }) => record._id === TRIAL_GROUP).length) throw new Refusal(404);
  joinGroup(call.data, call.person, TRIAL_GROUP);
  return {};
};

/**
 * The lessons are fetched once and then counted for each author. The dates are sorted as text,
 * which follows time as long as they share the ISO form; an author without lessons has no
 * lastCreatorDate, as at(-1) of an empty list is undefined.
 */
const getAuthors = (call: Call) => {
  const { data, person } = call;
  const lessons = getAllLessons(call);
  return getColleagues(data, person)
    .filter(({ isAuthor }) => isAuthor)
    .map((author) => ({
      ...showPerson(data, author),
      nbLessons: lessons.filter(({ _creatorId }) => _creatorId === author._id).length,
      nbTips: data.getKept('tip').filter(({ _creatorId }) => _creatorId === author._id).length,
      lastCreatorDate: lessons
        .filter(({ _creatorId }) => _creatorId === author._id)
        .map(({ lastUpdate }) => String(lastUpdate))
        .sort()
        .at(-1),
    }));
};

/**
 * Asks for nothing but the query, so that the public routes can share it with the one for members.
 */
const listAvatars = ({
  query,
}: {
  readonly query: Readonly<Record<string, string>>;
}): {
  readonly results: readonly Authored<object>[];
} => ({ results: changedSince(avatars, query.since) });

/**
 * The ranking widget shows this one group to everybody, whichever groups they are in.
 */
const WAREHOUSE_TEAM = id('group', 1);
/**
 * A fixed figure, unlike the tips and lessons beside it, which are counted.
 */
const CONNECTED = 8;
const BEST = 5;

export const organisationCalls = [
  route('GET', '{segs}/me/config', getConfigs),
  route('HEAD', '{segs}/me/config', () => ({})),

  route('GET', '{seg}/user-groups/300/1', (call) => ({ results: getOwnGroups(call) })),
  route('GET', '{seg}/user-groups/auto-register', (call) => getGroups(call, ({ isOpen }) => isOpen === true)),
  route('GET', '{seg}/user-groups/demo', (call) => getGroups(call, ({ record }) => record.demo === true)),
  route('PUT', '{seg}/user-groups/demo', joinTrial),
  route('GET', '{seg}/user-groups/{id}', (call) => {
    // An unknown identifier leaves the list empty and group undefined, which becomes the 404
    // below.
    const [group] = getGroups(call, ({ record }) => record._id === call.params.id);
    if (!group) throw new Refusal(404, { message: 'No such group' });
    return group;
  }),
  route('GET', '{seg}/managed-user-groups/{size}/{page}', getManagedGroups),

  route('GET', '{seg}/authors/200/1', (call) => ({ results: getAuthors(call) })),
  route('GET', '{seg}/badges-rules/200/1', () => badgeRules),
  route('GET', '{seg}/skills', ({ query }) =>
    skills.filter(
      ({ updatedAt }) => !query.since || query.since === 'null' || String(updatedAt) > query.since,
    ),
  ),
  route('GET', '{seg}/avatars/members/{ownerMemberId}', listAvatars),
  publicRoute('GET', 'public/avatars/pro/200/1', listAvatars),
  publicRoute('GET', 'public/avatars/200/1', listAvatars),

  route('GET', '{seg}/widgets/global-stats-small', (call) => ({
    nbrOfConnectedUsers: CONNECTED,
    nbrOfTips: call.data.getKept('tip').length,
    nbrOfLessons: getAllLessons(call).length,
  })),
  route('GET', '{seg}/widgets/ranking-small', ({ data }) =>
    rankByPoints(data, getMembers(data, WAREHOUSE_TEAM))
      .slice(0, BEST)
      .map(({ userName, score }) => ({ name: userName, score })),
  ),
  route('GET', '{seg}/widgets/author-small', getAuthors),
  route('GET', 'user/user-groups/{groupId}/score', ({ data, params }) => {
    // Only the identifier and the title are needed, so the group is used as it is, without
    // describeGroup.
    const group = groups.find(({ record }) => record._id === params.groupId);
    if (!group) throw new Refusal(404, { message: 'No such group' });
    return {
      groupId: group.record._id,
      groupName: group.record.title,
      scoreMap: rankByPoints(data, getMembers(data, group.record._id)),
    };
  }),
];

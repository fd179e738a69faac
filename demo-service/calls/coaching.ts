/*
 * Serves coaching groups and the milestones that coaches set for their learners. The groups are
 * fixed content, while milestones and tips are read from the kept data of the call. Both ways of
 * writing a milestone first ask whether the signed-in person coaches that learner in that group,
 * and refuse with 403 otherwise. Reading goes by the ids on the milestone itself: the asking
 * person has to be its learner or its coach. Milestones leave here through one helper, which puts
 * the learner's published tip beside them.
 */
import { coachingGroups } from '../content/coaching';
import { groups } from '../content/groups';
import { newId } from '../content/ids';
import type { Fields, Stored } from '../data';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import { showPersonById } from '../people';
import { getSkillLevels } from '../skills';

/**
 * Gives the app two views of the same groups, those in which the person learns and those in which
 * they coach, and one table of the people in them, so that the lists need to carry ids only.
 */
const describeGroups = ({ data, person }: Call) => {
  const getTitle = (groupId: string) => groups.find(({ record }) => record._id === groupId)?.record.title;
  // Picks the groups where the person stands on one side and lists the people of the other. With
  // 'learners' and 'coaches' a learner gets their groups, each with its coaches as userList.
  const describe = (side: 'coaches' | 'learners', other: 'coaches' | 'learners') =>
    Object.fromEntries(
      coachingGroups
        .filter((group) => group[side].includes(person._id))
        .map((group) => [
          group.groupId,
          { _id: group.groupId, title: getTitle(group.groupId), userList: group[other] },
        ]),
    );
  // A set, because the same person can be in several groups. Whoever asks is in it too, as a
  // member of the groups found.
  const people = new Set(
    coachingGroups
      .filter(({ coaches, learners }) => [...coaches, ...learners].includes(person._id))
      .flatMap(({ coaches, learners }) => [...coaches, ...learners]),
  );
  const getSkills = (personId: string) =>
    Object.fromEntries(getSkillLevels(data, personId).map((skill) => [skill.id, skill]));
  return {
    userData: Object.fromEntries(
      [...people].map((personId) => [
        personId,
        { ...showPersonById(data, personId), userSkills: getSkills(personId) },
      ]),
    ),
    coachesGroups: describe('learners', 'coaches'),
    learnersGroups: describe('coaches', 'learners'),
  };
};

/**
 * One and the same group has to match on all three points: coaching in one group gives no right
 * over a learner of another.
 */
const isCoachOf = ({ person }: Call, groupId: unknown, learnerId: unknown): boolean =>
  coachingGroups.some(
    (group) =>
      group.groupId === groupId &&
      group.coaches.includes(person._id) &&
      group.learners.includes(String(learnerId)),
  );

/** The tip with which the learner answered, once it is published. */
const withAnswer = ({ data }: Call, milestone: Stored): Stored => {
  // The first tip that matches is taken. A draft is passed over, so the coach doesn't see an
  // answer before it is published.
  const tips = data
    .getKept('tip')
    .find(
      ({ context, status }) => (context as Fields | undefined)?._id === milestone._id && status !== 'draft',
    );
  return tips ? { ...milestone, tips } : milestone;
};

/** What the asking person has planned or was given in a group, with everybody there or with one of them. */
const list = (call: Call, groupId: unknown, otherId?: string): readonly Stored[] =>
  call.data
    .getKept('milestone')
    .filter(
      ({ _userGroupId, _learnerId, _coachId }) =>
        _userGroupId === groupId &&
        (!otherId || [_learnerId, _coachId].includes(otherId)) &&
        [_learnerId, _coachId].includes(call.person._id),
    )
    .map((milestone) => withAnswer(call, milestone));

const PENDING = { status: 'pending', title: '', skills: [] };

/** The app sends the objective in one language and reads it as a text. */
const save = (call: Call, milestoneId: unknown): Stored => {
  const { data, body, person } = call;
  // Without an id this is a new milestone, and the key made here becomes its _id.
  const key = String(milestoneId ?? newId());
  const known = data.find('milestone', key);
  // A change may leave out group and learner: they then come from the stored milestone, before the
  // right to coach is checked. The objectives are taken out of the rest, so that they aren't
  // stored in the form in which they were sent.
  const { _userGroupId = known?._userGroupId, _learnerId = known?._learnerId, objectives, ...sent } = body;
  if (!isCoachOf(call, _userGroupId, _learnerId))
    throw new Refusal(403, { message: 'You do not coach this person' });
  const { value } = (objectives ?? {}) as { readonly value?: string };
  // The ids stand after the sent fields and so win over them: the coach is the person signed in,
  // whatever the body says.
  const milestone = {
    // What was evaluated stays as it was judged.
    feedback: known?.feedback ?? PENDING,
    ...sent,
    ...(value !== undefined && { objective: value }),
    _id: key,
    _userGroupId,
    _learnerId,
    _coachId: person._id,
  };
  return withAnswer(call, data.receive('milestone', key, milestone));
};

const evaluate = (call: Call): Stored => {
  const { data, params, body } = call;
  const known = data.find('milestone', params.id ?? '');
  if (!known) throw new Refusal(404, { message: 'No such milestone' });
  if (!isCoachOf(call, known._userGroupId, known._learnerId))
    throw new Refusal(403, { message: 'You do not coach this person' });
  // A milestone is judged once. While its status is 'pending', the sent feedback is laid over the
  // pending one, so fields left out keep their defaults, and the time is noted. If the stored
  // status is 'confirmed', say, a second call writes the earlier feedback and time again and
  // answers with them.
  const { feedback: earlier } = known as { readonly feedback?: Fields };
  const isJudged = earlier?.status !== PENDING.status;
  const feedback = isJudged ? earlier : { ...PENDING, ...(body.feedback as Fields) };
  const evaluatedAt = isJudged ? known.evaluatedAt : data.now();
  return withAnswer(call, data.keep('milestone', known._id, { feedback, evaluatedAt }));
};

export const coachingCalls = [
  route('GET', '{seg}/coaching/coaching-groups', describeGroups),
  route('GET', '{seg}/milestones/{groupId}', (call) => list(call, call.params.groupId)),
  route('GET', '{seg}/milestones', (call) => list(call, call.query.userGroupId, call.query.targetUserId)),
  route('POST', '{seg}/milestones', (call) => save(call, call.body._id)),
  route('PUT', '{seg}/milestones/{id}', (call) => save(call, call.params.id)),
  route('PUT', '{seg}/milestones/{id}/evaluate', evaluate),
];

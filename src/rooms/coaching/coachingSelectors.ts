import type { Map } from 'immutable';
import { createSelector } from 'reselect';
import type { Milestone } from '@/core/model/records/coaching';
import type { Id } from '@/core/model/records/common';
import type { Tip } from '@/core/model/records/tips';
import { getEditTipList } from '@/core/model/tip/editTips';
import { getUserId } from '@/core/model/user/users';
import type { AppState } from '@/core/store/state/AppState';

/** The user and another one, in one of their coaching groups. */
export interface Pair {
  readonly groupId: Id;
  readonly personId: Id;
  /** Among whom the user found that person. Two people can coach each other. */
  readonly side?: CoachingSide;
}

export type CoachingSide = 'coaches' | 'learners';

/** What an address says of a pair. */
export interface CoachingParams {
  readonly userGroupId?: Id;
  readonly targetUserId?: Id;
  readonly side?: CoachingSide;
  readonly activeTab?: string;
}

export const COACHING_TABS = { DISCUSSION: 'discussion', MILESTONES: 'milestones' } as const;

/** What all talks and unread counts of a coaching group have in common. */
export const getCoachingContext = (groupId: Id) => ({ _id: groupId, type: 'coaching-session' as const });

export const getCoachingGroup = ({ coaching }: AppState, groupId: Id | undefined) =>
  groupId ? (coaching.coachesGroups.get(groupId) ?? coaching.learnersGroups.get(groupId)) : undefined;

export const getCoachingPerson = ({ coaching }: AppState, personId: Id | undefined) =>
  personId ? coaching.userData.get(personId) : undefined;

/** Whoever is coached in a group may coach others there as well, even their own coach. */
export const isUserCoachOf = ({ coaching }: AppState, { groupId, personId, side }: Pair): boolean => {
  const learners = coaching.learnersGroups.get(groupId);
  if (!learners) return false;
  if (side) return side === 'learners';
  const isCoach = coaching.coachesGroups.get(groupId)?.userList?.includes(personId);
  return !isCoach || (learners.userList?.includes(personId) ?? false);
};

/** Where the list of people holds that person, if the address doesn't say it. */
export const getPairSide = (state: AppState, pair: Pair): CoachingSide =>
  isUserCoachOf(state, pair) ? 'learners' : 'coaches';

export const isCoachOfUser = (state: AppState, pair: Pair): boolean =>
  state.coaching.coachesGroups.has(pair.groupId) && !isUserCoachOf(state, pair);

/** The pair of an address. */
export const toPair = ({ userGroupId, targetUserId, side }: CoachingParams): Pair | undefined =>
  userGroupId && targetUserId ? { groupId: userGroupId, personId: targetUserId, side } : undefined;

/** Whom a large window shows until somebody is chosen. */
export const getFirstPair = (coaching: AppState['coaching']): Pair | undefined => {
  const side = coaching.coachesGroups.isEmpty() ? 'learners' : 'coaches';
  const group = coaching[`${side}Groups`].first();
  const personId = group?.userList?.find((id) => coaching.userData.has(id));
  return group && personId ? { groupId: group._id, personId, side } : undefined;
};

/** A link may name a group that the user has left since, or somebody they never had to do with. */
export const isKnownPair = (state: AppState, pair: Pair | undefined): boolean =>
  Boolean(pair && getCoachingGroup(state, pair.groupId) && getCoachingPerson(state, pair.personId));

export const getPairKey = ({ groupId, personId, side }: Pair): string => [groupId, personId, side].join(' ');

export const isPending = ({ feedback }: Milestone): boolean => feedback?.status === 'pending';

const getDateKey = ({ date, startDate, endDate }: Milestone): string => date || startDate || endDate || '';

const findMilestones = createSelector(
  [
    ({ milestones }: AppState) => milestones.milestones,
    (_state: AppState, groupId: Id) => groupId,
    (_state: AppState, _groupId: Id, coachId: Id | undefined) => coachId,
    (_state: AppState, _groupId: Id, _coachId: Id | undefined, learnerId: Id | undefined) => learnerId,
  ],
  (milestones: Map<Id, Milestone>, groupId, coachId, learnerId): readonly Milestone[] =>
    [...milestones.values()]
      .filter(
        ({ _userGroupId, _coachId, _learnerId }) =>
          _userGroupId === groupId && _coachId === coachId && _learnerId === learnerId,
      )
      .sort((one, other) => {
        const [first, second] = [getDateKey(one), getDateKey(other)];
        if (first === second) return 0;
        return first < second ? -1 : 1;
      }),
);

/** What the coach of the two planned for the learner, the oldest first. */
export const getMilestonesOfPair = (state: AppState, pair: Pair): readonly Milestone[] => {
  const userId = getUserId(state);
  const [coachId, learnerId] = isUserCoachOf(state, pair) ? [userId, pair.personId] : [pair.personId, userId];
  return findMilestones(state, pair.groupId, coachId, learnerId);
};

export const countPendingMilestones = (state: AppState, pair: Pair): number =>
  getMilestonesOfPair(state, pair).filter(isPending).length;

const isAnswerTo =
  (milestoneId: Id) =>
  ({ context }: Tip): boolean =>
    context?.type === 'milestone' && context._id === milestoneId;

/** The learner's answer. The version on its author's own device is the latest, once something was written. */
export const getTipOfMilestone = (state: AppState, milestone: Milestone): Tip | undefined => {
  const isAnswer = isAnswerTo(milestone._id);
  return (
    getEditTipList(state).find((tip) => isAnswer(tip) && Boolean(tip._id ?? tip.localUpdatedAt)) ??
    state.tips.tips.find(isAnswer) ??
    milestone.tips
  );
};

/** A film that was never sent has no status yet. */
export const isDraft = ({ _id, status }: Tip): boolean => status === 'draft' || !(status || _id);

export const isTipOfMilestoneOnItsWay = ({ memberTips }: AppState, milestoneId: Id): boolean =>
  memberTips.tempTips.some((tip) => isAnswerTo(milestoneId)(tip) && Boolean(tip.isLoading));

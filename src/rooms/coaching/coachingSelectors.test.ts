/*
 * Checks which milestones belong to a pair, in what order, and whom the page picks first. The
 * first test has a different person on each side of the group, so the direction follows from the
 * lists alone. The second has the same person on both, where only the side can tell the directions
 * apart.
 */
import { Map } from 'immutable';
import type { Milestone } from '@/core/model/records/coaching';
import { byId, makeState } from '@/core/model/testing/makers';
import { getFirstPair, getMilestonesOfPair } from './coachingSelectors';

const milestone = (_id: string, _coachId: string, _learnerId: string, startDate: string): Milestone => ({
  _id,
  _userGroupId: 'group',
  _coachId,
  _learnerId,
  startDate,
});

it('shows what a coach planned for a learner, whichever of the two looks', () => {
  const group = { _id: 'group', userList: ['coach'] };
  const state = makeState({
    userProfile: { _id: 'me' },
    coaching: {
      coachesGroups: Map({ group }),
      learnersGroups: Map({ group: { ...group, userList: ['learner'] } }),
    },
    milestones: {
      milestones: byId(
        milestone('late', 'coach', 'me', '2026-03-02'),
        milestone('mine', 'me', 'learner', '2026-03-01'),
        milestone('early', 'coach', 'me', '2026-03-01'),
        milestone('strange', 'coach', 'learner', '2026-03-01'),
      ),
    },
  });
  // No side is given, so isUserCoachOf has to find out from the two lists who coaches whom.
  const idsWith = (personId: string) =>
    getMilestonesOfPair(state, { groupId: 'group', personId }).map(({ _id }) => _id);
  // 'late' was put in before 'early', so this order proves the sorting by date. 'strange' is
  // between two other people and must not appear.
  expect(idsWith('coach')).toEqual(['early', 'late']);
  expect(idsWith('learner')).toEqual(['mine']);
});

it('tells both directions of two people who coach each other by where the person was found', () => {
  const group = { _id: 'group', userList: ['other'] };
  const state = makeState({
    userProfile: { _id: 'me' },
    coaching: {
      coachesGroups: Map({ group }),
      learnersGroups: Map({ group }),
      userData: byId({ _id: 'other' }),
    },
    milestones: {
      milestones: byId(
        milestone('mine', 'me', 'other', '2026-03-01'),
        milestone('theirs', 'other', 'me', '2026-03-01'),
      ),
    },
  });
  const idsAmong = (side?: 'coaches' | 'learners') =>
    getMilestonesOfPair(state, { groupId: 'group', personId: 'other', side }).map(({ _id }) => _id);
  // Without a side, somebody who is on both lists counts as the user's learner, hence 'mine' at
  // the end.
  expect([idsAmong('coaches'), idsAmong('learners'), idsAmong()]).toEqual([['theirs'], ['mine'], ['mine']]);
  // Whom the page shows at first stands among the coaches.
  expect(getFirstPair(state.coaching)).toEqual({ groupId: 'group', personId: 'other', side: 'coaches' });
});

import { Map } from 'immutable';
import type { Milestone } from '@/core/model/records/coaching';
import { byId, makeState } from '@/core/model/testing/makers';
import { getMilestonesOfPair } from './coachingSelectors';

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
  const idsWith = (personId: string) =>
    getMilestonesOfPair(state, { groupId: 'group', personId }).map(({ _id }) => _id);
  expect(idsWith('coach')).toEqual(['early', 'late']);
  expect(idsWith('learner')).toEqual(['mine']);
});

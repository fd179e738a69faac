/*
 * Checks the way from a store state to the gate, above all when onboarding is asked for. Each case
 * has one group and one fetched configuration, so access is given and the result depends on the
 * unanswered field or the group choice.
 */
import { OrderedMap } from 'immutable';
import type { MemberConfig, UserGroup } from '@/core/model/records/organisation';
import { byId, makeState } from '@/core/model/testing/makers';
import { getCurrentGate } from './gateSelector';

const OWNER = 'owner';
const TEAM = { _id: 'team' } as UserGroup;
/**
 * A demo group lets the user in but does not count as having a team, so the group choice can still
 * be required.
 */
const TRIAL = { _id: 'trial', demo: true } as UserGroup;

interface Case {
  readonly config?: Partial<MemberConfig>;
  readonly group?: UserGroup;
  readonly onboardingSelectedGroupId?: string;
}

/**
 * The owner id must be the same in the three slices, since the user's choice is looked up for the
 * current owner.
 */
const gateOf = ({ config, group = TEAM, onboardingSelectedGroupId }: Case) =>
  getCurrentGate(
    makeState({
      appContext: { hasFetchConfigs: true, selectedDesign: 'config' },
      appContextNatif: { _ownerMemberId: OWNER },
      memberDesign: { allDesigns: OrderedMap({ config: { _id: 'config', _memberId: OWNER, ...config } }) },
      userGroups: { userGroups: byId(group) },
      userProfile: { dataForMember: [{ _ownerId: OWNER, onboardingSelectedGroupId }] },
    }),
  );

it.each<[string, Case, string]>([
  [
    'a field that was never answered',
    { config: { compulsoryFieldsInfos: [{ name: 'site' }] } },
    'onboarding',
  ],
  [
    'a field that was answered with nothing',
    { config: { compulsoryFieldsInfos: [{ name: 'site', userInput: null }] } },
    'app',
  ],
  ['a group to choose', { config: { userGroupSelectionRequired: true }, group: TRIAL }, 'onboarding'],
  [
    'a group that was chosen',
    { config: { userGroupSelectionRequired: true }, group: TRIAL, onboardingSelectedGroupId: 'team' },
    'app',
  ],
  ['a member of a team who need not choose', { config: { userGroupSelectionRequired: true } }, 'app'],
])('%s', (_case, situation, gate) => {
  expect(gateOf(situation)).toBe(gate);
});

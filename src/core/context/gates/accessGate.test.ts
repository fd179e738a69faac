/*
 * Checks which gate is chosen when one or two inputs differ from a user who has everything. The
 * case with both an empty field and a pending status fixes the order: onboarding comes before
 * pending.
 */
import { type GateInputs, getGate } from './accessGate';

/**
 * This base must itself lead to 'app', or the cases would no longer show the effect of their own
 * inputs.
 */
const READY: GateInputs = {
  hasGroup: true,
  areGroupsKnown: true,
  hasFetchedConfigs: true,
  areConfigsLoading: false,
  hasConfig: true,
  isOnboardingNeeded: false,
  isPending: false,
};

it.each<[string, Partial<GateInputs>, string]>([
  ['everything there', {}, 'app'],
  [
    'a restored group while the configuration is fetched',
    { hasFetchedConfigs: false, areConfigsLoading: true },
    'app',
  ],
  ['no group yet', { hasGroup: false, areGroupsKnown: false }, 'spinner'],
  ['no group in the end', { hasGroup: false }, 'no-access'],
  ['no group, but a packaged lesson', { hasGroup: false, integrationType: 'sco-lesson' }, 'app'],
  ['a user of no organisation', { hasConfig: false }, 'no-access'],
  ['an empty field and not accepted yet', { isOnboardingNeeded: true, isPending: true }, 'onboarding'],
  ['not accepted yet', { isPending: true }, 'pending'],
])('%s', (_case, inputs, gate) => {
  expect(getGate({ ...READY, ...inputs })).toBe(gate);
});

/** What a signed-in user sees: the app, or what stands before it. */
export type Gate = 'spinner' | 'onboarding' | 'pending' | 'no-access' | 'app';

export interface GateInputs {
  readonly hasGroup: boolean;
  /** A list that never came is no empty list. */
  readonly areGroupsKnown: boolean;
  readonly integrationType?: string;
  readonly hasFetchedConfigs: boolean;
  readonly areConfigsLoading: boolean;
  readonly hasConfig: boolean;
  /** A compulsory field of the profile is empty, or a group must still be chosen. */
  readonly isOnboardingNeeded: boolean;
  readonly isPending: boolean;
}

/** Launches of one content: they need no group. */
const OPEN_TO_ALL: ReadonlySet<string | undefined> = new Set([
  'sco-track',
  'web-capsule-locked',
  'web-track-locked',
  'sco-lesson-standalone',
  'sco-track-standalone',
  'sco-lesson',
]);

export const getGate = (inputs: GateInputs): Gate => {
  const hasAccess = inputs.hasGroup || OPEN_TO_ALL.has(inputs.integrationType);
  const hasNoConfig = !inputs.areConfigsLoading && inputs.hasFetchedConfigs && !inputs.hasConfig;
  const isLoading = !hasAccess && (!inputs.areGroupsKnown || !inputs.hasFetchedConfigs);

  if (isLoading && !hasNoConfig) return 'spinner';
  if (inputs.isOnboardingNeeded) return 'onboarding';
  if (inputs.isPending) return 'pending';
  return hasAccess && !hasNoConfig ? 'app' : 'no-access';
};

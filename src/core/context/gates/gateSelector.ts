/*
 * Gathers from the store what getGate needs and leaves the decision to it. The group choice and
 * the unanswered fields are worked out first and joined into one onboarding flag, so either of
 * them is enough to ask for onboarding.
 */
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { getAllUserGroupsExceptDemo, getDemoUserGroups } from '@/core/context/configuration/groups';
import { getCompulsoryField, isUserGroupSelectionRequired } from '@/core/context/configuration/memberConfig';
import { hasUserSelectedAnOnboardingGroup, isUserInPendingStatus } from '@/core/model/user/users';
import type { AppState } from '@/core/store/state/AppState';
import { type Gate, getGate } from './accessGate';

/** The organisation wants its users in a group, and this one has not said which. */
export const isGroupChoiceRequired = (state: AppState): boolean =>
  Boolean(isUserGroupSelectionRequired(state)) &&
  !hasUserSelectedAnOnboardingGroup(state, getCurrentOwnerMemberId(state)) &&
  getAllUserGroupsExceptDemo(state).isEmpty();

/** A field that was left empty has been asked: only one that was never answered counts. */
const hasUnansweredField = (state: AppState): boolean =>
  getCompulsoryField(state)?.some((field) => field && !('userInput' in field)) ?? false;

/**
 * Demo groups count for `hasGroup` but not as a group already chosen: a user with only a demo
 * group has access, yet can be sent to onboarding first. Groups are known only after a successful
 * load, so a failed one does not pass for an empty list.
 */
export const getCurrentGate = (state: AppState): Gate =>
  getGate({
    hasGroup: getAllUserGroupsExceptDemo(state).size > 0 || getDemoUserGroups(state).size > 0,
    areGroupsKnown: state.userGroups.status === 'loading-success',
    integrationType: getIntegrationType(state),
    hasFetchedConfigs: state.appContext.hasFetchConfigs,
    areConfigsLoading: state.appContext.fetchConfigLoading,
    hasConfig: state.memberDesign.allDesigns.size > 0,
    isOnboardingNeeded: hasUnansweredField(state) || isGroupChoiceRequired(state),
    isPending: Boolean(isUserInPendingStatus(state, getCurrentOwnerMemberId(state) ?? undefined)),
  });

/*
 * Gathers from the store the facts that decide how far a signed-in user may go, and leaves the
 * decision itself to `getGate`. It keeps nothing between calls.
 */
import { getCurrentOwnerMemberId } from '@/app/context/appContextSelectors';
import { getIntegrationType } from '@/app/context/appParamsSelectors';
import { getAllUserGroupsExceptDemo, getDemoUserGroups } from '@/config/groups';
import { isUserInPendingStatus } from '@/model/user/users';
import type { AppState } from '@/store/state/AppState';
import { type Gate, getGate } from './accessGate';

/**
 * Demo groups count as well: a user with one demo group and no other still has a group.
 */
export const getCurrentGate = (state: AppState): Gate =>
  getGate({
    hasGroup: getAllUserGroupsExceptDemo(state).size > 0 || getDemoUserGroups(state).size > 0,
    areGroupsLoading: state.userGroups.status === 'loading',
    integrationType: getIntegrationType(state),
    hasFetchedConfigs: state.appContext.hasFetchConfigs,
    areConfigsLoading: state.appContext.fetchConfigLoading,
    hasConfig: state.memberDesign.allDesigns.size > 0,
    isPending: Boolean(isUserInPendingStatus(state, getCurrentOwnerMemberId(state) ?? undefined)),
  });

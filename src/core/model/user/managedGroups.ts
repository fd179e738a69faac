/*
 * Tells from the sizes of stored collections whether there are managed or coaching groups; a
 * missing collection counts as empty.
 */
import type { AppState } from '@/core/store/state/AppState';

export const getManagedGroups = (state: AppState) => state.manager.userGroups;

export const isManagerOfGroups = (state: AppState): boolean => (getManagedGroups(state)?.size ?? 0) > 0;

export const hasCoachingGroups = ({ coaching }: AppState): boolean =>
  (coaching.coachesGroups?.size ?? 0) + (coaching.learnersGroups?.size ?? 0) > 0;

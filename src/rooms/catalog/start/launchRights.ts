/*
 * Decides from the app's integration type whether a lesson's actions are offered.
 */
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { LESSON_LOCKED_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import type { AppState } from '@/core/store/state/AppState';

/** Sharing and playlists belong to the whole app. */
const WITHOUT_ACTIONS: ReadonlySet<string | undefined> = new Set([
  ...LESSON_LOCKED_INTEGRATION_TYPE,
  'web-track-locked',
  'sco-track',
]);

/**
 * The set lists exclusions, so a new integration type has the actions until it is added there.
 */
export const hasLessonActions = (state: AppState): boolean => !WITHOUT_ACTIONS.has(getIntegrationType(state));

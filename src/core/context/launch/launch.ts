import { createSelector } from 'reselect';
import { getIntegrationId, getIntegrationType } from '@/core/context/appParamsSelectors';
import { getStartKind, SCORM_INTEGRATION_TYPES, type StartKind } from '@/core/model/integrationTypes';
import type { Id } from '@/core/model/records/common';
import type { AppState } from '@/core/store/state/AppState';

// The launch: what another system, or a link, has opened the app for. Its record is made once (`readLaunchParams`); no
// sign-out changes it, and the page's address carries it through a reload. Whatever depends on the start asks here.

export interface LaunchedContent {
  readonly kind: StartKind;
  readonly id: Id;
}

/** The lesson or track beyond which nothing leads; nothing in an open start. */
export const getLaunchedContent = createSelector(
  [getIntegrationType, getIntegrationId],
  (type, id): LaunchedContent | undefined => {
    const kind = getStartKind(type);
    return kind && id ? { kind, id } : undefined;
  },
);

/**
 * Is this the lesson that the app was opened for? Nothing leads out of it then. Where the launch names none, each one is
 * taken for it.
 */
export const isLaunchedLesson = (state: AppState, lessonId: Id | undefined): boolean => {
  const launched = getLaunchedContent(state);
  return launched
    ? launched.kind === 'lesson' && launched.id === lessonId
    : getStartKind(getIntegrationType(state)) === 'lesson';
};

/** A learning system waits for the end of this lesson. */
export const isHostedCourse = (state: AppState, lessonId: Id | undefined): boolean =>
  SCORM_INTEGRATION_TYPES.has(getIntegrationType(state)) && isLaunchedLesson(state, lessonId);

/** Frames of one page share their tab: what a start keeps there lies under its own name. */
export const getLaunchName = (state: AppState): string =>
  [getIntegrationType(state), getIntegrationId(state)].filter(Boolean).join(' ');

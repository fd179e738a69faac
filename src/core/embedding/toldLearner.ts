import { getIntegrationType, isStandaloneEnvironment } from '@/core/context/appParamsSelectors';
import { isCatalogModuleEnabled } from '@/core/context/configuration/memberConfig';
import { getLaunchedContent } from '@/core/context/launch/launch';
import { APP_INTEGRATION_TYPE, PREVIEW_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import { hasFetchMainLessons } from '@/core/model/learner/loading';
import type { Id } from '@/core/model/records/common';
import { getTracks } from '@/core/model/track/learnerTracks';
import type { AppState } from '@/core/store/state/AppState';
import { isHostedPerson } from './hostedPerson';

/** Who is signed in. A course that runs on its own knows one person alone. */
export const getPresentLearner = (state: AppState): Id | undefined => {
  const { _id, token } = state.userProfile;
  if (isStandaloneEnvironment(state)) return token;
  return token ? _id : undefined;
};

/** Nobody keeps the records of a preview. */
const areRecordsKnown = (state: AppState): boolean =>
  state.lessonsActive.hasFetchRecords || PREVIEW_INTEGRATION_TYPE.has(getIntegrationType(state));

/**
 * Has the whole list come, with the track's own rule? A lesson may be there before it, fetched by itself. Where the app
 * has a home, the track's lessons come with all others.
 */
const isTrackKnown = (state: AppState, trackId: Id): boolean => {
  const { tracks, lessonsPrivate, lessonsCatalog, lessonsExternal } = state;
  if (!getTracks(state).has(trackId)) return false;
  if (getIntegrationType(state) === APP_INTEGRATION_TYPE.SCO_TRACK) return hasFetchMainLessons(state);
  return (
    tracks.status === 'loading-success' &&
    lessonsPrivate.isUpToDate &&
    (lessonsCatalog.wholeAt !== undefined || !isCatalogModuleEnabled(state)) &&
    lessonsExternal.status === 'loading-success'
  );
};

/**
 * May the hosting page be told of results now, and whose are they? Learning systems keep the first word for good: nothing
 * is said before it is known for whom the page was opened, that they are here, and all that their result is counted over.
 */
export const getToldLearner = (state: AppState): Id | undefined => {
  const learner = getPresentLearner(state);
  if (!learner || isStandaloneEnvironment(state)) return learner;
  const content = getLaunchedContent(state);
  const isKnown =
    !content || (areRecordsKnown(state) && (content.kind === 'lesson' || isTrackKnown(state, content.id)));
  return isKnown && isHostedPerson(learner) ? learner : undefined;
};

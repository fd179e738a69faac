import {
  getStartKind,
  INTEGRATION_TYPES,
  PREVIEW_INTEGRATION_TYPE,
  STANDALONE_INTEGRATION_TYPE,
} from '@/core/model/integrationTypes';
import { getStartBeforeDeparture } from '@/platform/departure/departure';
import { getPagePath, getPageQuery } from '@/platform/pageAddress/pageAddress';
import { whiteBrandConfig } from './buildParameters';
import { getInjectedLesson } from './injectedLesson';
import type { LaunchParams } from './types';

/** A link alone makes no packaged course: there would be nothing to show. */
const isStartPossible = (integrationType: string | undefined): boolean =>
  INTEGRATION_TYPES.has(integrationType) &&
  (!STANDALONE_INTEGRATION_TYPE.has(integrationType) || Boolean(getInjectedLesson()));

/** Whoever left the page to sign in comes back with a token alone: one locked lesson must stay one. */
const readStart = (): Readonly<Record<string, string | undefined>> => {
  const query = getPageQuery();
  return query.token ? { ...getStartBeforeDeparture(), ...query } : query;
};

/** The one lesson or track of a locked start: named by the launch, else the one that the first address leads to. */
const findContentId = (type: string | undefined, query: ReturnType<typeof readStart>): string | undefined => {
  if (STANDALONE_INTEGRATION_TYPE.has(type)) return getInjectedLesson()?._id;
  const kind = getStartKind(type);
  if (query.integrationId || !kind) return query.integrationId;
  const [, id] = (kind === 'track' ? /\/tracks\/([^/]+)/ : /\/capsule\/([^/]+)/).exec(getPagePath()) ?? [];
  return id ?? (kind === 'lesson' ? query.lessonId : undefined);
};

/** What a hosting page, or the link into the app, says of this start. Tokens are read by the sign-in. */
export const readLaunchParams = (): LaunchParams => {
  const query = readStart();
  const { userId, previewContext, lessonActivationCode, locale } = query;
  const integrationType = isStartPossible(query.integrationType) ? query.integrationType : undefined;
  return {
    integrationType,
    locale,
    // The page turns its own loader in this colour before the script runs.
    loaderColor: whiteBrandConfig.memberConfig.design?.mainColor,
    urlLaunchParams: {
      userId,
      integrationType,
      integrationId: findContentId(integrationType, query),
      // In an ordinary start the learner's work would go to the preview's paths.
      previewContext: PREVIEW_INTEGRATION_TYPE.has(integrationType) ? previewContext : undefined,
      lessonActivationCode,
      isEditionPreview: String(query.isEditionPreview) === 'true',
    },
  };
};

import { INTEGRATION_TYPES, STANDALONE_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import { getStartBeforeDeparture } from '@/platform/departure/departure';
import { getPageQuery } from '@/platform/pageAddress/pageAddress';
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

/** What a hosting page, or the link into the app, says of this start. Tokens are read by the sign-in. */
export const readLaunchParams = (): LaunchParams => {
  const query = readStart();
  const { userId, integrationId, previewContext, lessonActivationCode, locale } = query;
  const integrationType = isStartPossible(query.integrationType) ? query.integrationType : undefined;
  return {
    integrationType,
    locale,
    // The page turns its own loader in this colour before the script runs.
    loaderColor: whiteBrandConfig.memberConfig.design?.mainColor,
    urlLaunchParams: {
      userId,
      integrationType,
      integrationId,
      previewContext,
      lessonActivationCode,
      isEditionPreview: String(query.isEditionPreview) === 'true',
    },
  };
};

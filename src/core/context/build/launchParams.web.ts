import { APP_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import { getPageQuery } from '@/platform/pageAddress/pageAddress';
import type { LaunchParams } from './types';

const INTEGRATION_TYPES: ReadonlySet<string | undefined> = new Set(Object.values(APP_INTEGRATION_TYPE));

/** What a hosting page, or the link into the app, says of this start. Tokens are read by the sign-in. */
export const readLaunchParams = (): LaunchParams => {
  const query = getPageQuery();
  const { userId, integrationId, previewContext, lessonActivationCode, locale } = query;
  const integrationType = INTEGRATION_TYPES.has(query.integrationType) ? query.integrationType : undefined;
  return {
    integrationType,
    locale,
    urlLaunchParams: {
      userId,
      integrationType,
      integrationId,
      previewContext,
      lessonActivationCode,
      isEditionPreview: query.isEditionPreview === 'true',
    },
  };
};

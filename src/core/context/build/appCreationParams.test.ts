/*
 * Checks the merge of build parameters and customer configuration on the settings of the current
 * build, with only the login settings and translations replaced, so the expected names depend on
 * those settings.
 */
import { getAppCreationParams } from './appCreationParams';
import { buildParameters, whiteBrandConfig } from './buildParameters';
import type { WhiteBrandConfig } from './types';

it('keeps the name the service knows, the password minimum and the translations by locale', () => {
  const configured: WhiteBrandConfig = {
    ...whiteBrandConfig,
    overrides: { loginConfig: { minPasswordLength: 3, loginColor: '#123456' } },
    memberConfig: { design: { translations: [{ locale: 'fr', value: { lang: 'fr' } }] } },
  };
  const params = getAppCreationParams(buildParameters, configured);

  expect(params.appConfig).toMatchObject({ appName: 'tavolen-training', appDisplayName: 'ORVA' });
  // The configured 3 gives way to 8 because the fixed minimum is spread last; the colour comes
  // through.
  expect(params.overrides?.loginConfig).toMatchObject({ minPasswordLength: 8, loginColor: '#123456' });
  expect(params.translations).toEqual({ fr: { lang: 'fr' } });
  expect(getAppCreationParams(buildParameters, whiteBrandConfig).translations).toEqual({});
});

/*
 * Starts the crash monitoring first, then builds and registers the root component. The launch
 * parameters are spread last, so they win over the build's own where both have the same key.
 */
import { registerRootComponent } from 'expo';
import { startMonitoring } from '@/core/activity/monitoring/crashReportingStart';
import { getAppCreationParams } from '@/core/context/build/appCreationParams';
import { buildParameters, reportingSettings, whiteBrandConfig } from '@/core/context/build/buildParameters';
import { readLaunchParams } from '@/core/context/build/launchParams';
import { buildMainAppComponent } from '@/shell/boot/MainApp';

startMonitoring(buildParameters.appVersion, buildParameters.appFlavour, reportingSettings.crashReportUrl);

registerRootComponent(
  buildMainAppComponent({
    ...getAppCreationParams(buildParameters, whiteBrandConfig),
    ...readLaunchParams(),
  }),
);

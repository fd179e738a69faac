import { registerRootComponent } from 'expo';
import { buildMainAppComponent } from '@/app/boot/MainApp';
import { getAppCreationParams } from '@/app/build/appCreationParams';
import { buildParameters, reportingSettings, whiteBrandConfig } from '@/app/build/buildParameters';
import { readLaunchParams } from '@/app/build/launchParams';
import { startMonitoring } from '@/app/monitoring/crashReportingStart';

startMonitoring(buildParameters.appVersion, buildParameters.appFlavour, reportingSettings.crashReportUrl);

registerRootComponent(
  buildMainAppComponent({
    ...getAppCreationParams(buildParameters, whiteBrandConfig),
    ...readLaunchParams(),
  }),
);

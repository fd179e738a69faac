const { spawnSync } = require('node:child_process');
const { version } = require('./package.json');
const { whiteBrandConfig } = require(`./builds/${process.env.ORVA_BUILD || 'demo-company'}.json`);

// Google's sign-in page leads back to an address that is the client's name read backwards.
const { iosClientId } = whiteBrandConfig.overrides.loginConfig;
const googleScheme = iosClientId?.split('.').reverse().join('.');

// Push messages reach the builds that are given their project's files.
const { GOOGLE_SERVICES_FILE: androidMessaging, GOOGLE_SERVICES_FILE_IOS: iosMessaging } = process.env;
const iosMessagingPlugins = iosMessaging
  ? ['@react-native-firebase/app', ['expo-build-properties', { ios: { useFrameworks: 'dynamic' } }]]
  : [];

// A developer's service has no certificate. What is given to others speaks to the service over a safe line only.
const developersPlugins = process.env.ORVA_FOR_DEVELOPERS
  ? [['expo-build-properties', { android: { usesCleartextTraffic: true } }]]
  : [];

/**
 * Stores take a build only with a larger number than the one before: the minute of the last commit, so that the same source
 * always has the same one. `ORVA_BUILD_NUMBER` names another.
 */
const getBuildNumber = () => {
  if (process.env.ORVA_BUILD_NUMBER) return Number(process.env.ORVA_BUILD_NUMBER);
  const { stdout } = spawnSync('git', ['log', '-1', '--format=%ct'], { cwd: __dirname, encoding: 'utf8' });
  return Math.floor(Number(stdout) / 60) || 1;
};
const buildNumber = getBuildNumber();

const brandColor = '#1D4E89';
const cameraPermission = 'Takes your profile picture, and films your tips.';
const microphonePermission = 'Records what you say in your tips.';

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: 'ORVA',
  slug: 'orva',
  version,
  scheme: googleScheme ? ['vivezadovo', googleScheme] : 'vivezadovo',
  orientation: 'default',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  platforms: ['ios', 'android', 'web'],
  ios: {
    bundleIdentifier: 'org.example.orva',
    supportsTablet: true,
    buildNumber: String(buildNumber),
    ...(process.env.APPLE_TEAM_ID && { appleTeamId: process.env.APPLE_TEAM_ID }),
    ...(iosMessaging && { googleServicesFile: iosMessaging }),
  },
  android: {
    package: 'org.example.orva',
    versionCode: buildNumber,
    adaptiveIcon: { foregroundImage: './assets/icon-android.png', backgroundColor: brandColor },
    // The key of the databases never leaves the phone: a copy of them could not be read anywhere.
    allowBackup: false,
    // Packages ask for these on their own account; nothing here uses them.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW', 'android.permission.READ_MEDIA_IMAGES'],
    ...(androidMessaging && { googleServicesFile: androidMessaging }),
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    ['expo-sqlite', { useSQLCipher: true }],
    'expo-localization',
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-audio', { microphonePermission, enableBackgroundPlayback: true }],
    [
      'expo-calendar',
      {
        calendarPermission: 'Puts the sessions that you register for into your calendar.',
        remindersPermission: false,
      },
    ],
    ['expo-camera', { cameraPermission, microphonePermission }],
    [
      'expo-image-picker',
      {
        cameraPermission,
        microphonePermission,
        photosPermission: 'Lets you choose pictures and films for your profile and your tips.',
      },
    ],
    [
      'expo-notifications',
      { defaultChannel: 'tavolen_channel', icon: './assets/icon-notification.png', color: brandColor },
    ],
    // White, as the app's own loader that follows: the sign is in the brand's colour.
    ['expo-splash-screen', { image: './assets/splash.png', imageWidth: 160, backgroundColor: '#FFFFFF' }],
    ...iosMessagingPlugins,
    ...developersPlugins,
  ],
  experiments: { reactCompiler: true, tsconfigPaths: true },
};

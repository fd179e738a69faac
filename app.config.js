const { version } = require('./package.json');

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: 'ORVA',
  slug: 'orva',
  version,
  scheme: 'vivezadovo',
  orientation: 'default',
  userInterfaceStyle: 'light',
  platforms: ['ios', 'android', 'web'],
  ios: { bundleIdentifier: 'org.example.orva', supportsTablet: true },
  android: {
    package: 'org.example.orva',
    // Push messages reach the builds that are given the project's file.
    ...(process.env.GOOGLE_SERVICES_FILE && { googleServicesFile: process.env.GOOGLE_SERVICES_FILE }),
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    ['expo-sqlite', { useSQLCipher: true }],
    'expo-localization',
    'expo-secure-store',
    'expo-audio',
    'expo-calendar',
    'expo-camera',
    'expo-image-picker',
    ['expo-notifications', { defaultChannel: 'tavolen_channel' }],
  ],
  experiments: { reactCompiler: true, tsconfigPaths: true },
};

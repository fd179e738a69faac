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
  android: { package: 'org.example.orva' },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    ['expo-sqlite', { useSQLCipher: true }],
    'expo-localization',
    'expo-secure-store',
    'expo-audio',
    'expo-calendar',
    'expo-camera',
    'expo-image-picker',
  ],
  experiments: { reactCompiler: true, tsconfigPaths: true },
};

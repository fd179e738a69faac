const { transformIgnorePatterns } = require('jest-expo/jest-preset');

/** Written as newer modules, which Jest doesn't read as they are. */
const NEWER_MODULES = 'jsondiffpatch|@dmsnell/';

module.exports = {
  preset: 'jest-expo/web',
  // The preset's ask for browsers' versions of packages, also in tests that run in Node.
  testEnvironmentOptions: {},
  rootDir: __dirname,
  testMatch: ['<rootDir>/src/**/*.test.ts?(x)', '<rootDir>/demo-service/**/*.test.ts'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    // Jest reads no modules of the newer kind outside the app's own code.
    '^marked$': '<rootDir>/node_modules/marked/lib/marked.umd.js',
    '^@build-screens$': '<rootDir>/builds/noScreens.ts',
    '^@build-settings$': '<rootDir>/builds/demo-company.json',
  },
  setupFiles: ['<rootDir>/scripts/jest.setup.js'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jest.patience.js'],
  testTimeout: 30_000,
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', `(?!(${NEWER_MODULES}|`),
  ),
};

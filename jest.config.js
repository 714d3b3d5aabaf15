const preset = require('jest-expo/jest-preset');
require('./test/extendWorkerTimeout');

// Where hardly anybody works on this, so that a day that is taken from the wrong clock is another day.
process.env.TZ = 'Asia/Tokyo';

const aliases = {
  '^~/(.*)$': '<rootDir>/src/$1',
  '^~host$': '<rootDir>/host/index',
  '^~sandbox$': '<rootDir>/sandbox/index',
};

/** Packages that ship as modules or untranspiled code and so go through Babel. */
const transpiledPackages =
  '(jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo|@react-navigation|@shopify/flash-list|styled-components|@apollo/client|eventsource-parser|valibot|standard-navigation|wouter|regexparam';

const nodeProject = { testEnvironment: 'node', transform: preset.transform, moduleNameMapper: aliases };

module.exports = {
  // It only ends what hangs; a wait that fails says so much sooner.
  testTimeout: 600_000,
  // A worker keeps what each file has loaded, and would grow to gigabytes.
  workerIdleMemoryLimit: '700MB',
  projects: [
    {
      ...preset,
      displayName: 'app',
      roots: ['<rootDir>/src', '<rootDir>/host', '<rootDir>/test'],
      resolver: 'react-native-worklets/jest/resolver',
      testEnvironment: '<rootDir>/test/environment.js',
      setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
      moduleNameMapper: {
        ...preset.moduleNameMapper,
        ...aliases,
        // Its sources, as phones get them: in the compiled files Babel can't tell a gesture's callbacks for worklets.
        '^react-native-gesture-handler/(ReanimatedSwipeable)$': 'react-native-gesture-handler/src/components/$1',
      },
      transformIgnorePatterns: [
        `/node_modules/(?!(${transpiledPackages}))`,
        '/node_modules/react-native-reanimated/plugin/',
      ],
    },
    { ...nodeProject, displayName: 'sandbox', roots: ['<rootDir>/sandbox', '<rootDir>/chart-page'] },
    { ...nodeProject, displayName: 'scripts', roots: ['<rootDir>/scripts'] },
    { ...nodeProject, displayName: 'phones', roots: ['<rootDir>/phone'] },
    { ...nodeProject, displayName: 'journeys', roots: ['<rootDir>/e2e'] },
  ],
};

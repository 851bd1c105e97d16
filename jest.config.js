const {transformIgnorePatterns} = require('jest-expo/web/jest-preset');

const paths = {
  // The build of the database that needs no file beside it.
  '^sql\\.js$': '<rootDir>/node_modules/sql.js/dist/sql-wasm-inline.js',
  '^@/(.*)$': '<rootDir>/src/$1',
};

// Behind "--selectProjects journeys", Jest takes the names of files for projects, and would run every journey.
const namedIn = folder => {
  const named = process.argv.filter(argument => new RegExp(`^${folder}/\\w+\\.test\\.ts$`).test(argument));
  return (named.length ? named : [`${folder}/*.test.ts`]).map(path => `<rootDir>/${path}`);
};

module.exports = {
  // A test fails because something is wrong, never because the machine is slow.
  testTimeout: 300_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/web',
      testMatch: ['<rootDir>/src/**/*.test.ts?(x)'],
      moduleNameMapper: paths,
      setupFiles: ['<rootDir>/src/testSetup.ts'],
      // These come in a form that Node.js takes only translated.
      transformIgnorePatterns: transformIgnorePatterns.map(paths =>
        paths.replace('(?!(', '(?!(@shopify/flash-list|fast-png|iobuffer|'),
      ),
    },
    {
      displayName: 'server',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/server/**/*.test.ts'],
      moduleNameMapper: paths,
      transform: {'\\.[jt]sx?$': 'babel-jest'},
      transformIgnorePatterns: ['/node_modules/(?!(@hono|hono)/)'],
    },
    {
      displayName: 'android',
      testEnvironment: 'node',
      testMatch: namedIn('e2e/native'),
      moduleNameMapper: paths,
      transform: {'\\.[jt]sx?$': 'babel-jest'},
      transformIgnorePatterns: ['/node_modules/(?!(@hono|hono|fast-png|iobuffer)/)'],
      setupFilesAfterEnv: ['<rootDir>/e2e/support/setup.ts'],
    },
    {
      displayName: 'journeys',
      testEnvironment: 'node',
      testMatch: namedIn('e2e'),
      moduleNameMapper: paths,
      transform: {'\\.[jt]sx?$': 'babel-jest'},
      transformIgnorePatterns: ['/node_modules/(?!(@hono|hono|fast-png|iobuffer)/)'],
      setupFiles: ['<rootDir>/e2e/support/symbols.ts'],
      setupFilesAfterEnv: ['<rootDir>/e2e/support/setup.ts'],
    },
  ],
};

const paths = {
  // Pictures are kept at three times their size, which only Metro knows to look for.
  '^@/(.*)\\.webp$': '<rootDir>/src/$1@3x.webp',
  '^@/(.*)$': '<rootDir>/src/$1',
};

module.exports = {
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/web',
      testMatch: ['<rootDir>/src/**/*.test.ts?(x)'],
      moduleNameMapper: paths,
      setupFiles: ['<rootDir>/src/testSetup.ts'],
    },
    {
      displayName: 'server',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/server/**/*.test.ts'],
      moduleNameMapper: paths,
      transform: {'\\.[jt]sx?$': 'babel-jest'},
      transformIgnorePatterns: ['/node_modules/(?!(@hono|hono)/)'],
    },
  ],
};

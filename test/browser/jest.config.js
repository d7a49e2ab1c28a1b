module.exports = {
  rootDir: '../..',
  testMatch: ['<rootDir>/test/browser/**/*.test.ts'],
  globalSetup: '<rootDir>/test/browser/support/global_setup.ts',
  setupFilesAfterEnv: ['<rootDir>/test/browser/support/setup.js'],
  testEnvironment: 'node',
  // The timeout is long because the machine may be busy. A test that can't find a text or button fails much earlier.
  testTimeout: 300_000,
  maxWorkers: 6,
  transform: { '\\.[jt]sx?$': ['babel-jest', { caller: { name: 'metro', platform: 'web' } }] },
  transformIgnorePatterns: ['/node_modules/(?!(@noble)/)'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^local_exchange/(.*)$': '<rootDir>/packages/local_exchange/$1',
    '^engine_model/(.*)$': '<rootDir>/packages/engine_model/$1',
    '^domain_vocabulary/(.*)$': '<rootDir>/packages/domain_vocabulary/$1',
    '^domain_vocabulary$': '<rootDir>/packages/domain_vocabulary',
  },
};

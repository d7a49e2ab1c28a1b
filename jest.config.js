const preset = require('jest-expo/jest-preset');
module.exports = {
  preset: 'jest-expo',
  resolver: '<rootDir>/test/resolver.js',
  setupFiles: [...preset.setupFiles, '<rootDir>/test/setup.js'],
  setupFilesAfterEnv: ['<rootDir>/test/setup_after_env.js'],
  testTimeout: 120_000, // tests can be slow on a busy machine
  modulePathIgnorePatterns: ['<rootDir>/dist'],
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/test/browser/', '<rootDir>/scripts/test.js'],
  // MobX and the `@noble` packages contain ES modules, which Jest must transform before it can run them.
  transformIgnorePatterns: preset.transformIgnorePatterns.map((p) =>
    p.replace('(?!(', '(?!(mobx|mobx-react-lite|@noble|'),
  ),
};

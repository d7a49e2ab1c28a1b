const preset = require('jest-expo/jest-preset');
module.exports = {
  preset: 'jest-expo',
  resolver: '<rootDir>/test/resolver.js',
  setupFiles: [...preset.setupFiles, '<rootDir>/test/setup.js'],
  setupFilesAfterEnv: ['<rootDir>/test/setup_after_env.js'],
  testTimeout: 120_000, // tests are slow on a busy machine
  modulePathIgnorePatterns: ['<rootDir>/dist'],
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/test/browser/', '<rootDir>/scripts/test.js'],
  // these packages ship ES modules that Jest can't run untransformed
  transformIgnorePatterns: preset.transformIgnorePatterns.map((p) =>
    p.replace('(?!(', '(?!(mobx|mobx-react-lite|@noble|'),
  ),
};

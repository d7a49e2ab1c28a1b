// The preset also turns worklets and legacy decorators; add no plugin for either.
// React Compiler stays off: it freezes MobX observers without a warning.
module.exports = (api) => {
  api.cache(true);
  return {
    presets: [['babel-preset-expo', { 'react-compiler': false }]],
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};

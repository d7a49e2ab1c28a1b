// React Compiler stays off: it freezes MobX observers without a warning.
module.exports = (api) => {
  // The preset turns worklets too, but leaves a copy of each as text, which only phones run.
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  const worklets = ['react-native-worklets/plugin', { omitNativeOnlyData: true }];
  return {
    presets: [['babel-preset-expo', { 'react-compiler': false, reanimated: !isWeb }]],
    plugins: isWeb ? [worklets] : [],
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};

/**
 * Replaces the `import()` calls in a file with `require`, so that the bundler puts all imported modules into one chunk.
 * Each module still runs only when it is first needed.
 */
const inOnePiece = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      if (path.node.callee.type !== 'Import') return;
      path.replaceWith(
        template.expression('Promise.resolve(require(MODULE))')({ MODULE: path.node.arguments[0] }),
      );
    },
  },
});

// React Compiler must stay off, because it breaks MobX observers without a warning.
module.exports = (api) => {
  // In browser builds, a separate plugin compiles worklets. Expo's Babel preset would also add the source code of each
  // worklet as a string, which browsers don't need.
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  // In production browser builds, all screens that aren't needed at the start share one chunk. If each screen had its
  // own chunk, Metro would put the code that the screens share into a file that browsers load at the start.
  const isExport = api.caller((caller) => caller?.isDev === false);
  const worklets = ['react-native-worklets/plugin', { omitNativeOnlyData: true }];
  return {
    presets: [['babel-preset-expo', { 'react-compiler': false, reanimated: !isWeb }]],
    plugins: isWeb ? [worklets] : [],
    overrides: isWeb && isExport ? [{ test: /later_screens\.ts$/, plugins: [inOnePiece] }] : [],
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};

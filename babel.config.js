/**
 * Turns the `import()`s of a file into `require`s, so that what they name comes in the piece of code that the file is
 * in. It still runs only when it is asked for.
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

// React Compiler stays off: it freezes MobX observers without a warning.
module.exports = (api) => {
  // The preset turns worklets too, but leaves a copy of each as text, which only phones run.
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  // Apart, a browser would fetch all that any two later screens share before it shows the first one.
  const isExport = api.caller((caller) => caller?.isDev === false);
  const worklets = ['react-native-worklets/plugin', { omitNativeOnlyData: true }];
  return {
    presets: [['babel-preset-expo', { 'react-compiler': false, reanimated: !isWeb }]],
    plugins: isWeb ? [worklets] : [],
    overrides: isWeb && isExport ? [{ test: /later_screens\.ts$/, plugins: [inOnePiece] }] : [],
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};

/**
 * Replaces the `import()` calls of a file with `require`, so that the imported modules end up in the same chunk. They
 * are still evaluated only when they are needed.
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

// React Compiler stays off, because it breaks MobX observers without a warning.
module.exports = (api) => {
  // The preset also compiles worklets, but adds a copy of each as text, which browsers don't need.
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  // In separate chunks, the browser would load all code that later screens share before showing the first one.
  const isExport = api.caller((caller) => caller?.isDev === false);
  const worklets = ['react-native-worklets/plugin', { omitNativeOnlyData: true }];
  return {
    presets: [['babel-preset-expo', { 'react-compiler': false, reanimated: !isWeb }]],
    plugins: isWeb ? [worklets] : [],
    overrides: isWeb && isExport ? [{ test: /later_screens\.ts$/, plugins: [inOnePiece] }] : [],
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};

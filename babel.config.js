const { splitImports } = require('./scripts/bundler/directImports');

module.exports = function configureBabel(api) {
  const isTest = api.env('test');
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { web: { reanimated: false, worklets: false } }]],
    plugins: [
      // Jest runs CommonJS, where `import()` has to become a promise around `require`.
      ...(isTest ? ['@babel/plugin-transform-dynamic-import'] : [splitImports]),
      // Only phones need the source code of each worklet as a string. Without this option, browsers would download it,
      // too.
      ...(isWeb
        ? [['react-native-worklets/plugin', { omitNativeOnlyData: true, substituteWebPlatformChecks: true }]]
        : []),
    ],
  };
};

const { splitImports } = require('./scripts/bundler/directImports');

module.exports = function configureBabel(api) {
  const isTest = api.env('test');
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { web: { reanimated: false, worklets: false } }]],
    plugins: [
      // Jest runs CommonJS, where `import()` needs to become a promise around `require`.
      ...(isTest ? ['@babel/plugin-transform-dynamic-import'] : [splitImports]),
      // Phones need the source text of each animation function a second time; a browser would only download it.
      ...(isWeb
        ? [['react-native-worklets/plugin', { omitNativeOnlyData: true, substituteWebPlatformChecks: true }]]
        : []),
    ],
  };
};

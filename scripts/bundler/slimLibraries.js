const nodePath = require('node:path');

// Some libraries contain a lot of code that every page would load first and never use. In the built page, they are
// replaced with files that export only what the app uses.
const slimReplacements = new Map([
  // The original entry point also exports a hundred predefined animations, and list components that load React Native's
  // lists.
  ['react-native-reanimated', 'reanimated.js'],
  // Not needed, because the lock file ensures that the versions match.
  ['react-native-reanimated/scripts/validate-worklets-version', 'skippedVersionCheck.js'],
  // Only needed by the legacy web implementation of react-native-gesture-handler, which the app doesn't enable.
  ['@egjs/hammerjs', 'emptyModule.js'],
]);

/** Returns the replacement for a module that `origin` imports, or undefined if there is none. */
module.exports = function getSlimReplacement(name, origin) {
  const isForStyles = name === 'react-native-web/dist/index' && /[\\/]styled-components[\\/]/.test(origin);
  const file = isForStyles ? 'reactNative.js' : slimReplacements.get(name);
  return file && nodePath.join(__dirname, 'slim', file);
};

const nodePath = require('node:path');

// Some libraries bring much that every page would load first of all and never use. In the built page these stand in for
// them, with what the app uses.
const slimReplacements = new Map([
  // Its own entry point also has a hundred ready-made animations, and its lists have React Native's.
  ['react-native-reanimated', 'reanimated.js'],
  // The lock file holds the versions together.
  ['react-native-reanimated/scripts/validate-worklets-version', 'skippedVersionCheck.js'],
  // Only the gestures' former way needs it, which nobody turns on.
  ['@egjs/hammerjs', 'emptyModule.js'],
]);

/** The file that stands in for what `origin` imports by this name, if there is one. */
module.exports = function getSlimReplacement(name, origin) {
  const isForStyles = name === 'react-native-web/dist/index' && /[\\/]styled-components[\\/]/.test(origin);
  const file = isForStyles ? 'reactNative.js' : slimReplacements.get(name);
  return file && nodePath.join(__dirname, 'slim', file);
};

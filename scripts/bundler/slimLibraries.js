const nodePath = require('node:path');

// Some libraries bring much that every page would load first of all and never use. In the built page these stand in for
// them, with what the app uses.
const standIns = new Map([
  // Its own entry point also has a hundred ready-made animations, and its lists have React Native's.
  ['react-native-reanimated', 'reanimated.js'],
  // The lock file holds the versions together.
  ['react-native-reanimated/scripts/validate-worklets-version', 'anyVersion.js'],
  // Only the gestures' former way needs it, which nobody turns on.
  ['@egjs/hammerjs', 'nothing.js'],
]);

/** The file that stands in for what `origin` imports by this name, if there is one. */
module.exports = function slimStandIn(name, origin) {
  const isForStyles = name === 'react-native-web/dist/index' && /[\\/]styled-components[\\/]/.test(origin);
  const file = isForStyles ? 'reactNative.js' : standIns.get(name);
  return file && nodePath.join(__dirname, 'slim', file);
};

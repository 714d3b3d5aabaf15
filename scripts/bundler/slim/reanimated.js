/*
 * Offers the parts of Reanimated that the app uses, taken from the library's inner files instead
 * of its entry point, so that only those files and their dependencies are bundled. In the built
 * page, imports of `react-native-reanimated` lead here, so a function that the app starts to use
 * must be added to these exports.
 */
import { initializeReanimatedModule } from 'react-native-reanimated/lib/module/initializers';
import { AnimatedView as View } from 'react-native-reanimated/lib/module/component/View';
import { createAnimatedComponent } from 'react-native-reanimated/lib/module/createAnimatedComponent';
import { ReanimatedModule } from 'react-native-reanimated/lib/module/ReanimatedModule';

// Runs while this module loads, and so before any importing code can use the exports.
initializeReanimatedModule(ReanimatedModule);

/**
 * `Animated.View` in the app is read from this object, so another animated component needs its own
 * key here.
 */
export default { View, createAnimatedComponent };
export {
  cancelAnimation,
  withDelay,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated/lib/module/animation';
export { ReduceMotion } from 'react-native-reanimated/lib/module/commonTypes';
export { cubicBezier } from 'react-native-reanimated/lib/module/css';
export { Easing } from 'react-native-reanimated/lib/module/Easing';
export { useAnimatedRef, useAnimatedStyle, useEvent, useSharedValue } from 'react-native-reanimated/lib/module/hook';
export { interpolate } from 'react-native-reanimated/lib/module/interpolation';
export { measure, setGestureState } from 'react-native-reanimated/lib/module/platformFunctions';
export { runOnJS, runOnUI } from 'react-native-reanimated/lib/module/workletFunctions';

/*
 * Offers React Native the native modules of Android as plain objects with fixed answers. Constants
 * are there at once through `getConstants`, questions about accessibility are answered by a
 * callback in a later turn, and alerts and opened addresses go to `machine.report`.
 */
import { facts, machine } from '../machine';
import { constants, later } from './common';

type Tell = (value: unknown) => void;
/**
 * Makes a method that has the same answer for every call. The callback never runs before the
 * method returns, as `later` puts it in the queue.
 */
const answers = (value: unknown) => (tell: Tell) => later(tell, value);

export const androidModules = {
  PlatformConstants: constants({
    isTesting: false,
    reactNativeVersion: facts.version,
    Version: 35,
    Release: '15',
    Model: 'Phone',
    uiMode: 'normal',
  }),
  StatusBarManager: constants({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
  AccessibilityInfo: {
    isReduceMotionEnabled: answers(false),
    isTouchExplorationEnabled: answers(false),
    isAccessibilityServiceEnabled: answers(false),
    isInvertColorsEnabled: answers(false),
    isHighTextContrastEnabled: answers(false),
    isGrayscaleEnabled: answers(false),
    // Grants exactly the time that was asked for.
    getRecommendedTimeoutMillis: (wanted: number, tell: Tell) => later(tell, wanted),
  },
  DialogManagerAndroid: {
    ...constants({
      buttonClicked: 'buttonClicked',
      dismissed: 'dismissed',
      buttonPositive: -1,
      buttonNegative: -2,
      buttonNeutral: -3,
    }),
    // The title and message are all that is reported; no button is pressed in answer.
    showAlert: ({ title, message }: { title?: string; message?: string }) =>
      machine.report('system', `alert ${title}: ${message}`),
  },
  IntentAndroid: {
    getInitialURL: () => Promise.resolve(null),
    canOpenURL: () => Promise.resolve(true),
    // The address is reported and the promise resolves without waiting for anything.
    openURL(address: string) {
      machine.report('system', `open ${address}`);
      return Promise.resolve(null);
    },
  },
  ToastAndroid: constants({ SHORT: 0, LONG: 1, TOP: 0, BOTTOM: 0, CENTER: 0 }),
  HeadlessJsTaskSupport: {},
  SoundManager: {},
  ShareModule: {},
  PermissionsAndroid: {},
};

/*
 * Supplies the Android native modules that React Native looks up, as plain objects with fixed
 * results. Constant values come straight from `getConstants`, accessibility queries pass their
 * result to a callback through `enqueueCallback`, and alerts and opened URLs are written to
 * `environment.report`.
 */
import { environment, packageInfo } from '../engineEnvironment';
import { createConstantsModule, enqueueCallback } from './commonModules';

type ResultCallback = (value: unknown) => void;
/**
 * Takes the result first and returns the method itself, so `createCallbackMethod(false)` is a
 * method that hands false to whichever callback it gets.
 */
const createCallbackMethod = (value: unknown) => (callback: ResultCallback) => enqueueCallback(callback, value);

export const androidModules = {
  PlatformConstants: createConstantsModule({
    isTesting: false,
    reactNativeVersion: packageInfo.version,
    Version: 35,
    Release: '15',
    Model: 'Phone',
    uiMode: 'normal',
  }),
  StatusBarManager: createConstantsModule({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
  AccessibilityInfo: {
    isReduceMotionEnabled: createCallbackMethod(false),
    isTouchExplorationEnabled: createCallbackMethod(false),
    isAccessibilityServiceEnabled: createCallbackMethod(false),
    isInvertColorsEnabled: createCallbackMethod(false),
    isHighTextContrastEnabled: createCallbackMethod(false),
    isGrayscaleEnabled: createCallbackMethod(false),
    // The requested timeout is returned unchanged, because no accessibility service asks for a
    // longer one here.
    getRecommendedTimeoutMillis: (requestedTimeout: number, callback: ResultCallback) =>
      enqueueCallback(callback, requestedTimeout),
  },
  DialogManagerAndroid: {
    ...createConstantsModule({
      buttonClicked: 'buttonClicked',
      dismissed: 'dismissed',
      buttonPositive: -1,
      buttonNegative: -2,
      buttonNeutral: -3,
    }),
    // Only the title and message are used. The call reports them and returns, without signalling a
    // button press or a dismissal.
    showAlert: ({ title, message }: { title?: string; message?: string }) =>
      environment.report('system', `alert ${title}: ${message}`),
  },
  IntentAndroid: {
    // Null tells React Native that no link launched the app.
    getInitialURL: () => Promise.resolve(null),
    canOpenURL: () => Promise.resolve(true),
    // Reports the address, then resolves at once.
    openURL(address: string) {
      environment.report('system', `open ${address}`);
      return Promise.resolve(null);
    },
  },
  ToastAndroid: createConstantsModule({ SHORT: 0, LONG: 1, TOP: 0, BOTTOM: 0, CENTER: 0 }),
  HeadlessJsTaskSupport: {},
  SoundManager: {},
  ShareModule: {},
  PermissionsAndroid: {},
};

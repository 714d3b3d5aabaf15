/*
 * Provides the iOS side of the native modules, with the same answers on each call. Actions such as
 * alerts, links and sharing have no screen of their own and become `system` reports. Results for
 * callbacks are passed to `enqueueCallback`, and announcements are collected in the shared
 * `announcements` list.
 */
import { environment, packageInfo } from '../engineEnvironment';
import { announcements } from '../announcements';
import { commonModules, createConstantsModule, enqueueCallback } from './commonModules';

type ResultCallback = (value: unknown) => void;
/**
 * Takes the answer first and the script's callback later, so one line in the table defines a whole
 * method. The same `value` object is handed out on each call, as with `{ height: 47 }` for the
 * status bar.
 */
const createCallbackMethod = (value: unknown) => (callback: ResultCallback) => enqueueCallback(callback, value);

export const iosModules = {
  PlatformConstants: createConstantsModule({
    isTesting: false,
    reactNativeVersion: packageInfo.version,
    forceTouchAvailable: false,
    interfaceIdiom: 'phone',
    isMacCatalyst: false,
    osVersion: '18.2',
    systemName: 'iOS',
  }),
  NativeAnimatedTurboModule: commonModules.NativeAnimatedModule,
  StatusBarManager: { ...createConstantsModule({ HEIGHT: 47 }), getHeight: createCallbackMethod({ height: 47 }) },
  AccessibilityManager: {
    getCurrentBoldTextState: createCallbackMethod(false),
    getCurrentGrayscaleState: createCallbackMethod(false),
    getCurrentInvertColorsState: createCallbackMethod(false),
    getCurrentReduceMotionState: createCallbackMethod(false),
    getCurrentDarkerSystemColorsState: createCallbackMethod(false),
    getCurrentPrefersCrossFadeTransitionsState: createCallbackMethod(false),
    getCurrentReduceTransparencyState: createCallbackMethod(false),
    getCurrentVoiceOverState: createCallbackMethod(false),
    // Appends to the end, so the list keeps the order in which the script made its announcements.
    announceForAccessibility: (text: string) => announcements.push(text),
    announceForAccessibilityWithOptions: (text: string) => announcements.push(text),
  },
  AlertManager: {
    alertWithArgs: ({ title, message }: { title?: string; message?: string }) =>
      environment.report('system', `alert ${title}: ${message}`),
  },
  LinkingManager: {
    // Null means that no link started the app.
    getInitialURL: () => Promise.resolve(null),
    canOpenURL: () => Promise.resolve(true),
    openURL(address: string) {
      environment.report('system', `open ${address}`);
      return Promise.resolve(null);
    },
  },
  SettingsManager: createConstantsModule({ settings: {} }),
  ActionSheetManager: {
    showShareActionSheetWithOptions({ url }: { url?: string }, _fail: unknown, done: (isShared: boolean) => void) {
      environment.report('system', `share ${url}`);
      // The report is made at once, but the script hears of the success through the queued
      // callback.
      enqueueCallback(done, true);
    },
  },
};

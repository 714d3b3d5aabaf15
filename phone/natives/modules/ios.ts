/*
 * Simulates the system modules of an iPhone with fixed constants and settings. What the system
 * would show or open is sent to `machine.report`, and spoken announcements are added to `said`.
 * State queries answer through a callback given to `later`, whereas the link methods return
 * promises.
 */
import { facts, machine } from '../machine';
import { said } from '../said';
import { commonModules, constants, later } from './common';

type Tell = (value: unknown) => void;
/**
 * The outer call fixes the answer while the table is built, and the inner function is the method
 * that the script calls. For example, `answers(false)` gives a method that hands its callback and
 * false to `later`.
 */
const answers = (value: unknown) => (tell: Tell) => later(tell, value);

export const iosModules = {
  PlatformConstants: constants({
    isTesting: false,
    reactNativeVersion: facts.version,
    forceTouchAvailable: false,
    interfaceIdiom: 'phone',
    isMacCatalyst: false,
    osVersion: '18.2',
    systemName: 'iOS',
  }),
  NativeAnimatedTurboModule: commonModules.NativeAnimatedModule,
  StatusBarManager: { ...constants({ HEIGHT: 47 }), getHeight: answers({ height: 47 }) },
  AccessibilityManager: {
    getCurrentBoldTextState: answers(false),
    getCurrentGrayscaleState: answers(false),
    getCurrentInvertColorsState: answers(false),
    getCurrentReduceMotionState: answers(false),
    getCurrentDarkerSystemColorsState: answers(false),
    getCurrentPrefersCrossFadeTransitionsState: answers(false),
    getCurrentReduceTransparencyState: answers(false),
    getCurrentVoiceOverState: answers(false),
    announceForAccessibility: (text: string) => said.push(text),
    // Options after the text are ignored, so both methods record an announcement in the same way.
    announceForAccessibilityWithOptions: (text: string) => said.push(text),
  },
  AlertManager: {
    alertWithArgs: ({ title, message }: { title?: string; message?: string }) =>
      machine.report('system', `alert ${title}: ${message}`),
  },
  LinkingManager: {
    getInitialURL: () => Promise.resolve(null),
    canOpenURL: () => Promise.resolve(true),
    openURL(address: string) {
      machine.report('system', `open ${address}`);
      return Promise.resolve(null);
    },
  },
  SettingsManager: constants({ settings: {} }),
  ActionSheetManager: {
    // Sharing succeeds each time: `done` gets true through `later`, and the failure callback stays
    // unused.
    showShareActionSheetWithOptions({ url }: { url?: string }, _fail: unknown, done: (isShared: boolean) => void) {
      machine.report('system', `share ${url}`);
      later(done, true);
    },
  },
};

import { environment, isAndroid } from './engineEnvironment';

/** Sizes are in points. */
export const screen = {
  width: environment.screen.width,
  height: environment.screen.height,
  scale: 3,
  fontScale: environment.screen.fontScale,
  /** Height of the open keyboard, or 0. The system doesn't resize the app for it. */
  keyboard: 0,
  get box() {
    return { x: 0, y: 0, width: screen.width, height: screen.height - screen.keyboard };
  },
};

const isLandscape = screen.width > screen.height;
/**
 * Whether an iPhone with this screen size has a notch and a home indicator. iPhones with a home button have neither, and
 * their screens are less than twice as long as they are wide.
 */
const hasNotch = Math.max(screen.width, screen.height) > 2 * Math.min(screen.width, screen.height);

const getIphoneInsets = () => {
  if (!hasNotch) return { top: isLandscape ? 0 : 20, left: 0, bottom: 0, right: 0 };
  return isLandscape ? { top: 0, left: 47, bottom: 21, right: 47 } : { top: 47, left: 0, bottom: 34, right: 0 };
};

/** Insets for the status bar, home indicator and notch. */
export const safeAreaInsets = isAndroid ? { top: 24, left: 0, bottom: 16, right: 0 } : getIphoneInsets();

const portraitKeyboardHeight = hasNotch ? 300 : 253;
export const keyboardHeight = isLandscape ? 200 : portraitKeyboardHeight;

import { isAndroid } from './machine';

/** The phone's screen, in points. */
export const screen = {
  width: 390,
  height: 800,
  scale: 3,
  fontScale: 1,
  /** How much of it the keyboard covers: no system makes room by itself. */
  keyboard: 0,
  get box() {
    return { x: 0, y: 0, width: screen.width, height: screen.height - screen.keyboard };
  },
};

/** Status bar and home bar. */
export const insets = isAndroid
  ? { top: 24, left: 0, bottom: 16, right: 0 }
  : { top: 47, left: 0, bottom: 34, right: 0 };

export const keyboardHeight = 300;

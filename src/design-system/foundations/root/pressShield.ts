import { coverLastTouch } from './touches';

/**
 * Covers the position of the last press, so that the second tap of a double tap doesn't press the content that appears
 * there. Call this in the press handler for content that disappears, such as a message with a close button. If the
 * press was in another window, phones cover everything.
 */
export const shieldAgainstDoubleTap = (wasInOtherWindow = false) => coverLastTouch(wasInOtherWindow);

/** Like `shieldAgainstDoubleTap`, but for content that moves without changing. */
export const shieldMovedContent = () => shieldAgainstDoubleTap();

/** No-op on phones, where each `DoubleTapShieldContainer` reports its own touches. */
export const trackPresses = (): void => undefined;

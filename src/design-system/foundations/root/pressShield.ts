import { coverLastTouch } from './touches';

/**
 * Covers the place of the last press, or on phones everything when that was in another window. For what goes under the
 * finger, such as a notice with its "×": call it as the press is heard, and the second tap of a double tap doesn't press
 * what comes up there.
 */
export const shieldAgainstDoubleTap = (wasInOtherWindow = false) => coverLastTouch(wasInOtherWindow);

/** The same for what moves and stays what it was. */
export const shieldMovedContent = () => shieldAgainstDoubleTap();

/** Phones have no page: there each ground draws its own part. */
export const trackPresses = (): void => undefined;

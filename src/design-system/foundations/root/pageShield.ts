import { coverLastTouch } from './touches';

/** Phones have no page: there each ground draws its own part. */
export const shieldPage = (wasInWindow = false) => coverLastTouch(wasInWindow);
export const followPresses = (): void => undefined;

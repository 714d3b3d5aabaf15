/** Phones have no page: there each ground follows the presses on it, and draws its own shields. */
export const shieldPage = (): void => undefined;
export const followPresses = (): void => undefined;

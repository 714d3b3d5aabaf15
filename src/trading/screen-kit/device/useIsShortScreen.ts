import { useTheme } from '~/design-system';

/** Minimum screen height for a header, card, form and buttons, in pixels. */
const MIN_FORM_SCREEN_HEIGHT = 600;

/**
 * Whether the screen is too short for fixed elements above a form, for example on phones in landscape mode or at a high
 * browser zoom level.
 */
export const useIsShortScreen = (): boolean => useTheme().zone.layout.height < MIN_FORM_SCREEN_HEIGHT;

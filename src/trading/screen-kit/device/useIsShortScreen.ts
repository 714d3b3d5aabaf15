import { useTheme } from '~/design-system';

/** Minimum screen height in pixels at which a header, a card, a form and its buttons fit below each other. */
const MIN_FORM_SCREEN_HEIGHT = 600;

/**
 * Whether a form needs the space of the elements that normally stay above it. This is the case on phones in landscape
 * mode and on web pages with a high zoom level.
 */
export const useIsShortScreen = (): boolean => useTheme().zone.layout.height < MIN_FORM_SCREEN_HEIGHT;

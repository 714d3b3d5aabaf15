import { useTheme } from '~/design-system';

/** A header, a card, a form and its buttons stand well one below the other from this height on. */
const MIN_FORM_SCREEN_HEIGHT = 600;

/** Whether a form needs the room of what usually stays above it: on a phone held sideways, or with a page enlarged. */
export const useIsShortScreen = (): boolean => useTheme().zone.layout.height < MIN_FORM_SCREEN_HEIGHT;

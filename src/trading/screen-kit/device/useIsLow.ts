import { useTheme } from '~/design-system';

/** A header, a card, a form and its buttons stand well one below the other from this height on. */
const LOWEST_DESIGN = 600;

/** Whether a form needs the room of what usually stays above it: on a phone held sideways, or with a page enlarged. */
export const useIsLow = (): boolean => useTheme().zone.layout.height < LOWEST_DESIGN;

import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { useHeaderFontScale } from './useHeaderFontScale';

/** Height of the header at the default font size, in pixels. Doesn't include the safe area. */
const CONTENT_HEIGHT = 60;
/** Part of `CONTENT_HEIGHT` that grows with the font size. */
const TEXT_HEIGHT = 45;

/** Returns the height of the Vintage header, including the safe area at the top. */
export const useVintageHeaderHeight = () =>
  Math.max(useSafeArea().top, 30) + CONTENT_HEIGHT + TEXT_HEIGHT * (useHeaderFontScale() - 1);

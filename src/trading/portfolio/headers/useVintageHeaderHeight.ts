import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { useHeaderFontScale } from './useHeaderFontScale';

/** What the account's worth and its name take, with letters of the usual size. */
const TEXT_HEIGHT = 45;

/** How high the older header is: below the device's edge there is room for its two lines. */
export const useVintageHeaderHeight = () =>
  Math.max(useSafeArea().top, 30) + 60 + TEXT_HEIGHT * (useHeaderFontScale() - 1);

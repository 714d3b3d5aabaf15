import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { useHeaderFontScale } from './useHeaderFontScale';

/** Height of the account's value and name at the default font size. */
const TEXT_HEIGHT = 45;

/** Returns the height of the header in the older design, including the safe area at the top. */
export const useVintageHeaderHeight = () =>
  Math.max(useSafeArea().top, 30) + 60 + TEXT_HEIGHT * (useHeaderFontScale() - 1);

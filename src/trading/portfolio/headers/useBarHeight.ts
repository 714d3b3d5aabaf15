import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { useHeaderLetters } from './useHeaderLetters';

/** What the account's worth and its name take, with letters of the usual size. */
const LINES = 45;

/** How high the older header is: below the device's edge there is room for its two lines. */
export const useBarHeight = () => Math.max(useSafeArea().top, 30) + 60 + LINES * (useHeaderLetters() - 1);

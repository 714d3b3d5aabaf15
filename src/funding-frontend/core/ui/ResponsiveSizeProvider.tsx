import { createContext, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { ScreenSize } from '~/page-kit';

/** Size class of the window. If the window is exactly as wide as a limit, the smaller class applies. */
export const ResponsiveSizeContext = createContext<ScreenSize | undefined>(undefined);

const screenSizes = [ScreenSize.X_SMALL_SCREEN, ScreenSize.SMALL_SCREEN, ScreenSize.MEDIUM_SCREEN];

export function ResponsiveSizeProvider({ children }: { children?: ReactNode }) {
  const { width } = useWindowDimensions();
  const size = screenSizes.find((each) => width <= each) ?? ScreenSize.LARGE_SCREEN;
  return <ResponsiveSizeContext value={size}>{children}</ResponsiveSizeContext>;
}

import { useMemo } from 'react';
import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { useTheme } from '~/design-system/funding';
import { type HostType, useHostType } from '../host-type';

/** Size classes of the layout. Their values are in ascending order, so they can be compared. */
export enum ScreenSize {
  X_SMALL_SCREEN = 375,
  SMALL_SCREEN = 576,
  MEDIUM_SCREEN = 841,
  LARGE_SCREEN = 1199,
  X_LARGE_SCREEN = 1536,
}

export function getResponsiveSize(width: number) {
  if (width <= 576) return ScreenSize.X_SMALL_SCREEN;
  if (width <= 841) return ScreenSize.SMALL_SCREEN;
  if (width <= 1199) return ScreenSize.MEDIUM_SCREEN;
  if (width <= 1536) return ScreenSize.LARGE_SCREEN;
  return ScreenSize.X_LARGE_SCREEN;
}

const createResponsiveInfo = (size: ScreenSize, hostType: HostType) => ({
  isXSmall: size === ScreenSize.X_SMALL_SCREEN,
  isSmall: size === ScreenSize.SMALL_SCREEN,
  isMedium: size === ScreenSize.MEDIUM_SCREEN,
  isLarge: size === ScreenSize.LARGE_SCREEN,
  isXLarge: size === ScreenSize.X_LARGE_SCREEN,
  isSmallOrLess: size <= ScreenSize.SMALL_SCREEN,
  isMediumOrLess: size <= ScreenSize.MEDIUM_SCREEN,
  isMediumOrMore: size >= ScreenSize.MEDIUM_SCREEN,
  isLargeOrLess: size <= ScreenSize.LARGE_SCREEN,
  isLargeOrMore: size >= ScreenSize.LARGE_SCREEN,
  isResolutionForDrawer: size <= ScreenSize.MEDIUM_SCREEN || hostType === 'phone',
  /** Returns the style for this size class only or, with `upTo`, for this size class and smaller ones. */
  media: <Style extends object>(breakpoint: ScreenSize, style: Style, upTo = false): Partial<Style> =>
    (upTo ? size <= breakpoint : size === breakpoint) ? style : {},
});
export type ResponsiveInfo = ReturnType<typeof createResponsiveInfo>;

/** Returns the size class of the layout. It depends on the width of the layout, not of the window. */
export function useResponsive(): ResponsiveInfo {
  const size = getResponsiveSize(useTheme().zone.layout.width);
  const hostType = useHostType();
  // Memoised, because styles are recreated whenever this object changes.
  return useMemo(() => createResponsiveInfo(size, hostType), [size, hostType]);
}

type Sheet<Names> = { [name in keyof Names]: ViewStyle | TextStyle | ImageStyle };
type ResponsiveStylesDefinition<Names, Properties> = (
  theme: ReturnType<typeof useTheme>,
  responsive: ResponsiveInfo,
  properties: Properties,
) => Names;

/**
 * Like `makeStyles`, but for styles that also depend on the size class. Pass the same `properties` object on each
 * render, because a new one recreates the styles.
 */
export const makeResponsiveStyles = <Names extends Sheet<Names>, Properties = void>(
  definition: ResponsiveStylesDefinition<Names, Properties>,
) =>
  function useStyles(properties: Properties) {
    const theme = useTheme();
    const responsive = useResponsive();
    // Memoised manually, because the React Compiler doesn't optimise functions that are created by other functions.
    return useMemo(() => StyleSheet.create(definition(theme, responsive, properties)), [theme, responsive, properties]);
  };

import { useMemo } from 'react';
import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { useTheme } from '~/design-system/funding';
import { type HostType, useHostType } from '../host-type';

/** The size classes of the layout. Their values ascend, so that classes compare as numbers. */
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
  /** The style at this size alone, or at this size and below. */
  media: <Style extends object>(breakpoint: ScreenSize, style: Style, upTo = false): Partial<Style> =>
    (upTo ? size <= breakpoint : size === breakpoint) ? style : {},
});
export type ResponsiveInfo = ReturnType<typeof createResponsiveInfo>;

/** The size class of the area that the layout fills. */
export function useResponsive(): ResponsiveInfo {
  const size = getResponsiveSize(useTheme().zone.layout.width);
  const hostType = useHostType();
  // Styles are made anew when the record is another one.
  return useMemo(() => createResponsiveInfo(size, hostType), [size, hostType]);
}

type Sheet<Names> = { [name in keyof Names]: ViewStyle | TextStyle | ImageStyle };
type ResponsiveStylesDefinition<Names, Properties> = (
  theme: ReturnType<typeof useTheme>,
  responsive: ResponsiveInfo,
  properties: Properties,
) => Names;

/** `makeStyles` for styles that also depend on the size class. Callers pass the same properties record each time. */
export const makeResponsiveStyles = <Names extends Sheet<Names>, Properties = void>(
  definition: ResponsiveStylesDefinition<Names, Properties>,
) =>
  function useStyles(properties: Properties) {
    const theme = useTheme();
    const responsive = useResponsive();
    // The compiler doesn't reach functions made by a function.
    return useMemo(() => StyleSheet.create(definition(theme, responsive, properties)), [theme, responsive, properties]);
  };

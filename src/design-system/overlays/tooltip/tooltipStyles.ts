/*
 * Turns a tooltip's type, placement and width into styles. The tone table maps each type to colour
 * roles, not to colours. `getBubbleStyle` resolves the fill through the theme it receives, and
 * `TooltipContentText` looks up its text colour in the same table, so a tone changes background
 * and text together. The other functions only compute offsets and hold no state.
 */
import { Platform, StyleSheet, type ViewStyle } from 'react-native';
import { GridBasis } from '../../foundations/theme/grid';
import { type ColorRole } from '../../foundations/theme/palettes';
import { getShadowCss } from '../../foundations/theme/shadows';
import { type ThemeDefinition } from '../../foundations/theme/themes';
import { TooltipArrowPlacement, TooltipHorizontalPlacement, TooltipPlacement, TooltipType } from './enumerations';

interface TooltipTone {
  fill: ColorRole;
  title: ColorRole;
  text: ColorRole;
  shadow: 'info' | 'status';
}

const infoTone: TooltipTone = { fill: 'backgroundDark', title: 'fontLight', text: 'fontQuaternary', shadow: 'info' };
const createStatusTone = (fill: ColorRole, textColor: ColorRole): TooltipTone => ({
  fill,
  title: textColor,
  text: textColor,
  shadow: 'status',
});

/**
 * The `Record` type requires an entry for each `TooltipType`, so a new type doesn't compile until
 * it has a tone.
 */
export const tooltipTones: Record<TooltipType, TooltipTone> = {
  [TooltipType.Info]: infoTone,
  [TooltipType.InfoDark]: infoTone,
  [TooltipType.Error]: createStatusTone('backgroundErrorSupport', 'fontErrorOnSupport'),
  [TooltipType.Success]: createStatusTone('backgroundSuccessSupport', 'fontSuccessOnSupport'),
  [TooltipType.Alert]: createStatusTone('backgroundAlertSupport', 'fontAlertOnSupport'),
};

export function getBubbleStyle({ colors, traits }: ThemeDefinition, type: TooltipType | undefined): ViewStyle {
  // Without a type, there is no tone: the background stays undefined and the shadow is the theme's
  // `untyped` one.
  const tone = type && tooltipTones[type];
  return {
    backgroundColor: tone && colors[tone.fill],
    ...getShadowCss(traits.tooltipShadow[tone?.shadow ?? 'untyped']),
  };
}

/**
 * Returns the horizontal position for a bubble with its own width. If `width` is undefined, the bubble is sized to its
 * content.
 */
export function getBubbleWidthStyle(placement: TooltipHorizontalPlacement, width: number | undefined): ViewStyle {
  if (placement === TooltipHorizontalPlacement.Left) return { left: 0, width };
  if (placement === TooltipHorizontalPlacement.Right) return { right: 0, width };
  // An undefined width counts as 0, so that the margin is a number even before the content is
  // measured. In browsers, a width of 200 gives a margin of -100.
  const half = (width ?? 0) / 2;
  return { left: 0, right: 0, width, marginLeft: -(Platform.OS === 'web' ? half : half - 1.625 * GridBasis) };
}

/**
 * Returns the arrow's position on the edge that faces the anchor. A number is the distance from the left edge, in
 * pixels.
 */
export function getArrowStyle(placement: TooltipPlacement, arrowPlacement: TooltipArrowPlacement | number): ViewStyle {
  // The arrow is 10 pixels high, so an offset of -5 puts its centre on the bubble's edge and lets
  // half of it stick out.
  const edge: ViewStyle = placement === TooltipPlacement.Top ? { bottom: -5 } : { top: -5 };
  // Checks the type instead of the truthiness, so that 0 is a valid distance. `getBubblePosition`
  // passes such numbers: for a 200 pixel wide bubble centred on its anchor, it returns 100 - 5 =
  // 95.
  if (typeof arrowPlacement === 'number') return { ...edge, left: arrowPlacement };
  if (arrowPlacement === TooltipArrowPlacement.Left) return { ...edge, left: 24 };
  if (arrowPlacement === TooltipArrowPlacement.Right) return { ...edge, right: 24 };
  return { ...edge, left: '50%', marginLeft: Platform.OS === 'web' ? -0.4 * GridBasis : undefined };
}

/**
 * The arrow is a square rotated by 45 degrees. Its size must match the offsets in `getArrowStyle`
 * and `ARROW_SIZE` in `getBubblePosition`.
 */
export const tooltipStyles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    paddingTop: 0.5 * GridBasis,
    paddingHorizontal: GridBasis,
    paddingBottom: 0.75 * GridBasis,
    borderRadius: 2,
  },
  arrow: { position: 'absolute', width: 10, height: 10, transform: [{ rotate: '45deg' }] },
  title: { fontSize: 13, fontWeight: '600', lineHeight: 19 },
  text: { fontSize: 13, fontWeight: '400', lineHeight: 19, letterSpacing: 0.2 },
  button: { paddingTop: GridBasis, paddingBottom: 0.625 * GridBasis },
});

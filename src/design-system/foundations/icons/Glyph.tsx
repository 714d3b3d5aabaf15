import Svg, { Path } from 'react-native-svg';
import { type GlyphProps } from './layers';

/** Draws a glyph in a box of the given size. Icons say nothing to a screen reader: the control around them does. */
export function Glyph({ layers, width, height, fill }: GlyphProps) {
  return (
    <Svg
      width={width}
      height={height}
      viewBox="0 0 24 24"
      fill="none"
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden
      accessibilityElementsHidden
      importantForAccessibility="no-hide-descendants"
    >
      {layers.map(({ id, d, isLine, color = fill, opacity }) => (
        <Path key={id} d={d} {...(isLine ? { stroke: color } : { fill: color })} opacity={opacity} />
      ))}
    </Svg>
  );
}

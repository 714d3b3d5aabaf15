import Svg, { Path } from 'react-native-svg';
import { type GlyphProps } from './layers';

/**
 * Renders an icon at the given size. Hidden from screen readers, because the surrounding control has the accessible
 * name.
 */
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

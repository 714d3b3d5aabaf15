import { type GlyphProps } from './layers';

/**
 * Uses plain SVG elements, because lists contain hundreds of icons, and `react-native-svg` takes a third longer to
 * render them in browsers.
 */
export function Glyph({ layers, width, height, fill }: GlyphProps) {
  return (
    <svg
      width={width}
      height={height}
      viewBox="0 0 24 24"
      fill="none"
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
      // The colour is set here rather than on the paths, so that public/index.html can override it in high-contrast
      // mode.
      style={{ flexShrink: 0, color: fill }}
      aria-hidden
    >
      {layers.map(({ id, d, isLine, color = 'currentColor', opacity }) => (
        <path key={id} d={d} {...(isLine ? { stroke: color } : { fill: color })} opacity={opacity} />
      ))}
    </svg>
  );
}

import { layersOf, type GlyphProps } from './layers';

/** Plain elements: lists show hundreds of icons, and the phone's drawing components cost several times as much here. */
export function Glyph({ glyph, width, height, fill }: GlyphProps) {
  return (
    <svg
      width={width}
      height={height}
      viewBox="0 0 24 24"
      fill="none"
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
      style={{ flexShrink: 0 }}
      aria-hidden
    >
      {layersOf(glyph).map(({ d, isLine, color = fill, opacity }) => (
        <path key={d} d={d} {...(isLine ? { stroke: color } : { fill: color })} opacity={opacity} />
      ))}
    </svg>
  );
}

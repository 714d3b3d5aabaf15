import { type GlyphProps } from './layers';

/** Plain elements: lists show hundreds of icons, and the phone's drawing components take a third more time here. */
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
      // Not on the lines themselves: public/index.html has the icons follow a system of high contrast.
      style={{ flexShrink: 0, color: fill }}
      aria-hidden
    >
      {layers.map(({ id, d, isLine, color = 'currentColor', opacity }) => (
        <path key={id} d={d} {...(isLine ? { stroke: color } : { fill: color })} opacity={opacity} />
      ))}
    </svg>
  );
}

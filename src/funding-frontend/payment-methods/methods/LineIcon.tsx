/*
 * Draws outline icons as single SVG paths, stroked in the caller's colour and not filled. The name
 * picks a path from a fixed table.
 */
import Svg, { Path } from 'react-native-svg';

/** Icon paths for a 24 × 24 view box. */
const lines = {
  payNow: 'M4 4h6v6h-6zM14 4h6v6h-6zM4 14h6v6h-6zM14 14h2v2h-2zM18 14h2v6h-6v-2h4z',
  internet:
    'M3 12a9 9 0 1 0 18 0 9 9 0 0 0-18 0M3.6 9h16.8M3.6 15h16.8M11.5 3a17 17 0 0 0 0 18M12.5 3a17 17 0 0 1 0 18',
  bill: 'M5 21v-16a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v16l-3-2-2 2-2-2-2 2-2-2-3 2M9 8h6M9 12h6',
  plusDebit: 'M3 8a3 3 0 0 1 3-3h12a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3h-12a3 3 0 0 1-3-3zM9 12h6M12 9v6',
  bank: 'M3 21h18M3 10h18M5 6l7-3 7 3M4 10v11M20 10v11M8 14v3M12 14v3M16 14v3',
  instantBank: 'M3 21h10.5M3 10h18M5 6l7-3 7 3M4 10v11M20 10v2M8 14v3M12 14v3M19 14l-2.5 3.5h4l-2.5 3.5',
  card: 'M3 8a3 3 0 0 1 3-3h12a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3h-12a3 3 0 0 1-3-3zM3 10h18M7 15h.01M11 15h2',
  fast: 'M13 3v7h6l-8 11v-7H5l8-11',
  wallet:
    'M17 8V5a1 1 0 0 0-1-1H6a2 2 0 0 0 0 4h12a1 1 0 0 1 1 1v3M19 16v3a1 1 0 0 1-1 1H6a2 2 0 0 1-2-2V6M20 12v4h-4a2 2 0 0 1 0-4z',
} as const;
/**
 * Derived from the table, so a new entry there is at once a valid name.
 */
export type LineIconName = keyof typeof lines;

type Props = { name: LineIconName; color: string; width?: number; height?: number };

/**
 * `height` follows `width` unless it is passed, so `width={40}` alone gives a 40 × 40 icon. The
 * view box stays at 24, so the stroke grows too: 1.5 × 40 / 24 = 2.5.
 */
export const LineIcon = ({ name, color, width = 26, height = width }: Props) => (
  <Svg width={width} height={height} viewBox="0 0 24 24" fill="none">
    <Path d={lines[name]} stroke={color} strokeWidth={1.5} strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
);

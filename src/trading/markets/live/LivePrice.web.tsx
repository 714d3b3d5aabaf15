/*
 * Shows a price as three spans and writes new digits into them without a React render for each
 * tick. The layout effect collects the spans' text nodes and gives `follow` a callback, which
 * splits each price with `formatPrice` and passes the parts to `write`. Colour and size take the
 * other path: they are set in render.
 */
import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import { formatPrice, PriceSize, useLocale, useTheme } from '~/design-system';
import { follow } from './Figure';
import { type LivePriceProps } from './props';
import { textNodeOf } from './textNodeOf';

/**
 * A quoted price that ticks. It looks like `Price`, but is one line of text and not three boxes, and its digits are
 * written straight into the page; digits that stay aren't touched.
 */
export function LivePrice({ price, pipLocation, selected, disabled, size }: LivePriceProps) {
  const ref = useRef<HTMLDivElement>(null);
  const { locale } = useLocale();
  const { colors } = useTheme();

  useLayoutEffect(() => {
    // In the order of the spans below: base, pips, pipettes. React knows the spans as empty, so a
    // render for a new colour or size leaves the digits in place.
    const nodes = [...(ref.current as HTMLElement).children].map(textNodeOf);
    return follow(price, (text) => {
      const { base, pips, pipettes } = formatPrice(text, pipLocation, locale);
      write(nodes[0], base);
      write(nodes[1], pips);
      write(nodes[2], pipettes);
    });
  }, [price, pipLocation, locale]);

  // Disabled wins over selected: a price that is both gets `fontDisabled`.
  const color = disabled ? colors.fontDisabled : selected ? colors.fontDark : colors.fontPrimary;
  return (
    <div ref={ref} style={{ ...line, ...heights[size], color }}>
      <span />
      <span style={bold} />
      <span style={raised} />
    </div>
  );
}

function write(node: Text | undefined, text: string) {
  if (node && node.data !== text) node.data = text;
}

const line: CSSProperties = {
  fontFamily: '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif',
  fontWeight: 300,
  letterSpacing: 1,
  whiteSpace: 'nowrap',
};
const bold: CSSProperties = { fontWeight: 700 };
const raised: CSSProperties = { fontSize: 12, fontWeight: 400, lineHeight: '12px', verticalAlign: 'top' };

/**
 * Font size, line height and box height are the same number, so `Medium` takes exactly 24 pixels.
 */
const height = (pixels: number): CSSProperties => ({ fontSize: pixels, lineHeight: `${pixels}px`, height: pixels });
const heights: Record<PriceSize, CSSProperties> = {
  [PriceSize.ExtraSmall]: height(16),
  [PriceSize.Small]: height(18),
  [PriceSize.Medium]: height(24),
  [PriceSize.Large]: height(28),
};

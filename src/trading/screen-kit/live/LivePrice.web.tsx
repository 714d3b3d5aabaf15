import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import { formatPrice, PriceSize, useLocale, useTheme } from '~/design-system';
import { digitsFont } from './digitsFont';
import { watchLiveValue } from './LiveValue';
import { type LivePriceProps } from './liveProps';
import { createTextWriter } from './createTextWriter';

/**
 * Live version of `Price` that renders a single line of text instead of three boxes. Changes are written directly to
 * the DOM.
 */
export function LivePrice({ price, pipLocation, selected, disabled, size, align }: LivePriceProps) {
  const ref = useRef<HTMLDivElement>(null);
  const { locale } = useLocale();
  const { colors } = useTheme();

  useLayoutEffect(() => {
    const [writeBase, writePips, writePipettes] = [...(ref.current as HTMLElement).children].map(createTextWriter);
    return watchLiveValue(price, (text) => {
      const { base, pips, pipettes } = formatPrice(text, pipLocation, locale);
      writeBase?.(base);
      writePips?.(pips);
      writePipettes?.(pipettes);
    });
  }, [price, pipLocation, locale]);

  const color = disabled ? colors.fontDisabled : selected ? colors.fontDark : colors.fontPrimary;
  return (
    <div
      ref={ref}
      style={{ ...priceStyle, ...sizeStyles[size], color, ...(align && { textAlign: align, marginInline: 0 }) }}
    >
      <span />
      <span style={pipsStyle} />
      <span style={pipettesStyle} />
    </div>
  );
}

const priceStyle: CSSProperties = {
  ...digitsFont,
  fontWeight: 300,
  letterSpacing: 1,
  whiteSpace: 'nowrap',
  textAlign: 'center',
  // Keeps wide prices centred and prevents them from intercepting clicks on their neighbours.
  marginInline: -8,
  pointerEvents: 'none',
};
const pipsStyle: CSSProperties = { fontWeight: 700 };
const pipettesStyle: CSSProperties = { fontSize: 12, fontWeight: 400, lineHeight: '16px', verticalAlign: 'top' };

const createSizeStyle = (pixels: number): CSSProperties => ({
  fontSize: pixels,
  lineHeight: `${pixels}px`,
  height: pixels,
});
const sizeStyles: Record<PriceSize, CSSProperties> = {
  [PriceSize.ExtraSmall]: createSizeStyle(16),
  [PriceSize.Small]: createSizeStyle(18),
  [PriceSize.Medium]: createSizeStyle(24),
  [PriceSize.Large]: createSizeStyle(28),
};

import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import { PriceMovement, useTheme } from '~/design-system';
import { watchLiveValue } from './LiveValue';
import { type LivePriceArrowProps } from './liveProps';

/**
 * Arrow that shows the direction of a price movement. It is drawn with CSS, because price updates in a list were about a
 * sixth slower with an SVG in each row.
 */
export function LivePriceArrow({ movement }: LivePriceArrowProps) {
  const up = useRef<HTMLDivElement>(null);
  const down = useRef<HTMLDivElement>(null);
  const { colorTrue, fontError } = useTheme().colors;

  useLayoutEffect(() => {
    const { style: upStyle } = up.current as HTMLElement;
    const { style: downStyle } = down.current as HTMLElement;
    return watchLiveValue(movement, (direction) => {
      upStyle.visibility = direction === PriceMovement.Up ? '' : 'hidden';
      downStyle.visibility = direction === PriceMovement.Down ? '' : 'hidden';
    });
  }, [movement]);

  return (
    <>
      <div ref={up} style={{ ...getArrowStyle(135, colorTrue), borderTopStyle: 'solid', marginTop: 4 }} />
      <div ref={down} style={{ ...getArrowStyle(45, fontError), borderBottomStyle: 'solid', marginTop: -ARROW_SIZE }} />
    </>
  );
}

const ARROW_SIZE = 8;

const getArrowStyle = (degrees: number, color: string): CSSProperties => ({
  boxSizing: 'border-box',
  // Without this, high-contrast mode would remove the diagonal line.
  forcedColorAdjust: 'none',
  width: ARROW_SIZE,
  height: ARROW_SIZE,
  marginLeft: 4,
  borderWidth: 1.4,
  borderColor: color,
  borderRightStyle: 'solid',
  backgroundOrigin: 'border-box',
  backgroundImage: `linear-gradient(${degrees}deg, transparent 41%, ${color} 46% 54%, transparent 59%)`,
});

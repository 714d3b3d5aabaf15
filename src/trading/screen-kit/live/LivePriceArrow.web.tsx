import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import { PriceMovement, useTheme } from '~/design-system';
import { watchValue } from './LiveValue';
import { type LivePriceArrowProps } from './liveProps';

/**
 * A small arrow for where a price went. It looks like the icon, but is a box with two borders and a diagonal:
 * a drawing in each row would make every tick of a list a sixth dearer. Both arrows stand ready, one on the other.
 */
export function LivePriceArrow({ movement }: LivePriceArrowProps) {
  const up = useRef<HTMLDivElement>(null);
  const down = useRef<HTMLDivElement>(null);
  const { colorTrue, fontError } = useTheme().colors;

  useLayoutEffect(() => {
    const { style: upStyle } = up.current as HTMLElement;
    const { style: downStyle } = down.current as HTMLElement;
    return watchValue(movement, (direction) => {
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
  // High contrast would drop the diagonal.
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

import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import { PriceMovement, useTheme } from '~/design-system';
import { follow } from './Figure';
import { type LiveArrowProps } from './props';

/**
 * A small arrow for where a price went. It looks like the icon, but is a box with two borders and a diagonal:
 * a drawing in each row would make every tick of a list a sixth dearer.
 */
export function LiveArrow({ movement }: LiveArrowProps) {
  const ref = useRef<HTMLDivElement>(null);
  const { colorTrue: up, fontError: down } = useTheme().colors;

  useLayoutEffect(() => {
    const { style } = ref.current as HTMLElement;
    const looks: Partial<Record<PriceMovement, typeof none>> = {
      [PriceMovement.Up]: { borderColor: `${up} ${up} transparent transparent`, backgroundImage: diagonal(135, up) },
      [PriceMovement.Down]: {
        borderColor: `transparent ${down} ${down} transparent`,
        backgroundImage: diagonal(45, down),
      },
    };
    return follow(movement, (shown) => Object.assign(style, (shown && looks[shown]) ?? none));
  }, [movement, up, down]);

  return <div ref={ref} style={box} />;
}

const none = { borderColor: 'transparent', backgroundImage: 'none' };
const diagonal = (degrees: number, color: string) =>
  `linear-gradient(${degrees}deg, transparent 41%, ${color} 46% 54%, transparent 59%)`;

const box: CSSProperties = {
  boxSizing: 'border-box',
  width: 8,
  height: 8,
  margin: 4,
  borderWidth: 1.4,
  borderStyle: 'solid',
  backgroundOrigin: 'border-box',
};

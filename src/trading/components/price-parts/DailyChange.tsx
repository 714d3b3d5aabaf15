import { View } from 'react-native';
import { PriceMovement, useTheme } from '~/design-system';
import { derive, type Live } from '../../screen-kit/live/Figure';
import { flat, stacked } from '../../screen-kit/live/flat';
import { LiveLine } from '../../screen-kit/live/LiveLine';
import { usePriceLetters } from './usePriceLetters';

export interface DailyChangeProps {
  priceMovement: Live<PriceMovement>;
  percent: Live<number>;
  pips: Live<number>;
}

/** What an instrument has gained or lost today. */
export function DailyChange({ priceMovement, percent, pips }: DailyChangeProps) {
  const { fontError, fontSuccess } = useTheme().colors;
  const mostLetters = usePriceLetters();
  const colorOf = (movement: PriceMovement) => (movement === PriceMovement.Down ? fontError : fontSuccess);
  const color = derive([priceMovement], colorOf);
  return (
    <View style={[flat, stacked]}>
      <LiveLine text={derive([percent, priceMovement], signed)} color={color} unit="%" mostLetters={mostLetters} />
      <LiveLine text={derive([pips, priceMovement], signed)} color={color} unit="PIPS" mostLetters={mostLetters} />
    </View>
  );
}

/** The sign follows the movement alone. */
const signed = (figure: number, movement: PriceMovement) =>
  (movement === PriceMovement.Down ? '–' : '+') + Math.abs(figure).toFixed(2);

import { DEFAULT_PIPS_DECIMALS, Text, TextAlign, useLocale } from '~/design-system';
import { type TradeDirection } from '../../data/enumerations/trading';
import { entryPriceOf } from '../../data/prices/bestPrices';
import { derive } from '../../screen-kit/live/Figure';
import { LiveText } from '../../screen-kit/live/LiveText';
import { FigureColumn, useDistanceUnit, useFigureLooks } from './columns';
import { distanceInPips, priceFigure } from './tradeFigures';

type Props = {
  symbol: string;
  direction: TradeDirection;
  openPrice?: number;
  pipLocation?: number;
  isUnlisted?: boolean;
};

/** How far the market still is from an order's price. */
export function DistanceRow({ symbol, direction, openPrice, pipLocation = 0, isUnlisted }: Props) {
  const { num } = useLocale();
  const unit = useDistanceUnit(symbol, 'pips');
  const { major, minor } = useFigureLooks();
  const text = derive([priceFigure(symbol)], (price) => {
    const pips = distanceInPips(openPrice, entryPriceOf(direction, price), isUnlisted ? undefined : pipLocation);
    return pips === undefined ? '-' : num(pips, DEFAULT_PIPS_DECIMALS);
  });
  return (
    <FigureColumn title="Distance" isEnd>
      <Text {...minor} align={TextAlign.Right}>
        <LiveText {...major} text={text} />
        {` ${unit}`}
      </Text>
    </FigureColumn>
  );
}

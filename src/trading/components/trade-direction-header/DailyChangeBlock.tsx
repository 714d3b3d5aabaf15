import { Box, PriceMovement } from '~/design-system';
import { PriceMovementToPembloPriceMovement } from '../../data/enumerations/trading';
import { usePriceDailyChanges } from '../../data/prices/usePrices';
import { MarketClosedMessage } from '../order-header/MarketClosedMessage';
import { VintageDailyChange } from '../order-header/VintageDailyChange';

/** Daily price change, or a message if the market is closed. */
export function DailyChangeBlock({ isTradeable, symbol }: { isTradeable: boolean; symbol: string }) {
  return <Box margin={[1, 2]}>{isTradeable ? <DailyChange symbol={symbol} /> : <MarketClosedMessage />}</Box>;
}

function DailyChange({ symbol }: { symbol: string }) {
  const change = usePriceDailyChanges(symbol)?.change;
  return (
    <VintageDailyChange
      symbol={symbol}
      percent={change?.percentage}
      pips={change?.pips}
      priceMovement={change ? PriceMovementToPembloPriceMovement[change.movement] : PriceMovement.None}
    />
  );
}

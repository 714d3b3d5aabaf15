import { Box, PriceMovement, Text, TextAlign, TextSize, TextVariant, useLocale } from '~/design-system';
import { PriceMovementToPembloPriceMovement } from '../../data/enumerations/trading';
import { usePriceDailyChanges } from '../../data/prices/usePrices';
import { VintageDailyChange } from '../../markets/order-header/VintageDailyChange';

/** How the price has moved today, or that it can't at present. */
export function DailyChangeBlock({ isTradeable, symbol }: { isTradeable: boolean; symbol: string }) {
  const { lang } = useLocale();
  return (
    <Box margin={[1, 2]}>
      {isTradeable ? (
        <DailyChange symbol={symbol} />
      ) : (
        <Text size={TextSize.size12} variant={TextVariant.Secondary} align={TextAlign.Center}>
          {lang('market_closed_message')}
        </Text>
      )}
    </Box>
  );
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

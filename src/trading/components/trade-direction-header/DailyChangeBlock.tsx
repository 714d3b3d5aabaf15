import { Box, PriceMovement, Text, TextAlign, TextSize, TextVariant, useLocale } from '~/design-system';
import { PriceMovementToPembloPriceMovement } from '../../data/enumerations/trading';
import { selectDependingOnSymbolType } from '../../data/formatting/symbols';
import { usePriceDailyChanges } from '../../data/prices/usePrices';

const inks: Record<PriceMovement, TextVariant> = {
  [PriceMovement.Up]: TextVariant.Success,
  [PriceMovement.Down]: TextVariant.Error,
  [PriceMovement.None]: TextVariant.Primary,
};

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
  const { lang, num } = useLocale();
  const change = usePriceDailyChanges(symbol)?.change;
  if (!change) return <Text size={TextSize.size12}>-</Text>;
  const { percentage, pips, movement } = change;
  const key = selectDependingOnSymbolType<'pip' | 'point_count'>(symbol, { lots: 'pip', cfd: 'point_count' });
  const distance = num(pips);
  return (
    <Text size={TextSize.size12} variant={inks[PriceMovementToPembloPriceMovement[movement]]}>
      {`${num(percentage)}% / ${lang(key, { count: pips, pips: distance, points: distance })}`}
    </Text>
  );
}

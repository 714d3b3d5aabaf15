import { PriceMovement } from '~/design-system';
import { InstrumentIcon } from '../../components/instrument/InstrumentIcon';
import { InstrumentName } from '../../components/instrument/InstrumentName';
import { BuySell } from '../../components/price-parts/BuySell';
import { DailyChange } from '../../components/price-parts/DailyChange';
import { rangePosition } from '../../components/price-parts/priceFigures';
import { RangeIndicator } from '../../components/price-parts/RangeIndicator';
import { NameArea } from '../rows/NameArea';
import { RowFrame } from '../rows/RowFrame';
import { derive } from '../../screen-kit/live/Figure';
import { type InstrumentRateProps } from './InstrumentRateProps';

/** An instrument on one compact line, with the prices that it is given. */
export function ZelmoInstrumentRateComponent({
  instrumentName,
  symbol = '',
  instrumentId = symbol,
  icons,
  bid,
  ask,
  currentPriceMovement = PriceMovement.None,
  dailyPriceMovement = PriceMovement.None,
  changes: { daily, highLow } = {},
  marketHalted,
  hasError = false,
  onPricePress,
  testID,
  ...prices
}: InstrumentRateProps) {
  return (
    <RowFrame
      testID={testID}
      label={instrumentName}
      icon={icons && <InstrumentIcon icons={icons} symbol={instrumentId} />}
      name={
        <NameArea name={instrumentName ?? ''}>
          <InstrumentName
            instrumentName={instrumentName ?? 'noname'}
            priceMovement={currentPriceMovement}
            marketHalted={marketHalted}
            hasError={hasError}
          />
          <DailyChange percent={daily?.percent ?? 0} pips={daily?.pips ?? 0} priceMovement={dailyPriceMovement} />
        </NameArea>
      }
      prices={
        <>
          <BuySell
            {...prices}
            bidValue={hasError ? 0 : bid}
            askValue={hasError ? 0 : ask}
            hasError={hasError}
            onSelect={onPricePress}
          />
          {highLow && !hasError && (
            <RangeIndicator value={derive([bid, ask, highLow.low, highLow.high], rangePosition)} />
          )}
        </>
      }
    />
  );
}

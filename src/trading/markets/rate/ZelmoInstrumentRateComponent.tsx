/*
 * Fills the slots of `InstrumentRowLayout`: an icon if images are given, the name with the daily
 * change, and the prices with a range indicator. In the signature `instrumentId` falls back to
 * `symbol`, which falls back to an empty string, so `symbol` must be destructured first. Neither
 * of them reaches `BuySell`, whereas unnamed props such as `displayPrecision` do, through
 * `prices`.
 */
import { PriceMovement } from '~/design-system';
import { InstrumentIcon } from '../../components/instrument/InstrumentIcon';
import { InstrumentName } from '../../components/instrument/InstrumentName';
import { BuySell } from '../../components/price-parts/BuySell';
import { DailyChange } from '../../components/price-parts/DailyChange';
import { calculateRangePosition } from '../../components/price-parts/livePriceValues';
import { RangeIndicator } from '../../components/price-parts/RangeIndicator';
import { InstrumentNameArea } from '../rows/InstrumentNameArea';
import { InstrumentRowLayout } from '../rows/InstrumentRowLayout';
import { derive } from '../../screen-kit/live/LiveValue';
import { type InstrumentRateProps } from './InstrumentRateProps';

/** Compact price row in the current design. */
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
  // Missing daily figures become 0, so the change is drawn in any case. On an error bid and ask
  // turn to 0 and the range indicator is left out, as there is no price to place in the range. The
  // order of the four values given to `derive` must match the parameters of
  // `calculateRangePosition`.
  return (
    <InstrumentRowLayout
      testID={testID}
      label={instrumentName}
      icon={icons && <InstrumentIcon icons={icons} symbol={instrumentId} />}
      name={
        <InstrumentNameArea name={instrumentName ?? ''}>
          <InstrumentName
            instrumentName={instrumentName ?? 'noname'}
            priceMovement={currentPriceMovement}
            marketHalted={marketHalted}
            hasError={hasError}
          />
          <DailyChange percent={daily?.percent ?? 0} pips={daily?.pips ?? 0} priceMovement={dailyPriceMovement} />
        </InstrumentNameArea>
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
            <RangeIndicator value={derive([bid, ask, highLow.low, highLow.high], calculateRangePosition)} />
          )}
        </>
      }
    />
  );
}

/*
 * Renders one instrument as a row of icon, name area, daily change, buy and sell prices and range.
 * The row itself takes only static instrument data and a starting price; it hands the id and that
 * price to wrapped parts that deal with the live values. Presses on the name or on a price end in
 * the same onInstrumentRatePress callback, with a side added only for a price.
 */
import { DEFAULT_INSTRUMENT_PRECISION } from '~/design-system';
import { FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import { useFlag } from '../../data/flags/useFlag';
import { formatLongName } from '../../data/formatting/names';
import { type ListedInstrumentWithPrice } from '../../data/instruments/fetchInstrumentPages';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type OpenTicket } from '../lists/InstrumentListProps';
import { InstrumentIcon } from '../../components/instrument/InstrumentIcon';
import { InstrumentNameIcon } from '../../components/instrument/InstrumentNameIcon';
import { LegendInstrumentName } from '../../components/instrument/LegendInstrumentName';
import { InstrumentNameWrapper } from '../../components/instrument/InstrumentNameWrapper';
import { BuySell } from '../../components/price-parts/BuySell';
import { DailyChange } from '../../components/price-parts/DailyChange';
import {
  withBuySell,
  withDailyChange,
  withInstrumenPriceIndicator,
  withRangeIndicator,
} from '../../components/price-parts/withLivePrices';
import { RangeIndicator } from '../../components/price-parts/RangeIndicator';
import { InstrumentNameArea, type InstrumentNameAreaProps } from './InstrumentNameArea';
import { InstrumentRowLayout } from './InstrumentRowLayout';

/**
 * The wrappers are applied once, at module level. Calling them during a render would give React a
 * new component type each time and remount that part of the row.
 */
const LiveBuySell = withBuySell(BuySell);
const LiveDailyChange = withDailyChange(DailyChange);
const LivePriceIndicator = withInstrumenPriceIndicator(InstrumentNameIcon);
const LiveRangeIndicator = withRangeIndicator(RangeIndicator);

export interface LegendListItemProps {
  data: ListedInstrumentWithPrice;
  onInstrumentRatePress: OpenTicket;
  /**
   * Handed through to the name area unchanged. SwipeableFavouriteRow builds it, so the star can
   * also be toggled without a swipe.
   */
  swipeAction?: InstrumentNameAreaProps['action'];
}

/** List row in the current design, with live prices. */
export function LegendListItem({
  data: { instrument, initialPrice },
  onInstrumentRatePress,
  swipeAction,
}: LegendListItemProps) {
  // The two defaults step in only for undefined. A pipLocation or displayPrecision of 0 is a real
  // value and is kept.
  const {
    id,
    name,
    icons,
    isPriceDelayed,
    pipLocation = FALLBACK_PIP_LOCATION,
    displayPrecision = DEFAULT_INSTRUMENT_PRECISION,
  } = instrument;
  const marketHalted = !useIsMarketOpen(id);
  // With the flag off, the name area gets no onPress, while the buy and sell prices still open a
  // ticket.
  const canPressName = useFlag('currentTicket');
  // Spread into each live part, so that they all refer to the same instrument and start from the
  // same price.
  const price = { instrumentId: id, initialPrice };
  return (
    <InstrumentRowLayout
      testID={id}
      label={name || id}
      icon={icons && <InstrumentIcon icons={icons} symbol={id} />}
      name={
        <InstrumentNameArea
          name={name || id}
          action={swipeAction}
          onPress={canPressName ? () => onInstrumentRatePress(id, name) : undefined}
        >
          <InstrumentNameWrapper>
            <LegendInstrumentName instrumentName={formatLongName(name || id)} marketHalted={marketHalted} />
            <LivePriceIndicator {...price} initialChartPrice={initialPrice?.chartPrice} marketHalted={marketHalted} />
          </InstrumentNameWrapper>
          <LiveDailyChange {...price} />
        </InstrumentNameArea>
      }
      prices={
        <>
          <LiveBuySell
            {...price}
            pipLocation={pipLocation}
            displayPrecision={displayPrecision}
            onSelect={(side) => onInstrumentRatePress(id, name, side)}
          />
          <LiveRangeIndicator {...price} isPriceDelayed={isPriceDelayed} />
        </>
      }
    />
  );
}

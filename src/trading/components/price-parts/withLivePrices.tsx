/*
 * The wrappers take an instrument ID and an optional initial price, and turn them into the props
 * that a presentational component expects. The buy/sell and daily change wrappers only create live
 * values and pass them on. The price and range indicators also read the price store with a hook,
 * because whether there is an error or a known range has to be a plain boolean. The wrappers are
 * memoised, so a parent that renders again with the same props doesn't create new live values.
 */
import { type ComponentType, memo } from 'react';
import { useLiveMapValue } from '../../data/observable/useLiveMapValue';
import { getBestAsk, getBestBid } from '../../data/prices/bestPrices';
import { type InstrumentPrice } from '../../data/prices/InstrumentPrice';
import { priceStore$ } from '../../data/prices/priceStore';
import { type MaybeLive } from '../../screen-kit/live/LiveValue';
import { type BuySellProps } from './BuySell';
import { type DailyChangeProps } from './DailyChange';
import {
  createLiveAsk,
  createLiveBid,
  createLiveDailyChangePercent,
  createLiveDailyChangePips,
  createLiveDailyMovement,
  createLiveRangePosition,
  createLiveSpread,
} from './livePriceValues';
import { type LiveTickDirection } from './createLiveTickDirection';
import { useLiveTickDirection } from './useLiveTickDirection';

// Higher-order components that add an instrument's live values to a component. A price update re-renders only the text
// or dot that displays the value, not the component or its wrapper.

type PriceSource = {
  instrumentId: string;
  /** Used until the stream sends a price. */
  initialPrice?: InstrumentPrice;
};

/**
 * With an error, both prices become the plain number 0, while the spread stays live. The keys
 * returned here are also removed from the props that callers of withBuySell can pass.
 */
function createLiveBuySellProps({ instrumentId, initialPrice }: PriceSource, pipLocation: number, hasError = false) {
  const bid = createLiveBid(instrumentId, initialPrice);
  const ask = createLiveAsk(instrumentId, initialPrice);
  return {
    bidValue: hasError ? 0 : bid,
    askValue: hasError ? 0 : ask,
    spread: createLiveSpread(instrumentId, pipLocation, initialPrice),
    sellDisabled: false,
  };
}

/**
 * Call this once at module level. Each call returns a new component type, so a call during
 * rendering would make React remount the part.
 */
export function withBuySell(Part: ComponentType<BuySellProps>) {
  function PartWithPrices(props: PriceSource & Omit<BuySellProps, keyof ReturnType<typeof createLiveBuySellProps>>) {
    // The created props come last, so they win over props of the same name.
    return <Part {...props} {...createLiveBuySellProps(props, props.pipLocation, props.hasError)} />;
  }
  return memo(PartWithPrices);
}

const createLiveDailyChangeProps = ({ instrumentId, initialPrice }: PriceSource): DailyChangeProps => ({
  percent: createLiveDailyChangePercent(instrumentId, initialPrice),
  pips: createLiveDailyChangePips(instrumentId, initialPrice),
  priceMovement: createLiveDailyMovement(instrumentId, initialPrice),
});

export function withDailyChange(Part: ComponentType<DailyChangeProps>) {
  function PartWithChange(props: PriceSource) {
    return <Part {...createLiveDailyChangeProps(props)} />;
  }
  return memo(PartWithChange);
}

type PriceIndicatorProps = { priceMovement: LiveTickDirection; hasError: boolean };

function usePriceIndicatorProps(
  { instrumentId, initialPrice }: PriceSource,
  initialChartPrice?: number,
): PriceIndicatorProps {
  // Bid and ask fall back to the initial price separately, and both are required. For example, a
  // bid of 1.1 without an ask in either price is an error. A streamed value of 0 is also an error,
  // because `??` replaces only null and undefined.
  const hasError = useLiveMapValue(
    priceStore$,
    instrumentId,
    '*',
    (price) => !(getBestBid(price) ?? getBestBid(initialPrice)) || !(getBestAsk(price) ?? getBestAsk(initialPrice)),
  );
  return { priceMovement: useLiveTickDirection(instrumentId, initialChartPrice), hasError };
}

type PriceIndicatorSource = PriceSource & { initialChartPrice?: number; marketHalted?: boolean };

export function withInstrumenPriceIndicator(
  Part: ComponentType<PriceIndicatorProps & Pick<PriceIndicatorSource, 'marketHalted'>>,
) {
  function PartWithTicks({ marketHalted, initialChartPrice, ...source }: PriceIndicatorSource) {
    return <Part marketHalted={marketHalted} {...usePriceIndicatorProps(source, initialChartPrice)} />;
  }
  return memo(PartWithTicks);
}

function useLiveRangePosition({ instrumentId, initialPrice }: PriceSource) {
  // The selector returns a boolean rather than the range itself, so changes within a known range
  // leave the result the same.
  const isKnown = useLiveMapValue(priceStore$, instrumentId, 'dailyChanges', (price) =>
    Boolean(price?.dailyChanges ?? initialPrice?.dailyChanges),
  );
  const value = createLiveRangePosition(instrumentId, initialPrice);
  return isKnown ? value : undefined;
}

/**
 * Passes the price's position between the day's low and high to the component. Renders nothing if the low and high are
 * unknown. Also renders nothing for delayed prices, because the price and the range would be from different times.
 */
export function withRangeIndicator(Part: ComponentType<{ value?: MaybeLive<number> }>) {
  function PartWithRange({ isPriceDelayed, ...source }: PriceSource & { isPriceDelayed: boolean }) {
    // The hook runs before the check for delayed prices, so that the order of hooks stays the same
    // in every render.
    const value = useLiveRangePosition(source);
    return value !== undefined && !isPriceDelayed ? <Part value={value} /> : null;
  }
  return memo(PartWithRange);
}

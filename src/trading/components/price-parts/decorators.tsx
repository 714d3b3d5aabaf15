import { type ComponentType, memo } from 'react';
import { useLiveValue } from '../../data/observable/useLiveValue';
import { bestAsk, bestBid } from '../../data/prices/bestPrices';
import { type InstrumentPrice } from '../../data/prices/InstrumentPrice';
import { priceStore$ } from '../../data/prices/priceStore';
import { type Live } from '../../screen-kit/live/Figure';
import { type BuySellProps } from './BuySell';
import { type DailyChangeProps } from './DailyChange';
import {
  askFigure,
  bidFigure,
  dailyMovementFigure,
  percentFigure,
  pipsFigure,
  rangeFigure,
  spreadFigure,
} from './priceFigures';
import { type TickMark } from './tickMark';
import { useTickMark } from './useTickMark';

// Each gives a part the live figures of one instrument. The figures go through untouched: a tick draws neither
// the part nor its decorator, only the text or the dot that shows it.

type Source = {
  instrumentId: string;
  /** Holds until the stream tells a price. */
  initialPrice?: InstrumentPrice;
};

function useBuySell({ instrumentId, initialPrice }: Source, pipLocation: number, hasError = false) {
  const bid = bidFigure(instrumentId, initialPrice);
  const ask = askFigure(instrumentId, initialPrice);
  return {
    bidValue: hasError ? 0 : bid,
    askValue: hasError ? 0 : ask,
    spread: spreadFigure(instrumentId, pipLocation, initialPrice),
    sellDisabled: false,
  };
}

export function withBuySell(Part: ComponentType<BuySellProps>) {
  function PartWithPrices(props: Source & Omit<BuySellProps, keyof ReturnType<typeof useBuySell>>) {
    return <Part {...props} {...useBuySell(props, props.pipLocation, props.hasError)} />;
  }
  return memo(PartWithPrices);
}

const useDailyChange = ({ instrumentId, initialPrice }: Source): DailyChangeProps => ({
  percent: percentFigure(instrumentId, initialPrice),
  pips: pipsFigure(instrumentId, initialPrice),
  priceMovement: dailyMovementFigure(instrumentId, initialPrice),
});

export function withDailyChange(Part: ComponentType<DailyChangeProps>) {
  function PartWithChange(props: Source) {
    return <Part {...useDailyChange(props)} />;
  }
  return memo(PartWithChange);
}

type Ticks = { priceMovement: TickMark; hasError: boolean };

function useTicks({ instrumentId, initialPrice }: Source, initialChartPrice?: number): Ticks {
  const hasError = useLiveValue(
    priceStore$,
    instrumentId,
    '*',
    (price) => !(bestBid(price) ?? bestBid(initialPrice)) || !(bestAsk(price) ?? bestAsk(initialPrice)),
  );
  return { priceMovement: useTickMark(instrumentId, initialChartPrice), hasError };
}

type TicksSource = Source & { initialChartPrice?: number; marketHalted?: boolean };

export function withInstrumenPriceIndicator(Part: ComponentType<Ticks & Pick<TicksSource, 'marketHalted'>>) {
  function PartWithTicks({ marketHalted, initialChartPrice, ...source }: TicksSource) {
    return <Part marketHalted={marketHalted} {...useTicks(source, initialChartPrice)} />;
  }
  return memo(PartWithTicks);
}

function useRange({ instrumentId, initialPrice }: Source) {
  const isKnown = useLiveValue(priceStore$, instrumentId, 'dailyChanges', (price) =>
    Boolean(price?.dailyChanges ?? initialPrice?.dailyChanges),
  );
  const value = rangeFigure(instrumentId, initialPrice);
  return isKnown ? value : undefined;
}

/** Shows nothing without the day's low and high, nor where prices are late: both would belong to other moments. */
export function withRangeIndicator(Part: ComponentType<{ value?: Live<number> }>) {
  function PartWithRange({ isPriceDelayed, ...source }: Source & { isPriceDelayed: boolean }) {
    const value = useRange(source);
    return value !== undefined && !isPriceDelayed ? <Part value={value} /> : null;
  }
  return memo(PartWithRange);
}

import { type ComponentType, createContext, memo, type ReactNode, useContext } from 'react';
import { useIsAppInForeground } from '~/platform/appState';
import { type InstrumentPrice } from '../InstrumentPrice';
import { type PricesByInstrument, type PriceUpdateOptions, usePriceUpdateV2 } from './usePriceUpdateV2';

const PriceContext = createContext<PricesByInstrument>({});

/** Keeps the prices of a list's rows, over a stream of its own. */
export function PriceProvider({
  children,
  instruments = [],
  ...options
}: Partial<PriceUpdateOptions> & { children?: ReactNode }) {
  return <PriceContext value={usePriceUpdateV2({ instruments, ...options })}>{children}</PriceContext>;
}

/** An instrument's price while it can be seen. */
export function usePriceContext(instrument: string, isVisible: boolean): InstrumentPrice | undefined {
  const prices = useContext(PriceContext);
  return useIsAppInForeground() && isVisible ? prices[instrument] : undefined;
}

type RowProps = { item: { instrument: string }; isVisible: boolean };

/** Gives a row the price of its instrument. */
export function withPrices<Props extends RowProps>(Row: ComponentType<Props & { prices?: InstrumentPrice }>) {
  const RowWithPrices = (props: Props) => (
    <Row {...props} prices={usePriceContext(props.item.instrument, props.isVisible)} />
  );
  RowWithPrices.displayName = `withPrices(${Row.displayName || Row.name || 'Component'})`;
  return memo(RowWithPrices);
}

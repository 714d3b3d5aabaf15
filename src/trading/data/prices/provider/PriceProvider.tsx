import { type ComponentType, createContext, memo, type ReactNode, useContext } from 'react';
import { useIsAppInForeground } from '~/platform/appState';
import { type InstrumentPrice } from '../InstrumentPrice';
import { type PricesByInstrument, type PriceUpdateOptions, usePriceUpdateV2 } from './usePriceUpdateV2';

const PriceContext = createContext<PricesByInstrument>({});

/** Provides prices to list rows through a separate stream. */
export function PriceProvider({
  children,
  instruments = [],
  ...options
}: Partial<PriceUpdateOptions> & { children?: ReactNode }) {
  return <PriceContext value={usePriceUpdateV2({ instruments, ...options })}>{children}</PriceContext>;
}

/** Returns an instrument's price, or undefined while its row isn't visible or the app is in the background. */
export function usePriceContext(instrument: string, isVisible: boolean): InstrumentPrice | undefined {
  const prices = useContext(PriceContext);
  return useIsAppInForeground() && isVisible ? prices[instrument] : undefined;
}

type RowProps = { item: { instrument: string }; isVisible: boolean };

/** Passes the instrument's price to a row component. */
export function withPrices<Props extends RowProps>(Row: ComponentType<Props & { prices?: InstrumentPrice }>) {
  const RowWithPrices = (props: Props) => (
    <Row {...props} prices={usePriceContext(props.item.instrument, props.isVisible)} />
  );
  RowWithPrices.displayName = `withPrices(${Row.displayName || Row.name || 'Component'})`;
  return memo(RowWithPrices);
}

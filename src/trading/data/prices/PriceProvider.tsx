/*
 * Supplies prices from a stream that the calling component opens itself, and hands them to rows
 * through a context. Instrument lists become a stream address, and messages from that address are
 * reduced to the newest price per instrument and laid over the ones already known. Until the
 * stream has reported an instrument, a queried price fills the gap. The collected prices belong to
 * one account and are disregarded as soon as another is selected.
 */
import { type ComponentType, createContext, memo, type ReactNode, startTransition, useContext, useState } from 'react';
import { useInFront } from '~/platform/appState';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { StreamEvents, type StreamMessage } from '../streams/StreamEvents';
import { useStream, useStreamV2 } from '../streams/useStream';
import { type InstrumentPrice } from './InstrumentPrice';
import { priceStreamAddress } from './priceAddresses';
import { type PriceFlags } from './subscriptionStore';
import { usePriceQuery } from './usePriceQuery';

// Prices over a stream of the caller's own, for parts that live outside the trading app's screens.
// Within them `priceStore$` has what the screen in use asked for.

type Prices = Readonly<Record<string, InstrumentPrice>>;

/** One price for each instrument: the newest. */
export function dedupePrices(prices: InstrumentPrice[] | null | undefined): InstrumentPrice[] | undefined {
  // Anything but a list gives undefined, which `laidOver` treats as no news.
  if (!Array.isArray(prices)) return undefined;
  const newest = new Map<string, InstrumentPrice>();
  for (const price of prices) {
    const known = newest.get(price.instrument);
    // With equal timestamps the later entry wins, and a missing timestamp counts as 0. Of the
    // timestamps 5, 3 and 5, the third entry remains. Entries without an instrument are skipped.
    if (price.instrument && (!known || (price.timestamp ?? 0) >= (known.timestamp ?? 0))) {
      newest.set(price.instrument, price);
    }
  }
  return [...newest.values()];
}

/**
 * A new price replaces the known one as a whole, without merging fields. Without news the same
 * object comes back, so its identity doesn't change needlessly.
 */
const laidOver = (prices: Prices, news: InstrumentPrice[] | undefined): Prices =>
  news && news.length > 0
    ? { ...prices, ...Object.fromEntries(news.map((price) => [price.instrument, price])) }
    : prices;

function useStreamAddress(ids: string[], flags: PriceFlags) {
  const account = useGatewayAccount();
  return account && ids.length > 0 ? priceStreamAddress(account, ids, flags) : undefined;
}

const kinds = [StreamEvents.PricesResponse];

type UpdateOptions = PriceFlags & { instruments: string[]; onDataReceived?: (prices: InstrumentPrice[]) => void };

/** The prices of the latest message. */
export function usePriceUpdate({ instruments, onDataReceived, includeLastPrice = true, ...flags }: UpdateOptions) {
  // Removing duplicates and sorting gives the same address for the same instruments in whatever
  // order they are listed.
  const address = useStreamAddress([...new Set(instruments)].toSorted(), { ...flags, includeLastPrice });
  // The callback gets the message's data as it came, including repeated instruments. Only the
  // return value is reduced to the newest prices.
  const tell = ({ data }: StreamMessage<InstrumentPrice[]>) => onDataReceived?.(data);
  return dedupePrices(useStream<InstrumentPrice[]>(kinds, address, true, tell)?.data);
}

type StreamOptions = PriceFlags & { enabled?: boolean };

/**
 * Delivers prices through the callback alone and returns nothing. The last price isn't requested
 * by default here, unlike in `usePriceUpdate`.
 */
export function usePriceUpdateStreamV2({
  instruments,
  enabled = true,
  onDataReceived,
  ...flags
}: StreamOptions & { instruments: string[]; onDataReceived: (prices: InstrumentPrice[]) => void }) {
  const address = useStreamAddress([...new Set(instruments)], flags);
  useStreamV2<InstrumentPrice[]>(kinds, address, enabled, ({ data }) => onDataReceived(data));
}

type Items = readonly { instrument: string }[];

/**
 * One shared object, so that having no prices looks the same on every render.
 */
const noPrices: Prices = {};

/** All prices that the stream has told the account, and a first answer for those that it hasn't. */
export function usePriceUpdateV2({ instruments, ...options }: StreamOptions & { instruments: Items }): Prices {
  const account = useGatewayAccount();
  // A string, so that the same account compares as equal even if its object is new.
  const owner = account && [account.server, account.id, account.fund].join();
  // The prices are stored with their owner. After a change of account they are ignored in that
  // very render, with no effect needed to clear them.
  const [told, setTold] = useState({ owner, prices: noPrices });
  // Prices carry the conversion into the account's currency, so another account begins without any.
  const pricesOf = (state: typeof told) => (state.owner === owner ? state.prices : noPrices);
  const streamed = pricesOf(told);

  const ids = [...new Set(instruments.map(({ instrument }) => instrument))];
  // Shrinks as the stream reports instruments, so the query asks only for those that still lack a
  // price.
  const missing = ids.filter((id) => !streamed[id]);
  const { data: first } = usePriceQuery(missing, false, true);
  usePriceUpdateStreamV2({
    ...options,
    instruments: ids,
    // The update works on the latest state, because several messages may arrive before the next
    // render. Prices of a previous owner are dropped here, too. As a transition, it gives way to
    // urgent updates such as typing.
    onDataReceived: (data) =>
      startTransition(() => setTold((state) => ({ owner, prices: laidOver(pricesOf(state), dedupePrices(data)) }))),
  });
  // The filter lets a streamed price win over a queried one, regardless of their timestamps.
  return laidOver(
    streamed,
    dedupePrices(first)?.filter(({ instrument }) => !streamed[instrument]),
  );
}

const PriceContext = createContext<Prices>({});

export function PriceProvider({
  children,
  instruments = [],
  ...options
}: StreamOptions & { instruments?: Items; children?: ReactNode }) {
  return <PriceContext value={usePriceUpdateV2({ instruments, ...options })}>{children}</PriceContext>;
}

/** An instrument's price while it can be seen. */
export function usePriceContext(instrument: string, isVisible: boolean): InstrumentPrice | undefined {
  // `useInFront` has to stand before `isVisible` in the condition below. Behind it, the hook would
  // be skipped for hidden rows, and hooks must run on every render.
  const prices = useContext(PriceContext);
  return useInFront() && isVisible ? prices[instrument] : undefined;
}

type RowProps = { item: { instrument: string }; isVisible: boolean };

/** Gives a row the price of its instrument. */
export function withPrices<Props extends RowProps>(Row: ComponentType<Props & { prices?: InstrumentPrice }>) {
  const RowWithPrices = (props: Props) => (
    <Row {...props} prices={usePriceContext(props.item.instrument, props.isVisible)} />
  );
  RowWithPrices.displayName = `withPrices(${Row.displayName || Row.name || 'Component'})`;
  // `memo` spares rows whose props are unchanged. A change of the context still reaches them,
  // because context updates pass through `memo`.
  return memo(RowWithPrices);
}

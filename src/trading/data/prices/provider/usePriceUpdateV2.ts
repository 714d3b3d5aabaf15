import { startTransition, useReducer } from 'react';
import { useGatewayAccount } from '../../gateway/useGatewayAccount';
import { type InstrumentPrice } from '../InstrumentPrice';
import { type PriceFlags } from '../subscriptionStore';
import { usePriceQuery } from '../usePriceQuery';
import { dedupePrices } from './dedupePrices';
import { usePriceUpdateStreamV2 } from './usePriceUpdate';

export type PricesByInstrument = Readonly<Record<string, InstrumentPrice>>;
export type PriceUpdateOptions = PriceFlags & { instruments: readonly { instrument: string }[]; enabled?: boolean };

/** Prices include conversions into an account currency, so they are only valid for the account in `owner`. */
type State = { owner?: string; prices: PricesByInstrument };
type Action = { type: 'UPDATE_PRICES' | 'SET_MISSING_PRICES'; owner?: string; payload: InstrumentPrice[] };

const noPrices: PricesByInstrument = {};
const getPricesOfOwner = (state: State, owner: string | undefined) => (state.owner === owner ? state.prices : noPrices);

/**
 * Streamed prices replace existing ones. Fetched prices only fill in missing ones, because the stream may have been
 * faster.
 */
function priceReducer(state: State, { type, owner, payload }: Action): State {
  const currentPrices = getPricesOfOwner(state, owner);
  const newPrices = Object.fromEntries(dedupePrices(payload)?.map((price) => [price.instrument, price]) ?? []);
  return {
    owner,
    prices: type === 'UPDATE_PRICES' ? { ...currentPrices, ...newPrices } : { ...newPrices, ...currentPrices },
  };
}

const getMissingInstruments = (ids: string[], prices: PricesByInstrument) => ids.filter((id) => !prices[id]);

/** Returns all prices streamed for the account, and fetches missing ones. */
export function usePriceUpdateV2({ instruments, ...options }: PriceUpdateOptions): PricesByInstrument {
  const account = useGatewayAccount();
  const owner = account && [account.server, account.id, account.fund].join();
  const [state, dispatch] = useReducer(priceReducer, { prices: noPrices });
  const prices = getPricesOfOwner(state, owner);

  const ids = [...new Set(instruments.map(({ instrument }) => instrument))];
  const { data: fetchedPrices } = usePriceQuery(getMissingInstruments(ids, prices), false, true);
  if (fetchedPrices?.some(({ instrument }) => instrument && !prices[instrument]))
    dispatch({ type: 'SET_MISSING_PRICES', owner, payload: fetchedPrices });

  usePriceUpdateStreamV2({
    ...options,
    instruments: ids,
    onDataReceived: (payload) => startTransition(() => dispatch({ type: 'UPDATE_PRICES', owner, payload })),
  });
  return prices;
}

import { startTransition, useReducer } from 'react';
import { useGatewayAccount } from '../../gateway/useGatewayAccount';
import { type InstrumentPrice } from '../InstrumentPrice';
import { type PriceFlags } from '../subscriptionStore';
import { usePriceQuery } from '../usePriceQuery';
import { dedupePrices } from './dedupePrices';
import { usePriceUpdateStreamV2 } from './usePriceUpdate';

export type PricesByInstrument = Readonly<Record<string, InstrumentPrice>>;
export type PriceUpdateOptions = PriceFlags & { instruments: readonly { instrument: string }[]; enabled?: boolean };

/** Prices carry the conversion into an account's currency, so they count for their owner only. */
type State = { owner?: string; prices: PricesByInstrument };
type Action = { type: 'UPDATE_PRICES' | 'SET_MISSING_PRICES'; owner?: string; payload: InstrumentPrice[] };

const noPrices: PricesByInstrument = {};
const getPricesOfOwner = (state: State, owner: string | undefined) => (state.owner === owner ? state.prices : noPrices);

/** A streamed price always counts; an answer to a question only where the stream hasn't been quicker. */
function priceReducer(state: State, { type, owner, payload }: Action): State {
  const currentPrices = getPricesOfOwner(state, owner);
  const newPrices = Object.fromEntries(dedupePrices(payload)?.map((price) => [price.instrument, price]) ?? []);
  return {
    owner,
    prices: type === 'UPDATE_PRICES' ? { ...currentPrices, ...newPrices } : { ...newPrices, ...currentPrices },
  };
}

const getMissingInstruments = (ids: string[], prices: PricesByInstrument) => ids.filter((id) => !prices[id]);

/** All prices that the stream has told the account, and a first answer for those that it hasn't. */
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

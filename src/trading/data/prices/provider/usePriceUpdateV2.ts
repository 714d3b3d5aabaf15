/*
 * Combines streamed and fetched prices in one reducer state that is tagged with an account key.
 * Instruments without a price go to the query, its result is dispatched during rendering, and
 * stream messages are dispatched as they arrive. Reads and updates both go through
 * `getPricesForAccount`, so prices of different accounts never mix.
 */
import { startTransition, useReducer } from 'react';
import { useGatewayAccount } from '../../gateway/useGatewayAccount';
import { type InstrumentPrice } from '../InstrumentPrice';
import { type PriceFlags } from '../subscriptionStore';
import { usePriceQuery } from '../usePriceQuery';
import { dedupePrices } from './dedupePrices';
import { usePriceUpdateStreamV2 } from './usePriceUpdate';

export type PricesByInstrument = Readonly<Record<string, InstrumentPrice>>;
export type PriceUpdateOptions = PriceFlags & { instruments: readonly { instrument: string }[]; enabled?: boolean };

/** Prices include conversions into an account currency, so they are only valid for the account in `accountKey`. */
type State = { accountKey?: string; prices: PricesByInstrument };
type Action = { type: 'UPDATE_PRICES' | 'SET_MISSING_PRICES'; accountKey?: string; payload: InstrumentPrice[] };

const noPrices: PricesByInstrument = {};
/**
 * After an account switch the old prices read as empty at once, without a reset action.
 */
const getPricesForAccount = (state: State, accountKey: string | undefined) =>
  state.accountKey === accountKey ? state.prices : noPrices;

/**
 * Streamed prices replace existing ones. Fetched prices only fill in missing ones, because the stream may have been
 * faster.
 */
function priceReducer(state: State, { type, accountKey, payload }: Action): State {
  const currentPrices = getPricesForAccount(state, accountKey);
  // A payload that isn't an array adds nothing.
  const newPrices = Object.fromEntries(dedupePrices(payload)?.map((price) => [price.instrument, price]) ?? []);
  return {
    accountKey,
    prices: type === 'UPDATE_PRICES' ? { ...currentPrices, ...newPrices } : { ...newPrices, ...currentPrices },
  };
}

const getMissingInstruments = (ids: string[], prices: PricesByInstrument) => ids.filter((id) => !prices[id]);

/** Returns all prices streamed for the account, and fetches missing ones. */
export function usePriceUpdateV2({ instruments, ...options }: PriceUpdateOptions): PricesByInstrument {
  const account = useGatewayAccount();
  const accountKey = account && [account.server, account.id, account.fund].join();
  const [state, dispatch] = useReducer(priceReducer, { prices: noPrices });
  const prices = getPricesForAccount(state, accountKey);

  const ids = [...new Set(instruments.map(({ instrument }) => instrument))];
  // Once all prices are there, the list is empty and the query is skipped.
  const { data: fetchedPrices } = usePriceQuery(getMissingInstruments(ids, prices), false, true);
  // Dispatching while rendering makes React render again at once, so this condition must turn
  // false afterwards. Entries without an instrument have to be ignored here: `dedupePrices` drops
  // them, so they would stay missing and cause an endless loop.
  if (fetchedPrices?.some(({ instrument }) => instrument && !prices[instrument]))
    dispatch({ type: 'SET_MISSING_PRICES', accountKey, payload: fetchedPrices });

  usePriceUpdateStreamV2({
    ...options,
    instruments: ids,
    onDataReceived: (payload) => startTransition(() => dispatch({ type: 'UPDATE_PRICES', accountKey, payload })),
  });
  return prices;
}

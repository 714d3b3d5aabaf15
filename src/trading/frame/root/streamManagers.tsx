import { useStore } from 'zustand';
import { accountUpdateStore$ } from '../../data/account/accountUpdateStore';
import { useAccountUpdateV3 } from '../../data/account/useAccountUpdateV3';
import { useInstrumentStream } from '../../data/instruments/useInstrumentStream';
import { subscriptionStore$ } from '../../data/prices/subscriptionStore';
import { usePriceStreamV3 } from '../../data/prices/usePriceStreamV3';

// Each of these components keeps one stream of the selected account open and renders nothing. Screens read the data
// from the stores.
// Don't use `memo` here, see docs/decisions/no-effect-events-in-memo.md.

/** Keeps track of which markets are open. */
export function InstrumentStreamManager() {
  useInstrumentStream();
  return null;
}

const emptySubscription = { instruments: [] };

/** Streams prices for the instruments that the active screen has subscribed to. */
export function PriceStreamManager() {
  usePriceStreamV3(
    useStore(subscriptionStore$, ({ selectedKey, subscriptions }) =>
      selectedKey ? (subscriptions[selectedKey] ?? emptySubscription) : emptySubscription,
    ),
  );
  return null;
}

/** Updates the selected account's balance and margin in `accountUpdateStore$`. */
export function AccountUpdateManager() {
  useAccountUpdateV3({ subscribe: useStore(accountUpdateStore$, ({ subscribe }) => subscribe) });
  return null;
}

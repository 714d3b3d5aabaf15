import { useStore } from 'zustand';
import { accountUpdateStore$ } from '../../data/account/accountUpdateStore';
import { useAccountUpdateV3 } from '../../data/account/useAccountUpdateV3';
import { useInstrumentStream } from '../../data/instruments/useInstrumentStream';
import { subscriptionStore$ } from '../../data/prices/subscriptionStore';
import { usePriceStreamV3 } from '../../data/prices/usePriceStreamV3';

// Each keeps one of the selected account's streams open and draws nothing. Screens read the stores.
// No `memo` here: see docs/decisions/no-effect-events-in-memo.md.

/** Which markets are open. */
export function InstrumentStreamManager() {
  useInstrumentStream();
  return null;
}

const emptySubscription = { instruments: [] };

/** The prices that the screen in use asks for. */
export function PriceStreamManager() {
  usePriceStreamV3(
    useStore(subscriptionStore$, ({ selectedKey, subscriptions }) =>
      selectedKey ? (subscriptions[selectedKey] ?? emptySubscription) : emptySubscription,
    ),
  );
  return null;
}

/** Balance and margin. */
export function AccountUpdateManager() {
  useAccountUpdateV3({ subscribe: useStore(accountUpdateStore$, ({ subscribe }) => subscribe) });
  return null;
}

import { createStore } from 'zustand/vanilla';

/** Optional parts of a price stream. Missing flags are off. */
export type PriceFlags = {
  includeDepth?: boolean;
  includeHomeConversions?: boolean;
  includeLastPrice?: boolean;
  includeDailyChanges?: boolean;
};

export type PriceSubscription = PriceFlags & { instruments: string[] };

/** Keys for the screens that show prices. */
export type PriceSubscriptionKey =
  | 'INSTUMENTS_LIST'
  | 'FullScreenChart'
  | 'SENTIMENT_OVERVIEW'
  | 'SENTIMENT_LIST'
  | 'TicketScreen'
  | 'ModifyOrder'
  | 'ModifyTrade'
  | 'ReduceTrade'
  | 'ModifyRiskManagement'
  | 'OPEN_TRADES'
  | 'PENDING_ORDERS';

type PriceSubscriptionState = {
  /** Screen whose prices are streamed. If undefined, there is no stream. */
  selectedKey?: PriceSubscriptionKey;
  subscriptions: Partial<Record<PriceSubscriptionKey, PriceSubscription>>;
};

export const subscriptionStore$ = createStore<PriceSubscriptionState>(() => ({ subscriptions: {} }));

import { createStore } from 'zustand/vanilla';

/** What a price stream is asked for; a missing flag is off. */
export type PriceFlags = {
  includeDepth?: boolean;
  includeHomeConversions?: boolean;
  includeLastPrice?: boolean;
  includeDailyChanges?: boolean;
};

export type PriceSubscription = PriceFlags & { instruments: string[] };

/** One for each screen that shows prices. */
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
  /** Whose prices are streamed; without one there is no stream. */
  selectedKey?: PriceSubscriptionKey;
  subscriptions: Partial<Record<PriceSubscriptionKey, PriceSubscription>>;
};

export const subscriptionStore$ = createStore<PriceSubscriptionState>(() => ({ subscriptions: {} }));

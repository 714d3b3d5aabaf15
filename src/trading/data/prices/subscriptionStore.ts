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
export type SubscriptionKey =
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

type SubscriptionState = {
  /** Whose prices are streamed; without one there is no stream. */
  selectedKey?: SubscriptionKey;
  subscriptions: Partial<Record<SubscriptionKey, PriceSubscription>>;
};

export const subscriptionStore$ = createStore<SubscriptionState>(() => ({ subscriptions: {} }));

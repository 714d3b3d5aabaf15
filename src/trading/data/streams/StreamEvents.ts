/**
 * Defines the event names of the live streams as constants and, under the same name, as a union
 * type for messages.
 */
export const StreamEvents = {
  AccountUpdate: 'AccountUpdate',
  OrderAdd: 'OrderAdd',
  OrderDelete: 'OrderDelete',
  TradeAdd: 'TradeAdd',
  TradeDelete: 'TradeDelete',
  TransactionAdd: 'TransactionAdd',
  PricesResponse: 'PricesResponse',
  MarketOpen: 'MarketOpen',
  MarketClosed: 'MarketClosed',
} as const;
export type StreamEvents = keyof typeof StreamEvents;

export type StreamMessage<Data = unknown> = { type: StreamEvents; data: Data };

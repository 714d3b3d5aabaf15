import { PriceMovement as PembloPriceMovement, Side } from '~/design-system';

/** Direction of an order, trade or transaction in the gateway. */
export const TradeDirection = { LONG: 'LONG', SHORT: 'SHORT' } as const;
export type TradeDirection = keyof typeof TradeDirection;

/** Side of an order that opens a trade in this direction. */
export const TradeDirectionToPembloSide: Record<TradeDirection, Side> = { LONG: Side.Buy, SHORT: Side.Sell };

/** Side of an order that closes a trade in this direction. The price for this side determines the trade's value. */
export const TradeDirectionToOppositeSide: Record<TradeDirection, Side> = { LONG: Side.Sell, SHORT: Side.Buy };

export const sideToTradeDirection = (side: Side): TradeDirection => (side === Side.Buy ? 'LONG' : 'SHORT');

export const PriceMovement = { DOWN: 'DOWN', NONE: 'NONE', UP: 'UP' } as const;
export type PriceMovement = keyof typeof PriceMovement;

export const PriceMovementToPembloPriceMovement: Record<PriceMovement, PembloPriceMovement> = {
  DOWN: PembloPriceMovement.Down,
  UP: PembloPriceMovement.Up,
  NONE: PembloPriceMovement.None,
};

/** Types of market hours entries. Transactions for executed market orders use the same names. */
export const MarketHourType = { MARKET_CLOSE: 'MARKET_CLOSE', MARKET_OPEN: 'MARKET_OPEN' } as const;
export type MarketHourType = keyof typeof MarketHourType;

export const ITradeMode = {
  TRADE_CLOSEONLY: 'TRADE_CLOSEONLY',
  TRADE_DISABLED: 'TRADE_DISABLED',
  TRADE_FULL: 'TRADE_FULL',
  TRADE_LONGONLY: 'TRADE_LONGONLY',
  TRADE_SHORTONLY: 'TRADE_SHORTONLY',
} as const;
export type ITradeMode = keyof typeof ITradeMode;

export const MarginCall = { CLOSEOUT: 'CLOSEOUT', WARNING: 'WARNING', NONE: 'NONE' } as const;
export type MarginCall = keyof typeof MarginCall;

/**
 * Order fill policies: fill or kill (FOK), immediate or cancel (IOC), or keep the unfilled part in the order book
 * (RETURN).
 */
export const FillType = { FOK: 'FOK', IOC: 'IOC', RETURN: 'RETURN' } as const;
export type FillType = keyof typeof FillType;

/** Substrings that identify CFDs in instrument IDs. ETF CFDs match both `ALL` and `ETF`, so check for `ETF` first. */
export const Cfds = { ALL: '_CFD.', ETF: '_CFD.ETF', US: '_CFD.US' } as const;

export const ChartMode = { Container: 'container', FullScreen: 'fullscreen' } as const;
export type ChartMode = (typeof ChartMode)[keyof typeof ChartMode];

/** Field that the user is editing in the form for reducing a trade. */
export const ReduceTradeField = { PERCENT: 'PERCENT', QUANTITY: 'QUANTITY' } as const;
export type ReduceTradeField = keyof typeof ReduceTradeField;

/** Last edited field of a spot order. The other one is calculated from it. */
export const UnitToCurrencyField = { CURRENCY: 'CURRENCY', UNIT: 'UNIT' } as const;
export type UnitToCurrencyField = keyof typeof UnitToCurrencyField;

export const RiskManagementSection = { TAKE_PROFIT: 'TAKE_PROFIT', STOP_LOSS: 'STOP_LOSS' } as const;
export type RiskManagementSection = keyof typeof RiskManagementSection;

/** Units for entering a take profit or stop loss. */
export const RiskManagementField = { PIPS: 'PIPS', PRICE: 'PRICE', PROFIT: 'PROFIT', BALANCE: 'BALANCE' } as const;
export type RiskManagementField = keyof typeof RiskManagementField;

/** Debounce delay for forms and list searches, in milliseconds. */
export const DEBOUNCE_MS = 300;

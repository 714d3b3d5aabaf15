import { PriceMovement as PembloPriceMovement, Side } from '~/design-system';

/** Direction of an order, trade or transaction in the gateway. */
export const TradeDirection = { LONG: 'LONG', SHORT: 'SHORT' } as const;
export type TradeDirection = keyof typeof TradeDirection;

/** The side on which a trade was opened. */
export const TradeDirectionToPembloSide: Record<TradeDirection, Side> = { LONG: Side.Buy, SHORT: Side.Sell };

/** The side that closes a trade. Its price determines the trade's current value. */
export const TradeDirectionToOppositeSide: Record<TradeDirection, Side> = { LONG: Side.Sell, SHORT: Side.Buy };

export const sideToTradeDirection = (side: Side): TradeDirection => (side === Side.Buy ? 'LONG' : 'SHORT');

export const PriceMovement = { DOWN: 'DOWN', NONE: 'NONE', UP: 'UP' } as const;
export type PriceMovement = keyof typeof PriceMovement;

export const PriceMovementToPembloPriceMovement: Record<PriceMovement, PembloPriceMovement> = {
  DOWN: PembloPriceMovement.Down,
  UP: PembloPriceMovement.Up,
  NONE: PembloPriceMovement.None,
};

/** Types of entries in the market hours. Transactions of executed market orders use the same names. */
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
 * How an order may be filled: completely or not at all (FOK), immediately as far as possible (IOC), or by staying in
 * the order book (RETURN).
 */
export const FillType = { FOK: 'FOK', IOC: 'IOC', RETURN: 'RETURN' } as const;
export type FillType = keyof typeof FillType;

/**
 * Parts of instrument IDs that identify CFDs. The IDs of ETF CFDs contain both `ALL` and `ETF`, so check for `ETF`
 * first.
 */
export const Cfds = { ALL: '_CFD.', ETF: '_CFD.ETF', US: '_CFD.US' } as const;

export const ChartMode = { Container: 'container', FullScreen: 'fullscreen' } as const;
export type ChartMode = (typeof ChartMode)[keyof typeof ChartMode];

/** The field of the reduce form that the user edits. */
export const ReduceTradeField = { PERCENT: 'PERCENT', QUANTITY: 'QUANTITY' } as const;
export type ReduceTradeField = keyof typeof ReduceTradeField;

/** The field of a spot order that was edited last. The other one is calculated from it. */
export const UnitToCurrencyField = { CURRENCY: 'CURRENCY', UNIT: 'UNIT' } as const;
export type UnitToCurrencyField = keyof typeof UnitToCurrencyField;

export const RiskManagementSection = { TAKE_PROFIT: 'TAKE_PROFIT', STOP_LOSS: 'STOP_LOSS' } as const;
export type RiskManagementSection = keyof typeof RiskManagementSection;

/** Ways to enter a take-profit or stop-loss level. */
export const RiskManagementField = { PIPS: 'PIPS', PRICE: 'PRICE', PROFIT: 'PROFIT', BALANCE: 'BALANCE' } as const;
export type RiskManagementField = keyof typeof RiskManagementField;

/** Delay between the last keystroke and a search within a list, in milliseconds. */
export const DEBOUNCE_MS = 300;

import { PriceMovement as PembloPriceMovement, Side } from '~/design-system';

/** The gateway's direction of an order, trade or transaction. */
export const TradeDirection = { LONG: 'LONG', SHORT: 'SHORT' } as const;
export type TradeDirection = keyof typeof TradeDirection;

/** The side on which a trade was entered. */
export const TradeDirectionToPembloSide: Record<TradeDirection, Side> = { LONG: Side.Buy, SHORT: Side.Sell };

/** The side that closes a trade: its price is what the trade is worth. */
export const TradeDirectionToOppositeSide: Record<TradeDirection, Side> = { LONG: Side.Sell, SHORT: Side.Buy };

export const sideToTradeDirection = (side: Side): TradeDirection => (side === Side.Buy ? 'LONG' : 'SHORT');

export const PriceMovement = { DOWN: 'DOWN', NONE: 'NONE', UP: 'UP' } as const;
export type PriceMovement = keyof typeof PriceMovement;

export const PriceMovementToPembloPriceMovement: Record<PriceMovement, PembloPriceMovement> = {
  DOWN: PembloPriceMovement.Down,
  UP: PembloPriceMovement.Up,
  NONE: PembloPriceMovement.None,
};

/** The kinds of market hours; an executed market order's transaction carries the same names. */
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

/** How an order may be filled: whole or not at all, at once as far as possible, or resting in the book. */
export const FillType = { FOK: 'FOK', IOC: 'IOC', RETURN: 'RETURN' } as const;
export type FillType = keyof typeof FillType;

/** Markers inside an instrument's id. An ETF CFD carries both, so whoever tells them apart asks for `ETF` first. */
export const Cfds = { ALL: '_CFD.', ETF: '_CFD.ETF', US: '_CFD.US' } as const;

export const ChartMode = { Container: 'container', FullScreen: 'fullscreen' } as const;
export type ChartMode = (typeof ChartMode)[keyof typeof ChartMode];

/** The input of the reduce form that the user edits. */
export const ReduceTradeField = { PERCENT: 'PERCENT', QUANTITY: 'QUANTITY' } as const;
export type ReduceTradeField = keyof typeof ReduceTradeField;

/** The side of a spot order's pair of inputs that was edited last; the other one follows it. */
export const UnitToCurrencyField = { CURRENCY: 'CURRENCY', UNIT: 'UNIT' } as const;
export type UnitToCurrencyField = keyof typeof UnitToCurrencyField;

/** The two legs of risk management. */
export const RiskManagementSection = { TAKE_PROFIT: 'TAKE_PROFIT', STOP_LOSS: 'STOP_LOSS' } as const;
export type RiskManagementSection = keyof typeof RiskManagementSection;

/** The ways to enter a take-profit or stop-loss level. */
export const RiskManagementField = { PIPS: 'PIPS', PRICE: 'PRICE', PROFIT: 'PROFIT', BALANCE: 'BALANCE' } as const;
export type RiskManagementField = keyof typeof RiskManagementField;

/** Pause after the last key before a search inside a list begins. */
export const DEBOUNCE_MS = 300;

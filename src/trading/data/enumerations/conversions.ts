/*
 * Translates trading values between the back ends' names and the design system's enums, mostly
 * through lookup tables. A full `Record` makes the compiler demand an entry for every key, while a
 * `Partial` one gives undefined for the keys it leaves out. The functions at the end accept
 * optional input and either read a table or apply the rule directly. They differ in how they treat
 * a missing value: some fall back to a buy or a stop order, others pass undefined on.
 */
import {
  type MessageKey,
  OrderDirection,
  OrderStatus as PembloOrderStatus,
  OrderType as PembloOrderType,
  ReasonForClosing,
  Side as PembloSide,
  TradeLabelType,
} from '~/design-system';
import { type OrderExpiryDate } from '../calculations/orderExpiry';
import { type ActivityLabelType } from './activity';
import { type MarginCall, type TradeDirection, TradeDirectionToPembloSide } from './trading';

// Mappings between back-end values and the design system's enums.

export type Side = 'BUY' | 'SELL';
export type OrderType = 'MARKET' | 'LIMIT' | 'STOP';
/**
 * Derived from the design system's names, so a status added there also becomes valid here. That is
 * what lets `OrderStatusToPembloOrderStatus` reuse the enum object as its own lookup table.
 */
export type OrderStatus = keyof typeof PembloOrderStatus;

export const SideToPembloSide: Record<Side, PembloSide> = { BUY: PembloSide.Buy, SELL: PembloSide.Sell };

/**
 * Inverse of `SideToPembloSide`. Change both together so that a side survives the round trip:
 * "SELL" becomes `PembloSide.Sell` and then "SELL" again.
 */
export const PembloSideToSide: Record<PembloSide, Side> = { [PembloSide.Buy]: 'BUY', [PembloSide.Sell]: 'SELL' };

/**
 * Gives the direction of the trade that an order on this side opens, not of one that it closes: a
 * sell order that closes a long trade would still map to `Short`.
 */
export const PembloSideToOrderDirection: Record<PembloSide, OrderDirection> = {
  [PembloSide.Buy]: OrderDirection.Long,
  [PembloSide.Sell]: OrderDirection.Short,
};

export const OrderTypeToPembloOrderType: Record<OrderType, PembloOrderType> = {
  MARKET: PembloOrderType.Market,
  LIMIT: PembloOrderType.Limit,
  STOP: PembloOrderType.Stop,
};

/**
 * Inverse of `OrderTypeToPembloOrderType`, but partial. The result can be undefined, so callers
 * must handle a design system order type that has no entry here.
 */
export const PembloOrderTypeToOrderType: Partial<Record<PembloOrderType, OrderType>> = {
  [PembloOrderType.Market]: 'MARKET',
  [PembloOrderType.Limit]: 'LIMIT',
  [PembloOrderType.Stop]: 'STOP',
};

/** The back ends and the design system use the same names. */
export const OrderStatusToPembloOrderStatus: Record<OrderStatus, PembloOrderStatus> = PembloOrderStatus;

/**
 * Order durations in the GraphQL service. It doesn't support 30 and 60 days, so one and two months are used instead.
 */
export const OrderExpiryDatesMap = {
  NoExpiry: 'NOEXPIRY',
  OneHour: 'ONEHOUR',
  TwoHours: 'TWOHOURS',
  ThreeHours: 'THREEHOURS',
  FourHours: 'FOURHOURS',
  FiveHours: 'FIVEHOURS',
  SixHours: 'SIXHOURS',
  TwelveHours: 'TWELVEHOURS',
  EighteenHours: 'EIGHTEENHOURS',
  OneDay: 'ONEDAY',
  TwoDays: 'TWODAYS',
  OneWeek: 'ONEWEEK',
  ThirtyDays: 'ONEMONTH',
  SixtyDays: 'TWOMONTHS',
  OneMonth: 'ONEMONTH',
  TwoMonths: 'TWOMONTHS',
  ThreeMonths: 'THREEMONTHS',
} as const satisfies Record<OrderExpiryDate, string>;

/** Badge types for account transactions. */
export const ActivityTypeToTradeTypeMap: Record<ActivityLabelType, TradeLabelType> = {
  ACQ_MERG_ADJ: TradeLabelType.AcqMergAdj,
  BONUS: TradeLabelType.Bonus,
  BONUS_ADJ: TradeLabelType.BonusAdj,
  BUY: TradeLabelType.Buy,
  COMMISSION: TradeLabelType.Commission,
  CORRECTION: TradeLabelType.Correction,
  CREDIT: TradeLabelType.Credit,
  DEPOSIT: TradeLabelType.Deposit,
  DIVIDEND: TradeLabelType.Dividend,
  DIVIDEND_FRANKED: TradeLabelType.DividendFranked,
  DIVIDEND_INDEX: TradeLabelType.Dividend,
  FINANCING: TradeLabelType.Financing,
  NONE: TradeLabelType.None,
  RIGHTS_ADJ: TradeLabelType.RightsAdj,
  SELL: TradeLabelType.Sell,
  SPINOFF_ADJ: TradeLabelType.SpinoffAdj,
  SPLIT_ADJ: TradeLabelType.SplitAdj,
  STOCKDIV_ADJ: TradeLabelType.StockdivAdj,
  TAX: TradeLabelType.Tax,
  TAX_EQUIVALENT: TradeLabelType.TaxEquivalent,
  WITHDRAWAL: TradeLabelType.Withdrawal,
};

/** Titles for account transactions without an instrument. */
export const DealTitleMapLegacy: Partial<Record<ActivityLabelType, MessageKey>> = {
  BUY: 'buy',
  SELL: 'sell',
  DEPOSIT: 'balance',
  WITHDRAWAL: 'balance',
  CREDIT: 'credit',
  TAX_EQUIVALENT: 'charge',
  SPLIT_ADJ: 'charge',
  SPINOFF_ADJ: 'charge',
  RIGHTS_ADJ: 'charge',
  ACQ_MERG_ADJ: 'charge',
  BONUS_ADJ: 'charge',
  STOCKDIV_ADJ: 'charge',
  FINANCING: 'charge',
  CORRECTION: 'correction',
  BONUS: 'bonus',
  COMMISSION: 'commission',
  DIVIDEND_FRANKED: 'dividend_franked',
  DIVIDEND: 'dividend',
  DIVIDEND_INDEX: 'dividend_index',
  TAX: 'tax',
};

/** Status shown in the badge next to the account balance. */
export const MarginCallStatus = { Warning: 'Warning', Closeout: 'Closeout' } as const;
export type MarginCallStatus = keyof typeof MarginCallStatus;

/**
 * `NONE` is listed with undefined because the `Record` must cover every `MarginCall` value.
 * Callers have to treat undefined as having no status to show.
 */
export const marginCallStatusMap: Record<MarginCall, MarginCallStatus | undefined> = {
  CLOSEOUT: MarginCallStatus.Closeout,
  WARNING: MarginCallStatus.Warning,
  NONE: undefined,
};

/** Transaction types that open or close a trade. */
export const TradingTransactionTypes = [
  'MARKET_OPEN',
  'MARKET_CLOSE',
  'STOP_LOSS',
  'TAKE_PROFIT',
  'STOP_OUT',
  'SPLIT',
] as const;

/** Reasons for closing a trade, by transaction type. */
export const convertTransactionTypeToPembloReason: Partial<Record<string, ReasonForClosing>> = {
  MARKET_CLOSE: ReasonForClosing.TradeClosed,
  STOP_LOSS: ReasonForClosing.StopLoss,
  TAKE_PROFIT: ReasonForClosing.TakeProfit,
  STOP_OUT: ReasonForClosing.StopOut,
  SPLIT: ReasonForClosing.Split,
};

/**
 * Everything except "SELL" becomes `Buy`, including a missing side. Don't use it where a missing
 * side must stay recognizable, because the result looks like a real buy.
 */
export const convertSideToPembloType = (side?: Side) => (side === 'SELL' ? PembloSide.Sell : PembloSide.Buy);

/** Treats every type other than "LIMIT" as a stop order. */
export const convertPendingOrderToPembloType = (type?: OrderType) =>
  type === 'LIMIT' ? PembloOrderType.Limit : PembloOrderType.Stop;

/**
 * A missing direction stays undefined, unlike in `convertSideToPembloType`. The table holds the
 * opening side, so "LONG" gives `Buy`; for the side that closes the trade, use
 * `TradeDirectionToOppositeSide`.
 */
export const convertDirectionToPembloType = (direction?: TradeDirection): PembloSide | undefined =>
  direction && TradeDirectionToPembloSide[direction];

/**
 * Follows the same rule as `convertDirectionToPembloType` but returns the back-end name: "LONG"
 * gives "BUY", "SHORT" gives "SELL", and undefined stays undefined.
 */
export const convertDirectionToType = (direction?: TradeDirection): Side | undefined =>
  direction && (direction === 'LONG' ? 'BUY' : 'SELL');

/**
 * The default replaces undefined only, so a call without a side returns `Long`.
 */
export const convertPembloSideToDirection = (side = PembloSide.Buy) => PembloSideToOrderDirection[side];

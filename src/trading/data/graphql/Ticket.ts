import { type StoreApi } from 'zustand/vanilla';
import { type Cancel } from '~/platform/clock';
import { type UnPermittedOrderTypes } from '../enumerations/activity';
import { type OrderType, type Side } from '../enumerations/conversions';
import { type PriceMovement, type RiskManagementField, type UnitToCurrencyField } from '../enumerations/trading';
import { type ValidationErrorMessages } from '../enumerations/validation';
import { type GraphQLDocument } from './documents';

/** Order that the GraphQL service validates. Take profit and stop loss contain the last edited value and its unit. */
export type TicketVariables = {
  symbol: string;
  type?: OrderType;
  side?: Side;
  quantity?: number;
  /** Price of a limit or stop order. */
  price?: number;
  takeProfitValue?: number;
  takeProfitField?: RiskManagementField;
  stopLossValue?: number;
  stopLossField?: RiskManagementField;
  /** Field of a spot order that the user is editing: coins or cash. */
  unitToCurrencyField?: UnitToCurrencyField;
  unitToCurrencyValue?: number;
};

/** Validation result for a field, returned by the GraphQL service. `valid` is null if the field wasn't validated. */
export type ValidatedField = {
  value?: number | null;
  valid?: boolean | null;
  errorMessage?: ValidationErrorMessages | null;
  /** Limit shown in the error message. */
  allowedValue?: number | null;
  allowedRange?: { min: number; max: number } | null;
};

/** Take profit and stop loss in each unit. */
export type TicketLevelFields = Record<
  `${'takeProfit' | 'stopLoss'}${'Pips' | 'Price' | 'Profit' | 'Balance'}Field`,
  ValidatedField
>;

/** Instrument market data from the GraphQL service. */
export type TicketBook = {
  symbol: string;
  displayPrecision: number;
  top?: { symbol: string; bid: number; offer: number; dailyLow: number; dailyHigh: number; spread: number } | null;
  dailyPriceChanges?: { pips: number; percentage: number; dailyPriceMovement: PriceMovement } | null;
};

/** Calculations and validation results for an order, returned by the GraphQL service. */
export type Ticket = Partial<{ [Field in keyof TicketLevelFields]: ValidatedField | null }> & {
  marginRequired?: number | null;
  tradeValue?: number | null;
  onePipValue?: number | null;
  /** Estimates for a spot order, in the account currency. */
  estimatedFees?: number | null;
  estimatedProceeds?: number | null;
  estimatedTotal?: number | null;
  minTradeSize?: number | null;
  /** Coin quantity of a spot order. Its cash value is in `unitToCurrencyCurrencyField`. */
  unitToCurrencyUnitField?: ValidatedField | null;
  unitToCurrencyCurrencyField?: ValidatedField | null;
  orderQuantityField?: ValidatedField | null;
  pendingOrderPriceField?: ValidatedField | null;
  unPermittedOrderTypes?: UnPermittedOrderTypes[] | null;
  instrument?: { symbol: string; name: string; book: TicketBook & { marketOpen: boolean } } | null;
};

export type TicketDocument = GraphQLDocument<{ ticket: Ticket | null }, TicketVariables>;

/** `variables` were used for the latest ticket. The user may have changed the order since. */
export type ServerTicketState = { latestTicket?: Ticket; variables?: TicketVariables; isCurrent: boolean };

export type ServerTicket = {
  /** Merges the given variables into the current ones and requests a new ticket. */
  updateVariables: (variables: Partial<TicketVariables>) => void;
  /** Latest response. If it isn't current, it can be displayed, but must not be used for an order. */
  state$: StoreApi<ServerTicketState>;
  /** Resolves to the ticket for the current variables, or to undefined after 5 seconds without a response. */
  waitForTicket: () => Promise<Ticket | undefined>;
  /** Subscribes to the service. Returns a function that unsubscribes. */
  start: () => Cancel;
};

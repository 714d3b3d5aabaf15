import { type StoreApi } from 'zustand/vanilla';
import { type Cancel } from '~/platform/clock';
import { type UnPermittedOrderTypes } from '../enumerations/activity';
import { type OrderType, type Side } from '../enumerations/conversions';
import { type PriceMovement, type RiskManagementField, type UnitToCurrencyField } from '../enumerations/trading';
import { type ValidationErrorMessages } from '../enumerations/validation';
import { type GraphQLDocument } from './documents';

/**
 * The order in the ticket, which the GraphQL service validates. For each level, it contains the value that was entered
 * last and its unit.
 */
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
  /** The field of a spot order that the user edits: coins or cash. */
  unitToCurrencyField?: UnitToCurrencyField;
  unitToCurrencyValue?: number;
};

/** Validation result of a field from the GraphQL service. `valid` is null if the field wasn't validated. */
export type ValidatedField = {
  value?: number | null;
  valid?: boolean | null;
  errorMessage?: ValidationErrorMessages | null;
  /** The limit that the error message mentions. */
  allowedValue?: number | null;
  allowedRange?: { min: number; max: number } | null;
};

/** Take profit and stop loss in all units. */
export type TicketLevelFields = Record<
  `${'takeProfit' | 'stopLoss'}${'Pips' | 'Price' | 'Profit' | 'Balance'}Field`,
  ValidatedField
>;

/** Market data of an instrument from the GraphQL service. */
export type TicketBook = {
  symbol: string;
  displayPrecision: number;
  top?: { symbol: string; bid: number; offer: number; dailyLow: number; dailyHigh: number; spread: number } | null;
  dailyPriceChanges?: { pips: number; percentage: number; dailyPriceMovement: PriceMovement } | null;
};

/** The service's calculations and validation results for an order. */
export type Ticket = Partial<{ [Field in keyof TicketLevelFields]: ValidatedField | null }> & {
  marginRequired?: number | null;
  tradeValue?: number | null;
  onePipValue?: number | null;
  /** Estimates for a spot order, in the account's currency. */
  estimatedFees?: number | null;
  estimatedProceeds?: number | null;
  estimatedTotal?: number | null;
  minTradeSize?: number | null;
  /** Coins of a spot order and their value. */
  unitToCurrencyUnitField?: ValidatedField | null;
  unitToCurrencyCurrencyField?: ValidatedField | null;
  orderQuantityField?: ValidatedField | null;
  pendingOrderPriceField?: ValidatedField | null;
  unPermittedOrderTypes?: UnPermittedOrderTypes[] | null;
  instrument?: { symbol: string; name: string; book: TicketBook & { marketOpen: boolean } } | null;
};

export type TicketDocument = GraphQLDocument<{ ticket: Ticket | null }, TicketVariables>;

/** `quantity` is the one for which the ticket was calculated. The user may have changed it since then. */
export type ServerTicketState = { latestTicket?: Ticket; quantity?: number; isCurrent: boolean };

export type ServerTicket = {
  /** Merges the given variables into the current ones and requests a new ticket. */
  updateVariables: (variables: Partial<TicketVariables>) => void;
  /** The last response. If it isn't current, it may be displayed, but not be used for an order. */
  state$: StoreApi<ServerTicketState>;
  /** Resolves to the ticket for the current variables, or to undefined after 5 seconds without a response. */
  waitForTicket: () => Promise<Ticket | undefined>;
  /** Subscribes to the service until the returned function is called. */
  start: () => Cancel;
};

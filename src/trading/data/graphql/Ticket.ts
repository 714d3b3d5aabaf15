import { type StoreApi } from 'zustand/vanilla';
import { type Cancel } from '~/platform/clock';
import { type UnPermittedOrderTypes } from '../enumerations/activity';
import { type OrderType, type Side } from '../enumerations/conversions';
import { type PriceMovement, type RiskManagementField, type UnitToCurrencyField } from '../enumerations/trading';
import { type ValidationErrorMessages } from '../enumerations/validation';
import { type GraphQLDocument } from './documents';

/** An order as it is typed, for the service to judge. Of each level what was entered last, in its unit. */
export type TicketVariables = {
  symbol: string;
  type?: OrderType;
  side?: Side;
  quantity?: number;
  /** Of a limit or stop order. */
  price?: number;
  takeProfitValue?: number;
  takeProfitField?: RiskManagementField;
  stopLossValue?: number;
  stopLossField?: RiskManagementField;
  /** Of a spot order's coins and cash the one that is typed. */
  unitToCurrencyField?: UnitToCurrencyField;
  unitToCurrencyValue?: number;
};

/** A checked field of a ticket, as the GraphQL service judges it. `valid` is null where nothing was judged. */
export type ValidatedField = {
  value?: number | null;
  valid?: boolean | null;
  errorMessage?: ValidationErrorMessages | null;
  /** The bound that the text quotes. */
  allowedValue?: number | null;
  allowedRange?: { min: number; max: number } | null;
};

/** The levels of a ticket in all their forms. */
export type TicketLevelFields = Record<
  `${'takeProfit' | 'stopLoss'}${'Pips' | 'Price' | 'Profit' | 'Balance'}Field`,
  ValidatedField
>;

/** The market of an instrument, as the GraphQL service tells it. */
export type TicketBook = {
  symbol: string;
  displayPrecision: number;
  top?: { symbol: string; bid: number; offer: number; dailyLow: number; dailyHigh: number; spread: number } | null;
  dailyPriceChanges?: { pips: number; percentage: number; dailyPriceMovement: PriceMovement } | null;
};

/** What the service makes of an order. */
export type Ticket = Partial<{ [Field in keyof TicketLevelFields]: ValidatedField | null }> & {
  marginRequired?: number | null;
  tradeValue?: number | null;
  onePipValue?: number | null;
  /** Of a spot order, in the account's currency. */
  estimatedFees?: number | null;
  estimatedProceeds?: number | null;
  estimatedTotal?: number | null;
  minTradeSize?: number | null;
  /** A spot order's coins, and what they are worth. */
  unitToCurrencyUnitField?: ValidatedField | null;
  unitToCurrencyCurrencyField?: ValidatedField | null;
  orderQuantityField?: ValidatedField | null;
  pendingOrderPriceField?: ValidatedField | null;
  unPermittedOrderTypes?: UnPermittedOrderTypes[] | null;
  instrument?: { symbol: string; name: string; book: TicketBook & { marketOpen: boolean } } | null;
};

export type TicketDocument = GraphQLDocument<{ ticket: Ticket | null }, TicketVariables>;

/** `quantity` is the one that was judged, perhaps not the one that is typed by now. */
export type ServerTicketState = { latestTicket?: Ticket; quantity?: number; isCurrent: boolean };

export type ServerTicket = {
  /** Merged into what is asked at present. */
  updateVariables: (variables: Partial<TicketVariables>) => void;
  /** The last answer. One to former variables may be shown, never sent. */
  state$: StoreApi<ServerTicketState>;
  /** The answer to what is asked at present; nothing after 5 s without one. */
  waitForTicket: () => Promise<Ticket | undefined>;
  /** Listens to the service until the returned function is called. */
  start: () => Cancel;
};

import { type ValidationErrorMessages } from '../../data/enumerations/validation';

/** A checked field of a ticket, as the GraphQL service judges it. `valid` is null where nothing was judged. */
export type CheckedField = {
  value?: number | null;
  valid?: boolean | null;
  errorMessage?: ValidationErrorMessages | null;
  /** The bound that the text quotes. */
  allowedValue?: number | null;
  allowedRange?: { min: number; max: number } | null;
};

/** The levels of a ticket in all their forms, and what the trade is worth. */
export type TicketLevels = { tradeValue: number } & Record<
  `${'takeProfit' | 'stopLoss'}${'Pips' | 'Price' | 'Profit' | 'Balance'}Field`,
  CheckedField
>;

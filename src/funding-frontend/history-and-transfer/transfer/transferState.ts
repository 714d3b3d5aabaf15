/*
 * Defines the state of the transfer form and the reducer that moves it from choosing accounts to a
 * completed transfer. Later choices depend on earlier ones: a new source account resets everything
 * else, and a new destination discards the quote. A new amount leaves the quote in place until a
 * separate action replaces it.
 */
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { type TransferQuote } from './useTransfer';

/** Transfer between two of the user's accounts. It is complete once it has a reference number. */
export type TransferState = {
  sourceAccount: FundingTradingAccount | null;
  destinationAccount: FundingTradingAccount | null;
  /** Amount in the source account's currency. Null if the amount is missing or invalid. */
  amount: number | null;
  /**
   * Null until a quote arrives, and for transfers within one currency.
   */
  conversionQuoteDetails: TransferQuote | null;
  transferReferenceNumber: number | string | null;
};

/**
 * `as const` keeps each value a literal type, which lets the `switch` in the reducer infer the
 * payload of each action.
 */
export const TransferAction = {
  SUBMIT_SOURCE_ACCOUNT: 'SUBMIT_SOURCE_ACCOUNT',
  SUBMIT_DESTINATION_ACCOUNT: 'SUBMIT_DESTINATION_ACCOUNT',
  SUBMIT_AMOUNT: 'SUBMIT_AMOUNT',
  COMPLETE_TRANSFER: 'COMPLETE_TRANSFER',
  TRANSFER_AGAIN: 'TRANSFER_AGAIN',
  CHANGE_CONVERSION_QUOTE_DETAILS: 'CHANGE_CONVERSION_QUOTE_DETAILS',
} as const;

export type TransferStateAction =
  | { type: typeof TransferAction.SUBMIT_SOURCE_ACCOUNT; payload?: FundingTradingAccount }
  | { type: typeof TransferAction.SUBMIT_DESTINATION_ACCOUNT; payload: FundingTradingAccount | null }
  | { type: typeof TransferAction.SUBMIT_AMOUNT; payload: number | null }
  | { type: typeof TransferAction.CHANGE_CONVERSION_QUOTE_DETAILS; payload?: TransferQuote | null }
  | { type: typeof TransferAction.COMPLETE_TRANSFER; payload: number | string }
  | { type: typeof TransferAction.TRANSFER_AGAIN };

export const initialState: TransferState = {
  sourceAccount: null,
  destinationAccount: null,
  amount: null,
  conversionQuoteDetails: null,
  transferReferenceNumber: null,
};

export function transferReducer(state: TransferState = initialState, action: TransferStateAction): TransferState {
  switch (action.type) {
    case TransferAction.SUBMIT_SOURCE_ACCOUNT:
      // Starts from `initialState`, because the destination, amount and quote were chosen for the
      // previous source. Without a payload, the form ends up with no source.
      return { ...initialState, sourceAccount: action.payload ?? null };
    case TransferAction.SUBMIT_DESTINATION_ACCOUNT:
      // The old quote was made for another pair of accounts, so it must not survive the change.
      return { ...state, destinationAccount: action.payload, conversionQuoteDetails: null };
    case TransferAction.SUBMIT_AMOUNT:
      return { ...state, amount: action.payload };
    case TransferAction.CHANGE_CONVERSION_QUOTE_DETAILS:
      return { ...state, conversionQuoteDetails: action.payload ?? null };
    case TransferAction.COMPLETE_TRANSFER:
      return { ...state, transferReferenceNumber: action.payload };
    case TransferAction.TRANSFER_AGAIN:
      return { ...initialState };
    default:
      // Returns the same object, so an unknown action doesn't count as a change.
      return state;
  }
}

import Big from 'big.js';
import { type FundingTradingAccount, isCryptoAccount } from '../../core/accounts/FundingTradingAccount';
import { type PaymentState } from '../../flow/usePayment';
import { getAvailableFunds, getWithdrawableAmount, parseAmount } from '../../withdrawal/rules/availableAmount';
import { type ConversionRequest } from './createQuotePoller';
import { type TransferState } from './transferState';

/** Minimum amount received after a conversion. */
export const MINIMAL_TRANSFER_AMOUNT = 0.01;
export const MINIMAL_JPY_TRANSFER_AMOUNT = 1;

export const getMinimumTransferAmount = (currency: string | undefined) =>
  currency === 'JPY' ? MINIMAL_JPY_TRANSFER_AMOUNT : MINIMAL_TRANSFER_AMOUNT;

/** Returns the transferable amount, or undefined while the account's margin is unknown. */
export function getTransferableAmount(account: FundingTradingAccount): Big | undefined {
  if (!isCryptoAccount(account) && !parseAmount(account.margin_avail)) return undefined;
  return getWithdrawableAmount(account, getAvailableFunds(account));
}

export type TransferAmountError = 'notAvailable' | 'incorrect';

export function validateTransferAmount(
  amount: number | undefined,
  available: Big | undefined,
): TransferAmountError | undefined {
  if (amount === undefined) return undefined;
  if (!available?.gt(0)) return 'notAvailable';
  return amount <= 0 || available.lt(amount) ? 'incorrect' : undefined;
}

type TransferAccounts = Pick<TransferState, 'sourceAccount' | 'destinationAccount'>;

export const needsConversion = ({ sourceAccount, destinationAccount }: TransferAccounts) =>
  !!sourceAccount && !!destinationAccount && sourceAccount.currency !== destinationAccount.currency;

/** Returns the conversion that needs a quote, or undefined if no quote is needed. */
export function getConversionRequest(state: TransferState): ConversionRequest | undefined {
  const { sourceAccount, destinationAccount, amount } = state;
  if (!sourceAccount || !destinationAccount || !amount || !needsConversion(state)) return undefined;
  return {
    source: sourceAccount.account_id,
    destination: destinationAccount.account_id,
    currency: sourceAccount.currency,
    amount: new Big(amount).toFixed(),
  };
}

/** Whether the amount received reaches the minimum. */
export const isConversionPossible = ({ conversionQuoteDetails, destinationAccount }: TransferState) =>
  !!parseAmount(conversionQuoteDetails?.destination_amount)?.gte(
    getMinimumTransferAmount(destinationAccount?.currency),
  );

export function validateTransferParameters({
  state,
  requestPending,
}: {
  state: TransferState;
  requestPending: boolean;
}): boolean {
  const { sourceAccount, destinationAccount, amount, conversionQuoteDetails: quote } = state;
  if (requestPending || !sourceAccount || !destinationAccount || !amount || amount < 0) return false;
  return quote ? isConversionPossible(state) : !needsConversion(state);
}

type ConfirmConditions = {
  /** Amount shown in the field. */
  typed?: number;
  state: TransferState;
  isQuoteLoading: boolean;
  /** Whether a server message blocks the transfer. */
  blocked: boolean;
  payment: PaymentState;
};

/** Whether the user can confirm the transfer. The displayed amount must match the one that would be sent. */
export const canConfirmTransfer = ({ typed, state, isQuoteLoading, blocked, payment }: ConfirmConditions) =>
  !blocked &&
  typed === state.amount &&
  (payment === 'idle' || payment === 'refused') &&
  validateTransferParameters({ state, requestPending: isQuoteLoading });

import Big from 'big.js';
import { type FundingTradingAccount, isCryptoAccount } from '../../core/accounts/FundingTradingAccount';
import { type PaymentState } from '../../flow/usePayment';
import { getAvailableFunds, getWithdrawableAmount, parseAmount } from '../../withdrawal/rules/availableAmount';
import { type ConversionRequest } from './createQuotePoller';
import { type TransferState } from './transferState';

/** The least that a converted transfer has to bring. */
export const MINIMAL_TRANSFER_AMOUNT = 0.01;
export const MINIMAL_JPY_TRANSFER_AMOUNT = 1;

export const getMinimumTransferAmount = (currency: string | undefined) =>
  currency === 'JPY' ? MINIMAL_JPY_TRANSFER_AMOUNT : MINIMAL_TRANSFER_AMOUNT;

/** What the account can give; nothing while its margin isn't known. */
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

/** The quote that the transfer needs, if it needs one. */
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

/** Whether enough arrives. */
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
  /** What stands in the field. */
  typed?: number;
  state: TransferState;
  /** A quote is on its way. */
  isQuoteLoading: boolean;
  /** A message of the server forbids the transfer. */
  blocked: boolean;
  payment: PaymentState;
};

/** What the field shows must be what would be sent. */
export const canConfirmTransfer = ({ typed, state, isQuoteLoading, blocked, payment }: ConfirmConditions) =>
  !blocked &&
  typed === state.amount &&
  (payment === 'idle' || payment === 'refused') &&
  validateTransferParameters({ state, requestPending: isQuoteLoading });

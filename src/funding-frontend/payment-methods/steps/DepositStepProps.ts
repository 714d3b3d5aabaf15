import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { type DepositLimit } from '../limits/useDeposit';
import { type DepositDispatch, type DepositState } from '../state/depositState';

export type DepositStepProps = {
  state: DepositState;
  dispatch: DepositDispatch;
  /** Undefined or null until it has been loaded. */
  depositLimit?: DepositLimit | null;
};

/** Returns the account that receives the payment. A payment can't begin without a selected account. */
export function getDestinationAccount({ depositDetails }: DepositState): FundingTradingAccount {
  const { selectedAccount } = depositDetails;
  if (!selectedAccount) throw new Error('No trading account is selected for the payment');
  return selectedAccount;
}

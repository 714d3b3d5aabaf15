import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { type DepositLimit } from '../limits/useDeposit';
import { type DepositDispatch, type DepositState } from '../state/depositState';

export type DepositStepProps = {
  state: DepositState;
  dispatch: DepositDispatch;
  /** Nothing until it is known. */
  depositLimit?: DepositLimit | null;
};

/** The account that the payment goes to. A payment begins only once there is one. */
export function getDestinationAccount({ depositDetails }: DepositState): FundingTradingAccount {
  const { selectedAccount } = depositDetails;
  if (!selectedAccount) throw new Error('A payment needs a selected account');
  return selectedAccount;
}

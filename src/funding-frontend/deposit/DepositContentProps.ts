import { type FundingTradingAccount } from '../core/accounts/FundingTradingAccount';
import { type FundingUser } from '../core/user/FundingUser';
import { type DepositStepProps } from '../payment-methods/steps/DepositStepProps';

/** Options and callbacks that the surrounding page or app can set. */
export type DepositHostProps = {
  /** Account for which the deposit was opened. */
  initialAccountId?: string | null;
  /** Called to open the app's own page for a card payment. */
  onRedirectToCardPayment?: (account: FundingTradingAccount, user: FundingUser) => void;
  onCreateTradingAccount?: () => void;
  onTradingAccountChange?: (account: FundingTradingAccount) => void;
  /** Whether to bypass the cache when loading the accounts. */
  resetDeposit?: boolean;
};

export type DepositContentProps = DepositHostProps &
  DepositStepProps & {
    hasLimitFailed?: boolean;
    onLimitRetry?: () => void;
  };

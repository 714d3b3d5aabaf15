import { type FundingTradingAccount } from '../core/accounts/FundingTradingAccount';
import { type FundingUser } from '../core/user/FundingUser';
import { type DepositStepProps } from '../payment-methods/steps/DepositStepProps';

/** What whoever shows the deposit can ask for and hear. */
export type DepositHostProps = {
  /** The account that the deposit was opened for. */
  initialAccountId?: string | null;
  /** The app takes cards by itself. */
  onRedirectToCardPayment?: (account: FundingTradingAccount, user: FundingUser) => void;
  onCreateTradingAccount?: () => void;
  onTradingAccountChange?: (account: FundingTradingAccount) => void;
  /** Has the accounts read past the cache. */
  resetDeposit?: boolean;
};

export type DepositContentProps = DepositHostProps &
  DepositStepProps & {
    /** The limit couldn't be read. */
    hasLimitFailed?: boolean;
    onLimitRetry?: () => void;
  };

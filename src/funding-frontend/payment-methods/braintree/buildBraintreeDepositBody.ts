/*
 * Builds the request body for a Braintree deposit from the amount, the card token and the
 * destination account.
 */
import Big from 'big.js';
import { type FundingTradingAccount, isCryptoAccount } from '../../core/accounts/FundingTradingAccount';

export type BraintreeDeposit = {
  amount: number;
  /** Single-use card token. */
  nonce: string | null;
  account: FundingTradingAccount;
  deviceData: string | null;
  /** Whether the back end expects the device data in the newer field `device_data`. */
  hasAdvancedDataCollector: boolean;
};

export function buildBraintreeDepositBody({
  amount,
  nonce,
  account,
  deviceData,
  hasAdvancedDataCollector,
}: BraintreeDeposit) {
  // A crypto account with a display id is addressed by that login, and other accounts by their id
  // as a string. The amount is sent as decimal text without an exponent: 0.0000001 becomes
  // "0.0000001", not "1e-7".
  const { currency, display_account_id: login, account_id: id } = account;
  return {
    amount: new Big(amount).toFixed(),
    currency,
    destination_account: isCryptoAccount(account) && login ? { account_login: login } : { id: String(id) },
    nonce,
    [hasAdvancedDataCollector ? 'device_data' : 'kount_device_data']: deviceData,
  };
}

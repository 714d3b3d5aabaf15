import Big from 'big.js';
import { type FundingTradingAccount, isCryptoAccount } from '../../core/accounts/FundingTradingAccount';

export type BraintreeDeposit = {
  amount: number;
  /** Card token that can be used once. */
  nonce: string | null;
  account: FundingTradingAccount;
  deviceData: string | null;
  /** Whether the back end expects the device data under its newer name. */
  isAdvanced: boolean;
};

export function buildBraintreeDepositBody({ amount, nonce, account, deviceData, isAdvanced }: BraintreeDeposit) {
  const { currency, display_account_id: login, account_id: id } = account;
  return {
    amount: new Big(amount).toFixed(),
    currency,
    destination_account: isCryptoAccount(account) && login ? { account_login: login } : { id: String(id) },
    nonce,
    [isAdvanced ? 'device_data' : 'kount_device_data']: deviceData,
  };
}

import { type FundingTradingAccount, type FundingUser } from '~/funding-frontend';
import { type CardDepositAccount } from '../../app-shell/host-messages';
import { Fund, TradingAccountType } from '../../app-shell/trading-config';

/**
 * Converts an account from the funding back end to the host's format. The fund is always live, because cards can only
 * pay into live accounts.
 */
export function toCardDepositAccount(account: FundingTradingAccount, user: FundingUser): CardDepositAccount {
  return {
    id: account.ng_account_id || String(account.account_identifier),
    type: account.discriminator === 'torvek_mt5_paxos' ? TradingAccountType.CRYPTO : TradingAccountType.MARL,
    currency: account.currency,
    name: account.name,
    fund: Fund.LIVE,
    division: user.division_id,
  };
}

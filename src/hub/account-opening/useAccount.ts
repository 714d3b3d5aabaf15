/*
 * Reads, creates and updates accounts through the hub API. To read one, getAccount first
 * determines the account's kind from the list of accounts, because each kind has its own source
 * and its own mapping to the common details format.
 */
import { useAjax } from '../shell/core/api/useAjax';
import {
  type AccountDetailsData,
  getAccountKind,
  mapAccountToAccountDetailsData,
  mapCryptoAccountToAccountDetailsData,
  mapTorvekOneAccountToAccountDetailsData,
} from '../shell/core/accounts/accountDetails';
import { type HubTradingAccount } from '../shell/core/accounts/HubAccounts';
import { useAccounts } from '../shell/core/accounts/useAccounts';

export function useAccount() {
  const { get, post, patch } = useAjax();
  const { getAccounts, getCryptoAccounts } = useAccounts();
  return {
    /** Returns null if the MT5 or crypto account no longer exists. */
    async getAccount(accountId: string): Promise<AccountDetailsData | null> {
      // An empty object stands in for a missing list, so that the kind can still be determined.
      // Any kind other than MT5 or crypto ends in the request at the bottom.
      const kind = getAccountKind((await getAccounts()) ?? {}, accountId);
      if (kind === 'mt5') {
        const mt5Account = (await getAccounts(true))?.mt5?.find(({ accountID }) => accountID === accountId);
        return mt5Account ? mapTorvekOneAccountToAccountDetailsData(mt5Account) : null;
      }
      if (kind === 'crypto') {
        const [cryptoAccount] = (await getCryptoAccounts(true)) ?? [];
        return cryptoAccount ? mapCryptoAccountToAccountDetailsData(cryptoAccount) : null;
      }
      // The ID is encoded so that a character such as a slash can't change the request path.
      const account = await get<HubTradingAccount>(`v1/accounts/marl/${encodeURIComponent(accountId)}`);
      return account ? mapAccountToAccountDetailsData(account) : null;
    },
    createAccount: (body: object) => post<{ accountID?: string } | undefined>('v1/account', body),
    createMT5: (body: object) => post<{ mt5UserID?: string | number } | undefined>('v1/account/mt5', body),
    updateAccount: (accountId: string, body: object) =>
      patch<HubTradingAccount>(`v1/account/${encodeURIComponent(accountId)}`, body),
  };
}

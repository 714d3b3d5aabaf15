import { useEffect, useEffectEvent, useState } from 'react';
import { useLocation, useNavigate, useParams } from '~/page-kit';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';

/** The portal's pages whose address names the account that money comes from or goes to. */
export const FundingHubTab = {
  Deposit: '/funding/deposit',
  Withdraw: '/funding/withdraw',
  Transfer: '/funding/transfer',
} as const;
export type FundingHubTab = (typeof FundingHubTab)[keyof typeof FundingHubTab];

const determineTabName = (pathname: string) =>
  Object.values(FundingHubTab).find((tab) => pathname.startsWith(tab)) ?? FundingHubTab.Deposit;

const getTabPath = (tab: string, accountId?: string) => (accountId ? `${tab}/${encodeURIComponent(accountId)}` : tab);

/** Whether the path is the tab with nothing but the account behind it, however that is encoded. */
const isTabPath = (tab: string, accountId: string | undefined, pathname: string) =>
  accountId ? pathname.startsWith(`${tab}/`) && !pathname.slice(tab.length + 1).includes('/') : pathname === tab;

/** Ties the account of a flow to the portal's address. */
export function useFundingInHub() {
  const { accountId } = useParams<'accountId'>();
  const { pathname } = useLocation();
  const navigate = useNavigate();
  const [activeTabId] = useState(() => determineTabName(pathname));

  const tidyAddress = useEffectEvent(() => {
    if (isTabPath(activeTabId, accountId, pathname) || pathname.includes('paypal_success')) return;
    navigate(getTabPath(activeTabId, accountId), { replace: true });
  });
  useEffect(() => tidyAddress(), []);

  return {
    accountId,
    /** The new account takes the place of the old one: the way back leads out of the page. */
    onAccountIdChange: (account: FundingTradingAccount | null | undefined, tab: FundingHubTab) => {
      const number = account?.display_account_id;
      // It is still the same page, so its banner stays.
      const options = { replace: true, state: { clearBanner: false } };
      if (number && number !== accountId) navigate(getTabPath(tab, number), options);
    },
  };
}

import { useEffect, useEffectEvent, useState } from 'react';
import { useLocation, useNavigate, useParams } from '~/page-kit';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';

/** Portal pages whose URL contains the source or destination account. */
export const FundingHubTab = {
  Deposit: '/funding/deposit',
  Withdraw: '/funding/withdraw',
  Transfer: '/funding/transfer',
} as const;
export type FundingHubTab = (typeof FundingHubTab)[keyof typeof FundingHubTab];

const determineTabName = (pathname: string) =>
  Object.values(FundingHubTab).find((tab) => pathname.startsWith(tab)) ?? FundingHubTab.Deposit;

const getTabPath = (tab: string, accountId?: string) => (accountId ? `${tab}/${encodeURIComponent(accountId)}` : tab);

/** Whether the path consists only of the tab's path and the account ID. Ignores how the account ID is encoded. */
const isTabPath = (tab: string, accountId: string | undefined, pathname: string) =>
  accountId ? pathname.startsWith(`${tab}/`) && !pathname.slice(tab.length + 1).includes('/') : pathname === tab;

/** Keeps the selected account and the account in the portal's URL in sync. */
export function useFundingInHub() {
  const { accountId } = useParams<'accountId'>();
  const { pathname } = useLocation();
  const navigate = useNavigate();
  const [activeTabId] = useState(() => determineTabName(pathname));

  const normaliseUrl = useEffectEvent(() => {
    if (isTabPath(activeTabId, accountId, pathname) || pathname.includes('paypal_success')) return;
    navigate(getTabPath(activeTabId, accountId), { replace: true });
  });
  useEffect(() => normaliseUrl(), []);

  return {
    accountId,
    /**
     * Replaces the history entry, so that the browser's back button leaves the page instead of returning to the
     * previous account.
     */
    onAccountIdChange: (account: FundingTradingAccount | null | undefined, tab: FundingHubTab) => {
      const number = account?.display_account_id;
      // Keeps the banner, because the user stays on the same page.
      const options = { replace: true, state: { clearBanner: false } };
      if (number && number !== accountId) navigate(getTabPath(tab, number), options);
    },
  };
}

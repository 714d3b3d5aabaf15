import { type ReactNode } from 'react';
import {
  HubBankAccountsProfiles,
  HubCardProfilePage,
  HubCreateBankAccount,
  HubFundingHistory,
  type PageRoute,
} from '~/funding-frontend';
import { DailyStatements, Statements, TransactionHistory } from '~/hub';
import { HubSurroundings } from './HubSurroundings';
import { AccountsPage } from './pages/AccountsPage';
import { DepositPage } from './pages/DepositPage';
import { FailurePage } from './pages/FailurePage';
import { KitPage } from './pages/KitPage';
import { TransferPage, WithdrawalPage } from './pages/transferPages';

/** What the address of a daily report may name. */
const day = ':dailyAccount?/:dailyYear?/:dailyMonth?/:dailyDay?';

const report = (page: ReactNode) => <HubSurroundings>{page}</HubSurroundings>;

/**
 * The portal's pages, below "/portal". A page of funding or hub is one more line here:
 * `{ path: '/funding/funding-history', page: <HubFundingHistory /> }`; one in sidebar.ts leads to it.
 */
export const routes: readonly PageRoute[] = [
  { path: '/', page: <AccountsPage /> },
  { path: '/accounts', page: <AccountsPage /> },
  { path: '/funding/deposit/:accountId?', page: <DepositPage /> },
  { path: '/funding/withdraw/:accountId?', page: <WithdrawalPage /> },
  { path: '/funding/transfer/:accountId?', page: <TransferPage /> },
  { path: '/funding/funding-history', page: <HubFundingHistory /> },
  // Where the app sends a customer who wants a live account: the offers stand above the accounts.
  { path: '/apply', page: <AccountsPage /> },
  { path: '/funding/funding-accounts', page: <HubBankAccountsProfiles /> },
  { path: '/funding/add-new-account', page: <HubCreateBankAccount /> },
  // Where the app sends a customer who adds a bank account on the web.
  { path: '/funding/bank-accounts/add-new-account', page: <HubCreateBankAccount /> },
  { path: '/funding/card-profiles', page: <HubCardProfilePage /> },
  { path: '/reports/statements', page: report(<Statements />) },
  { path: `/reports/statements/by-day/${day}`, page: report(<DailyStatements />) },
  { path: `/reports/statements/daily/${day}`, page: report(<DailyStatements isDTC />) },
  { path: '/reports/transaction-history', page: report(<TransactionHistory />) },
  { path: '/error', page: <FailurePage /> },
  { path: '/kit', page: <KitPage /> },
];

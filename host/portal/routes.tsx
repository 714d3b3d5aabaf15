import { type ComponentType } from 'react';
import { Spinner } from '~/design-system';
import { type PageRoute } from '~/page-kit';
import { lazyComponent } from '~/platform/lazyComponent';
import { AccountsPage } from './pages/AccountsPage';
import { PortalErrorPage } from './pages/PortalErrorPage';
import { DailyStatementsPage, DtcStatementsPage, StatementsPage, TransactionHistoryPage } from './pages/reportPages';

/**
 * Creates a page whose code is loaded when it is first opened, so that the accounts page doesn't have to load the
 * forms.
 */
const lazyPage = (load: () => Promise<ComponentType>) => lazyComponent(load, Spinner);

const DepositPage = lazyPage(async () => (await import('./pages/DepositPage')).DepositPage);
const WithdrawalPage = lazyPage(async () => (await import('./pages/transferPages')).WithdrawalPage);
const TransferPage = lazyPage(async () => (await import('./pages/transferPages')).TransferPage);
const HistoryPage = lazyPage(async () => (await import('./pages/history')).HubFundingHistory);
const BankAccountsPage = lazyPage(async () => (await import('./pages/bankAccounts')).HubBankAccountsProfiles);
const NewBankAccountPage = lazyPage(async () => (await import('./pages/bankAccounts')).HubCreateBankAccount);
const CardProfilesPage = lazyPage(async () => (await import('./pages/bankAccounts')).HubCardProfilePage);
const ComponentGalleryPage = lazyPage(async () => (await import('./pages/ComponentGalleryPage')).ComponentGalleryPage);

/** Optional URL parameters of the daily reports. */
const day = ':dailyAccount?/:dailyYear?/:dailyMonth?/:dailyDay?';

/** Pages of the portal, under "/portal". To add a funding or hub page, add a line here and a link in sidebar.ts. */
export const routes: readonly PageRoute[] = [
  { path: '/', page: <AccountsPage /> },
  { path: '/accounts', page: <AccountsPage /> },
  { path: '/funding/deposit/:accountId?', page: <DepositPage /> },
  { path: '/funding/withdraw/:accountId?', page: <WithdrawalPage /> },
  { path: '/funding/transfer/:accountId?', page: <TransferPage /> },
  { path: '/funding/funding-history', page: <HistoryPage /> },
  // The app opens this URL for users who want a live account. The accounts page shows the offers for new accounts.
  { path: '/apply', page: <AccountsPage /> },
  { path: '/funding/funding-accounts', page: <BankAccountsPage /> },
  { path: '/funding/add-new-account', page: <NewBankAccountPage /> },
  // The app opens this URL for users who add a bank account on the web.
  { path: '/funding/bank-accounts/add-new-account', page: <NewBankAccountPage /> },
  { path: '/funding/card-profiles', page: <CardProfilesPage /> },
  { path: '/reports/statements', page: <StatementsPage /> },
  { path: `/reports/statements/by-day/${day}`, page: <DailyStatementsPage /> },
  { path: `/reports/statements/daily/${day}`, page: <DtcStatementsPage /> },
  { path: '/reports/transaction-history', page: <TransactionHistoryPage /> },
  { path: '/error', page: <PortalErrorPage /> },
  { path: '/kit', page: <ComponentGalleryPage /> },
];

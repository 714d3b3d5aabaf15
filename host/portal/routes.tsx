import { type ComponentType } from 'react';
import { Spinner } from '~/design-system';
import { type PageRoute } from '~/page-kit';
import { lazyComponent } from '~/platform/lazyComponent';
import { AccountsPage } from './pages/AccountsPage';
import { PortalErrorPage } from './pages/PortalErrorPage';
import { DailyStatementsPage, DtcStatementsPage, StatementsPage, TransactionHistoryPage } from './pages/reportPages';

/** A page whose code comes when it is first opened: whoever looks at the accounts needs no forms. */
const lazyPage = (load: () => Promise<ComponentType>) => lazyComponent(load, Spinner);

const DepositPage = lazyPage(async () => (await import('./pages/DepositPage')).DepositPage);
const WithdrawalPage = lazyPage(async () => (await import('./pages/transferPages')).WithdrawalPage);
const TransferPage = lazyPage(async () => (await import('./pages/transferPages')).TransferPage);
const HistoryPage = lazyPage(async () => (await import('./pages/history')).HubFundingHistory);
const BankAccountsPage = lazyPage(async () => (await import('./pages/bankAccounts')).HubBankAccountsProfiles);
const NewBankAccountPage = lazyPage(async () => (await import('./pages/bankAccounts')).HubCreateBankAccount);
const CardProfilesPage = lazyPage(async () => (await import('./pages/bankAccounts')).HubCardProfilePage);
const ComponentGalleryPage = lazyPage(async () => (await import('./pages/ComponentGalleryPage')).ComponentGalleryPage);

/** What the address of a daily report may name. */
const day = ':dailyAccount?/:dailyYear?/:dailyMonth?/:dailyDay?';

/** The portal's pages, below "/portal". A page of funding or hub is one more line here; one in sidebar.ts leads to it. */
export const routes: readonly PageRoute[] = [
  { path: '/', page: <AccountsPage /> },
  { path: '/accounts', page: <AccountsPage /> },
  { path: '/funding/deposit/:accountId?', page: <DepositPage /> },
  { path: '/funding/withdraw/:accountId?', page: <WithdrawalPage /> },
  { path: '/funding/transfer/:accountId?', page: <TransferPage /> },
  { path: '/funding/funding-history', page: <HistoryPage /> },
  // Where the app sends a customer who wants a live account: the offers stand above the accounts.
  { path: '/apply', page: <AccountsPage /> },
  { path: '/funding/funding-accounts', page: <BankAccountsPage /> },
  { path: '/funding/add-new-account', page: <NewBankAccountPage /> },
  // Where the app sends a customer who adds a bank account on the web.
  { path: '/funding/bank-accounts/add-new-account', page: <NewBankAccountPage /> },
  { path: '/funding/card-profiles', page: <CardProfilesPage /> },
  { path: '/reports/statements', page: <StatementsPage /> },
  { path: `/reports/statements/by-day/${day}`, page: <DailyStatementsPage /> },
  { path: `/reports/statements/daily/${day}`, page: <DtcStatementsPage /> },
  { path: '/reports/transaction-history', page: <TransactionHistoryPage /> },
  { path: '/error', page: <PortalErrorPage /> },
  { path: '/kit', page: <ComponentGalleryPage /> },
];

import { type PageRoute } from '~/funding-frontend';
import { AccountsPage } from './pages/AccountsPage';
import { FailurePage } from './pages/FailurePage';
import { KitPage } from './pages/KitPage';

/**
 * The portal's pages, below "/portal". A page of funding or hub is one more line here:
 * `{ path: '/funding/deposit/:accountId?', page: <HubDeposit /> }`; one in sidebar.ts leads to it.
 */
export const routes: readonly PageRoute[] = [
  { path: '/', page: <AccountsPage /> },
  { path: '/accounts', page: <AccountsPage /> },
  { path: '/error', page: <FailurePage /> },
  { path: '/kit', page: <KitPage /> },
];

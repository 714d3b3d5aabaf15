import { IconName } from '~/design-system';
import { type SidebarItemConfig, SidebarItemsConfigType } from '~/funding-frontend';

/** Most of these labels are also used on the pages, so they are already translated. */
const text = (id: string, defaultMessage: string) => ({ id, defaultMessage });

/** Portal menu. Each page also needs a line in routes.tsx. */
export const sidebar: readonly SidebarItemConfig[] = [
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('common.accounts', 'Accounts'),
    link: '/accounts',
    event: 'Action | open accounts',
    iconName: IconName.Account,
  },
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('common.deposit', 'Deposit'),
    link: '/funding/deposit',
    event: 'Action | open deposit',
    iconName: IconName.Add,
  },
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('common.withdraw', 'Withdraw'),
    link: '/funding/withdraw',
    event: 'Action | open withdrawal',
    iconName: IconName.WithdrawFunds,
  },
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('common.transfer', 'Transfer'),
    link: '/funding/transfer',
    event: 'Action | open transfer',
    iconName: IconName.TransferFunds,
  },
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('common.fundingHistory', 'Funding History'),
    link: '/funding/funding-history',
    event: 'Action | open funding history',
    iconName: IconName.TransactionHistory,
  },
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('bankAccountPageTitle.title', 'Bank Accounts'),
    link: '/funding/funding-accounts',
    event: 'Action | open bank accounts',
    iconName: IconName.DomesticWireTransfer,
  },
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('cardProfile.debitCard', 'Debit Cards'),
    link: '/funding/card-profiles',
    event: 'Action | open cards',
    iconName: IconName.DebitCard,
  },
  {
    type: SidebarItemsConfigType.SECTION,
    // All of these labels come from the hub. If the hub doesn't support a language, these pages and their menu are in
    // English.
    label: text('action.reports', 'Reports'),
    iconName: IconName.AccountStatement,
    subsectionItems: [
      {
        type: SidebarItemsConfigType.SITE_LINK,
        label: text('action.statements', 'Statements'),
        link: '/reports/statements',
        event: 'Action | open statements',
      },
      {
        type: SidebarItemsConfigType.SITE_LINK,
        label: text('action.dailyStatements', 'Daily Statements'),
        link: '/reports/statements/by-day',
        event: 'Action | open daily statements',
      },
      {
        type: SidebarItemsConfigType.SITE_LINK,
        label: text('action.dailyTradeConfirmation', 'Daily Trade Confirmation'),
        link: '/reports/statements/daily',
        event: 'Action | open trade confirmations',
      },
      {
        type: SidebarItemsConfigType.SITE_LINK,
        label: text('action.transactionHistory', 'Transaction History'),
        link: '/reports/transaction-history',
        event: 'Action | open transaction history',
      },
    ],
  },
];

import { IconName } from '~/design-system';
import { type SidebarItemConfig, SidebarItemsConfigType } from '~/funding-frontend';

const text = (id: string, defaultMessage: string) => ({ id: `portal.${id}`, defaultMessage });

/** The portal's menu. A page stands here once there is a line for it in routes.tsx. */
export const sidebar: readonly SidebarItemConfig[] = [
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('accounts', 'Accounts'),
    link: '/accounts',
    event: 'Action | open accounts',
    iconName: IconName.Account,
  },
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('deposit', 'Deposit'),
    link: '/funding/deposit',
    event: 'Action | open deposit',
    iconName: IconName.Add,
  },
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('withdraw', 'Withdraw'),
    link: '/funding/withdraw',
    event: 'Action | open withdrawal',
    iconName: IconName.WithdrawFunds,
  },
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('transfer', 'Transfer'),
    link: '/funding/transfer',
    event: 'Action | open transfer',
    iconName: IconName.TransferFunds,
  },
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('fundingHistory', 'Funding history'),
    link: '/funding/funding-history',
    event: 'Action | open funding history',
    iconName: IconName.TransactionHistory,
  },
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('bankAccounts', 'Bank accounts'),
    link: '/funding/funding-accounts',
    event: 'Action | open bank accounts',
    iconName: IconName.DomesticWireTransfer,
  },
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('cards', 'Cards'),
    link: '/funding/card-profiles',
    event: 'Action | open cards',
    iconName: IconName.DebitCard,
  },
  {
    type: SidebarItemsConfigType.SECTION,
    label: text('reports', 'Reports'),
    iconName: IconName.AccountStatement,
    subsectionItems: [
      {
        type: SidebarItemsConfigType.SITE_LINK,
        label: text('statements', 'Statements'),
        link: '/reports/statements',
        event: 'Action | open statements',
      },
    ],
  },
  {
    type: SidebarItemsConfigType.SITE_LINK,
    label: text('kit', 'Pieces'),
    link: '/kit',
    event: 'Action | open pieces',
    iconName: IconName.GridTiles,
  },
];
